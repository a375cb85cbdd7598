/*
 * Pins the exact text that the number formatters write, in tables of input, result and options.
 * Several rows sit just beside a limit, where rounding decides which form is taken. The last test
 * takes the two helpers below the formatters, `abbreviateNumber` and `round`, on their own.
 */
import { describe, expect, it } from 'vitest';
import {
  abbreviateNumber,
  formatPercentage,
  formatPrice,
  formatQuantity,
  type PriceOptions,
  round,
} from './numbers.ts';

const isFiat = true;

describe('formatPrice', () => {
  // Rounding comes before the choice of form: 99999.99 is below the limit of 99,999.999 and is
  // written out, while 99999.999 becomes 100000 at five digits and so 100K. 0.999999999 becomes 1
  // at eight digits and loses the decimals of a price below one.
  it.each<[number, string, PriceOptions?]>([
    [1234.5678, '1,234.5678'],
    [12.3456789, '12.3457'],
    [0.1, '0.10000000'],
    [0.000123456789, '0.00012346'],
    [5, '5'],
    [5, '5.00', { isFiat }],
    [0.5, '0.500', { isFiat }],
    [1.23456789, '1.23', { isFiat }],
    [1.005, '1.00', { isFiat }],
    [-5.5, '5.50', { isFiat }],
    [-5.5, '-5.50', { isFiat, useSign: true }],
    [99999.99, '99,999.99'],
    [99999.999, '100K'],
    [123456.789, '123.46K'],
    [999999.5, '1MM'],
    [1234567.891, '1.23MM', { isFiat }],
    [12345678.9, '12.35MM', { isFiat }],
    [123456789012, '123.46B'],
    [9876543210987, '9.8765T'],
    [1e15, '1,000,000,000,000,000'],
    [1234567.891, '1234567.9', { useAbbreviation: false, useGrouping: false }],
    [1236222.24, '1,236,222.24', { isFiat, useAbbreviation: false }],
    [1713643238, '1,713,643,238.00', { isFiat, useAbbreviation: false }],
    [0, '0'],
    [0, '0', { isFiat, noTrailingZeroes: true, useSign: true }],
    [0.999999999, '1'],
    [1e-9, '1.0e-9'],
    [1.5e-9, '1.5e-9'],
    [-2e16, '2.0e+16'],
    [-1234.5, '1234.5', { noTrailingZeroes: true }],
    [0.00000025, '2.5e-7', { noTrailingZeroes: true }],
    [Number.NaN, ''],
    [Number.NEGATIVE_INFINITY, '-∞'],
  ])('%d is %s', (value, text, options) => {
    expect(formatPrice(value, 'en-US', options)).toBe(text);
  });

  it('writes as the region does', () => {
    expect(formatPrice(1234.5678, 'de-DE')).toBe('1.234,5678');
    // The French formatter separates thousands with U+202F, which `fixSpaceChars` turns into
    // U+00A0.
    expect(formatPrice(1234.5, 'fr-FR')).toBe('1\u00A0234,5');
  });
});

// Fiat fills the decimals up to the most allowed unless the text is abbreviated: 0.5 gets eight of
// them, 1234567 only the two of 1.23MM.
it.each<[number, string, Parameters<typeof formatQuantity>[2]?]>([
  [1.23456789, '1.2346'],
  [0.123456789, '0.12345679'],
  [0.5, '0.5'],
  [0.5, '0.50000000', { isFiat }],
  [-1000, '1,000.00', { isFiat }],
  [1234567, '1.23MM', { isFiat }],
  [1234567, '1,234,567', { useAbbreviation: false }],
  [0, '0', { isFiat }],
])('formatQuantity: %d is %s', (value, text, options) => {
  expect(formatQuantity(value, 'en-US', options)).toBe(text);
});

it.each<[number, string, string?]>([
  [0.0435, '4.35%'],
  [-0.07, '7.00%'],
  [0.00009, '0.00%'],
  [1234.5, '123.45K%'],
  [1e15, '1,00e+17%', 'de-DE'],
  [Number.NaN, ''],
  [Number.POSITIVE_INFINITY, ''],
])('formatPercentage: %d is %s', (value, text, locale) => {
  expect(formatPercentage(value, locale)).toBe(text);
});

it('abbreviates from six integer digits on and rounds halves up', () => {
  expect(abbreviateNumber(99_999)).toEqual({ number: 99_999, abbreviation: '' });
  expect(abbreviateNumber(1_234_567)).toEqual({ number: 1.234567, abbreviation: 'MM' });
  // Sixteen digits give index 5, past the last unit, so the number comes back undivided.
  expect(abbreviateNumber(1e15)).toEqual({ number: 1e15, abbreviation: '' });
  // 0.125 times 100 is 12.5, a half, so `toExponential(1)` decides and gives 0.13.
  expect([round(1234.5678, 5), round(2.5, 1), round(0.125, 2), round(99999.999, 5)]).toEqual([1234.6, 3, 0.13, 100000]);
});
