/*
 * Checks that one trade has opposite sides for its two coins: buying BTC with USD is a SELL for
 * USD.
 */
import { expect, test } from 'vitest';
import { tovraConvertSide } from './convertSide.ts';

test.each([
  ['buy', 'BTC', 'BUY'],
  ['buy', 'USD', 'SELL'],
  ['sell', 'BTC', 'SELL'],
  ['sell', 'USD', 'BUY'],
] as const)('a %s of BTC with USD, seen from %s, is a %s', (side, coin, expected) => {
  expect(tovraConvertSide({ data: { id: 1, side, baseCurrency: 'BTC', quoteCurrency: 'USD' } }, coin)).toBe(expected);
});
