import { fixSpaceChars } from './numbers.ts';

/** How a locale writes numbers, read from its own formatter: not every phone's formatter can name its parts. */
export interface NumberStyle {
  decimal: string;
  /** What stands in 1234567; some locales (Spain, Poland) leave four digits ungrouped. */
  group: string;
  /** Empty when the locale writes 1000 without a separator. */
  groupOfThousand: string;
  /** Austria writes 1 234 567, but € 1.234.567. */
  groupOfMoney: string;
  /** India writes 12,34,567: the last group has three digits, the others two. */
  lastGroup: number;
  otherGroups: number;
}

/** Every script has its ten digits in a row, zero first. */
function toLatinDigit(digit: string) {
  const code = digit.codePointAt(0) ?? 0;
  let first = code;
  while (/\p{Nd}/u.test(String.fromCodePoint(first - 1))) first -= 1;
  return String((code - first) % 10);
}

/** For codes and numbers that servers know in Latin digits alone, whatever the keyboard writes. */
export const toLatinDigits = (text: string) => text.replace(/\p{Nd}/gu, toLatinDigit);

const isBlank = (text: string) => text !== '' && text.trim() === '';
const hiddenMarks = /[\u200E\u200F\u061C]/g;
const escapeForPattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

const styles = new Map<string, NumberStyle>();

/** Throws a RangeError for a tag that the platform's formatter refuses. */
export function getNumberStyle(locale: string): NumberStyle {
  const known = styles.get(locale);
  if (known) return known;
  const grouped = new Intl.NumberFormat(locale, { maximumFractionDigits: 1 });
  const between = /\P{Nd}+/gu;
  const separatorsOf = (value: number) => fixSpaceChars(grouped.format(value)).match(between) ?? [];
  const long = fixSpaceChars(grouped.format(123_456_789.5));
  const separators = separatorsOf(123_456_789.5);
  const groups = long.split(between).slice(0, -1);
  const ofThousand = separatorsOf(1000.5);
  const group = separators.length > 1 ? (separators[0] ?? '') : '';
  const formatMoney = () => new Intl.NumberFormat(locale, { style: 'currency', currency: 'EUR' }).format(1_234_567);
  const style = {
    decimal: separators.at(-1) ?? '.',
    group,
    groupOfMoney: isBlank(group) && /\d\.\d{3}\.\d{3}/.test(formatMoney()) ? '.' : group,
    groupOfThousand: ofThousand.length > 1 ? (ofThousand[0] ?? '') : '',
    lastGroup: groups.at(-1)?.length ?? 3,
    otherGroups: groups.at(-2)?.length ?? 3,
  };
  styles.set(locale, style);
  return style;
}

const readers = new Map<string, (text: string) => number>();

function createReader({ decimal, group, groupOfThousand, groupOfMoney, lastGroup, otherGroups }: NumberStyle) {
  const point = escapeForPattern(decimal);
  const separator = isBlank(group) ? '\\s' : /['’]/.test(group) ? "['’]" : escapeForPattern(group);
  // Where 1000 is written without a separator, "1.234" is more likely a mistake for 1,234 than a thousand. "0,123" is
  // none anywhere.
  const first = `[1-9]\\d{${groupOfThousand || isBlank(group) ? 0 : 1},${otherGroups - 1}}`;
  const longer = `[1-9]\\d{0,${otherGroups - 1}}(?:${separator}\\d{${otherGroups}})+${separator}\\d{${lastGroup}}`;
  const grouped = group ? `|${first}${separator}\\d{${lastGroup}}|${longer}` : '';
  const asMoney = groupOfMoney === group ? '' : `|[1-9]\\d{0,2}(?:${escapeForPattern(groupOfMoney)}\\d{3})+`;
  const plain = new RegExp(`^(\\d*${grouped}${asMoney})(?:${point}(\\d*))?$`);
  // Nobody groups digits in "1.5e-9", and the app itself writes it with a point everywhere.
  const exponential = new RegExp(`^(\\d*)(?:(?:${point}|\\.)(\\d*))?(e[+-]?\\d+)$`, 'i');
  // Also where a comma parts the decimals, many type a point. Only before three digits could it mean a group.
  const foreign = /^(?![1-9]\d{0,2}\.\d{3}$)(\d*)\.(\d*)$/;

  return (text: string) => {
    const bare = text.replace(hiddenMarks, '').trim();
    const isNegative = /^[-\u2212]/.test(bare);
    const unsigned = toLatinDigits(isNegative ? bare.slice(1) : bare);
    const [, whole = '', fraction = '', exponent = ''] =
      plain.exec(unsigned) ?? exponential.exec(unsigned) ?? foreign.exec(unsigned) ?? [];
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

interface Typing {
  /** What the decimal key may write: it follows another setting than the app. */
  keys: string[];
  own: string;
  group: string;
  decimals?: number;
}

const gapInDigits = /(?<=\d)['’\s](?=\d{3}(?!\d))/g;
const groupedDigits = /^([1-9]\d*([.,])\d{3}(?:\2\d{3})*|[1-9]\d?(?:,\d\d)+,\d{3})(?:([.,])(\d*))?$/;

/** [before, behind] the decimal separator; nothing while the text can be read in more than one way. */
function splitAtPoint(text: string, { keys: typed, own, group }: Typing): [string, string?] | undefined {
  // Nobody groups digits behind a zero.
  const keys = new Set([own, ...typed, /^0?([.,])/.exec(text)?.[1] ?? own]);

  const [, whole, mark = ',', point, fraction] = groupedDigits.exec(text) ?? [];
  const isTypedAsMeant = mark === group && !keys.has(mark);
  if (whole && !isTypedAsMeant) {
    // The key for `mark` would have given `own`: these groups were pasted, or typed by another region's habit.
    const digits = whole.replace(/\D/g, '');
    const [first = '', ...groups] = whole.split(mark);
    if (point !== undefined) {
      if (point !== mark || ((keys.size > 1 || own !== '.') && keys.has(mark)))
        return fraction ? [digits, fraction] : undefined;
    } else if (first.length <= 3) {
      if (groups.length > 1) return [digits];
      if (mark !== own) return mark === group ? [digits] : undefined;
    }
  }

  const others = [...keys].filter((key) => key !== own);
  const replacement = text.includes(own) ? '' : own;
  const [before = '', ...behind] = others.reduce((all, key) => all.replaceAll(key, replacement), text).split(own);
  return behind.length ? [before || '0', behind.join('')] : [before];
}

/**
 * Turns what was typed or pasted into the app's own number text: "1,234.5" becomes "1234,5" in Germany. What is not
 * clear stays as it is, for `parseNumber` to read as the region does, or to refuse.
 */
export function normalizeDecimalInput(input: string, typing: Typing) {
  const text = String(input).trim().replace(gapInDigits, '');
  const sign = text.startsWith('-') ? '-' : '';
  const parts = splitAtPoint(text.slice(sign.length), typing);
  if (!parts) return text;
  const [whole, fraction] = parts;
  const start = sign + whole.replace(/^0+(?=[1-9])/, '');
  if (fraction === undefined || typing.decimals === 0) return start;
  return start + typing.own + fraction.slice(0, typing.decimals);
}
