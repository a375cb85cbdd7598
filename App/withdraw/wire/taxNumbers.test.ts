/*
 * Checks that numbers are judged by how many digits they have, whatever punctuation stands between
 * them.
 */
import { expect, test } from 'vitest';
import { isBrazilianTaxId, isCbuCvu, isCuitCuil } from './taxNumbers.ts';

// The two malformed Brazilian numbers have 12 and 13 digits, which lie between the valid lengths
// of 11 and 14.
test.each<[(text: string) => boolean, string, boolean]>([
  [isBrazilianTaxId, '000.000.000-00', true],
  [isBrazilianTaxId, '00.000.000/0000-00', true],
  [isBrazilianTaxId, '0000.000.000-00', false],
  [isBrazilianTaxId, '0.000.000/0000-00', false],
  [isBrazilianTaxId, '', false],
  [isCuitCuil, '20-12345678-9', true],
  [isCuitCuil, '20-1234567-9', false],
  [isCbuCvu, '0170 0992 2000 0067 7971 00', true],
  [isCbuCvu, '017009922000006779710', false],
])('%o of "%s" is %s', (isValid, text, expected) => expect(isValid(text)).toBe(expected));
