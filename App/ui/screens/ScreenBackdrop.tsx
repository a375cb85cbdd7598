import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Gradient } from '../theme/palettes.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props extends ComponentProps<typeof View> {
  variant?: 'primary' | 'secondary' | 'grey';
}

/** Fills the screen in colour, for moments worth sharing. */
export function ScreenBackdrop({ variant = 'primary', style, children, ...rest }: Props) {
  const colors = useThemeColors();
  const gradient: Record<NonNullable<Props['variant']>, Gradient> = {
    primary: [colors.color3, colors.color2],
    secondary: colors.gradientPink,
    grey: colors.gradientDarkGray,
  };
  return (
    <View collapsable={false} {...rest} style={[styles.all, style]}>
      <LinearGradient colors={gradient[variant]} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 } });
