import { toCalendarDay } from '../locale/dates.ts';

type Mode = 'date' | 'time' | 'datetime';

const two = (part: number) => String(part).padStart(2, '0');
const timeOf = (date: Date) => `${two(date.getHours())}:${two(date.getMinutes())}`;

/** As a browser's date field writes it, in local time. */
export const toField = (date: Date, mode: Mode) =>
  mode === 'date' ? toCalendarDay(date) : mode === 'time' ? timeOf(date) : `${toCalendarDay(date)}T${timeOf(date)}`;

/** What the field leaves out stays as it was in `before`. Nothing while the field is empty or half typed. */
export function fromField(text: string, mode: Mode, before: Date): Date | undefined {
  if (!text) return undefined;
  const date = new Date(
    mode === 'datetime' ? text : mode === 'date' ? `${text}T${timeOf(before)}` : `${toCalendarDay(before)}T${text}`,
  );
  return Number.isNaN(date.getTime()) ? undefined : date;
}
