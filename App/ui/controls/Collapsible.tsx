import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '../theme/space.ts';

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
  const opening = useAnimatedStyle(() => ({ height: height.get() * openness.get() }));
  return (
    <Animated.View aria-hidden={collapsed} pointerEvents={collapsed ? 'none' : 'auto'} style={[styles.window, opening]}>
      {wasOpen && (
        <View style={styles.body} onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}>
          {children}
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  body: { position: 'absolute', top: 0, left: 0, right: 0 },
});
