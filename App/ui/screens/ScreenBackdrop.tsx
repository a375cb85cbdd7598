/*
 * Lays a gradient behind its children, which draw over it because it comes first and is positioned
 * absolutely, outside their layout.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Gradient } from '../theme/palettes.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props extends ComponentProps<typeof View> {
  variant?: 'primary' | 'secondary' | 'grey' | 'purple';
}

/** Fills the screen in colour, light enough everywhere for the dark lines of a picture. */
export function ScreenBackdrop({ variant = 'primary', style, children, ...rest }: Props) {
  const colors = useThemeColors();
  // Made anew at each drawing, as the colours come from the theme. The Record type demands an
  // entry for each variant added to Props.
  const gradient: Record<NonNullable<Props['variant']>, Gradient> = {
    primary: [colors.up, colors.color6],
    secondary: colors.gradientPink,
    grey: [colors.gradientDarkGray[0], '#59626A'],
    purple: [colors.yield2, colors.color3],
  };
  // collapsable={false} keeps Android from dropping this view from the native tree.
  return (
    <View collapsable={false} {...rest} style={[styles.all, style]}>
      <LinearGradient colors={gradient[variant]} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 } });
