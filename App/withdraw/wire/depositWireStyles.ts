import { Platform, StyleSheet } from 'react-native';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';

/** For the pages of a wire deposit, and for the forms of tax numbers, which wires of both directions share. */
export const createDepositWireStyles = (colors: ThemeColors, small: boolean) => {
  const isTight = small || Platform.OS === 'android';
  const between = isTight ? space[16] : space[24];
  // On the text inside the fields.
  const text = { marginHorizontal: 42 };
  return StyleSheet.create({
    horizontalLine: { height: VLHairlineWidth, marginHorizontal: edge.text, backgroundColor: colors.rules3 },
    vSpacer: { height: between },
    stepNumber: { color: colors.up },
    copied: { color: colors.up },
    errorText: { ...text, color: colors.down },
    /** What a number is for. */
    taxNotes: { ...text, color: colors.text2 },
    /** Above a field. */
    confirmTax: { ...text, color: colors.foreground },
    /** Under a field. */
    taxIdtext: { ...text, color: colors.text2 },
    taxInputContainer: { gap: space[12] },
    taxInputContainerWithButton: { gap: between },
  });
};
