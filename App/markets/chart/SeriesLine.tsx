/*
 * Turns items into one stroked path and hands it to the chart as its drawing, together with the
 * scales, so that children such as axes work from the same ones. It makes no scales itself: the
 * caller decides how x and y are laid out.
 */
import { type CurveFactory, curveLinear, line } from 'd3-shape';
import type { ReactNode } from 'react';
import { Path } from 'react-native-svg';
import { Chart, type ChartChildProps } from './Chart.tsx';
import type { ChartValues } from './context.ts';

export interface LineLook extends ChartChildProps {
  color: string;
  strokeWidth?: number;
  curve?: CurveFactory;
  opacity?: number;
  children?: ReactNode;
}

interface Props<Item> extends LineLook, Pick<ChartValues<Item>, 'xScale' | 'yScale' | 'placeOf' | 'spanOf'> {
  data: readonly (Item | undefined)[];
  xAccessor: (item: Item, index: number) => number;
  yAccessor: (item: Item) => number;
}

/** A chart that is a line through its items, on the scales that it is given. */
export function SeriesLine<Item>({
  data,
  xScale,
  yScale,
  xAccessor,
  yAccessor,
  color,
  strokeWidth = 2,
  curve = curveLinear,
  opacity,
  placeOf,
  spanOf,
  children,
}: Props<Item>) {
  // A missing item ends the line, and the next one that exists begins a new piece. The casts hold
  // because x and y are asked only for items that passed the first test. Indexes still count the
  // missing ones, so later items keep their places.
  const path = line<Item | undefined>()
    .defined((item) => item !== undefined)
    .x((item, index) => xScale(xAccessor(item as Item, index)))
    .y((item) => yScale(yAccessor(item as Item)))
    .curve(curve)([...data]);
  return (
    <Chart
      data={data as readonly Item[]}
      xScale={xScale}
      yScale={yScale}
      placeOf={placeOf}
      spanOf={spanOf}
      opacity={opacity}
      drawing={<Path d={path ?? ''} fill="none" stroke={color} strokeWidth={strokeWidth} strokeLinejoin="round" />}
    >
      {children}
    </Chart>
  );
}
