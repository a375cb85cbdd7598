import { type CurveFactory, curveLinear, line } from 'd3-shape';
import { type ReactNode, use } from 'react';
import { Path } from 'react-native-svg';
import { Chart, type ChartChildProps } from './Chart.tsx';
import { ChartContext, useContainerData } from './context.ts';
import { slotScale, valueScale } from './scales.ts';

interface Props<Item> extends ChartChildProps {
  /** Newest first. */
  data: readonly (Item | undefined)[];
  /** Counted in places from the right. */
  xAccessor?: (item: Item, index: number) => number;
  yAccessor: (item: Item) => number;
  color: string;
  strokeWidth?: number;
  curve?: CurveFactory;
  opacity?: number;
  children?: ReactNode;
}

/** Inside another chart the line has that chart's values on its height, and spreads its own items over the width. */
export function LineChart<Item>({
  data,
  xAccessor = (_item, index) => index,
  yAccessor,
  color,
  strokeWidth = 2,
  curve = curveLinear,
  opacity = 1,
  children,
}: Props<Item>) {
  const { width, height, inset } = useContainerData();
  const around = use(ChartContext);
  const xScale = slotScale(data.length, [inset.left, width - inset.right]);
  const yScale =
    around?.yScale ??
    valueScale(
      data.flatMap((item) => (item === undefined ? [] : yAccessor(item))),
      [height - inset.bottom, inset.top],
    );
  const path = line<Item | undefined>()
    .defined((item) => item !== undefined)
    .x((item, index) => xScale(xAccessor(item as Item, index)))
    .y((item) => yScale(yAccessor(item as Item)))
    .curve(curve)([...data]);
  return (
    <Chart
      data={data}
      xScale={xScale}
      yScale={yScale}
      opacity={opacity}
      drawing={<Path d={path ?? ''} fill="none" stroke={color} strokeWidth={strokeWidth} strokeLinejoin="round" />}
    >
      {children}
    </Chart>
  );
}
