/*
 * Writes the labels below a chart, either by the items' places or at round times. Both axes take
 * the x scale from the nearest chart, work out positions and texts, and leave it to one shared
 * component to drop what does not fit and draw the rest.
 */
import { range } from 'd3-array';
import type { ScaleTime } from 'd3-scale';
import type { TextProps } from 'react-native-svg';
import type { ChartChildProps } from './Chart.tsx';
import { ChartLabel, countFitting, labelRoom } from './ChartLabel.tsx';
import { type ChartInset, useChartData, useContainerData } from './context.ts';
import { keepApart, roundTimes } from './scales.ts';

interface Look extends ChartChildProps {
  tickCount?: number;
  labelColor?: string;
  labelStyle?: TextProps;
  /** Around the letters. */
  stroke?: string;
  strokeWidth?: number;
  contentInset?: ChartInset;
}

interface XAxisProps<Item> extends Look {
  labelAccessor?: (item: Item) => string;
  /** By place; they win over the accessor. */
  labels?: readonly string[];
  /** Which places get a label. Unless given, they are spread evenly. */
  ticks?: readonly number[];
}

interface TimeAxisProps extends Look {
  /** Takes milliseconds. */
  labelAccessor: (time: number) => string;
}

interface Label {
  x: number;
  text: string;
}

/** Under a chart whose items stand side by side. */
export function XAxis<Item>({ tickCount = 5, labelAccessor, labels, ticks, ...look }: XAxisProps<Item>) {
  const { data, xScale } = useChartData<Item | undefined>();
  // Each label stands in the middle of its equal share, away from the edges: 5 labels for 101
  // items get the places 10, 30, 50, 70 and 90.
  const places = ticks ?? range(tickCount).map((tick) => Math.round(((tick + 0.5) / tickCount) * (data.length - 1)));
  const texts = places.map((place): Label => {
    const item = data[place];
    // A text given for the place wins, even where the item is missing. With neither text nor item
    // the label is empty and is dropped later.
    return { x: xScale(place), text: labels?.[place] ?? (item === undefined ? '' : (labelAccessor?.(item) ?? '')) };
  });
  return <Labels {...look} labels={texts} />;
}

/** Under a chart whose items stand at their times. */
export function TimeSeriesXAxis({ tickCount = 5, labelAccessor, ...look }: TimeAxisProps) {
  const { xScale } = useChartData();
  // The scale's domain holds dates, which become milliseconds here, as the label function expects.
  const [start = 0, end = 0] = (xScale as ScaleTime<number, number>).domain().map(Number);
  const { width } = useContainerData();
  // The tick count is only an upper limit, with one to spare; a narrow container or a large font
  // lowers it.
  const most = Math.min(tickCount + 1, countFitting(width, labelAccessor, look.labelStyle?.fontSize));
  const times = roundTimes(start, end, most, labelAccessor);
  return <Labels {...look} labels={times.map((time) => ({ x: xScale(time), text: labelAccessor(time) }))} />;
}

function Labels({
  labels,
  labelColor,
  labelStyle,
  stroke,
  strokeWidth,
  contentInset,
}: Omit<Look, 'aboveChart' | 'tickCount'> & { labels: Label[] }) {
  const { width, height } = useContainerData();
  const widthOf = (text: string) => labelRoom(text, labelStyle?.fontSize);
  // Labels are centred on x, so half the width must fit on each side: one 40 wide in a container
  // of 300 needs an x from 20 to 280.
  const isWhole = ({ x, text }: Label) => x >= widthOf(text) / 2 && x <= width - widthOf(text) / 2;
  // Cut off and empty labels go first, so only those that can be shown are compared for their
  // distance.
  const whole = labels.filter((label) => label.text && isWhole(label));
  // The label style is spread last, so it overrides the colour, stroke and even the position set
  // before it.
  return keepApart(whole, widthOf).map(({ x, text }) => (
    <ChartLabel
      key={x}
      x={x}
      y={height - (contentInset?.bottom ?? 0)}
      textAnchor="middle"
      fill={labelColor}
      stroke={stroke}
      strokeWidth={strokeWidth}
      {...labelStyle}
    >
      {text}
    </ChartLabel>
  ));
}
