/*
 * Draws a dashed line, a dot and a tooltip at the data point nearest the finger while the
 * portfolio chart is dragged. The drag position becomes an index into the chart's data, kept as
 * local state, and each render looks the point up and places it with the chart's scales.
 */
import { useState } from 'react';
import { Circle, Line } from 'react-native-svg';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import type { ValuePoint } from '../../track/portfolios/types.ts';
import { usePortfolioCardColor } from '../../track/trackTab/cardColor.ts';
import type { ChartChildProps } from '../chart/Chart.tsx';
import { ChartTooltip } from '../chart/ChartBubble.tsx';
import { useChartData, useContainerData, useOnDrag } from '../chart/context.ts';
import { slotAt } from '../chart/scales.ts';
import { useAmountText } from './useAmountText.ts';

interface Props extends ChartChildProps {
  dateFormatter: (date: string) => string;
  /** After each drag. */
  logDrag: () => void;
}

export function PortfolioChartCrosshair({ dateFormatter, logDrag }: Props) {
  const { width, height } = useContainerData();
  const { data, xScale, yScale } = useChartData<ValuePoint>();
  const cardColor = usePortfolioCardColor(useAppSelector(selectSelectedPortfolioId));
  const toText = useAmountText();
  const [selected, setSelected] = useState<number>();
  // Clearing the index at the end of a drag is what takes the crosshair away.
  useOnDrag(
    (x) => setSelected(slotAt(x, width, data.length)),
    () => {
      setSelected(undefined);
      logDrag();
    },
  );

  // Index 0 is a valid point, so the test is for undefined. An index beyond the data, as after a
  // shorter series arrives, also draws nothing.
  const point = selected === undefined ? undefined : data[selected];
  if (!point) return null;
  const x = xScale(Date.parse(point.date));
  // The line starts at y + 6, the white dot's radius, and so leaves from its lower edge.
  const y = yScale(point.value);
  return (
    <>
      {/* It runs over the portfolio's colour, in both themes. */}
      <Line x1={x} x2={x} y1={y + 6} y2={height} stroke="#FFFFFF" strokeWidth={1} strokeDasharray="4 4" />
      <Circle cx={x} cy={y} r={16} fill={cardColor} fillOpacity={0.5} />
      <Circle cx={x} cy={y} r={6} fill="#FFFFFF" />
      <ChartTooltip x={x} y={y} amount={toText(point.value).join('')} date={dateFormatter(point.date)} />
    </>
  );
}
