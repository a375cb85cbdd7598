import { afterEach, expect, test, vi } from 'vitest';
import { debounce } from './debounce.ts';
import { isNumeric } from './isNumeric.ts';
import { extractQueryParams, getHost, getLinkStart, getPathParamByPrecedingKey } from './paths.ts';

afterEach(() => vi.useRealTimers());

/** When the function ran, with which arguments, for calls at these times. */
function runsFor(calls: number[], ...settings: [wait?: number, options?: { leading?: boolean; trailing?: boolean }]) {
  vi.useFakeTimers({ now: 0 });
  const runs: [time: number, argument: number][] = [];
  const run = debounce((call: number) => runs.push([Date.now(), call]), ...settings);
  for (const call of calls) setTimeout(run, call, call);
  vi.advanceTimersByTime(5000);
  return runs;
}

test.each([
  [
    'the first of a burst runs',
    runsFor([0, 100, 200, 400, 700]),
    [
      [0, 0],
      [700, 700],
    ],
  ],
  ['only trailing: once, with the last arguments', runsFor([0, 100, 300], 250, { trailing: true }), [[550, 300]]],
  [
    'both edges',
    runsFor([0, 100], 250, { leading: true, trailing: true }),
    [
      [0, 0],
      [350, 100],
    ],
  ],
  ['both edges, one call', runsFor([0], 250, { leading: true }), [[0, 0]]],
])('debounce: %s', (_name, runs, expected) => expect(runs).toEqual(expected));

test('a dropped call gives back what the latest run gave', () => {
  let count = 0;
  const run = debounce(() => ++count);
  expect([run(), run(), run()]).toEqual([1, 1, 1]);
});

test.each([
  ['/api/v1/portfolios/123/transactions?x=1', 'portfolios', '123'],
  ['/api/v1/portfolios/123/transactions?x=1', 'transactions', undefined],
  ['/api/v1/portfolios/123/transactions?x=1', 'x', undefined],
  ['/coins/', 'coins', ''],
  ['/coins/a%20b', 'coins', 'a b'],
  ['/coins/100%', 'coins', '100%'],
])('in %s, what follows %s', (path, key, expected) => expect(getPathParamByPrecedingKey(path, key)).toBe(expected));

test.each([
  ['/api/v1/alerts/7?status=true&coinId=42', { status: 'true', coinId: '42' }],
  ['/api/v1/alerts/7', {}],
  ['/pay?token=ab==&off=50%', { token: 'ab==', off: '50%' }],
])('parameters of %s', (address, expected) => expect(extractQueryParams(address)).toEqual(expected));

test.each([
  ['https://news.example/a?b', 'news.example'],
  ['https://bank.example@evil.example/', 'evil.example'],
  ['https://evil.example\\@bank.example/', 'evil.example'],
  ['https://bank.example\n.evil.example/', 'bank.example.evil.example'],
  ['news', undefined],
])('%j is a page of %s', (url, host) => expect(getHost(url)).toBe(host));

test.each([
  ['vellarin://coin/btc?x=1', 'vellarin://coin'],
  ['tovra://login?code=1', 'tovra://login'],
  ['https://site.example/reset-withdrawal-password/secret', 'https://site.example/reset-withdrawal-password'],
])('of %s only %s is reported', (link, start) => expect(getLinkStart(link)).toBe(start));

test.each([
  [12, true],
  ['12', true],
  [' 12 ', true],
  ['1e3', true],
  ['0x10', true],
  ['12abc', false],
  ['abc', false],
  ['', false],
  ['  ', false],
  [Number.NaN, false],
  [Number.POSITIVE_INFINITY, false],
])('isNumeric(%j)', (value, expected) => expect(isNumeric(value)).toBe(expected));
