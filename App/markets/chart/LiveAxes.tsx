/*
 * Draws the grid and the price and time labels of a chart that moves. Work is split by pace:
 * `useLabels` decides in React, on a timer, which prices and times are named, while animated props
 * move the lines and texts with `view.seen` without a render. A change of the view or of the
 * newest entry reaches `ask`, which starts the timer, and `renew` then names everything from the
 * latest view. Horizontal places are counted in entries (`x`), from `series.start` on, and become
 * pixels through `first` and `step`.
 */
import { ticks } from 'd3-array';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useAnimatedProps, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLocale } from '../../ui/locale/context.ts';
import { fontFamily } from '../../ui/text/textStyles.ts';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { ChartLabel, countFitting, labelRoom, roughWidth } from './ChartLabel.tsx';
import { MovingGroup, MovingPath, matrixProps } from './LiveEntries.tsx';
import type { LiveSeries } from './liveSeries.ts';
import { axisFormat, keepApart, roundTimes } from './scales.ts';
import { type LivePlot, type LiveView, type Seen, xOf, yOf } from './useLiveView.ts';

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
/** A price stands so high over its line. */
const LABEL_HEIGHT = 14;

/** The newest entries that lie under the texts at the right side, from their highest to their lowest price. */
function busyPrices({ view, plot, series }: Props, { first, step }: Seen, width: number) {
  const newest = view.newest.get();
  const prices: [high: number, low: number][] = [];
  for (let x = newest.x; x > newest.x - 5; x -= 1) {
    const left = (x - first) * step;
    // Keeps entries in the strip where the texts stand. With a plot 300 wide and texts of 30, that
    // is from 258 to 300.
    if (left > plot.width || left < plot.width - 12 - width) continue;
    const at = x - series.start;
    // The newest entry is read from the shared value, which moves with the trades; the others come
    // from the series, where `at` is the place without the offset `start`.
    prices.push(x === newest.x ? [newest.high, newest.low] : [series.highs[at] ?? 0, series.lows[at] ?? 0]);
  }
  return prices;
}

