type Mode = 'date' | 'time' | 'datetime';

const two = (part: number) => String(part).padStart(2, '0');
const dayOf = (date: Date) =>
  `${String(date.getFullYear()).padStart(4, '0')}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
const timeOf = (date: Date) => `${two(date.getHours())}:${two(date.getMinutes())}`;

/** As a browser's date field writes it, in local time. */
export const toField = (date: Date, mode: Mode) =>
  mode === 'date' ? dayOf(date) : mode === 'time' ? timeOf(date) : `${dayOf(date)}T${timeOf(date)}`;

/** What the field leaves out stays as it was in `before`. Nothing while the field is empty or half typed. */
export function fromField(text: string, mode: Mode, before: Date): Date | undefined {
  if (!text) return undefined;
  const date = new Date(
    mode === 'datetime' ? text : mode === 'date' ? `${text}T${timeOf(before)}` : `${dayOf(before)}T${text}`,
  );
  return Number.isNaN(date.getTime()) ? undefined : date;
}
