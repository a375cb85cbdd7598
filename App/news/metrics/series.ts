import { normalizeIsoDate } from '../../core/dates.ts';
import type { SeriesPoint } from './types.ts';

export const HOUR_IN_MS = 3_600_000;
export const DAY_IN_MS = 86_400_000;

/** What is found out is kept in the point. */
function timeOf(point: SeriesPoint): number {
  if (point.timestamp === undefined) {
    if (point.date) point.date = normalizeIsoDate(point.date);
    point.timestamp = Date.parse(point.date ?? '');
  }
  return point.timestamp;
}

interface Padding {
  /** Told by the times of each pair when not given. */
  isSortedAscending?: boolean;
  padInterval?: number;
  padToMinLength?: number;
  /** Gaps repeat the older value, else they are 0. */
  padWithOldestValue?: boolean;
}

/** A series with a point in every interval: the server leaves out those in which nothing happened. */
export function padSparseDataArray(
  points: SeriesPoint[],
  { isSortedAscending, padInterval = DAY_IN_MS, padToMinLength = 0, padWithOldestValue = true }: Padding = {},
): SeriesPoint[] {
  const padded: SeriesPoint[] = [];
  points.forEach((point, index) => {
    padded.push(point);
    const time = timeOf(point);
    const next = points[index + 1];
    if (!next) return;
    const isForward = isSortedAscending ?? time < timeOf(next);
    const missing = Math.round(Math.abs(timeOf(next) - time) / padInterval) - 1;
    const count = padWithOldestValue ? (isForward ? point : next).count : 0;
    for (let step = 1; step <= missing; step++)
      padded.push({ count, date: null, timestamp: time + (isForward ? step : -step) * padInterval });
  });
  const first = padded[0];
  if (!first || !isSortedAscending) return padded;
  const missing = Math.max(0, padToMinLength - padded.length);
  const before = Array.from({ length: missing }, (_, index) => ({
    count: padWithOldestValue ? first.count : 0,
    date: null,
    timestamp: timeOf(first) - (missing - index) * padInterval,
  }));
  return [...before, ...padded];
}

/** Counts for each period become the totals reached by then, the last being `endingValue`. */
export function convertPeriodicCountsToRunningTotal(points: SeriesPoint[], { endingValue = 0 } = {}): SeriesPoint[] {
  let total = endingValue;
  return [...points]
    .reverse()
    .map(({ count, date, timestamp }) => {
      const point = { count: total, date, timestamp };
      total -= count;
      return point;
    })
    .reverse();
}
