import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { answer, startApp, tokenOf } from '../../core/store/startApp.ts';
import { askForPrice, type QuoteAnswer } from './follow.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const priced = { id: 1, quoteId: 1, price: 100, cost: 100, proceeds: 1, expired: false };

function ask(serve: (address: string) => Promise<Response>) {
  const app = startApp(serve, { tovraUser: { tovraAccessToken: tokenOf() } });
  const told: QuoteAnswer[] = [];
  askForPrice(app.dispatch, { fromCoin: 'USD', toCoin: 'SOL', size: 100, proceedsSize: null }, (one) => told.push(one));
  return told;
}

// The exchange works the price out when it is first read, and keeps it for half a minute.
test.each([2, 10, 20])('a price can still be taken where each answer takes %d seconds', async (seconds) => {
  let pricedAt = 0;
  const travel = () => new Promise((resolve) => setTimeout(resolve, seconds * 500));
  const told = ask(async (address) => {
    await travel();
    const isFirst = !pricedAt;
    if (address.endsWith('/quotes/1') && isFirst) pricedAt = Date.now();
    await travel();
    return answer({ result: { ...priced, price: isFirst ? 0 : priced.price } });
  });
  while (!told.length) await vi.advanceTimersByTimeAsync(500);
  expect(told).toMatchObject([{ quote: { price: 100 } }]);
  const arrivalOfOrder = Date.now() + seconds * 500;
  expect(arrivalOfOrder - pricedAt).toBeLessThan(30_000);
});

test('a price comes soon, also when the answer to the question for it got lost', async () => {
  let isLost = true;
  const told = ask(async () => {
    const isThisLost = isLost;
    isLost = false;
    if (isThisLost) await new Promise(() => undefined);
    return answer({ result: priced });
  });
  await vi.advanceTimersByTimeAsync(15_000);
  expect(told).toMatchObject([{ quote: { price: 100 } }]);
});
