import { expect, test } from 'vitest';
import type { Candle, PriceHistoryPoint } from '../candles/types.ts';
import { placeCandles, shortTimes } from './places.ts';

const candles = (count: number) => Array.from({ length: count }, () => ({ close: 1 }) as Candle);
const points = (count: number) => Array.from({ length: count }, () => ({ price: 1 }) as PriceHistoryPoint);
const shape = (items: readonly unknown[]) => items.map((item) => (item ? 'x' : '.')).join('');

test.each([
  ['a young coin keeps to the right part', 2, 4, { candles: '.xx...', points: 'xxxx....', isShort: true }],
  ['a full history keeps clear of the sides', 4, 4, { candles: '.xxxx.', points: 'xxxxxxxx', isShort: false }],
  ['nothing stays nothing', 0, 4, { candles: '', points: '', isShort: false }],
])('%s', (_name, held, count, expected) => {
  const placed = placeCandles(candles(held), points(2 * held), count);
  expect({ ...placed, candles: shape(placed.candles), points: shape(placed.points) }).toEqual(expected);
});

test('the first two places of a young coin are now', () => {
  expect(shortTimes(4, 3_600_000, 30)).toEqual([3_600_000, 3_600_000, 1_800_000, 0]);
});
