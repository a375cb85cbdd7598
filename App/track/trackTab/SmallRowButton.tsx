/*
 * Draws a bordered, themed button of fixed height around a single text label. The remaining props
 * go straight to Touchable, so presses and accessibility are set by the caller.
 */
import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '../../ui/buttons/Touchable.tsx';
import { AutoScaleText } from '../../ui/text/AutoScaleText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';

/** A low button at the end of a row. */
export function SmallRowButton({ children, style, ...rest }: Omit<TouchableProps, 'children'> & { children: string }) {
  const [styles, { foreground }] = useThemedStyles(createStyles);
  // The caller's style comes last in the list and therefore wins over the button's own values.
  return (
    <Touchable {...rest} style={[styles.button, style]}>
      <AutoScaleText textStyle="small" color={foreground} textAlign="center">
        {children}
      </AutoScaleText>
    </Touchable>
  );
}

/**
 * Width follows the label, from 56 up to the full width of the parent; small halves no height,
 * only narrows the side padding.
 */
const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    button: {
      minWidth: 56,
      maxWidth: '100%',
      height: 34,
      justifyContent: 'center',
      paddingHorizontal: small ? space[4] : space[8],
      borderWidth: 1,
      borderColor: colors.ui1,
      borderRadius: radius.chip,
    },
  });
