import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Circle, Path, Svg } from 'react-native-svg';
import { useThemeColors } from '../theme/useThemeColors.ts';

/** A letter slides into its envelope, and a dot says that it has arrived. Plays once. */
export function MailAnimation() {
  const { background, foreground, text2, rules, up } = useThemeColors();
  const phase = useSharedValue(0);
  useEffect(() => {
    phase.set(withTiming(1, { duration: 4000, easing: Easing.linear }));
  }, [phase]);

  const letter = useAnimatedStyle(() => {
    const way = interpolate(phase.get(), [0, 0.1, 0.4], [0, 0, 1], 'clamp');
    const eased = way * way * (3 - 2 * way);
    return { opacity: interpolate(phase.get(), [0, 0.08], [0, 1], 'clamp'), transform: [{ translateY: eased * 62 }] };
  });
  const dot = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(phase.get(), [0, 0.45, 0.52, 0.58], [0, 0, 1.2, 1], 'clamp') }],
  }));

  const line = { stroke: foreground, strokeWidth: 5, strokeLinejoin: 'round', strokeLinecap: 'round' } as const;
  return (
    <View aria-hidden style={styles.all}>
      <Svg width={180} height={170} viewBox="0 0 180 170" style={styles.layer}>
        <Path {...line} fill={rules} d="M20 78 90 32l70 46v74a10 10 0 0 1-10 10H30a10 10 0 0 1-10-10Z" />
      </Svg>
      <Animated.View style={[styles.layer, letter]}>
        <Svg width={180} height={170} viewBox="0 0 180 170">
          <Path {...line} fill={background} d="M42 8h96v88H42Z" />
          <Path {...line} stroke={text2} fill="none" d="M60 30h60M60 48h36" />
        </Svg>
      </Animated.View>
      <Svg width={180} height={170} viewBox="0 0 180 170" style={styles.layer}>
        <Path {...line} fill={rules} d="M20 78l70 46 70-46v74a10 10 0 0 1-10 10H30a10 10 0 0 1-10-10Z" />
      </Svg>
      <Animated.View style={[styles.dot, dot]}>
        <Svg width={36} height={36} viewBox="0 0 36 36">
          <Circle cx={18} cy={18} r={15} fill={up} stroke={background} strokeWidth={6} />
        </Svg>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  all: { width: 180, height: 170 },
  layer: { position: 'absolute' },
  dot: { position: 'absolute', right: 2, top: 60 },
});
