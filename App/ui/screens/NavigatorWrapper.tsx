import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useThemeColors } from '../theme/useThemeColors.ts';

/** Paints the theme's background behind a stack, so that nothing white shows between two screens. */
export function NavigatorWrapper({ children }: { children: ReactNode }) {
  const { background } = useThemeColors();
  return <View style={{ flex: 1, backgroundColor: background }}>{children}</View>;
}
