/*
 * Provides the frame and the common layout of the large promotional cards. PromoCard puts an
 * optional background, a picture beside the title, a text and a button into Card, which resolves a
 * colour name against the current theme.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { nightColors, type ThemeColors } from '../../ui/theme/palettes.ts';
import { isSmall } from '../../ui/theme/screen.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface CardProps {
  /**
   * Maps each theme key to itself if its value is a string and to never otherwise, and never
   * vanishes from the union. Only names of plain colours remain, so colors[backgroundColor] is a
   * string.
   */
  backgroundColor?: { [Key in keyof ThemeColors]: ThemeColors[Key] extends string ? Key : never }[keyof ThemeColors];
  children?: ReactNode;
}

/** The frame of every card. */
export function Card({ backgroundColor = 'rules', children }: CardProps) {
  const colors = useThemeColors();
  return <View style={[styles.card, { backgroundColor: colors[backgroundColor] }]}>{children}</View>;
}

interface Props extends Pick<CardProps, 'backgroundColor'> {
  /** Behind everything. */
  background?: ReactNode;
  /** Left of the title. */
  picture: ReactNode;
  title: string;
  text: string;
  buttonText: string;
  onPress: () => void;
}

/** A picture with its title, a line, and the button that leads on. */
export function PromoCard({ background, picture, title, text, buttonText, onPress, backgroundColor }: Props) {
  // An omitted backgroundColor arrives in Card as undefined, which still triggers its default of
  // 'rules'.
  const { foreground2 } = useThemeColors();
  // Long translations shrink to stay within three lines instead of being cut off at full size.
  const fits = { numberOfLines: 3, adjustsFontSizeToFit: true };
  // The background comes first so that the rest is painted over it, and it takes no touches and is
  // hidden from screen readers. The button's text colour is from nightColors, not from the hook,
  // so it stays the same when the theme changes.
  return (
    <Card backgroundColor={backgroundColor}>
      {background && (
        <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
          {background}
        </View>
      )}
      <View style={styles.top}>
        {picture}
        <VLText {...fits} role="heading" textStyle="H5" color={foreground2} style={styles.title}>
          {title}
        </VLText>
      </View>
      <VLText {...fits} textStyle="small" color={foreground2} style={styles.text}>
        {text}
      </VLText>
      <View style={styles.button}>
        <Button
          size={ButtonSize.small}
          variant={ButtonVariant.white}
          textColor={nightColors.background}
          onPress={onPress}
        >
          {buttonText}
        </Button>
      </View>
    </Card>
  );
}

/** How large a picture stands beside the title. */
export const pictureSize = isSmall() ? { width: 64, height: 36 } : { width: 80, height: 50 };

/**
 * overflow hidden trims the absolutely placed background to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    // Long texts make it higher, and those beside it as well.
    minHeight: 240,
    flexGrow: 1,
    justifyContent: 'space-between',
    paddingTop: 36,
    paddingHorizontal: space[24],
    paddingBottom: 26,
    borderRadius: 12,
    overflow: 'hidden',
  },
  top: { flexDirection: 'row', alignItems: 'center', gap: space[16] },
  title: { flex: 1 },
  text: { marginTop: space[12], marginBottom: 20 },
  button: { flexDirection: 'row' },
});
