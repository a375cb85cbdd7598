import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useLayout } from '../../ui/utils/useLayout.ts';

interface Props {
  /** Of one pass, in milliseconds. */
  duration: number;
  children: ReactNode;
}

/** A line that passes by, again and again, when it is too long for its place. */
export function Marquee({ duration, children }: Props) {
  const [place, onPlaceLayout] = useLayout();
  const [line, onLineLayout] = useLayout();
  const isStill = useReducedMotion();
  const width = line?.width ?? 0;
  const isPassing = !isStill && width > (place?.width ?? Number.POSITIVE_INFINITY);
  const shift = useSharedValue(0);
  const passing = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));

  useEffect(() => {
    if (!isPassing) return;
    shift.set(withRepeat(withDelay(500, withTiming(-width, { duration, easing: Easing.linear })), -1));
    return () => {
      cancelAnimation(shift);
      shift.set(0);
    };
  }, [isPassing, width, duration, shift]);

  return (
    <View onLayout={onPlaceLayout} style={styles.place}>
      <Animated.View style={[styles.lines, passing]}>
        <View onLayout={onLineLayout} style={styles.line}>
          {children}
        </View>
        {isPassing && (
          <View aria-hidden style={styles.line}>
            {children}
          </View>
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, overflow: 'hidden' },
  // As wide as it needs to be, or the lines would be cut.
  lines: { flexDirection: 'row', alignSelf: 'flex-start', width: 10000 },
  line: { flexDirection: 'row', alignItems: 'center', flexShrink: 0 },
});
