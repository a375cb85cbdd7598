import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '../theme/motion.ts';

interface Props {
  collapsed: boolean;
  children?: ReactNode;
}

/** Opens and closes with its content's own height. What was never open is not built. */
export function Collapsible({ collapsed, children }: Props) {
  const [wasOpen, setWasOpen] = useState(!collapsed);
  if (!collapsed && !wasOpen) setWasOpen(true);
  const height = useSharedValue(0);
  const openness = useDerivedValue(() => withTiming(collapsed ? 0 : 1, { duration: motion.move, easing: motion.ease }));
  // Open, it is as high as what is in it, from the first drawing on.
  const opening = useAnimatedStyle(() => ({
    height: openness.get() === 1 ? 'auto' : height.get() * openness.get(),
  }));
  return (
    <Animated.View aria-hidden={collapsed} pointerEvents={collapsed ? 'none' : 'auto'} style={[styles.window, opening]}>
      {wasOpen && <View onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}>{children}</View>}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
});
