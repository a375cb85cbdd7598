import { fixSpaceChars } from './numbers.ts';

/** How a locale writes numbers, read from its own formatter: not every phone's formatter can name its parts. */
export interface NumberStyle {
  decimal: string;
  /** What stands in 1234567; some locales (Spain, Poland) leave four digits ungrouped. */
  group: string;
  /** Empty when the locale writes 1000 without a separator. */
  groupOfThousand: string;
  /** India writes 12,34,567: the last group has three digits, the others two. */
  lastGroup: number;
  otherGroups: number;
  /** The ten digits of the locale, zero first. */
  digits: string;
}

const latinDigits = '0123456789';
const isBlank = (text: string) => text !== '' && text.trim() === '';
const hiddenMarks = /[\u200E\u200F\u061C]/g;
const escapeForPattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

const styles = new Map<string, NumberStyle>();

/** Throws a RangeError for a tag that the platform's formatter refuses. */
export function getNumberStyle(locale: string): NumberStyle {
  const known = styles.get(locale);
  if (known) return known;
  const plain = new Intl.NumberFormat(locale, { useGrouping: false });
  const digits = [...latinDigits].map((digit) => plain.format(Number(digit)).replace(hiddenMarks, '')).join('');
  const grouped = new Intl.NumberFormat(locale, { maximumFractionDigits: 1 });
  const between = new RegExp(`[^${escapeForPattern(digits)}]+`, 'gu');
  const separatorsOf = (value: number) => fixSpaceChars(grouped.format(value)).match(between) ?? [];
  const long = fixSpaceChars(grouped.format(123_456_789.5));
  const separators = separatorsOf(123_456_789.5);
  const groups = long.split(between).slice(0, -1);
  const ofThousand = separatorsOf(1000.5);
  const style = {
    decimal: separators.at(-1) ?? '.',
    group: separators.length > 1 ? (separators[0] ?? '') : '',
    groupOfThousand: ofThousand.length > 1 ? (ofThousand[0] ?? '') : '',
    lastGroup: groups.at(-1)?.length ?? 3,
    otherGroups: groups.at(-2)?.length ?? 3,
    digits,
  };
  styles.set(locale, style);
  return style;
}

const readers = new Map<string, (text: string) => number>();

function createReader({ decimal, group, groupOfThousand, lastGroup, otherGroups, digits }: NumberStyle) {
  const ownDigits = new RegExp(`[${escapeForPattern(digits)}]`, 'gu');
  const point = escapeForPattern(decimal);
  const separator = isBlank(group) ? '\\s' : /['’]/.test(group) ? "['’]" : escapeForPattern(group);
  // Where 1000 is written without a separator, "1.234" is more likely a mistake for 1,234 than a thousand.
  const first = groupOfThousand || isBlank(group) ? `\\d{1,${otherGroups}}` : `\\d{2,${otherGroups}}`;
  const longer = `\\d{1,${otherGroups}}(?:${separator}\\d{${otherGroups}})+${separator}\\d{${lastGroup}}`;
  const grouped = group ? `|${first}${separator}\\d{${lastGroup}}|${longer}` : '';
  const plain = new RegExp(`^(\\d*${grouped})(?:${point}(\\d*))?$`);
  // Nobody groups digits in "1.5e-9", and the app itself writes it with a point everywhere.
  const exponential = new RegExp(`^(\\d*)(?:(?:${point}|\\.)(\\d*))?(e[+-]?\\d+)$`, 'i');

  return (text: string) => {
    const bare = text.replace(hiddenMarks, '').trim();
    const isNegative = /^[-\u2212]/.test(bare);
    const unsigned = (isNegative ? bare.slice(1) : bare).replace(
      ownDigits,
      (digit) => latinDigits[digits.indexOf(digit)] ?? digit,
    );
    const [, whole = '', fraction = '', exponent = ''] = plain.exec(unsigned) ?? exponential.exec(unsigned) ?? [];
    if (!whole && !fraction) return Number.NaN;
    const magnitude = Number(`${whole.replace(/\D/g, '') || '0'}.${fraction || '0'}${exponent}`);
    if (!Number.isFinite(magnitude)) return Number.NaN;
    return isNegative ? -magnitude : magnitude;
  };
}

/** Reads what somebody typed, exactly or not at all: NaN is never a wrong amount. */
export function parseNumber(text: string, locale: string): number {
  let read = readers.get(locale);
  if (!read) {
    read = createReader(getNumberStyle(locale));
    readers.set(locale, read);
  }
  return read(text);
}

export const checkInScientificNotation = (text: string) => /\d[eE][+-]?\d/.test(text);

/** Turns what a phone's decimal keyboard typed into the app's own number text. */
export function normalizeDecimalInput(
  input: string,
  { keyboard, own, decimals }: { keyboard: string; own: string; decimals?: number },
) {
  let text = String(input).trim();
  const sign = text.startsWith('-') ? '-' : '';
  text = text.slice(sign.length);
  let separator = keyboard;
  if (keyboard !== own && text.includes(own)) {
    text = text.replaceAll(keyboard, '');
    separator = own;
  }
  if (text.startsWith(separator)) text = `0${text}`;
  else text = text.replace(/^0+(?=[1-9])/, '');

  const [whole = '', ...rest] = text.split(separator);
  if (rest.length === 0) return sign + whole;
  const fraction = rest.join('');
  if (decimals === 0) return sign + whole;
  return sign + whole + own + (decimals === undefined ? fraction : fraction.slice(0, decimals));
}
