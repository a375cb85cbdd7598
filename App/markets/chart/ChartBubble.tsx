/*
 * Places small boxes of text over a chart by the point they belong to. `ChartBubble` measures
 * itself, picks a side that keeps it within the container's width and asks its caller for the
 * height to stand at; `ChartTooltip` is such a bubble with an amount and a date. The boxes are
 * ordinary views, so they go through a `Portal` out of the SVG.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { Portal } from '../../ui/utils/Portal.tsx';
import { useLayout } from '../../ui/utils/useLayout.ts';
import { useContainerData } from './context.ts';

interface BubbleProps {
  /** The point that it tells of. */
  x: number;
  y: number;
  /** Its upper side, once its height is known. */
  placeTop: (height: number) => number;
  /**
   * Comes after the bubble's own look and can override it, but not the rule that hides an
   * unmeasured bubble.
   */
  style?: StyleProp<AnimatedStyle<ViewStyle>>;
  children: ReactNode;
}

/** A box of text over the drawing, beside or around its point and never cut off at a side. */
export function ChartBubble({ x, y, placeTop, style, children }: BubbleProps) {
  const { width } = useContainerData();
  const { background } = useThemeColors();
  const [layout, onLayout] = useLayout();
  // Before the first layout the width counts as 0. The bubble is already rendered then, since it
  // has to be measured, but stays invisible.
  const own = layout?.width ?? 0;
  // In a container 300 wide, a bubble of 80 stands at 170 for x 250 (left of the point), at 50 for
  // x 50 (right of it) and at 110 for x 150 (centred).
  const left = x + own > width ? x - own : x - own < 0 ? x : x - own / 2;
  // The lower limit of 0 matters for a bubble that is wider than the space left of its point.
  const place = { translateX: Math.max(0, left), translateY: placeTop(layout?.height ?? y) };
  return (
    <Portal>
      <Animated.View
        pointerEvents="none"
        onLayout={onLayout}
        style={[
          styles.bubble,
          {
            backgroundColor: background,
            transform: [{ translateX: place.translateX }, { translateY: place.translateY }],
          },
          style,
          !layout && styles.unmeasured,
        ]}
      >
        {children}
      </Animated.View>
    </Portal>
  );
}

interface TooltipProps {
  x: number;
  y: number;
  amount: string;
  date: string;
}

/** Tells the value and the time of the point under the finger, clear of the finger. */
export function ChartTooltip({ x, y, amount, date }: TooltipProps) {
  const { foreground, text2 } = useThemeColors();
  // Distance kept from the point. A tooltip 40 high goes above y 100, at 38; for y 50 that would
  // be -12, so it goes below, at 72.
  const clear = 22;
  return (
    <ChartBubble
      x={x}
      y={y}
      placeTop={(height) => (y - height - clear < 0 ? y + clear : y - height - clear)}
      style={styles.tooltip}
    >
      <VLText textStyle="p" color={foreground} textAlign="center" numberOfLines={1} style={styles.amount}>
        {amount}
      </VLText>
      <VLText textStyle="xs" color={text2} textAlign="center" numberOfLines={1} style={styles.date}>
        {date}
      </VLText>
    </ChartBubble>
  );
}

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: 6,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: '#34383A16',
    borderRadius: 3,
  },
  unmeasured: { opacity: 0 },
  tooltip: { paddingHorizontal: 15, paddingVertical: 8 },
  amount: { ...tabular, fontSize: 16, lineHeight: 20 },
  date: { fontSize: 9, lineHeight: 12 },
});
