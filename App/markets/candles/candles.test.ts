/*
 * Tests what live trades do to a series of candles, how the price line is drawn from candles, and
 * how the store brings pages, trades and current prices together. Series run from newest to
 * oldest, so index 0 is the candle that trades change. The first tests call the functions
 * directly; the last one sends actions through a started store and reads the selectors, each step
 * building on the state before it.
 */
import { describe, expect, test } from 'vitest';
import { startApp } from '../../core/store/startApp.ts';
import { pricesArrived } from '../../track/coinWatches/testing.ts';
import { types as feed } from '../feed/types.ts';
import { derivePriceHistoryFromCandles } from './history.ts';
import {
  selectAggregatedCandleThunk,
  selectCandleCursorThunk,
  selectCandlesThunk,
  selectCandlesWithLatestPriceThunk,
  selectDerivedPriceHistoryThunk,
} from './selectors.ts';
import { applyTick } from './ticks.ts';
import { type Candle, types } from './types.ts';

const day = (time: string) => `2024-05-01T${time}.000Z`;

/** Half an hour that ends at noon, at 100. */
const candleOf = (fields: Partial<Candle> = {}): Candle => ({
  dateOpened: day('11:30:00'),
  dateClosed: day('12:00:00'),
  open: 90,
  high: 110,
  low: 80,
  close: 100,
  coinVolume: 10,
  tradeCount: 3,
  ...fields,
});
/**
 * With the default quantity of 2, a candle's volume goes from 10 to 12.
 */
const tickAt = (time: string, price: number, quantity = 2) =>
  ({ type: 'burp', coinPairId: 'btc-usd', price, quantity, time }) as const;
/**
 * Builds the points from the same candles, since `applyTick` has to keep both in step.
 */
const seriesOf = (...candles: Candle[]) => ({ candles, points: derivePriceHistoryFromCandles(candles, 'DESC') });

describe('a live trade', () => {
  test.each<[string, string, number, Partial<Candle>]>([
    ['inside moves the close', '2024-05-01T11:45:00', 105, { close: 105, high: 110, low: 80, coinVolume: 12 }],
    ['above raises the high', '2024-05-01T11:45:00', 120, { close: 120, high: 120, low: 80 }],
    ['below lowers the low', '2024-05-01T11:45:00', 70, { close: 70, high: 110, low: 70 }],
    ['at the very end still counts', '2024-05-01T12:00:00', 105, { close: 105 }],
    [
      'earlier than the last one leaves the close',
      '2024-05-01T11:35:00',
      120,
      { close: 100, high: 120, coinVolume: 12 },
    ],
  ])('%s', (_name, time, price, expected) => {
    // Last changed at 11:40. A trade at 11:45 therefore sets the close, while one at 11:35 comes
    // late: it raises the high to 120 and adds its volume, but the close stays at 100.
    const updated = candleOf({ _dateUpdatedBurps: day('11:40:00') });
    const { candles, points } = applyTick(seriesOf(updated, candleOf()), 30, tickAt(time, price));
    expect(candles).toHaveLength(2);
    expect(candles[0]).toMatchObject(expected);
    // Two points for each candle.
    expect(points).toHaveLength(4);
    expect(points[0]?.price).toBe(candles[0]?.close);
  });

  test('after a gap opens flat candles up to its own', () => {
    // The held candle ends at 12:00 and the trade at 13:05 falls into 13:00 to 13:30. The two half
    // hours between are filled at the last close, 100, without volume, and the new candle opens at
    // the trade's own price, 104.
    const { candles, points } = applyTick(seriesOf(candleOf()), 30, tickAt('2024-05-01T13:05:00', 104));
    const flat = { open: 100, high: 100, low: 100, close: 100, coinVolume: 0 };
    expect(candles).toMatchObject([
      { dateOpened: day('13:00:00'), dateClosed: day('13:30:00'), open: 104, close: 104, coinVolume: 2 },
      { dateOpened: day('12:30:00'), dateClosed: day('13:00:00'), ...flat },
      { dateOpened: day('12:00:00'), dateClosed: day('12:30:00'), ...flat },
      { close: 100, coinVolume: 10 },
    ]);
    expect(points).toHaveLength(8);
  });

  test.each([
    ['before the newest candle', '2024-05-01T11:00:00'],
    ['years away', '2031-05-01T11:00:00'],
    ['without a time', 'soon'],
  ])('%s changes nothing', (_name, time) => {
    const series = seriesOf(candleOf());
    // `toBe` asks for the very same object, so an ignored trade must not even copy the series.
    // With candles of one minute, filling the gap up to 2031 would take millions of them.
    expect(applyTick(series, 1, tickAt(time, 104))).toBe(series);
  });
});

