import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector, State, usePanGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { Svg } from 'react-native-svg';
import { PortalProvider } from '../../ui/utils/Portal.tsx';
import { useLayout } from '../../ui/utils/useLayout.ts';
import { type ChartInset, ContainerContext, type DragListener } from './context.ts';

interface Props {
  chartInset?: ChartInset;
  dragEnabled?: boolean;
  onGestureStart?: () => void;
  onGestureEnd?: () => void;
  /** What the chart shows, for screen readers. */
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
  /** Charts and vector shapes. A `Portal` among them lays ordinary views over the drawing. */
  children?: ReactNode;
}

export function ChartContainer({
  chartInset,
  dragEnabled = false,
  onGestureStart,
  onGestureEnd,
  style,
  children,
  'aria-label': label,
}: Props) {
  const [layout, onLayout] = useLayout();
  const [drags] = useState(() => new Set<DragListener>());
  const dragState = useSharedValue<number>(State.UNDETERMINED);

  // In a browser: asked of the detector alone, it is forgotten when the gesture changes.
  const touchAction = 'pan-y';
  const drag = usePanGesture({
    // @ts-expect-error: left out of the public type.
    touchAction,
    enabled: dragEnabled,
    runOnJS: true,
    maxPointers: 1,
    // Up and down belongs to the page around the chart.
    activeOffsetX: [-4, 4],
    failOffsetY: [-12, 12],
    shouldCancelWhenOutside: false,
    onActivate: ({ x }) => {
      dragState.set(State.ACTIVE);
      onGestureStart?.();
      for (const { onMove } of drags) onMove(x);
    },
    onUpdate: ({ x }) => {
      for (const { onMove } of drags) onMove(x);
    },
    onDeactivate: () => {
      dragState.set(State.END);
      for (const { onEnd } of drags) onEnd();
      onGestureEnd?.();
    },
  });

  const inset = { top: 0, bottom: 0, left: 0, right: 0, ...chartInset };
  const { width, height } = layout ?? { width: 0, height: 0 };
  return (
    <GestureDetector gesture={drag} touchAction={touchAction}>
      <View onLayout={onLayout} style={[styles.fill, style]}>
        {width > 0 && height > 0 && (
          <ContainerContext value={{ width, height, inset, drags, dragState }}>
            <PortalProvider>
              <View role="img" aria-label={label}>
                <Svg width={width} height={height}>
                  {children}
                </Svg>
              </View>
            </PortalProvider>
          </ContainerContext>
        )}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
