/*
 * Draws a tappable card for a linked page in one of two forms. With a picture, that stands on top
 * and the text below; without one, the logo stands in a narrow field with the text beside it.
 * Under the title comes the host of the address, or the whole address when no host is found. The
 * card opens nothing itself: a tap goes to `onPress`.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { motion } from '../../ui/theme/motion.ts';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { getHost } from '../../ui/utils/paths.ts';
import type { LinkPreview } from './linkPreview.ts';

const placeholder = `${environment.placeholderPictureUrl}/UrlPreviewPlaceholder.png`;

interface Props {
  preview: LinkPreview;
  /** Shown small, when the page has no picture of its own. */
  logo?: string;
  onPress: () => void;
}

export function LinkPreviewCard({ preview, logo, onPress }: Props) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { picture, title, url } = preview;
  // Holds the address that failed, not a flag. If picture A fails, `failed === picture` is true
  // and the placeholder is shown; when the card then gets picture B, the two differ and B is
  // tried. A failing placeholder sets the same value again, so nothing loops.
  const [failed, setFailed] = useState<string>();
  // An empty string counts as no picture too.
  const isLarge = !!picture;
  return (
    <Touchable role="link" onPress={onPress} style={[styles.card, !isLarge && styles.small]}>
      {isLarge ? (
        <Image
          accessible={false}
          alt=""
          contentFit="cover"
          source={failed === picture ? placeholder : picture}
          transition={motion.fast}
          onError={() => setFailed(picture)}
          style={styles.picture}
        />
      ) : (
        <View style={styles.side}>
          <Image accessible={false} alt="" contentFit="contain" source={logo} style={styles.logo} />
        </View>
      )}
      <View style={[styles.text, isLarge ? styles.below : styles.beside]}>
        <VLText textStyle={isLarge ? 'pBold' : 'smallBold'} color={foreground} numberOfLines={2}>
          {title}
        </VLText>
        <VLText textStyle={isLarge ? 'small' : 'xs'} color={text2} numberOfLines={1}>
          {getHost(url) ?? url}
        </VLText>
      </View>
    </Touchable>
  );
}

/**
 * The large form grows with its text below the 148 high picture; the small one is fixed at 93, as
 * high as its logo field is wide.
 */
const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    card: {
      overflow: 'hidden',
      borderWidth: VLHairlineWidth,
      borderColor: colors.rules,
      borderRadius: radius.card,
    },
    small: { height: 93, flexDirection: 'row' },
    picture: { height: 148, backgroundColor: colors.background },
    side: { width: 93, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.background },
    logo: { width: 45, height: 45 },
    text: { gap: space[4], padding: space[12] },
    below: { borderTopWidth: VLHairlineWidth, borderTopColor: colors.rules },
    beside: {
      flex: 1,
      justifyContent: 'center',
      borderLeftWidth: VLHairlineWidth,
      borderLeftColor: colors.rules,
    },
  });
