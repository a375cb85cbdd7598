import { useLayoutEffect } from 'react';
import { usePanGesture, usePinchGesture, useSimultaneousGestures } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  type SharedValue,
  useAnimatedReaction,
  useDerivedValue,
  useSharedValue,
  withDecay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { motion } from '../../ui/theme/motion.ts';
import { extentOf, type LiveSeries, type NewestEntry, newestX, priceScale } from './liveSeries.ts';

export type LiveGesture = 'zoom' | 'scroll' | 'marker';

export interface LivePlot {
  width: number;
  /** Of the prices' highest and lowest line. */
  top: number;
  bottom: number;
}

interface Options {
  series: LiveSeries;
  newest: SharedValue<NewestEntry>;
  plot: LivePlot;
  /** How many entries are seen at once, at most and at first. */
  most: number;
  /** At every touch. */
  onTouch: () => void;
  onGestureEnd: (gesture: LiveGesture) => void;
  /** The x of the entry under the finger. */
  onMark: (x: number | undefined) => void;
  /** The oldest entries come into sight, or a finger touches the chart while they are. */
  onNearStart: () => void;
}

/** What is on the screen: the place at the left side, points an entry, lowest and highest price. */
export interface Seen {
  first: number;
  step: number;
  low: number;
  high: number;
}

// An animation follows the shared values that it names itself, not those behind a function that it calls: so these take
// what is seen, and read nothing.
export const xOf = (x: number, { first, step }: Seen) => {
  'worklet';
  return (x - first) * step;
};
export const yOf = (price: number, { low, high }: Seen, { top, bottom }: LivePlot) => {
  'worklet';
  return top + ((high - price) / (high - low)) * (bottom - top);
};

const LEAST = 10;
/** Places that can be pulled free right of the newest entry. */
const FREE = 5;
/** Ask for more before the end is reached. */
const AHEAD = 49;
/** Of a flung chart, for each millisecond. */
const DECELERATION = 0.987;
const volumeShare = 0.25;
const breath = { duration: motion.fast, easing: motion.ease };

