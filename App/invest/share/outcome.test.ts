/*
 * Checks the outcome of a bitcoin trade made at 40,000 dollars against several current prices. At
 * 50,000 the buyer has gained 10,000 / 40,000 = 0.25 and the seller has lost as much.
 */
import { expect, test } from 'vitest';
import { TovraTransactionSide } from '../../wallet/enums.ts';
import { getTradeOutcome } from './outcome.ts';

const { BUY, SELL } = TovraTransactionSide;

test.each([
  [BUY, { BTC: 50_000, USD: 1 }, 0.25],
  [SELL, { BTC: 50_000, USD: 1 }, -0.25],
  [BUY, { BTC: 40_000, USD: 1 }, 0],
  [SELL, { BTC: 30_000, USD: 1 }, 0.25],
  [BUY, { USD: 1 }, undefined],
])('to %s at $40,000 has done well or not while prices are %o', (side, prices, change) => {
  const data = { id: 1, baseCurrency: 'BTC', quoteCurrency: 'USD', price: 40_000, side };
  const outcome = getTradeOutcome({ data }, prices);
  expect(outcome.side).toBe(side.toUpperCase());
  // An absent change must be undefined and not 0. The others are compared loosely, as they come
  // from floating-point divisions.
  if (change === undefined) expect(outcome.change).toBeUndefined();
  else expect(outcome.change).toBeCloseTo(change);
});
