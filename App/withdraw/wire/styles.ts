import { Platform, StyleSheet } from 'react-native';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';

/** On the text inside a field. */
const text = 42;

/** How the pages of a wire deposit look, and the forms that ask for tax numbers. */
export const createDepositWireStyles = (colors: ThemeColors, small: boolean) => {
  const isTight = small || Platform.OS === 'android';
  const heading = small ? 32 : 40;
  return StyleSheet.create({
    /** Between the parts of a page. */
    vSpacer: { height: isTight ? space[8] : space[16] },
    horizontalLine: {
      height: 1,
      marginHorizontal: edge.box,
      marginVertical: isTight ? space[8] : space[16],
      backgroundColor: colors.rules,
    },

    steps: { gap: isTight ? space[12] : space[16], marginHorizontal: heading },
    step: { flexDirection: 'row', gap: space[12] },
    stepNumber: { minWidth: 20, color: colors.up },
    stepText: { flex: 1 },

    /** Bank details: a title, and each detail under it. */
    section: { gap: isTight ? space[12] : space[16], marginHorizontal: heading, marginTop: space[12] },
    foldedSection: { flexDirection: 'row', alignItems: 'center' },
    foldedTitle: { flex: 1, gap: space[4] },
    partner: { alignSelf: 'flex-start', marginHorizontal: heading },
    confirmation: { flexDirection: 'row', alignItems: 'flex-start', gap: space[12], marginHorizontal: heading },
    confirmationText: { flex: 1, paddingTop: space[2] },

    /** What a number is for. */
    taxNotes: { marginHorizontal: heading, color: colors.text2 },
    /** Above a field. */
    confirmTax: { marginHorizontal: text, color: colors.foreground },
    /** Under a field. */
    taxIdtext: { marginHorizontal: text, color: colors.text2 },
    errorText: { marginHorizontal: text, color: colors.down },
    /** A button, and what is wrong with it. */
    taxSubmit: { gap: space[8] },
    taxInputContainer: { gap: isTight ? space[8] : space[12] },
    /** The form whose numbers are sent by themselves. */
    taxInputContainerWithButton: { gap: isTight ? space[16] : space[24] },
  });
};