test('the line follows the wick that sticks out farther, and starts at the open', () => {
  const prices = (candles: Candle[]) => derivePriceHistoryFromCandles(candles, 'DESC').map(({ price }) => price);
  // Both wicks measure 5 (110 - 105 and 95 - 90), and on a tie the line takes the low, 90.
  const even = candleOf({ open: 95, close: 105, high: 110, low: 90 });
  // The upper wick measures 25 and the lower 5, so the line takes the high, 130.
  const longHigh = candleOf({ open: 105, close: 95, high: 130, low: 90 });
  // Each candle gives its close and then its wick, except the oldest, which ends the line with its
  // open: 90, not its low of 80.
  expect(prices([even, longHigh, candleOf()])).toEqual([105, 90, 95, 130, 100, 90]);
  expect(derivePriceHistoryFromCandles([candleOf()], 'DESC')).toEqual([
    { date: day('11:45:00'), price: 100, volume: 10 },
    { date: day('11:30:00'), price: 90, volume: 10 },
  ]);
});

test('pages lengthen a series backwards, ticks forwards; figures close at the current price', () => {
  // Requests are refused, so the candles come from the actions dispatched below.
  const { dispatch, getState } = startApp(() => Promise.reject(new Error('offline')));
  const pair = { coinId: 'btc', baseCoinId: 'usd', candleSizeMinutes: 30 };
  const page = (cursor: string | undefined, next: string, ...results: Candle[]) => ({
    type: types.GET_CANDLES_SUCCESS,
    payload: { results, cursor: { next, hasMore: true }, requestParams: { ...pair, cursor } },
  });
  // Its times lack the milliseconds and the zone, yet the selector is expected to give them in
  // full form.
  const older = candleOf({ dateOpened: '2024-05-01T11:00:00', dateClosed: '2024-05-01T11:30:00', open: 50, high: 300 });
  dispatch(page(undefined, 'p2', candleOf()));
  dispatch(page('p2', 'p3', older));
  // The same page arriving twice must not add its candle twice.
  dispatch(page('p2', 'p3', older));
  expect(selectCandleCursorThunk(getState())(pair)).toEqual({ next: 'p3', hasMore: true });
  expect(selectCandlesThunk(getState())(pair).map(({ dateOpened }) => dateOpened)).toEqual([
    day('11:30:00'),
    day('11:00:00'),
  ]);

  // 12:10 lies past the newest candle, so a third one opens, from 12:00 to 12:30.
  dispatch({ type: feed.EVENT_MESSAGE, payload: tickAt('2024-05-01T12:10:00', 104) });
  expect(selectCandlesThunk(getState())(pair)).toHaveLength(3);
  expect(selectDerivedPriceHistoryThunk(getState())(pair)).toHaveLength(6);

  dispatch(pricesArrived({ 'btc-usd': 20 }));
  // The current price of 20 becomes the close and pulls the low down with it, while the high stays
  // at 104.
  expect(selectCandlesWithLatestPriceThunk(getState())(pair)[0]).toMatchObject({ close: 20, low: 20, high: 104 });
  // The stored candle keeps its own figures: the current price is laid over it only when selected.
  expect(selectCandlesThunk(getState())(pair)[0]).toMatchObject({ close: 104, low: 104 });
  const getAggregate = selectAggregatedCandleThunk(getState());
  // Open and high come from the oldest candle, low and close from the current price, and the
  // volume is 10 + 10 + 2 = 22.
  expect(getAggregate({ ...pair, end: 48 })).toMatchObject({
    open: 50,
    high: 300,
    low: 20,
    close: 20,
    coinVolume: 22,
    dateOpened: day('11:00:00'),
    dateClosed: day('12:30:00'),
  });
  // The arguments are new objects each time, so the result has to be remembered by their contents.
  expect(getAggregate({ ...pair, end: 48 })).toBe(getAggregate({ ...pair, end: 48 }));

  // A page without a cursor starts the series anew, dropping the older page and the candle that
  // the trade opened.
  dispatch(page(undefined, 'p2', candleOf()));
  expect(selectCandlesThunk(getState())(pair)).toHaveLength(1);
});
