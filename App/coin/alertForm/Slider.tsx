import { type ComponentProps, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { heights, lift, radius } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useLayout } from '../../ui/utils/useLayout.ts';

interface Props {
  value: number;
  minimumValue: number;
  maximumValue: number;
  /** Absent: every value in between. */
  step?: number;
  onValueChange: (value: number) => void;
  minimumTrackColor?: string;
  maximumTrackColor?: string;
  'aria-label': string;
}

const thumb = 28;

/** A value between two bounds, set with a finger, the arrow keys or a screen reader's gestures. */
export function Slider({
  value,
  minimumValue,
  maximumValue,
  step = 0,
  onValueChange,
  minimumTrackColor,
  maximumTrackColor,
  'aria-label': label,
}: Props) {
  const { foreground, foreground2, ui1 } = useThemeColors();
  const [layout, onLayout] = useLayout();
  const way = Math.max(0, (layout?.width ?? 0) - thumb);
  const range = maximumValue - minimumValue;
  const place = range > 0 ? Math.min(1, Math.max(0, (value - minimumValue) / range)) || 0 : 0;

  const change = (next: number) => {
    const stepped = step ? minimumValue + Math.round((next - minimumValue) / step) * step : next;
    const held = Math.min(maximumValue, Math.max(minimumValue, stepped));
    if (held !== value) onValueChange(held);
  };
  const start = useRef(0);
  const grasp = () => {
    start.current = place;
  };
  const drag = (distance: number) => {
    if (way > 0) change(minimumValue + (start.current + distance / way) * range);
  };
  const pan = usePanGesture({
    activeOffsetX: [-2, 2],
    failOffsetY: [-12, 12],
    onActivate: () => {
      'worklet';
      scheduleOnRN(grasp);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      scheduleOnRN(drag, translationX);
    },
  });

  const nudge = (direction: number) => change(value + direction * (step || range / 100));
  const keys = (
    Platform.OS === 'web'
      ? {
          tabIndex: 0,
          onKeyDown: ({ key }: KeyboardEvent) => {
            if (key === 'ArrowRight' || key === 'ArrowUp') nudge(1);
            if (key === 'ArrowLeft' || key === 'ArrowDown') nudge(-1);
          },
        }
      : {}
  ) as ComponentProps<typeof View>;

  return (
    <GestureDetector gesture={pan}>
      <View
        {...keys}
        accessible
        role="slider"
        aria-label={label}
        aria-valuemin={minimumValue}
        aria-valuemax={maximumValue}
        aria-valuenow={value}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) => nudge(nativeEvent.actionName === 'increment' ? 1 : -1)}
        onLayout={onLayout}
        style={styles.area}
      >
        <View style={[styles.track, { backgroundColor: maximumTrackColor ?? ui1 }]}>
          <View style={[styles.track, { width: place * way, backgroundColor: minimumTrackColor ?? foreground }]} />
        </View>
        <View style={[styles.thumb, { backgroundColor: foreground2, transform: [{ translateX: place * way }] }]} />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { height: heights.touch, justifyContent: 'center', cursor: 'pointer' },
  track: { height: 4, borderRadius: 2 },
  thumb: { position: 'absolute', left: 0, width: thumb, height: thumb, borderRadius: radius.pill, ...lift },
});
