import { expect, test } from 'vitest';
import { getCoinSign, getCurrencySign } from './currencySign.ts';

test.each([
  ['USD', '$'],
  ['EUR', '€'],
  ['JPY', '¥'],
  ['CHF', undefined],
  ['BTC', undefined],
  ['USDC', undefined],
])('sign of %s is %s', (code, sign) => {
  expect(getCurrencySign(code)).toBe(sign);
});

test('a currency may go by its code, and a coin by a sign of its own', () => {
  expect(getCurrencySign('CHF', true)).toBe('CHF');
  expect(getCoinSign('BTC', false)).toBe('₿');
  expect(getCoinSign('SOL', false)).toBeUndefined();
});
