import { extent } from 'd3-array';
import { scaleLinear } from 'd3-scale';
import { abbreviateNumber } from '../../ui/locale/numbers.ts';

/** From the first to the last pixel. A range without any height is given some: a coin that never moves is a line in the middle. */
export function valueScale(
  values: Iterable<number>,
  pixels: [bottom: number, top: number],
  least?: number,
  most?: number,
) {
  const [lowest = 0, highest = 0] = extent(values) as [number?, number?];
  let low = least ?? lowest;
  let high = most ?? highest;
  if (!(high > low)) {
    const room = Math.abs(high) * 0.01;
    low -= room;
    high += room || 1;
  }
  return scaleLinear([low, high], pixels);
}

/** The first item stands on the right, the last on the left. */
export const slotScale = (count: number, [left, right]: [left: number, right: number]) =>
  scaleLinear([0, Math.max(1, count - 1)], [right, left]);

/** The index that a finger points at, for charts that fill the width of their container. */
export const slotAt = (x: number, width: number, count: number) =>
  Math.min(Math.max(Math.round(((width - x) / width) * (count - 1)), 0), Math.max(0, count - 1));

type FormatNumber = (value: number, options?: Intl.NumberFormatOptions) => string;

/** Writes the values of an axis alike, with just the decimals that tell them apart. */
export function axisFormat(ticks: readonly number[], formatNumber: FormatNumber): (value: number) => string {
  const largest = Math.max(...ticks.map(Math.abs), 0);
  const step = Math.abs((ticks[1] ?? largest / 10) - (ticks[0] ?? 0)) || 1;
  if (largest && largest < 1e-7) return (value) => value.toExponential(2);
  const { number, abbreviation } = largest >= 1e6 ? abbreviateNumber(largest) : { number: largest, abbreviation: '' };
  const unit = abbreviation ? Math.round(largest / number) : 1;
  const decimals = Math.min(20, Math.max(0, -Math.floor(Math.log10(step / unit) + 1e-9)));
  const options = { minimumFractionDigits: decimals, maximumFractionDigits: decimals };
  return (value) => formatNumber(value / unit, options) + abbreviation;
}

const minute = 60_000;
const day = 1440 * minute;
const clockSteps = [1, 2, 5, 10, 15, 30, 60, 120, 180, 240, 360, 720];
const daySteps = [1, 2, 3, 5, 7, 10, 15];
const monthSteps = [1, 2, 3, 4, 6, 12, 24, 60, 120, 240];

/** At most so many full hours between two moments, or days, or months, by the phone's clock. */
function evenTimes(from: number, to: number, most: number, unit: 'clock' | 'day' | 'month'): number[] {
  const fits = (length: number) => (steps: number) => (to - from) / (steps * length) <= most;
  const start = new Date(from);
  const date = (months: number, days: number, minutes = 0) =>
    new Date(start.getFullYear(), start.getMonth() + months, days, 0, minutes).getTime();
  const today = start.getDate();
  const times: number[] = [];
  const minutes = unit === 'clock' && clockSteps.find(fits(minute));
  const days = unit !== 'month' && daySteps.find(fits(day));
  if (minutes) {
    const step = minutes * minute;
    const midnight = date(0, today);
    // When clocks change, a day has 23 or 25 hours: these are counted on the calendar, and their parts as they pass.
    const timeOf = (count: number) => (minutes < 60 ? midnight + count * step : date(0, today, count * minutes));
    for (let count = Math.floor((from - midnight) / step) - 1; timeOf(count) <= to; count += 1)
      times.push(timeOf(count));
  } else if (days) {
    // Counted from a fixed day, so that the same days are named while the chart moves.
    const passed = (Date.UTC(start.getFullYear(), start.getMonth(), today) / day) % days;
    for (let at = today - passed; date(0, at) <= to; at += days) times.push(date(0, at));
  } else {
    const months = monthSteps.find(fits(30.5 * day)) ?? 480;
    const passed = (start.getFullYear() * 12 + start.getMonth()) % months;
    for (let at = -passed; date(at, 1) <= to; at += months) times.push(date(at, 1));
  }
  // The hour that is left out in spring reads as the one after it.
  return [...new Set(times)].filter((time) => time >= from);
}

/** Round times between two moments, oldest first, so far apart that no two neighbours read the same. */
export function roundTimes(from: number, to: number, most: number, labelOf: (time: number) => string): number[] {
  for (const unit of ['clock', 'day'] as const) {
    const times = evenTimes(from, to, most, unit);
    const labels = times.map(labelOf);
    if (labels.every((label, index) => label !== labels[index - 1])) return times;
  }
  return evenTimes(from, to, most, 'month');
}

/** Which of the places (newest first) to label, so that the labels name round times. */
export function roundPlaces(times: readonly number[], most: number, labelOf: (time: number) => string): number[] {
  const oldest = times.at(-1);
  const newest = times[0];
  if (oldest === undefined || newest === undefined) return [];
  const round = roundTimes(oldest, newest, most, labelOf);
  return [...new Set(round.map((time) => times.filter((at) => at >= time).length - 1))];
}

interface Label {
  /** The middle of its text. */
  x: number;
  text: string;
}

/**
 * Leaves out what would lie over its right neighbour: on a narrow screen, or where candles are missing. There, of several
 * times at one candle, the latest is the nearest to it.
 */
export function keepApart<Item extends Label>(labels: readonly Item[], widthOf: (text: string) => number): Item[] {
  let free = Number.POSITIVE_INFINITY;
  const kept: Item[] = [];
  for (const label of [...labels].reverse().sort((a, b) => b.x - a.x)) {
    const half = widthOf(label.text) / 2;
    if (label.x + half > free) continue;
    free = label.x - half;
    kept.unshift(label);
  }
  return kept;
}
