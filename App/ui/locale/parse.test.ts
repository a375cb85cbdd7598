import { describe, expect, it } from 'vitest';
import { formatNumber } from './numbers.ts';
import { getNumberStyle, normalizeDecimalInput, parseNumber } from './parse.ts';

const regions = ['en-US', 'de-DE', 'es-ES', 'pl-PL', 'de-CH', 'hi-IN', 'ar-EG', 'fr-FR', 'sv-SE', 'fa-IR'];

describe.each(regions)('in %s', (region) => {
  it.each([0, 0.5, 100, 1000, 1234.5, 99_999.25, 1_234_567.891, -42.1, 987_654_321])('%d comes back', (value) => {
    expect(parseNumber(formatNumber(value, region), region)).toBe(value);
    expect(parseNumber(formatNumber(value, region, { useGrouping: false }), region)).toBe(value);
  });
});

it.each<[string, string, number]>([
  ['de-DE', '1.234,5', 1234.5],
  ['de-DE', '1,5e-3', 0.0015],
  ['de-DE', '1.5e-9', 1.5e-9],
  ['en-US', ' -12.5 ', -12.5],
  ['en-US', '.5', 0.5],
  ['en-US', '5.', 5],
  ['es-ES', '100', 100],
  ['de-CH', "1'234.5", 1234.5],
  ['de-CH', '1’234.5', 1234.5],
  ['hi-IN', '12,34,567', 1_234_567],
  ['ar-EG', '1234٫5', 1234.5],
])('%s reads "%s"', (region, text, value) => {
  expect(parseNumber(text, region)).toBe(value);
});

it.each([
  ['en-US', ''],
  ['en-US', '.'],
  ['en-US', '-'],
  ['en-US', '—'],
  ['en-US', 'abc'],
  ['en-US', '1,5'],
  ['en-US', '1,23,456'],
  ['en-US', '1.5,000'],
  ['en-US', '1.2.3'],
  ['en-US', '0,123'],
  ['en-US', '12abc'],
  ['en-US', '1e999'],
  ['de-DE', '1.5'],
  ['es-ES', '1.234'],
  ['hi-IN', '1,234,567'],
])('%s refuses "%s" instead of guessing', (region, text) => {
  expect(parseNumber(text, region)).toBeNaN();
});

it.each<[string, string, number?]>([
  [' ,5', '0.5'],
  ['007,25', '7.25'],
  ['1,2,3', '1.23'],
  ['-0,5', '-0.5'],
  ['3,14159', '3.14', 2],
  ['-12,5', '-12', 0],
  ['000', '000'],
  ['12', '12', 0],
  ['12,', '12.'],
  ['3.14159', '3.14', 2],
  ['3.14,', '3.14'],
  ['1,234.5', '1234.5'],
])('a German keyboard in an English app: "%s" becomes "%s"', (typed, text, decimals) => {
  expect(normalizeDecimalInput(typed, { keyboard: ',', own: '.', group: ',', decimals })).toBe(text);
});

describe('an amount is read as it was meant, or not at all', () => {
  const typingIn = (region: string) => {
    const { decimal, groupOfThousand } = getNumberStyle(region);
    return { keyboard: decimal, own: decimal, group: groupOfThousand };
  };
  const paste = (text: string, region: string) => parseNumber(normalizeDecimalInput(text, typingIn(region)), region);
  /** Each press is cleaned before the next. */
  const type = (text: string, region: string) => {
    const field = [...text].reduce((before, key) => normalizeDecimalInput(before + key, typingIn(region)), '');
    return parseNumber(field, region);
  };
  const unclear = Number.NaN;

  it.each<[string, number, number?]>([
    ['1,234.56', 1234.56],
    ['1.234,56', 1234.56],
    ["1'234.56", 1234.56],
    ['0.123', 0.123],
    ['0,123', 0.123],
    ['0.00000001', 1e-8],
    ['1234.5678', 1234.5678],
    ['0012', 12],
  ])('"%s" in every region', (text, value) => {
    for (const region of ['en-US', 'de-DE', 'es-ES', 'fr-FR', 'de-CH', 'pl-PL']) {
      expect([region, paste(text, region), type(text, region)]).toEqual([region, value, value]);
    }
  });

  it.each<[region: string, text: string, pasted: number, typed: number]>([
    // The key for a point gives a comma, and shows it; in a pasted text the point groups the thousands.
    ['de-DE', '1.234', 1234, 1.234],
    ['es-ES', '1.234', unclear, 1.234],
    ['en-US', '1,234', 1234, 1234],
    ['en-US', '1,2345', unclear, unclear],
    ['de-CH', '1,234', unclear, unclear],
    ['de-DE', '1.234.567,89', 1_234_567.89, 1_234_567.89],
    ['en-US', '1,234,567.89', 1_234_567.89, 1_234_567.89],
    ['hi-IN', '12,34,567.89', 1_234_567.89, 1_234_567.89],
    ['ar-EG', '1.5', 1.5, 1.5],
    // A second separator by mistake can be taken back, and nothing has changed.
    ['de-DE', '1,234,', unclear, unclear],
    ['en-US', '1.234.', 1.234, 1.234],
  ])('in %s, "%s" is %d when pasted and %d when typed', (region, text, pasted, typed) => {
    expect([paste(text, region), type(text, region)]).toEqual([pasted, typed]);
  });
});
