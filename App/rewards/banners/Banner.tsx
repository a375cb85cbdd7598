/*
 * Draws one banner in layers: the background fills it, the pressable content lies above, and the
 * optional close button comes last, on top. That button is a sibling of the content and not a
 * child, so closing has a press area of its own. The component keeps no state, and both presses go
 * straight to the caller's callbacks.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  title: string;
  text: string;
  /** Fills the banner. */
  background?: ReactNode;
  backgroundColor?: string;
  /** On the right. */
  picture?: ReactNode;
  onPress: () => void;
  /** Without it the banner cannot be closed. */
  onClose?: () => void;
}

/**
 * The title in the close button's label tells several banners apart for a screen reader. The
 * uneven `hitSlop` brings the 12-point cross to 12 + 8 + 24 = 44 points each way, growing mostly
 * down and to the left, as the corner leaves only 8 points on the other sides.
 */
export function Banner({ title, text, background, backgroundColor, picture, onPress, onClose }: Props) {
  const { foreground2 } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <View style={[styles.banner, { backgroundColor }]}>
      {background && <View style={StyleSheet.absoluteFill}>{background}</View>}
      <Touchable onPress={onPress} style={styles.content}>
        <View style={styles.texts}>
          <VLText textStyle="pBold" color={foreground2} numberOfLines={3} adjustsFontSizeToFit>
            {title}
          </VLText>
          <VLText textStyle="xs" color={foreground2} numberOfLines={1} style={styles.quiet}>
            {text}
          </VLText>
        </View>
        {picture ? (
          <View aria-hidden style={styles.frame}>
            <View style={styles.picture}>{picture}</View>
          </View>
        ) : (
          <View style={styles.margin} />
        )}
      </Touchable>
      {onClose && (
        <Touchable
          aria-label={`${tLegacy('close')}: ${title}`}
          onPress={onClose}
          hitSlop={{ top: 8, right: 8, bottom: 24, left: 24 }}
          style={styles.close}
        >
          <Icon name="cancel" size={12} color={foreground2} style={styles.quiet} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * The picture is positioned absolutely, so it adds nothing to the height: the texts and
 * `minHeight` decide that, and the frame stretches to match.
 */
const styles = StyleSheet.create({
  // Long texts make it higher, and those beside it as well.
  banner: { minHeight: 90, flexGrow: 1, borderRadius: radius.chip, overflow: 'hidden' },
  content: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: space[4], paddingLeft: space[16], paddingVertical: space[8] },
  quiet: { opacity: 0.7 },
  frame: { width: isSmall() ? 110 : 135, alignSelf: 'stretch', overflow: 'hidden' },
  // Cut where the banner ends, however high that is.
  picture: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // Clear of the cross.
  margin: { width: space[32] },
  close: { position: 'absolute', top: space[8], right: space[8] },
});
