/*
 * Checks the two halves of number entry against each other and against fixed tables. `parseNumber`
 * has to undo `formatNumber` in ten regions, read or refuse hand-written texts, and give NaN where
 * a text could mean two amounts. `normalizeDecimalInput` is tested alone first, then in front of
 * `parseNumber`, once with the whole text as pasted and once key by key as typed. That last part
 * matters because each cleaned text is the input for the next key, so a wrong early step would
 * change the final amount.
 */
import { describe, expect, it } from 'vitest';
import { formatNumber } from './numbers.ts';
import { getNumberStyle, normalizeDecimalInput, parseNumber } from './parse.ts';

/**
 * These differ in what the reader depends on: the decimal mark, the group separator, the size of
 * groups (hi-IN) and the digits themselves (fa-IR).
 */
const regions = ['en-US', 'de-DE', 'es-ES', 'pl-PL', 'de-CH', 'hi-IN', 'ar-EG', 'fr-FR', 'sv-SE', 'fa-IR'];

describe.each(regions)('in %s', (region) => {
  // 99_999.25 and 1_234_567.891 have different numbers of decimals, so a formatter that rounded or
  // a reader that cut them off would show here.
  it.each([0, 0.5, 100, 1000, 1234.5, 99_999.25, 1_234_567.891, -42.1, 987_654_321])('%d comes back', (value) => {
    expect(parseNumber(formatNumber(value, region), region)).toBe(value);
    // Without grouping the same value takes another way through the pattern: one run of digits in
    // place of groups.
    expect(parseNumber(formatNumber(value, region, { useGrouping: false }), region)).toBe(value);
  });
});

// Region, text, amount. "1.5e-9" is read in Germany by the exponential pattern, which takes a
// point beside the region's own comma; "1.2345" falls through to the last pattern, as four digits
// behind a point are no group.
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
  ['en-US', '१२३४.५', 1234.5],
  ['de-DE', '٨٠', 80],
  // A point that the region does not part decimals with: three digits behind it are a group, others are decimals.
  ['de-DE', '80.000', 80_000],
  ['de-DE', '1.5', 1.5],
  ['de-DE', '1.2345', 1.2345],
  ['de-DE', '0.123', 0.123],
  ['fr-FR', '1.5', 1.5],
  // Austria groups money by points, and other numbers by spaces.
  ['de-AT', '1.500', 1500],
  ['de-AT', '1.234.567,89', 1_234_567.89],
  ['de-AT', '1 500', 1500],
])('%s reads "%s"', (region, text, value) => {
  expect(parseNumber(text, region)).toBe(value);
});

// Each of these must fail all three patterns, hold no digit, or overflow: "1e999" matches but
// becomes Infinity. "1.234" fails in Spain because a first group there needs two digits, and the
// pattern for a foreign point leaves out exactly three digits.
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
  ['de-DE', '1.234.5'],
  ['es-ES', '1.234'],
  ['fr-FR', '1.234'],
  ['hi-IN', '1,234,567'],
])('%s refuses "%s" instead of guessing', (region, text) => {
  expect(parseNumber(text, region)).toBeNaN();
});

// Typed text, cleaned text, and the decimals allowed. Surplus decimals are cut, not rounded, and
// zeros in front go only before another digit from 1 to 9, so "000" stays. In "1,2,3" the first
// comma becomes the point and the later one vanishes.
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
  expect(normalizeDecimalInput(typed, { keys: [','], own: '.', group: ',', decimals })).toBe(text);
});

describe('an amount is read as it was meant, or not at all', () => {
  // Takes the separator of a thousand, not of a million. Spain has none for 1000, so "1.234"
  // matches no group there and stays unclear.
  const typingIn = (region: string, padKeys: string[]) => {
    const { decimal, groupOfThousand } = getNumberStyle(region);
    return { keys: [decimal, ...padKeys], own: decimal, group: groupOfThousand };
  };
  const onAndroid = ['.'];
  // The whole text is cleaned in one call, so all its separators are seen together.
  const paste = (text: string, region: string, padKeys: string[] = []) =>
    parseNumber(normalizeDecimalInput(text, typingIn(region, padKeys)), region);
  /** Each press is cleaned before the next. */
  const type = (text: string, region: string, padKeys: string[] = []) => {
    // Typing "1,234.56" in Germany, the text stays "1,234." until the 5 proves that the comma
    // grouped; then it turns into "1234,5".
    const typing = typingIn(region, padKeys);
    return parseNumber(
      [...text].reduce((before, key) => normalizeDecimalInput(before + key, typing), ''),
      region,
    );
  };
  // `toEqual` counts NaN as equal to NaN, so it can stand in the tables as an expected amount.
  const unclear = Number.NaN;

  // Two different marks, a leading zero or a run of digits that fits no group leave one reading,
  // so the region must not matter.
  it.each<[string, number]>([
    ['1,234.56', 1234.56],
    ['1.234,56', 1234.56],
    ["1'234.56", 1234.56],
    ['0.123', 0.123],
    ['0,123', 0.123],
    ['0.00000001', 1e-8],
    ['1234.5678', 1234.5678],
    ['0012', 12],
  ])('"%s" in every region', (text, value) => {
    for (const region of ['en-US', 'de-DE', 'es-ES', 'fr-FR', 'de-CH', 'pl-PL'])
      for (const padKeys of [[], onAndroid]) {
        const read = [paste(text, region, padKeys), type(text, region, padKeys)];
        // Region and keys are in both lists only so that a failure tells which round of the loops
        // it was.
        expect([region, padKeys, ...read]).toEqual([region, padKeys, value, value]);
      }
  });

  // The last column differs only where a lone point may be a group: "80.000" typed on Android
  // becomes "80,000" key by key, and thus 80.
  it.each<[region: string, text: string, pasted: number, typed: number, typedOnAndroid: number]>([
    // On Android the key for a point gives a comma, and shows it. Elsewhere there is a key for the comma.
    ['de-DE', '1.234', 1234, 1234, 1.234],
    ['de-DE', '80.000', 80_000, 80_000, 80],
    ['de-DE', '1.2345', 1.2345, 1.2345, 1.2345],
    ['es-ES', '1.234', unclear, unclear, 1.234],
    ['en-US', '1,234', 1234, 1234, 1234],
    ['en-US', '1,2345', unclear, unclear, unclear],
    ['de-CH', '1,234', unclear, unclear, unclear],
    ['de-DE', '1.234.567,89', 1_234_567.89, 1_234_567.89, 1_234_567.89],
    ['en-US', '1,234,567.89', 1_234_567.89, 1_234_567.89, 1_234_567.89],
    ['hi-IN', '12,34,567.89', 1_234_567.89, 1_234_567.89, 1_234_567.89],
    ['ar-EG', '1.5', 1.5, 1.5, 1.5],
    // A second separator by mistake can be taken back, and nothing has changed.
    ['de-DE', '1,234,', unclear, unclear, unclear],
    ['en-US', '1.234.', 1.234, 1.234, 1.234],
  ])('in %s, "%s" is %d when pasted, %d when typed and %d when typed on Android', (region, text, ...values) => {
    expect([paste(text, region), type(text, region), type(text, region, onAndroid)]).toEqual(values);
    // The extra key must not change what is pasted: "80.000" arrives complete and is still 80000
    // in Germany.
    expect(paste(text, region, onAndroid)).toBe(values[0]);
  });
});
