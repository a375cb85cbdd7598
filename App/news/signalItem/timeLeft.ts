import type { LocaleState } from '../../ui/locale/context.ts';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** "2 days, 5 hours left"; below a day, "5 hours left"; after the end, that these are the final results. */
export function getTimeLeft(
  endsAt: number,
  now: number,
  { tLegacy, formatTimeFromNow }: Pick<LocaleState, 'tLegacy' | 'formatTimeFromNow'>,
): string {
  const left = endsAt - now;
  if (left < 0) return tLegacy('final_results');
  const count = (number: number, one: string, many: string) => `${number} ${tLegacy(number === 1 ? one : many)}`;
  const days = Math.floor(left / DAY);
  const hours = Math.floor((left % DAY) / HOUR);
  const span = days
    ? [count(days, 'day', 'days'), ...(hours ? [count(hours, 'hour', 'hours')] : [])].join(', ')
    : formatTimeFromNow(endsAt, { suffix: false });
  return `${span} ${tLegacy('left')}`;
}
