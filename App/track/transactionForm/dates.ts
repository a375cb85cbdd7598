import { normalizeIsoDate } from '../../core/dates.ts';

export const DATE_TIME_MODES = { DATE: 'DATE', TIME: 'TIME' } as const;
export type DATE_TIME_MODES = (typeof DATE_TIME_MODES)[keyof typeof DATE_TIME_MODES];

/** Puts a picked day, or a picked hour and minute, into a moment that keeps all else. In the phone's own time. */
export function mergePicked(held: Date, picked: Date, mode: DATE_TIME_MODES): Date {
  const merged = new Date(held);
  // All at once: a month set alone would turn 31 January into 3 March on the way to February.
  if (mode === DATE_TIME_MODES.DATE) merged.setFullYear(picked.getFullYear(), picked.getMonth(), picked.getDate());
  else merged.setHours(picked.getHours(), picked.getMinutes());
  return merged;
}

/** The server's times are UTC, also where it does not say so. Now, when there is none. */
export const toTime = (date?: string | null) => (date ? new Date(normalizeIsoDate(date)) : new Date());

export const toServerDate = (date: Date) => date.toISOString();
