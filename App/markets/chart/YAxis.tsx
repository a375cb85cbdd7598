import type { TextProps } from 'react-native-svg';
import { useLocale } from '../../ui/locale/context.ts';
import type { ChartChildProps } from './Chart.tsx';
import { ChartLabel, roughWidth } from './ChartLabel.tsx';
import { type ChartInset, useChartData, useContainerData } from './context.ts';
import { axisFormat } from './scales.ts';

interface Props extends ChartChildProps {
  tickCount?: number;
  /** False for no label. Unless given, plain numbers in the phone's form. */
  labelAccessor?: (value: number, index: number) => string | false;
  /** Before each number. */
  currencySign?: string;
  labelColor?: string;
  labelStyle?: TextProps;
  /** Around the letters. */
  stroke?: string;
  strokeWidth?: number;
  contentInset?: ChartInset;
}

/** Each value stands on its grid line, at the right side. Those that would cover the newest items are left out. */
export function YAxis({
  tickCount = 5,
  labelAccessor,
  currencySign = '',
  labelColor,
  labelStyle,
  stroke,
  strokeWidth,
  contentInset,
}: Props) {
  const { width } = useContainerData();
  const { data, xScale, yScale, placeOf, spanOf } = useChartData();
  const { formatNumber } = useLocale();
  const size = Number(labelStyle?.fontSize ?? 10);
  const ticks = yScale.ticks(tickCount);
  const plain = axisFormat(ticks, formatNumber);
  const format = labelAccessor ?? ((value: number) => currencySign + plain(value));
  const side = width - (contentInset?.right ?? 0);
  // What begins so late that the labels would hide all of it has them on its left.
  const xOf = (index: number) => Number(xScale(placeOf ? placeOf(data[index]) : index));
  const start = xOf(placeOf ? 0 : data.reduce<number>((last, item, index) => (item === undefined ? last : index), -1));
  const right = start > side - 2 * roughWidth(String(format(ticks[0] ?? 0, 0)), size) ? start - 12 : side;

  const labels = ticks.flatMap((value, index) => {
    const text = format(value, index);
    const y = yScale(value) - 4;
    return text && y > size + 4 ? [{ value, text, y }] : [];
  });
  const countCovered = ({ text, y }: (typeof labels)[number]) => {
    const left = right - roughWidth(text, size);
    return data.filter((item, index) => {
      const x = xOf(index);
      const span = x > left && x < right + 8 && spanOf?.(item);
      return span && yScale(span[0]) > y - size && yScale(span[1]) < y + 2;
    }).length;
  };
  const covered = new Map(labels.map((label) => [label, countCovered(label)]));
  const free = labels.filter((label) => !covered.get(label));
  // Some scale there must be: among tall candles, the two labels that are least in the way.
  const shown =
    free.length > 1 ? free : [...labels].sort((a, b) => (covered.get(a) ?? 0) - (covered.get(b) ?? 0)).slice(0, 2);
  return shown.map(({ value, text, y }) => (
    <ChartLabel
      key={value}
      x={right}
      y={y}
      textAnchor="end"
      fill={labelColor}
      stroke={stroke}
      strokeWidth={strokeWidth}
      {...labelStyle}
    >
      {text}
    </ChartLabel>
  ));
}
