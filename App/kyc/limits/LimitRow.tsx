import { StyleSheet, View } from 'react-native';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';

interface Props {
  text: string;
  /** Under the text, with the article that it opens. */
  link?: { text: string; url: string };
  isLocked: boolean;
  onPress?: () => void;
}

/** Something that the exchange offers, with a lock for as long as the user cannot have it. */
export function LimitRow({ text, link, isLocked, onPress }: Props) {
  const [styles, { foreground, text2, text3, up }] = useThemedStyles(createStyles);
  const open = useOpenUrlInAppBrowser(link?.url);
  return (
    <View style={styles.row}>
      {/* Beneath the link, which can be pressed whether or not the row can. */}
      {onPress && <Touchable aria-label={text} onPress={onPress} style={StyleSheet.absoluteFill} />}
      <View pointerEvents="box-none" style={styles.texts}>
        <VLText pointerEvents="none" textStyle="H6" color={foreground}>
          {text}
        </VLText>
        {link && (
          // Not upwards: the middle of the row is the row's.
          <Touchable role="link" hitSlop={{ bottom: 16, left: 16, right: 16 }} onPress={open} style={styles.link}>
            <VLText textStyle="small" color={text2}>
              {link.text}
            </VLText>
            <Icon name="info" size={15} color={text2} />
          </Touchable>
        )}
      </View>
      <View pointerEvents="none">
        <Icon flush="right" name={isLocked ? 'Locked' : 'Unlocked'} size={24} color={isLocked ? up : text3} />
      </View>
    </View>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[12],
      minHeight: small ? 72 : 88,
      paddingVertical: space[16],
      paddingHorizontal: small ? space[16] : edge.text,
    },
    texts: { flex: 1, gap: space[4] },
    link: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: space[4] },
  });
