import { ticks } from 'd3-array';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useAnimatedProps, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLocale } from '../../ui/locale/context.ts';
import { fontFamily } from '../../ui/text/textStyles.ts';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { ChartLabel } from './ChartLabel.tsx';
import { MovingGroup, MovingPath, matrixProps } from './LiveEntries.tsx';
import type { LiveSeries } from './liveSeries.ts';
import { axisFormat, roundTimes } from './scales.ts';
import type { LivePlot, LiveView } from './useLiveView.ts';

interface Props {
  view: LiveView;
  plot: LivePlot;
  series: LiveSeries;
  colors: ThemeColors;
}

interface Labels {
  lines: number[];
  prices: { value: number; text: string }[];
  times: { x: number; text: string }[];
}

const day = 86_400_000;
/** Room of a price over its line. */
const LABEL = { width: 48, height: 14 };

/** What is named changes ten times a second at most; where it stands follows every movement. */
function useLabels({ view, plot, series }: Props): Labels {
  const { appLanguage, formatDateTime, formatNumber } = useLocale();
  const [labels, setLabels] = useState<Labels>({ lines: [], prices: [], times: [] });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const renew = () => {
    timer.current = undefined;
    const values = ticks(view.low.get(), view.high.get(), 5);
    const format = axisFormat(values, formatNumber);
    const { start, times } = series;
    const from = view.first.get() - start;
    const to = from + plot.width / view.step.get();
    const oldest = times[Math.max(0, Math.ceil(from))];
    const latest = times[Math.min(times.length - 1, Math.floor(to))];
    const span = (latest ?? 0) - (oldest ?? 0);
    const isMidnight = (time: number) => new Date(time).getHours() === 0 && new Date(time).getMinutes() === 0;
    const labelOf = (time: number) =>
      formatDateTime(
        time,
        span > 250 * day ? 'MMM YYYY' : span > 2 * day || isMidnight(time) ? 'MMM D' : 'HH:mm',
        appLanguage,
      );
    const round = oldest && latest ? roundTimes(oldest, latest, Math.min(7, plot.width / 60), labelOf) : [];
    const prices = values.map((value) => ({ value, text: format(value) }));
    const free = prices.filter(({ value }) => !view.isBusy(value, LABEL));
    setLabels({
      lines: values,
      prices: free.length > 1 ? free : prices,
      times: round.map((time) => ({ x: start + times.findIndex((at) => at >= time), text: labelOf(time) })),
    });
  };
  const ask = () => {
    timer.current ??= setTimeout(renew, 100);
  };
  useAnimatedReaction(
    () => [view.first.get(), view.step.get(), view.low.get(), view.high.get()],
    () => {
      scheduleOnRN(ask);
    },
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first labels stand before the first drawing is seen.
  useEffect(() => {
    renew();
    return () => clearTimeout(timer.current);
  }, [series, plot]);
  return labels;
}

/** The grid lies under its children, the texts over them. */
export function LiveAxes({ children, ...props }: Props & { children: ReactNode }) {
  const { view, plot, colors } = props;
  const { lines, prices, times } = useLabels(props);
  const { width } = plot;
  const grid = useAnimatedProps(() => ({ d: lines.map((value) => `M0 ${view.yOf(value)}H${width}`).join('') }));
  return (
    <>
      <MovingPath animatedProps={grid} stroke={colors.rules} strokeWidth={0.5} />
      {children}
      {prices.map(({ value, text }) => (
        <PriceLabel key={value} {...props} value={value} text={text} />
      ))}
      {times.map(({ x, text }) => (
        <TimeLabel key={x} {...props} x={x} text={text} />
      ))}
    </>
  );
}

const look = { fontFamily: fontFamily.medium, fontSize: 10 };

function PriceLabel({ view, plot, colors, value, text }: Props & { value: number; text: string }) {
  const { width, top } = plot;
  const place = useAnimatedProps(() => {
    const y = view.yOf(value);
    return { ...matrixProps([1, 0, 0, 1, width - 8, y - 4]), opacity: y < top || y > plot.bottom ? 0 : 1 };
  });
  return (
    <MovingGroup animatedProps={place}>
      <ChartLabel {...look} textAnchor="end" fill={colors.text2} stroke={colors.background} strokeWidth={6}>
        {text}
      </ChartLabel>
    </MovingGroup>
  );
}

function TimeLabel({ view, plot, colors, x, text }: Props & { x: number; text: string }) {
  const { width, bottom } = plot;
  const place = useAnimatedProps(() => {
    const at = view.xOf(x);
    // Gone before a side cuts it off.
    const clear = Math.min(at, width - at) - 20;
    return { ...matrixProps([1, 0, 0, 1, at, bottom + 14]), opacity: Math.min(1, Math.max(0, clear / 8)) };
  });
  return (
    <MovingGroup animatedProps={place}>
      <ChartLabel {...look} textAnchor="middle" fill={colors.text2}>
        {text}
      </ChartLabel>
    </MovingGroup>
  );
}