export function useLiveView(options: Options) {
  const { series, newest, plot, most, onTouch, onGestureEnd, onMark, onNearStart } = options;
  const { width, top, bottom } = plot;
  const data = useSharedValue(series);
  /** Points that an entry is wide. */
  const step = useSharedValue(width / most);
  /** The place at the left side. A few candles alone would lie under the prices at the right one. */
  const first = useSharedValue(newestX(series) + 0.5 - most + (series.closes.length < most / 2 ? FREE : 0));
  /** The x under the finger, or not a number. */
  const marked = useSharedValue(Number.NaN);
  const began = useSharedValue({ step: 0, place: 0 });
  /** One finger either moves the chart or points at an entry, whichever it began with. */
  const isScrolling = useSharedValue(false);

  const extent = useDerivedValue(() =>
    extentOf(data.get(), newest.get(), first.get(), first.get() + width / step.get()),
  );
  const low = useSharedValue(extent.get().low);
  const high = useSharedValue(extent.get().high);
  const volume = useSharedValue(extent.get().volume);
  // The scale follows what is seen at a breath's pace, not with a jerk.
  useAnimatedReaction(
    () => extent.get(),
    (next, last) => {
      if (next.low !== last?.low) low.set(withTiming(next.low, breath));
      if (next.high !== last?.high) high.set(withTiming(next.high, breath));
      if (next.volume !== last?.volume) volume.set(withTiming(next.volume, breath));
    },
  );

  const seen = useDerivedValue(
    (): Seen => ({ first: first.get(), step: step.get(), low: low.get(), high: high.get() }),
  );
  const priceMatrix = useDerivedValue(() => {
    const now = seen.get();
    const unit = data.get().priceUnit;
    const perPrice = (bottom - top) / (now.high - now.low);
    return [now.step, 0, 0, -perPrice * priceScale(unit), xOf(0, now), yOf(unit, now, plot)];
  });
  const volumeMatrix = useDerivedValue(() => {
    const now = seen.get();
    const tallest = (bottom - top) * volumeShare;
    return [now.step, 0, 0, (-tallest * data.get().volumeUnit) / volume.get(), xOf(0, now), bottom];
  });
  const markedPrice = useDerivedValue(() => {
    const x = marked.get();
    const { start, closes } = data.get();
    return x === newest.get().x ? newest.get().close : (closes[x - start] ?? 0);
  });

  const limits = (): [number, number] => {
    'worklet';
    const seen = width / step.get();
    const last = newest.get().x + 0.5;
    return [Math.min(data.get().start - 0.5, last - seen), last + FREE - seen];
  };
  const moveTo = (place: number) => {
    'worklet';
    const [least, greatest] = limits();
    first.set(Math.min(greatest, Math.max(least, place)));
  };

  // New entries, older ones, or another width: nothing on the screen moves, unless the newest entry would leave it.
  useLayoutEffect(() => {
    const place = first.get();
    const end = place + width / step.get();
    const before = newestX(data.get()) + 0.5;
    const now = newestX(series) + 0.5;
    data.set(series);
    if (now > end && before <= end + 0.01) first.set(withTiming(place + now - end, breath));
  }, [series, data, first, step, width]);

  const isNearStart = () => {
    'worklet';
    return first.get() - data.get().start < AHEAD;
  };
  useAnimatedReaction(isNearStart, (isNear, wasNear) => {
    if (isNear && !wasNear) scheduleOnRN(onNearStart);
  });

  const scroll = usePanGesture({
    maxPointers: 1,
    activeOffsetX: [-4, 4],
    onBegin: () => {
      'worklet';
      cancelAnimation(first);
      isScrolling.set(false);
      scheduleOnRN(onTouch);
      if (isNearStart()) scheduleOnRN(onNearStart);
    },
    onActivate: () => {
      'worklet';
      began.set({ step: step.get(), place: first.get() });
      isScrolling.set(Number.isNaN(marked.get()));
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      if (isScrolling.get()) moveTo(began.get().place - translationX / step.get());
    },
    onDeactivate: ({ velocityX }) => {
      'worklet';
      if (!isScrolling.get()) return;
      first.set(withDecay({ velocity: -velocityX / step.get(), deceleration: DECELERATION, clamp: limits() }));
      scheduleOnRN(onGestureEnd, 'scroll');
    },
  });
  const zoom = usePinchGesture({
    onActivate: ({ focalX }) => {
      'worklet';
      began.set({ step: step.get(), place: first.get() + focalX / step.get() });
    },
    onUpdate: ({ focalX, scale }) => {
      'worklet';
      step.set(Math.min(width / LEAST, Math.max(width / most, began.get().step * scale)));
      moveTo(began.get().place - focalX / step.get());
    },
    onDeactivate: () => {
      'worklet';
      scheduleOnRN(onGestureEnd, 'zoom');
    },
  });
  const markAt = (x: number) => {
    'worklet';
    const place = Math.round(first.get() + Math.min(width, Math.max(0, x)) / step.get());
    const entry = Math.min(newest.get().x, Math.max(data.get().start, place));
    if (entry === marked.get()) return;
    marked.set(entry);
    scheduleOnRN(onMark, entry);
  };
  const mark = usePanGesture({
    maxPointers: 1,
    activateAfterLongPress: 350,
    shouldCancelWhenOutside: false,
    onActivate: ({ x }) => {
      'worklet';
      if (!isScrolling.get()) markAt(x);
    },
    onUpdate: ({ x }) => {
      'worklet';
      if (!Number.isNaN(marked.get())) markAt(x);
    },
    onDeactivate: () => {
      'worklet';
      if (Number.isNaN(marked.get())) return;
      marked.set(Number.NaN);
      scheduleOnRN(onMark, undefined);
      scheduleOnRN(onGestureEnd, 'marker');
    },
  });

  return {
    gesture: useSimultaneousGestures(scroll, zoom, mark),
    seen,
    marked,
    markedPrice,
    priceMatrix,
    volumeMatrix,
    newest,
  };
}

export type LiveView = ReturnType<typeof useLiveView>;
