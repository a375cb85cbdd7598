import { Path } from 'react-native-svg';
import type { ChartChildProps } from './Chart.tsx';
import { useChartData, useContainerData } from './context.ts';

interface Props extends ChartChildProps {
  gridColor: string;
  gridWidth?: number;
  tickCount?: number;
}

/** Lines from side to side at the values that a `YAxis` of as many ticks names. */
export function Grid({ gridColor, gridWidth = 0.5, tickCount = 5 }: Props) {
  const { width } = useContainerData();
  const { yScale } = useChartData();
  const lines = yScale.ticks(tickCount).map((value) => `M0 ${yScale(value)}H${width}`);
  return <Path d={lines.join('')} stroke={gridColor} strokeWidth={gridWidth} />;
}
