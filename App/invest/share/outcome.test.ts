import { expect, test } from 'vitest';
import { TovraTransactionSide } from '../../wallet/enums.ts';
import { getTradeOutcome } from './outcome.ts';

const { BUY, SELL } = TovraTransactionSide;

test.each([
  ['BUY', 'BTC', BUY, { BTC: 50_000, USD: 1 }, 0.25],
  ['SELL', 'BTC', SELL, { BTC: 50_000, USD: 1 }, -0.25],
  // Who buys bitcoin with dollars has sold dollars.
  ['SELL', 'USD', BUY, { BTC: 50_000, USD: 1 }, -0.25],
  ['BUY', 'BTC', BUY, { BTC: 40_000, USD: 1 }, 0],
  ['SELL', 'BTC', SELL, { BTC: 30_000, USD: 1 }, 0.25],
  ['BUY', 'BTC', BUY, { USD: 1 }, undefined],
])('a %s seen from %s', (seen, asset, side, prices, change) => {
  const data = { id: 1, baseCurrency: 'BTC', quoteCurrency: 'USD', price: 40_000, side };
  const outcome = getTradeOutcome({ data }, asset, prices);
  expect(outcome.side).toBe(seen);
  if (change === undefined) expect(outcome.change).toBeUndefined();
  else expect(outcome.change).toBeCloseTo(change);
});
