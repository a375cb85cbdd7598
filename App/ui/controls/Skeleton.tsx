import { LinearGradient } from 'expo-linear-gradient';
import { use, useRef, useState } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { radius } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { type Shimmer, ShimmerContext } from './shimmer.ts';

interface Props {
  width?: DimensionValue;
  height?: DimensionValue;
  /** Fully round with a number of half the height. */
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
}

/** One shape of a placeholder. Inside a `SkeletonShimmer` all shapes share one moving shine. */
export function Skeleton({ width = '100%', height = 12, borderRadius = radius.badge, style }: Props) {
  const { rules } = useThemeColors();
  const shimmer = use(ShimmerContext);
  const shape = useRef<ViewInstance>(null);
  const [place, setPlace] = useState<{ x: number; y: number }>();
  const measure = () => {
    if (shimmer?.box) shape.current?.measureLayout(shimmer.box, (x, y) => setPlace({ x, y }));
  };
  return (
    <View
      ref={shape}
      onLayout={measure}
      style={[{ width, height, borderRadius, overflow: 'hidden', backgroundColor: shimmer?.colors[0] ?? rules }, style]}
    >
      {shimmer && place && shimmer.width > 0 && <Shine shimmer={shimmer} place={place} />}
    </View>
  );
}

/** A wave of both colours, three times as large as the box; after a cycle it looks as it did at the start. */
function Shine({ shimmer, place }: { shimmer: Shimmer; place: { x: number; y: number } }) {
  const { colors, phase, width, height } = shimmer;
  const [first, second] = colors;
  const sweeping = useAnimatedStyle(() => {
    const way = 2 * phase.get() - 1;
    return { transform: [{ translateX: way * width }, { translateY: way * height }] };
  });
  return (
    <Animated.View
      style={[
        styles.wave,
        { left: -width - place.x, top: -height - place.y, width: 3 * width, height: 3 * height },
        sweeping,
      ]}
    >
      <LinearGradient
        colors={[second, first, second, first]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ wave: { position: 'absolute' } });
