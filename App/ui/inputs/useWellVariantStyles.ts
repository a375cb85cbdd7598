/*
 * Works out the box that WellButton and WellInput share. The flags of a WellLook choose entries
 * from one themed style sheet, and the list that comes back holds false where a flag is off, which
 * React Native skips.
 */
import { StyleSheet } from 'react-native';
import type { ThemeColors } from '../theme/palettes.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';

export const WellVariants = { Form: 'Form', SingleField: 'SingleField' } as const;
export type WellVariants = (typeof WellVariants)[keyof typeof WellVariants];

export interface WellLook {
  disabled?: boolean;
  /** Marks the field as wrong. */
  highlightBorder?: boolean;
  /** Marks the field in which the user types. */
  isFocused?: boolean;
  multiline?: boolean;
  useMargin?: boolean;
  variant?: WellVariants;
}

/** The rounded, filled box around every field of a form. */
export function useWellVariantStyles({
  disabled = false,
  highlightBorder = false,
  isFocused = false,
  multiline = false,
  useMargin = true,
  variant = WellVariants.Form,
}: WellLook = {}) {
  // In the list below later styles win: a wrong field that has the focus shows the wrong border,
  // and a multiline well is 185 high in either variant.
  const [styles] = useThemedStyles(createStyles);
  return [
    styles.well,
    variant === WellVariants.SingleField && styles.single,
    useMargin && styles.margin,
    multiline && styles.multiline,
    isFocused && styles.focused,
    highlightBorder && styles.wrong,
    disabled && styles.disabled,
  ];
}

/**
 * The border is there from the start in the colour of the background, so focus changes its colour
 * without moving the text. maxHeight repeats the height because flexGrow would otherwise stretch
 * the well in a column.
 */
const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    well: {
      flexGrow: 1,
      flexShrink: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: small ? 45 : 60,
      maxHeight: small ? 45 : 60,
      borderWidth: 2,
      borderColor: colors.rules,
      borderRadius: 20,
      backgroundColor: colors.rules,
    },
    single: { height: small ? 60 : 72, maxHeight: small ? 60 : 72 },
    margin: { marginHorizontal: 16 },
    multiline: { height: 185, maxHeight: 185, alignItems: 'flex-start', paddingVertical: 16 },
    focused: { borderColor: colors.foreground },
    wrong: { borderColor: colors.down },
    disabled: { opacity: 0.3 },
  });
