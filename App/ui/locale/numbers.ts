export const narrowNonBreakingSpace = '\u202F';
export const nonBreakingSpace = '\u00A0';

export interface PriceOptions {
  isFiat?: boolean;
  noTrailingZeroes?: boolean;
  useAbbreviation?: boolean;
  useGrouping?: boolean;
  useSign?: boolean;
}
export type QuantityOptions = Omit<PriceOptions, 'noTrailingZeroes'>;

// Texts round exactly and cost as much as the formatter itself. Only near a half do they tell more than arithmetic.
const isNearHalf = (value: number) => Math.abs((Math.abs(value) % 1) - 0.5) < 0.001;
const powersOfTen = Array.from({ length: 23 }, (_, exponent) => Number(`1e${exponent}`));

// Making a formatter costs some fifty times as much as using it, and a list shows hundreds of prices.
const priceFormats = new Map<string, Map<number, Intl.NumberFormat>>();
function write(value: number, locale: string, least: number, most: number, useGrouping: boolean) {
  let ofLocale = priceFormats.get(locale);
  if (!ofLocale) {
    ofLocale = new Map();
    priceFormats.set(locale, ofLocale);
  }
  const key = (least * 21 + most) * 2 + (useGrouping ? 1 : 0);
  let format = ofLocale.get(key);
  if (!format) {
    format = new Intl.NumberFormat(locale, {
      minimumFractionDigits: least,
      maximumFractionDigits: most,
      // `true` would group four digits also where nobody does (Spain, Poland).
      useGrouping: useGrouping ? undefined : false,
    });
    ofLocale.set(key, format);
  }
  // The platform's formatter rounds the shortest text of a number (1.005 up), toFixed the number itself.
  return fixSpaceChars(format.format(isNearHalf(value * 10 ** most) ? Number(value.toFixed(most)) : value));
}

const otherFormats = new Map<string, Intl.NumberFormat>();
export function formatNumber(value: number, locale = 'en-US', options?: Intl.NumberFormatOptions) {
  const key = options ? locale + JSON.stringify(options) : locale;
  let format = otherFormats.get(key);
  if (!format) {
    format = new Intl.NumberFormat(locale, options);
    otherFormats.set(key, format);
  }
  return fixSpaceChars(format.format(value));
}

export const fixSpaceChars = (text: string) =>
  text.includes(narrowNonBreakingSpace) ? text.replaceAll(narrowNonBreakingSpace, nonBreakingSpace) : text;

/** Keeps `digits` significant digits; halves go away from zero. */
export function round(value: number, digits: number) {
  const power = powersOfTen[digits - 1 - Math.floor(Math.log10(Math.abs(value)))];
  if (power === undefined || isNearHalf(value * power)) return Number(value.toExponential(digits - 1));
  return Math.round(value * power) / power;
}

const units = ['', 'K', 'MM', 'B', 'T'];

/** From six integer digits on (a minus counts as one), so 99,999 keeps its form. */
export function abbreviateNumber(value: number): { number: number; abbreviation: string } {
  const whole = Math.abs(value) < 10_000 ? 0 : (String(value).split('.')[0] ?? '').length;
  const index = whole < 6 ? 0 : Math.ceil(whole / 3) - 1;
  const abbreviation = units[index];
  return abbreviation ? { number: value / 1000 ** index, abbreviation } : { number: value, abbreviation: '' };
}

const isTiny = (magnitude: number) => magnitude < 1e-8;
const isHuge = (magnitude: number) => magnitude > 1e15;

/** "1.5e-9": always with a point, whatever the locale. */
function writeExponential(magnitude: number) {
  const [mantissa = '', exponent = ''] = magnitude.toExponential(4).split('e');
  if (mantissa === '0.0000') return '0';
  return `${mantissa.replace(/0+$/, '').replace(/\.$/, '.0')}e${exponent}`;
}

/** No sign unless asked for: whoever shows the text puts "-" in front, before the currency. */
export function formatPrice(value: unknown, locale = 'en-US', options: PriceOptions = {}) {
  if (typeof value !== 'number' || Number.isNaN(value)) return '';
  if (!Number.isFinite(value)) return value.toLocaleString(locale);
  const { isFiat = false, noTrailingZeroes = false, useAbbreviation = true, useGrouping = true, useSign } = options;
  const sign = useSign && value < 0 ? '-' : '';
  const magnitude = Math.abs(value);
  const isLong = useAbbreviation && magnitude >= 99_999.999;
  // A total keeps its cents, however long it is.
  const isWhole = isFiat && !isLong && magnitude > 100_000;
  const rounded = isWhole ? magnitude : round(magnitude, isLong ? 5 : isFiat && magnitude > 1 ? 7 : 8);
  if (isTiny(magnitude) || isHuge(magnitude)) {
    const text = writeExponential(rounded);
    return text === '0' ? text : sign + text;
  }
  if (noTrailingZeroes && !isFiat) return sign + String(magnitude);

  const { number, abbreviation } =
    useAbbreviation && rounded >= 100_000 ? abbreviateNumber(rounded) : { number: rounded, abbreviation: '' };
  const isBelowOne = rounded < 1;
  const least = isFiat ? (isBelowOne ? 3 : 2) : isBelowOne ? 8 : 0;
  const most = isBelowOne ? 8 : isFiat ? 2 : 4;
  return sign + write(number, locale, least, most, useGrouping) + abbreviation;
}

/** Unlike a price, a quantity keeps all its digits up to the last one shown. */
export function formatQuantity(value: unknown, locale = 'en-US', options: QuantityOptions = {}) {
  if (typeof value !== 'number' || Number.isNaN(value)) return '';
  if (!Number.isFinite(value)) return value.toLocaleString(locale);
  const { isFiat = false, useAbbreviation = true, useGrouping = true, useSign } = options;
  const sign = useSign && value < 0 ? '-' : '';
  const magnitude = Math.abs(value);
  if (isTiny(magnitude) || isHuge(magnitude)) {
    const text = writeExponential(magnitude);
    return text === '0' ? text : sign + text;
  }
  const { number, abbreviation } =
    useAbbreviation && magnitude >= 1 ? abbreviateNumber(magnitude) : { number: magnitude, abbreviation: '' };
  const most = abbreviation ? 2 : magnitude < 1 ? 8 : isFiat ? 2 : 4;
  return sign + write(number, locale, isFiat && !abbreviation ? most : 0, most, useGrouping) + abbreviation;
}

/** A fraction that is written "0.00%", or not at all. As a change it goes neither up nor down. */
export const isZeroPercent = (fraction: number) => Math.abs(fraction) * 100 < 0.01 || !Number.isFinite(fraction);

/** Takes a fraction: 0.05 is five per cent. What began with nothing has no percentage. */
export function formatPercentage(value: unknown, locale = 'en-US', options: { useAbbreviation?: boolean } = {}) {
  if (typeof value !== 'number' || !Number.isFinite(value)) return '';
  const magnitude = isZeroPercent(value) ? 0 : round(Math.abs(value) * 100, 5);
  if (isHuge(magnitude)) {
    const point = write(0, locale, 1, 1, false) === '0,0' ? ',' : '.';
    return `${magnitude.toExponential(2).replace('.', point)}%`;
  }
  const { number, abbreviation } =
    options.useAbbreviation === false ? { number: magnitude, abbreviation: '' } : abbreviateNumber(magnitude);
  return `${write(number, locale, 2, 2, true)}${abbreviation}%`;
}
