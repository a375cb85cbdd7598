import { Platform, StyleSheet } from 'react-native';
import { light, type ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';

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
    foldedTitle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space[12] },
    partner: { alignSelf: 'flex-start', marginHorizontal: heading },
    confirmation: { flexDirection: 'row', alignItems: 'flex-start', gap: space[12], marginHorizontal: heading },
    confirmationText: { flex: 1, paddingTop: space[2] },

    taxNotes: { marginHorizontal: text, marginBottom: space[12], color: colors.text2 },
    taxIdtext: { marginHorizontal: text, color: colors.foreground },
    taxInputContainer: { gap: space[8] },
    /** The last field, after which the numbers are sent. */
    taxInputContainerWithButton: { gap: space[8], marginBottom: isTight ? space[12] : space[16] },
    confirmTax: { height: isTight ? 46 : 56, marginHorizontal: edge.box, borderRadius: radius.button },
    errorText: {
      marginHorizontal: text,
      color: colors.down,
      fontWeight: colors.theme === light ? undefined : undefined,
    },
  });
};
