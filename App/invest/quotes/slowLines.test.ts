import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Transport } from '../../core/requests/types.ts';
import { answer, startApp, tokenOf } from '../../core/store/startApp.ts';
import { askForPrice, type QuoteAnswer } from './follow.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const priced = { id: 1, quoteId: 1, price: 100, cost: 100, proceeds: 1, expired: false };

/** Browsers hold a read back until the same one before has its answer, unless it wants none that is kept. */
function likeBrowsers(serve: Transport): Transport {
  let last: Promise<unknown> = Promise.resolve();
  return (address, options) => {
    if (options.method !== 'GET' || new Headers(options.headers).has('Cache-Control')) return serve(address, options);
    const answered = last.then(() => serve(address, options));
    last = answered;
    return answered;
  };
}

function ask(serve: Transport) {
  const app = startApp(likeBrowsers(serve), { tovraUser: { tovraAccessToken: tokenOf() } });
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

const never = new Promise<Response>(() => undefined);
const later = (milliseconds: number) =>
  new Promise<Response>((resolve) => setTimeout(() => resolve(answer({ result: priced })), milliseconds));

test.each<[string, (() => Promise<Response>)[]]>([
  ['got lost', [() => never]],
  ['broke off', [() => Promise.reject(new Error('Network request failed'))]],
  [
    'is late, and a second one is turned away',
    [() => later(8000), async () => answer({ error: 'Too many requests' }, 429)],
  ],
])('a price comes soon, also when the answer to the question for it %s', async (_, answers) => {
  const told = ask(() => answers.shift()?.() ?? later(0));
  await vi.advanceTimersByTimeAsync(15_000);
  expect(told.at(-1)).toMatchObject({ quote: { price: 100 } });
});
