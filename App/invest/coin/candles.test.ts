/*
 * Pins down how candles become a line, how they are converted to another currency and how a change
 * in price is measured.
 */
import { expect, test } from 'vitest';
import { convetTovraCandlesToLine, denominateCandles, getChange } from './candles.ts';

const candle = (open: number, high: number, low: number, close: number, time = 0) => ({
  time,
  open,
  high,
  low,
  close,
  volume: 10,
});

// The longer wick decides. A rise from 10 to 20 with a high of 22 and a low of 9 has wicks of 2
// and 1, so the peak is 22; equal wicks on a rise give the low.
test.each([
  ['a rise with the longer wick above', candle(10, 22, 9, 20), 22],
  ['a rise with equal wicks', candle(10, 21, 9, 20), 9],
  ['a fall with the longer wick above', candle(20, 22, 9, 10), 22],
  ['a fall with the longer wick below', candle(20, 21, 8, 10), 8],
])('the line goes through the peak of %s', (_, second, peak) => {
  // The second candle starts 14,400 seconds after the first, and closes are placed 7,200 seconds
  // into each. The first candle begins at its open instead of a peak.
  const line = convetTovraCandlesToLine([candle(1, 5, 0, 4, 1000), { ...second, time: 15_401_000 }], 14_400);
  expect(line).toEqual([
    { time: 1000, price: 1, volume: 10 },
    { time: 7_201_000, price: 4, volume: 10 },
    { time: 15_401_000, price: peak, volume: 10 },
    { time: 22_601_000, price: second.close, volume: 10 },
  ]);
});

test('in another currency the line is the same, and without a rate there is none', () => {
  const candles = [candle(10, 20, 5, 15)];
  // Checks identity and not just equality: at a rate of 1 the same array comes back.
  expect(denominateCandles(candles, 1)).toBe(candles);
  expect(denominateCandles(candles, 0.8)).toEqual([{ ...candle(8, 16, 4, 12), volume: 8 }]);
  expect(denominateCandles(candles, Number.NaN)).toEqual([]);
});

// The change is taken from the close of 100 and not the open of 1, which would give 149.
test.each([
  [150, [candle(1, 1, 1, 100)], { change: 50, ratio: 0.5 }],
  [150, [], {}],
  [undefined, [candle(1, 1, 1, 100)], {}],
])('at %s the price has changed', (price, candles, expected) => {
  expect(getChange(price, candles)).toEqual(expected);
});
