/*
 * Checks which typed amounts end in two decimal separators, and which are merely grouped.
 */
import { expect, test } from 'vitest';
import { isSlip } from './typed.ts';

test.each([
  ['1.500,25', false],
  ['1.500,', false],
  ['12,34,567.89', false],
  ['1,5,5', true],
  ['12.50,', true],
  ['15.00,50', true],
])('"%s" is a slip: %s', (text, expected) => expect(isSlip(text)).toBe(expected));
