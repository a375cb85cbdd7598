/*
 * Draws items at their times, as a line or as a filled area. Both charts get their scales from one
 * hook, which reads the container's size and insets, so they must be rendered inside a container.
 * The line also tells what each item covers, for labels to keep clear of.
 */
import { extent } from 'd3-array';
import { scaleTime } from 'd3-scale';
import { area, curveLinear } from 'd3-shape';
import { Path, type PathProps } from 'react-native-svg';
import { Chart } from './Chart.tsx';
import { useContainerData } from './context.ts';
import { type LineLook, SeriesLine } from './SeriesLine.tsx';
import { valueScale } from './scales.ts';

interface Values<Item> {
  data: readonly Item[];
  yAccessor: (item: Item) => number;
}

interface LineProps<Item> extends Values<Item>, LineLook {
  /** In milliseconds. */
  xAccessor: (item: Item) => number;
  /** Without it, from the first to the last item. */
  xDomain?: readonly [start: number, end: number];
}

interface AreaProps<Item> extends Values<Item>, Omit<LineLook, 'color' | 'strokeWidth'> {
  xAccessor: (item: Item) => Date;
  yMin?: number;
  yMax?: number;
  areaProps?: Pick<PathProps, 'stroke' | 'strokeWidth' | 'fill'>;
}

/** Items stand at their times, the latest on the right. */
function useTimeScales<Item>(
  { data, yAccessor }: Values<Item>,
  timeOf: (item: Item) => number,
  domain?: readonly [number, number],
  yMin?: number,
  yMax?: number,
) {
  const { width, height, inset } = useContainerData();
  // Without items the extent is undefined on both sides, and the defaults 0 and 1 keep the scale
  // usable.
  const [start = 0, end = 1] = domain ?? (extent(data, timeOf) as [number?, number?]);
  // The y range runs from the lower side to the upper, so larger values stand higher. The bottom
  // is the container's full height, without the inset, which lets an area reach the edge.
  return {
    // A single item stands on the right.
    xScale: scaleTime([start === end ? start - 1 : start, end], [inset.left, width - inset.right]),
    yScale: valueScale(data.map(yAccessor), [height - inset.bottom, inset.top], yMin, yMax),
    bottom: height,
  };
}

/**
 * The domain sets only the x scale. Values of items outside it still count for the y scale.
 */
export function TimeSeriesChart<Item>({ xDomain, ...props }: LineProps<Item>) {
  const { xScale, yScale } = useTimeScales(props, props.xAccessor, xDomain);
  const { data, xAccessor, yAccessor } = props;
  // Each item's line to the next one: between two of them it can be steep.
  const spans = new Map(
    data.map((item, index) => {
      // The last item has no next one and is paired with itself. Values 5, 8 and 6 give the spans
      // 5 to 8, 6 to 8 and 6 to 6.
      const [from, to] = [yAccessor(item), yAccessor(data[index + 1] ?? item)];
      return [item, [Math.min(from, to), Math.max(from, to)] as const];
    }),
  );
  // Found by the item itself, so it has to be the same object as in the data, not a copy.
  const spanOf = (item: Item) => spans.get(item);
  return <SeriesLine {...props} xScale={xScale} yScale={yScale} placeOf={xAccessor} spanOf={spanOf} />;
}

/** Filled down to the lower side of the container. */
export function AreaChart<Item>(props: AreaProps<Item>) {
  const { data, xAccessor, yAccessor, yMin, yMax, areaProps, curve = curveLinear, opacity, children } = props;
  // The scales count in milliseconds, hence the conversion of each Date. No domain is passed: an
  // area always goes from its first to its last time.
  const { xScale, yScale, bottom } = useTimeScales(props, (item) => xAccessor(item).getTime(), undefined, yMin, yMax);
  const path = area<Item>()
    .x((item) => xScale(xAccessor(item)))
    .y0(bottom)
    .y1((item) => yScale(yAccessor(item)))
    .curve(curve)([...data]);
  return (
    <Chart
      data={data}
      xScale={xScale}
      yScale={yScale}
      opacity={opacity}
      drawing={<Path d={path ?? ''} {...areaProps} />}
    >
      {children}
    </Chart>
  );
}
