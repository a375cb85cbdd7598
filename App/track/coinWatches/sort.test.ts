import { describe, expect, test } from 'vitest';
import { moveShownRow, sortCoinWatches } from './sort.ts';
import { coinOf, watchOf } from './testing.ts';
import type { CoinWatch, CoinWatchWithPrice } from './types.ts';

const rowOf = (coinId: string, worth: number, quantity: number, change = 0, fields: Partial<CoinWatch> = {}) =>
  ({
    ...watchOf(coinId, fields),
    _forcedDisplayHoldingsCurrent: worth,
    _quantity: quantity,
    _displayPriceDelta: change,
  }) as CoinWatchWithPrice;

const changeOf = (row: CoinWatchWithPrice) => row._displayPriceDelta;
const sorted = (rows: CoinWatchWithPrice[], sort: string) => {
  const [type = '', direction] = sort.split(':');
  return sortCoinWatches(rows, { type, direction, changeOf }).map(({ coin, base }) => coin.id + (base?.id ?? ''));
};

describe('coins in the order', () => {
  const rows = [
    rowOf('none', 0, 0),
    rowOf('few', 0, 3),
    rowOf('eth', 50, 2),
    rowOf('many', 0, 9),
    rowOf('btc', 100, 1),
    rowOf('also', 0, 0),
  ];
  test.each([
    ['HOLDINGS:ASCENDING', ['eth', 'btc', 'few', 'many', 'also', 'none']],
    ['NAME:ASCENDING', ['also', 'btc', 'eth', 'few', 'many', 'none']],
    ['NAME:DESCENDING', ['none', 'many', 'few', 'eth', 'btc', 'also']],
    ['NAME:CUSTOM_SORT', ['none', 'few', 'eth', 'many', 'btc', 'also']],
    ['LATEST:ASCENDING', ['none', 'few', 'eth', 'many', 'btc', 'also']],
  ])('%s', (sort, expected) => {
    expect(sorted(rows, sort)).toEqual(expected);
  });
  test('HOLDINGS:DESCENDING', () => {
    expect(sorted(rows, 'HOLDINGS:DESCENDING')).toEqual(['btc', 'eth', 'few', 'many', 'also', 'none']);
  });
});

test.each([
  ['PRICE_CHANGE:DESCENDING', ['up', 'aaa', 'bbb', 'new', 'down']],
  ['PRICE_CHANGE:ASCENDING', ['down', 'new', 'bbb', 'aaa', 'up']],
])('changes in the order %s', (sort, expected) => {
  const changes = { bbb: 1, down: -2, aaa: 1 + 1e-13, up: 3, new: 0.5 };
  expect(
    sorted(
      Object.entries(changes).map(([id, change]) => rowOf(id, 0, 0, change)),
      sort,
    ),
  ).toEqual(expected);
});

test('a pair stands behind its coin', () => {
  const rows = [rowOf('eth', 0, 0, 0, { base: coinOf('btc') }), rowOf('eth', 0, 0), rowOf('ada', 0, 0)];
  expect(sorted(rows, 'NAME:ASCENDING')).toEqual(['ada', 'eth', 'ethbtc']);
});

test.each([
  ['down, behind the row it was dropped on', 0, 1, 'b c a d e'],
  ['up, before it', 2, 1, 'a b e c d'],
  ['nowhere', 1, 1, 'a b c d e'],
  ['from a place that is gone', 7, 1, 'a b c d e'],
])('a row dragged %s, while b and d are hidden', (_name, from, to, expected) => {
  const moved = moveShownRow(['a', 'b', 'c', 'd', 'e'], ['a', 'c', 'e'], from, to);
  expect(moved.join(' ')).toBe(expected);
});
