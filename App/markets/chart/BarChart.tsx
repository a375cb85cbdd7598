/*
 * Draws one bar for each positive amount, all joined into a single SVG path. The container gives
 * the size and insets, from which the slots and the value scale are made; `Chart` then passes both
 * scales on to the children. An undefined item keeps its slot but leaves it blank.
 */
import { max } from 'd3-array';
import type { ReactNode } from 'react';
import { PixelRatio } from 'react-native';
import { Path } from 'react-native-svg';
import { BODY } from './CandleChart.tsx';
import { Chart, type ChartChildProps } from './Chart.tsx';
import { useContainerData } from './context.ts';
import { slotScale, valueScale } from './scales.ts';

interface Props<Item> extends ChartChildProps {
  /** Newest first. */
  data: readonly (Item | undefined)[];
  yAccessor: (item: Item) => number;
  color: string;
  /** How much of the plot's height the tallest bar reaches. */
  chartScale?: number;
  opacity?: number;
  children?: ReactNode;
}

const snap = PixelRatio.roundToNearestPixel;

export function BarChart<Item>({ data, yAccessor, color, chartScale = 1, opacity, children }: Props<Item>) {
  const { width, height, inset } = useContainerData();
  const xScale = slotScale(data.length, [inset.left, width - inset.right]);
  const bottom = height - inset.bottom;
  const amountOf = (item: Item | undefined) => (item === undefined ? 0 : yAccessor(item));
  // Bars are measured from 0, not from the smallest amount. With bottom 200, top inset 0 and
  // `chartScale` 0.25 the range ends at y 150. The `|| 1` keeps the range from collapsing when
  // there is no amount above 0.
  const yScale = valueScale([], [bottom, bottom - (bottom - inset.top) * chartScale], 0, max(data, amountOf) || 1);
  // Slots 10 wide give 3.4 to each side; crowded ones still get a bar 1 wide before snapping.
  const half = Math.max(0.5, (Math.abs(xScale(1) - xScale(0)) * BODY) / 2);
  const bars = data.map((item, index) => {
    const value = amountOf(item);
    // Written this way round, the test also drops NaN, which would spoil the whole joined path.
    if (!(value > 0)) return '';
    const x = snap(xScale(index));
    return `M${snap(x - half)} ${bottom}V${yScale(value)}H${snap(x + half)}V${bottom}z`;
  });
  return (
    <Chart
      data={data}
      xScale={xScale}
      yScale={yScale}
      opacity={opacity}
      drawing={<Path d={bars.join('')} fill={color} />}
    >
      {children}
    </Chart>
  );
}
