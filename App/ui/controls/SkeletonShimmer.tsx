import { type ReactNode, useEffect, useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import { cancelAnimation, Easing, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { useLocale } from '../locale/context.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { ShimmerContext } from './shimmer.ts';

interface Props {
  colors?: readonly [string, string];
  duration?: number;
  /** Built of `Skeleton` shapes, at the real content's size: they are what the shine falls on. */
  skeleton: ReactNode;
  /** Rests when false. */
  animating?: boolean;
}

/** A shine that sweeps from the upper left to the lower right over the shapes of what is still to come. */
export function SkeletonShimmer({ colors, duration = 1100, skeleton, animating = true }: Props) {
  const { rules, ui1 } = useThemeColors();
  const { t } = useLocale();
  const [box, setBox] = useState<ViewInstance | null>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const phase = useSharedValue(0);
  useEffect(() => {
    if (!animating) return;
    phase.set(0);
    phase.set(withRepeat(withTiming(1, { duration, easing: Easing.linear }), -1));
    return () => cancelAnimation(phase);
  }, [animating, duration, phase]);
  return (
    <ShimmerContext value={{ colors: colors ?? [rules, ui1], phase, box, ...size }}>
      <View
        ref={setBox}
        role="progressbar"
        aria-label={t('loading...')}
        onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
      >
        {skeleton}
      </View>
    </ShimmerContext>
  );
}
