/*
 * Checks typeAmount with a comma as separator and its default of two decimals.
 */
import { expect, test } from 'vitest';
import { typeAmount } from './typeAmount.ts';

test.each([
  ['', ''],
  [',', '0,'],
  ['0', '0'],
  ['05', '5'],
  ['0,05', '0,05'],
  ['12,345', '12,34'],
  ['12,3,4', '12,34'],
])('"%s" becomes "%s"', (typed, shown) => {
  expect(typeAmount(typed, ',')).toBe(shown);
});
