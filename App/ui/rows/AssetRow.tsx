import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { isSmall } from '../theme/screen.ts';
import { radius, space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';

export const assetRowHeight = isSmall() ? 56 : 72;
/** Between two rows. */
export const assetRowGap = space[8];

interface Props {
  /** 24 points wide. */
  picture: ReactNode;
  title?: string;
  subtitle?: ReactNode;
  /** Figures on the right: `pBold` over `small`. */
  children?: ReactNode;
  /** One of the figures can be pressed, too. */
  hasButton?: boolean;
  onPress: () => void;
}

/** A card of the exchange's lists. It stands 20 points from the sides of the screen. */
export function AssetRow({ picture, title, subtitle, children, hasButton = false, onPress }: Props) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  // An iPhone takes a row that can be pressed for one element, and nobody would reach the button in it.
  const isReadInParts = hasButton && Platform.OS === 'ios';
  return (
    <Touchable role="link" accessible={!isReadInParts} onPress={onPress} style={styles.row}>
      <View accessible={isReadInParts} role={isReadInParts ? 'link' : undefined} style={styles.asset}>
        {picture}
        <View style={styles.names}>
          <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
            {title}
          </VLText>
          <VLText textStyle="small" color={text2} numberOfLines={1}>
            {subtitle}
          </VLText>
        </View>
      </View>
      {children && <View style={styles.figures}>{children}</View>}
    </Touchable>
  );
}

const createStyles = ({ rules }: ThemeColors) =>
  StyleSheet.create({
    row: {
      height: assetRowHeight,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[12],
      paddingHorizontal: space[16],
      // Two lines stand a little above the middle, for the lower one is lighter.
      paddingBottom: 2,
      borderRadius: radius.chip,
      backgroundColor: rules,
    },
    asset: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space[12] },
    names: { flex: 1 },
    figures: { maxWidth: '55%', alignItems: 'flex-end' },
  });