/** What is named changes ten times a second at most; where it stands follows every movement. */
function useLabels(props: Props): Labels {
  const { view, plot, series } = props;
  const { appLanguage, formatDateTime, formatNumber } = useLocale();
  const [labels, setLabels] = useState<Labels>({ lines: [], prices: [], times: [] });
  // A filled timer means that a renewal is already on its way.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useRef<Seen>(undefined);

  const namePrices = (seen: Seen): Pick<Labels, 'lines' | 'prices'> => {
    const { low, high } = seen;
    const lines = ticks(low, high, 5);
    const format = axisFormat(lines, formatNumber);
    const prices = lines.map((value) => ({ value, text: format(value) }));
    // The label's height in units of price. A range of 20 over 200 pixels makes 14 pixels worth
    // 1.4.
    const room = ((high - low) / (plot.bottom - plot.top)) * LABEL_HEIGHT;
    const busy = busyPrices(props, seen, Math.max(...prices.map(({ text }) => roughWidth(text))));
    // A text takes the space from its line up to `room` above it. For a line at 10 and a room of
    // 1.4, an entry from 11 to 12 hides the label, one from 12 to 13 does not.
    const free = prices.filter(({ value }) => !busy.some(([top, bottom]) => top > value && bottom < value + room));
    // With fewer than two labels left the scale could not be read, so then all are shown, even
    // over the entries.
    return { lines, prices: free.length > 1 ? free : prices };
  };
  const nameTimes = ({ first, step }: Seen): Labels['times'] => {
    const { start, times } = series;
    // First and last entry in view, held within the series. For `first` 12.4, `start` 0, a width
    // of 300 and a step of 10 these are 13 and 42.
    const from = Math.max(0, Math.ceil(first - start));
    const to = Math.min(times.length - 1, Math.floor(first - start + plot.width / step));
    const [oldest, newest] = [times[from], times[to]];
    if (oldest === undefined || newest === undefined) return [];
    // Average time between entries. A single entry gives 0 / 0, and the `|| 0` turns that NaN into
    // 0.
    const size = ((times.at(-1) ?? 0) - (times[0] ?? 0)) / (times.length - 1) || 0;
    // The time that the whole width covers: entries a minute apart at a step of 10 on 300 pixels
    // make 30 minutes.
    const span = (size * plot.width) / step;
    const isMidnight = (time: number) => new Date(time).getHours() === 0 && new Date(time).getMinutes() === 0;
    const labelOf = (time: number) => {
      // The longer the view, the coarser the text. In a view of two days or less, midnight in the
      // device's time zone shows its date, which marks where a day begins.
      const format = span > 250 * day ? 'MMM YYYY' : span > 2 * day || isMidnight(time) ? 'MMM D' : 'HH:mm';
      return formatDateTime(time, format, appLanguage);
    };
    const width = (to - from) * step;
    // At most seven labels, one per 60 pixels, and no more than fit by their text: 300 pixels
    // allow five at most.
    const round = roundTimes(oldest, newest, Math.min(7, width / 60, countFitting(width, labelOf)), labelOf);
    // A round time may fall between two entries, so its label goes to the first entry at or after
    // it. When there is no round time, the newest entry in view is named.
    const labels = (round.length ? round : [newest]).map((time) => ({
      x: start + times.findIndex((at) => at >= time),
      text: labelOf(time),
    }));
    // Places are counted in entries, so the room is converted too: "14:30" needs 38 pixels, which
    // is 3.8 entries at a step of 10.
    return keepApart(labels, (text) => labelRoom(text) / step);
  };
  const renew = () => {
    timer.current = undefined;
    // Until the first report from the animation there is no `latest`, so the view is read
    // directly.
    const seen = latest.current ?? view.seen.get();
    setLabels({ ...namePrices(seen), times: nameTimes(seen) });
  };
  const ask = (seen: Seen) => {
    latest.current = seen;
    // Calls during the wait only replace `latest`. The timer is not restarted, so labels keep
    // renewing through a long movement and end with its last view.
    timer.current ??= setTimeout(renew, 100);
  };
  const { seen, newest } = view;
  // These functions run as worklets; `scheduleOnRN` takes the view over to React's side, where
  // `ask` can use refs and timers.
  useAnimatedReaction(
    () => ({ seen: seen.get(), newest: newest.get() }),
    (now, last) => {
      // Each drawing starts this anew. Asked for without news, the next drawing would follow, for ever.
      if (now.seen !== last?.seen || now.newest !== last.newest) scheduleOnRN(ask, now.seen);
    },
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first labels stand before the first drawing is seen.
  useEffect(() => {
    // Also clears `timer.current`. After a change of series the cleanup has stopped the old timer
    // but left its id there, and `ask` would otherwise wait for it for ever.
    renew();
    return () => clearTimeout(timer.current);
  }, [series, plot]);
  return labels;
}

/** The grid lies under its children, the texts over them. */
export function LiveAxes({ children, ...props }: Props & { children: ReactNode }) {
  const { view, plot, colors } = props;
  const { lines, prices, times } = useLabels(props);
  const { seen } = view;
  // The named values stay fixed between renewals while their heights are worked out anew from the
  // current view, so the lines glide with the chart.
  const grid = useAnimatedProps(() => {
    const now = seen.get();
    return { d: lines.map((value) => `M0 ${yOf(value, now, plot)}H${plot.width}`).join('') };
  });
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
  const { width, top, bottom } = plot;
  const { seen } = view;
  // The text ends 8 pixels from the right side and stands 4 above its line. It disappears once the
  // line leaves the plot, instead of lying over the times below.
  const place = useAnimatedProps(() => {
    const y = yOf(value, seen.get(), plot);
    return { ...matrixProps([1, 0, 0, 1, width - 8, y - 4]), opacity: y < top || y > bottom ? 0 : 1 };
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
  const { seen } = view;
  const place = useAnimatedProps(() => {
    const at = xOf(x, seen.get());
    // Gone before a side cuts it off.
    const clear = Math.min(at, width - at) - 20;
    // Fades over 8 pixels: a label centred 28 or more from the nearer side is fully visible, at 24
    // half, at 20 gone.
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
