import { expect, test } from 'vitest';
import type { Candle, PriceHistoryPoint } from '../candles/types.ts';
import { placeCandles, placeTimes } from './places.ts';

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

test('the time before a young coin is counted from its first candle', () => {
  const opened = ['10:30', '10:00'].map((time) => ({ dateOpened: `2026-03-05T${time}:00Z` }) as Candle);
  const times = placeTimes(opened, 6, 30).map((time) => new Date(time).toISOString().slice(11, 16));
  expect(times).toEqual(['11:00', '10:30', '10:00', '09:30', '09:00', '08:30']);
});
