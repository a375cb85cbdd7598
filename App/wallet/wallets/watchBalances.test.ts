import { expect, test } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { getBalances } from './actions.ts';
import { watchBalances } from './watchBalances.ts';

test.each<[number, string, Record<string, number>, 'unknown' | false, string]>([
  [100, 'USD', { USD: 100 }, 'unknown', 'its price'],
  [100, 'USD', { USD: 110 }, 'unknown', 'its price, and what a card has taken meanwhile'],
  [0.1, 'BTC', { BTC: 0.09 }, 'unknown', 'less than its price, since something has come in'],
  [100, 'USDC', { USD: 100 }, 'unknown', 'its price, kept as dollars'],
  [100, 'BRL', { BRZ: 100 }, 'unknown', 'its price, kept as the coin of reais'],
  [100, 'USD', { USD: 10 }, false, 'what a card has taken'],
  [100, 'BTC', { USD: 100 }, false, 'another balance'],
])('a payment of %d %s after which %o has gone is told as %s: that is %s', async (amount, coin, falls, finding) => {
  let isPaid = false;
  const totalOf = (one: string) => 1000 - (isPaid ? (falls[one] ?? 0) : 0);
  const app = startApp(async () =>
    answer({ result: ['USD', 'BTC', 'BRZ'].map((one) => ({ coin: one, total: totalOf(one), free: totalOf(one) })) }),
  );
  await app.dispatch(getBalances());
  const ask = await app.dispatch(watchBalances(coin, amount));
  isPaid = true;
  expect(await ask('refused')).toBe(finding);
});
