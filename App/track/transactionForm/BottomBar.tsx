import type { ReactNode } from 'react';
import { Platform, StyleSheet } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { useKeyboardVisible } from '../../device/keyboard';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { bottomBarHeight } from './layout.ts';

/** Holds the form's buttons. Keyboards of iPhones cover it; on Android they would lift it over the form, so it goes. */
export function BottomBar({ children }: { children: ReactNode }) {
  const { rules } = useThemeColors();
  const isLifted = useKeyboardVisible() && Platform.OS === 'android';
  if (isLifted) return null;
  return (
    <Animated.View
      exiting={Platform.OS === 'android' ? FadeOut.duration(300) : undefined}
      style={[styles.bar, { backgroundColor: rules }]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: space[16],
    height: bottomBarHeight,
    paddingTop: space[24],
    paddingHorizontal: space[24],
  },
});
