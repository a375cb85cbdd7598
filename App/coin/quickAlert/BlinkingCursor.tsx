import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { textStyles } from '../../ui/text/textStyles.ts';
import { space } from '../../ui/theme/space.ts';

/** Ends a text that keys on the screen write. */
export function BlinkingCursor({ color }: { color: string }) {
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.set(withRepeat(withTiming(1, { duration: 500 }), -1, true));
  }, [opacity]);
  const blinking = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[styles.bar, { backgroundColor: color }, blinking]} />;
}

const styles = StyleSheet.create({
  bar: { width: 2, height: textStyles.H5.fontSize, marginHorizontal: space[2] },
});
