import { use } from 'react';
import { ChartContext, useContainerData } from './context.ts';
import { type LineLook, SeriesLine } from './SeriesLine.tsx';
import { slotScale, valueScale } from './scales.ts';

interface Props<Item> extends LineLook {
  /** Newest first. */
  data: readonly (Item | undefined)[];
  /** Counted in places from the right. */
  xAccessor?: (item: Item, index: number) => number;
  yAccessor: (item: Item) => number;
}

// Not written in the parameters: the React Compiler leaves a component alone that makes a function there.
const byPlace = (_item: unknown, place: number) => place;

/** Inside another chart the line has that chart's values on its height, and spreads its own items over the width. */
export function LineChart<Item>({ xAccessor = byPlace, ...props }: Props<Item>) {
  const { data, yAccessor } = props;
  const { width, height, inset } = useContainerData();
  const around = use(ChartContext);
  const xScale = slotScale(data.length, [inset.left, width - inset.right]);
  const yScale =
    around?.yScale ??
    valueScale(
      data.flatMap((item) => (item === undefined ? [] : yAccessor(item))),
      [height - inset.bottom, inset.top],
    );
  return <SeriesLine {...props} xAccessor={xAccessor} xScale={xScale} yScale={yScale} />;
}
