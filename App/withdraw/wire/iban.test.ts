/*
 * Checks which typed account numbers pass, in either case and with or without spaces.
 */
import { expect, test } from 'vitest';
import { isAccountNumber } from './iban.ts';

// "Deutsche Bank" begins with a letter, so it has to match the pattern of an IBAN; "0532013000"
// does not.
test.each([
  ['DE89 3704 0044 0532 0130 00', true],
  ['de89370400440532013000', true],
  ['GB82 WEST 1234 5698 7654 32', true],
  ['NO93 8601 1117 947', true],
  ['MT84 MALT 0110 0001 2345 MTLC AST0 01S', true],
  // One digit is wrong, two have changed places, one is missing.
  ['DE89 3704 0044 0532 0130 01', false],
  ['DE89 3704 0044 0532 0103 00', false],
  ['DE89 3704 0044 0532 0130 0', false],
  ['Deutsche Bank', false],
  ['0532013000', true],
  [' ', false],
])('%j can be an account: %s', (typed, expected) => expect(isAccountNumber(typed)).toBe(expected));
