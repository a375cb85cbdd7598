import { parseISO } from 'date-fns/parseISO';
import { fixSpaceChars, formatNumber } from './numbers.ts';

export type DateValue = Date | number | string;

const tokens = /\[([^\]]*)\]|LTS|LT|L{1,4}|l{1,4}|YYYY|YY|M{1,4}|Do|DD?|d{3,4}|HH?|hh?|mm?|ss?|SSS|[aA]/g;

const wholes: Record<string, Intl.DateTimeFormatOptions[]> = {
  LT: [{ hour: 'numeric', minute: '2-digit' }],
  LTS: [{ hour: 'numeric', minute: '2-digit', second: '2-digit' }],
  L: [{ year: 'numeric', month: '2-digit', day: '2-digit' }],
  l: [{ year: 'numeric', month: 'numeric', day: 'numeric' }],
  LL: [{ year: 'numeric', month: 'long', day: 'numeric' }],
  ll: [{ year: 'numeric', month: 'short', day: 'numeric' }],
  LLL: [
    { year: 'numeric', month: 'long', day: 'numeric' },
    { hour: 'numeric', minute: '2-digit' },
  ],
  lll: [
    { year: 'numeric', month: 'short', day: 'numeric' },
    { hour: 'numeric', minute: '2-digit' },
  ],
  LLLL: [
    { weekday: 'long', year: 'numeric', month: 'long', day: 'numeric' },
    { hour: 'numeric', minute: '2-digit' },
  ],
  llll: [
    { weekday: 'short', year: 'numeric', month: 'short', day: 'numeric' },
    { hour: 'numeric', minute: '2-digit' },
  ],
};

/** English writes a date and a time like this. Elsewhere the parts have another order, other endings and other signs. */
const english = /(?:DD? )?(MMMM?),?(?: (DD?))?(?:,? (YYYY))?|hh?:mm [aA]/g;

function toLocalOrder(format: string, locale: string, date: Date) {
  return format.replace(english, (phrase, month?: string, day?: string, year?: string) => {
    const options: Intl.DateTimeFormatOptions = month
      ? {
          month: month === 'MMMM' ? 'long' : 'short',
          ...((day || phrase.startsWith('D')) && { day: 'numeric' }),
          ...(year && { year: 'numeric' }),
        }
      : { hour: phrase.startsWith('hh') ? '2-digit' : 'numeric', minute: '2-digit' };
    return `[${fixSpaceChars(formatterOf(locale, options).format(date))}]`;
  });
}

const formats = new Map<string, Intl.DateTimeFormat>();
function formatterOf(locale: string, options: Intl.DateTimeFormatOptions) {
  const key = locale + JSON.stringify(options);
  let format = formats.get(key);
  if (!format) {
    // Thailand's own calendar would write 2569 for 2026.
    format = new Intl.DateTimeFormat(locale, { calendar: 'gregory', ...options });
    formats.set(key, format);
  }
  return format;
}

const supported = new Map<string, boolean>();
export function hasDateLocale(locale: string): boolean {
  let answer = supported.get(locale);
  if (answer === undefined) {
    try {
      answer = Intl.DateTimeFormat.supportedLocalesOf(locale).length > 0;
    } catch {
      answer = false;
    }
    supported.set(locale, answer);
  }
  return answer;
}

/** A text without a time ("2026-03-05") is that day here, not midnight in Greenwich. */
export function toDate(value: DateValue): Date {
  if (typeof value !== 'string') return new Date(value);
  const date = parseISO(value);
  return Number.isNaN(date.getTime()) ? new Date(value) : date;
}

/** Arabic and Hebrew letters. A text that begins with them is set to the right, also in rows that begin on the left. */
const fromTheRight = /[\u200f\u05d0-\u05ea\u0620-\u064a\u0671-\u06d3]/;

const pad = (part: number, length: number) => String(part).padStart(length, '0');

/**
 * The day that the calendar here shows ("1990-03-05"): for birth dates and whatever else has no time. Such a date still
 * carries a time of day, and in Greenwich it may be another day.
 */
export function toCalendarDay(value: DateValue): string {
  const date = toDate(value);
  return [pad(date.getFullYear(), 4), pad(date.getMonth() + 1, 2), pad(date.getDate(), 2)].join('-');
}

/** Formats are written in tokens such as "MMM D, YYYY", "hh:mm a", "L" or "lll". A value that is no date gives "". */
export function formatDate(value: DateValue, format: string, locale: string): string {
  const date = toDate(value);
  if (Number.isNaN(date.getTime())) return '';

  const digits = (number: number, width = 1) =>
    formatNumber(number, locale, { minimumIntegerDigits: width, useGrouping: false });
  const part = (type: Intl.DateTimeFormatPartTypes, options: Intl.DateTimeFormatOptions) =>
    formatterOf(locale, options)
      .formatToParts(date)
      .find((found) => found.type === type)?.value ?? '';
  const hour12 = date.getHours() % 12 || 12;
  const dayPeriod = () => part('dayPeriod', { hour: 'numeric', hour12: true });

  const local = /^en\b/.test(locale) ? format : toLocalOrder(format, locale, date);
  const text = local.replace(tokens, (token, literal?: string) => {
    if (literal !== undefined) return literal;
    const whole = wholes[token];
    if (whole) return fixSpaceChars(whole.map((options) => formatterOf(locale, options).format(date)).join(' '));
    switch (token) {
      case 'YYYY':
        return digits(date.getFullYear(), 4);
      case 'YY':
        return digits(date.getFullYear() % 100, 2);
      case 'MMMM':
        return part('month', { month: 'long' });
      case 'MMM':
        return part('month', { month: 'short' });
      case 'MM':
      case 'M':
        return digits(date.getMonth() + 1, token.length);
      case 'DD':
        return digits(date.getDate(), 2);
      case 'D':
      case 'Do':
        return digits(date.getDate());
      case 'dddd':
        return part('weekday', { weekday: 'long' });
      case 'ddd':
        return part('weekday', { weekday: 'short' });
      case 'HH':
      case 'H':
        return digits(date.getHours(), token.length);
      case 'hh':
      case 'h':
        return digits(hour12, token.length);
      case 'mm':
      case 'm':
        return digits(date.getMinutes(), token.length);
      case 'ss':
      case 's':
        return digits(date.getSeconds(), token.length);
      case 'SSS':
        return digits(date.getMilliseconds(), 3);
      case 'a':
        return dayPeriod().toLowerCase();
      default:
        return dayPeriod().toUpperCase();
    }
  });
  return fromTheRight.test(text) ? `\u200e${text}` : text;
}
