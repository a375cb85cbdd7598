/*
 * Draws its children as a heading in the H4 style, with margins that depend on the size of the
 * screen.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';

/** The large heading of a screen's content. */
export function HeadingText({ children }: { children?: ReactNode }) {
  const [styles, { foreground }] = useThemedStyles(createStyles);
  return (
    <VLText role="heading" textStyle="H4" color={foreground} style={styles.heading}>
      {children}
    </VLText>
  );
}

/**
 * The colours are not needed, but they must stay as the first parameter because the small flag
 * comes second. Small screens get margins of 32 and 8, others 40 and 40.
 */
const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({ heading: { marginHorizontal: small ? 32 : 40, marginTop: small ? 8 : 40 } });
