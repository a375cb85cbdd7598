import { expect, test } from 'vitest';
import { derivePriceHistoryFromCandles } from '../candles/history.ts';
import type { Candle } from '../candles/types.ts';
import { newestX } from '../chart/liveSeries.ts';
import { drawHistory, type History, isRising, redraw } from './candleSeries.ts';

const minute = 60_000;
/** One candle a minute, from a first to a last one; newest first. */
function history(first: number, last: number, close = (at: number) => 100 + at): History {
  const candles = Array.from({ length: last - first + 1 }, (_, index): Candle => {
    const at = last - index;
    const [dateOpened, dateClosed] = [at, at + 1].map((time) => new Date(time * minute).toISOString()) as [
      string,
      string,
    ];
    const price = close(at);
    return {
      dateOpened,
      dateClosed,
      open: price - 1,
      high: price + 2,
      low: price - 3,
      close: price,
      coinVolume: 5,
      tradeCount: 1,
    };
  });
  return { candles, points: derivePriceHistoryFromCandles(candles, 'DESC') };
}
const places = (drawn: ReturnType<typeof drawHistory>) => ({
  oldest: drawn.series.start,
  newest: newestX(drawn.series),
  revision: drawn.revision,
});
const drawn = drawHistory(history(100, 199), false);

test('a trade in the newest candle leaves the drawing alone', () => {
  expect(
    redraw(
      drawn,
      history(100, 199, () => 7),
      false,
    ).series,
  ).toBe(drawn.series);
});

test.each([
  ['new candles join on the right', history(100, 202), { oldest: -99, newest: 3, revision: 0 }],
  ['an older page joins on the left', history(0, 199), { oldest: -199, newest: 0, revision: 0 }],
  ['both at once', history(0, 201), { oldest: -199, newest: 2, revision: 0 }],
  ['after a long pause everything is new', history(500, 599), { oldest: -99, newest: 0, revision: 1 }],
])('%s', (_name, next, expected) => {
  expect(places(redraw(drawn, next, false))).toEqual(expected);
});

test('the line is as high as its points, not as the wicks', () => {
  const { series } = drawHistory(history(1, 2), true);
  // The oldest opens at its open, the next where its longer wick ends.
  expect([series.opens, series.closes, series.highs]).toEqual([
    [100, 99],
    [101, 102],
    [101, 102],
  ]);
});

test('a line that does not fill its first screen counts as falling', () => {
  const { candles } = history(1, 5);
  expect([isRising(candles, 5), isRising(candles, 6)]).toEqual([true, false]);
});
