import { type PortfolioTimeFrame, timeFrameDateLabelMap } from '../../core/settings/constants.ts';
import type { ValuePoint } from '../../track/portfolios/types.ts';

const day = 86_400_000;

/** A history without fixed bounds is labelled by its age. */
export function dateLabelFormat(timeFrame: PortfolioTimeFrame, oldest: ValuePoint | undefined, now: number): string {
  if (timeFrame !== 'ALL') return timeFrameDateLabelMap[timeFrame];
  const age = oldest ? now - Date.parse(oldest.date) : Number.POSITIVE_INFINITY;
  if (age < 3 * day) return 'HH:mm';
  return age < 180 * day ? 'MMM DD' : 'MMM YYYY';
}

/** Newest first; of equal values the newer point counts. */
export function findExtremes(points: readonly ValuePoint[]) {
  let [highest] = points;
  let lowest = highest;
  for (const point of points) {
    if (highest && point.value > highest.value) highest = point;
    if (lowest && point.value < lowest.value) lowest = point;
  }
  return { highest, lowest };
}

/** Leaves air over the highest point, and more under the lowest. */
export const valueRange = (highest: number, lowest: number) => ({
  yMax: highest * (highest > 0 ? 1.02 : 0.98),
  yMin: lowest === 0 ? -0.1 * highest : lowest * (lowest > 0 ? 0.9 : 1.1),
});
