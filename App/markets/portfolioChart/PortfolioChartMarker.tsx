/*
 * Puts a bubble with a formatted amount at one point of the portfolio chart, positioned by the
 * chart's own scales and hidden while a drag is active.
 */
import { State } from 'react-native-gesture-handler';
import { useAnimatedStyle } from 'react-native-reanimated';
import type { ValuePoint } from '../../track/portfolios/types.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { ChartChildProps } from '../chart/Chart.tsx';
import { ChartBubble } from '../chart/ChartBubble.tsx';
import { useChartData, useContainerData, useDrag } from '../chart/context.ts';
import { useAmountText } from './useAmountText.ts';

interface Props extends ChartChildProps {
  data: ValuePoint;
}

/** Names the highest or the lowest point, and makes way for the finger. */
export function PortfolioChartMarker({ data }: Props) {
  const { height } = useContainerData();
  const { xScale, yScale } = useChartData();
  const { dragState } = useDrag();
  const { foreground } = useThemeColors();
  const toText = useAmountText();
  // The drag state is read inside the animated style, so hiding needs no React render, and the
  // bubble stays mounted.
  const yielding = useAnimatedStyle(() => ({ opacity: dragState.get() === State.ACTIVE ? 0 : 1 }));
  // In a chart 200 high, a bubble of 30 at y = 180 would reach 210, so its top moves up to 150; at
  // y = 100 it stays.
  const y = yScale(data.value);
  return (
    <ChartBubble
      x={xScale(Date.parse(data.date))}
      y={y}
      placeTop={(own) => (y + own >= height ? y - own : y)}
      style={yielding}
    >
      <VLText textStyle="xs" color={foreground} numberOfLines={1} style={{ fontSize: 12 }}>
        {toText(data.value).join('')}
      </VLText>
    </ChartBubble>
  );
}
