/*
 * Reads candles, line points and cursors for one series. Selectors here return a function that
 * takes the series, and that function stays the same until the state it was built from changes.
 * The variants with the latest price lay the current price over the newest entry in a copy, so the
 * store keeps what was loaded or traded. The aggregate is built on those candles and therefore
 * includes the current price as well.
 */
import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { Cursor } from '../coins/types.ts';
import { getCoinPairId } from '../prices/coinPairId.ts';
import { selectPriceThunk } from '../prices/selectors.ts';
import type { Candle, CandleSeries, PriceHistoryPoint } from './types.ts';

/**
 * Shared empty lists: a fresh `[]` on each call would look like new data to a caller that compares
 * by reference.
 */
const noCandles: Candle[] = [];
const noPoints: PriceHistoryPoint[] = [];

const selectCandlesMap = (state: RootState) => state.candles.candlesByCoinPairId;
const selectPointsMap = (state: RootState) => state.candles.derivedPriceHistoryByCoinPairId;
const selectCursorsMap = (state: RootState) => state.candles.candleCursorByCoinPairId;

export const selectCandleCursorThunk = createSelector(
  [selectCursorsMap],
  (cursors) =>
    (series: CandleSeries): Cursor | undefined =>
      cursors[getCoinPairId(series)]?.[series.candleSizeMinutes],
);
export const selectCandlesThunk = createSelector(
  [selectCandlesMap],
  (candles) => (series: CandleSeries) => candles[getCoinPairId(series)]?.[series.candleSizeMinutes] ?? noCandles,
);
export const selectDerivedPriceHistoryThunk = createSelector(
  [selectPointsMap],
  (points) => (series: CandleSeries) => points[getCoinPairId(series)]?.[series.candleSizeMinutes] ?? noPoints,
);

/** Not so when nothing leads to one, or when the base itself is priced at 0. */
const isPrice = (price: number | undefined): price is number => Number.isFinite(price) && price !== 0;

/** A copy of the list whose newest item is changed; lists come in either order. */
function changeNewest<Item>(items: Item[], dateOf: (item: Item) => string, change: (item: Item) => Item): Item[] {
  const first = items[0];
  const last = items.at(-1);
  if (!first || !last) return items;
  // Only the two ends are compared, so the list must be sorted one way or the other. A single item
  // has equal dates and gives index 0 through `length - 1`.
  const index = Date.parse(dateOf(first)) > Date.parse(dateOf(last)) ? 0 : items.length - 1;
  return items.map((item, at) => (at === index ? change(item) : item));
}

export const selectCandlesWithLatestPriceThunk = createSelector(
  [selectCandlesThunk, selectPriceThunk],
  (getCandles, getPrice) => (series: CandleSeries) => {
    const price = getPrice(series);
    const candles = getCandles(series);
    if (!isPrice(price)) return candles;
    // The wick has to stretch with the close. A candle with high 12 and low 9 at a price of 13
    // gets close 13 and high 13, while its low stays 9.
    return changeNewest(
      candles,
      ({ dateOpened }) => dateOpened,
      (candle) => ({
        ...candle,
        close: price,
        high: Math.max(candle.high, price),
        low: Math.min(candle.low, price),
      }),
    );
  },
);
export const selectDerivedPriceHistoryWithLatestPriceThunk = createSelector(
  [selectDerivedPriceHistoryThunk, selectPriceThunk],
  (getPoints, getPrice) => (series: CandleSeries) => {
    const price = getPrice(series);
    const points = getPoints(series);
    if (!isPrice(price)) return points;
    // In the stored order the newest point is the one in the middle of the newest candle, which
    // carries its close. Its date and volume stay.
    return changeNewest(
      points,
      ({ date }) => date,
      (point) => ({ ...point, price }),
    );
  },
);

/**
 * Expects newest first. Walking back in time, `open` and `dateOpened` end up as those of the
 * oldest candle, while `close` and `dateClosed` stay with the newest. Newest open 5, close 6,
 * volume 2 and older open 4, close 5, volume 3 give open 4, close 6, volume 5.
 */
function aggregate([newest, ...older]: Candle[]): Partial<Candle> {
  const sum: Partial<Candle> = { ...newest };
  for (const candle of older) {
    sum.open = candle.open;
    sum.dateOpened = candle.dateOpened;
    sum.high = Math.max(sum.high ?? 0, candle.high);
    sum.low = Math.min(sum.low ?? candle.low, candle.low);
    sum.coinVolume = (sum.coinVolume ?? 0) + candle.coinVolume;
    sum.tradeCount = (sum.tradeCount ?? 0) + candle.tradeCount;
  }
  return sum;
}

/** The newest `end` candles as one; empty when there is none. Several parts of a screen ask for the same figures. */
export const selectAggregatedCandleThunk = createSelector([selectCandlesWithLatestPriceThunk], (getCandles) => {
  // The cache belongs to this one function. New candles or a new price make the selector build
  // another function with an empty map, so old sums are not carried over.
  const known = new Map<string, Partial<Candle>>();
  return ({ end, ...series }: CandleSeries & { end: number }): Partial<Candle> => {
    const { coinId, baseCoinId, exchangeId, candleSizeMinutes } = series;
    // Whatever tells two requests apart must be in the key, `end` included: the newest 10 and the
    // newest 20 candles are different sums.
    const key = [coinId, baseCoinId, exchangeId, candleSizeMinutes, end].join('-');
    let candle = known.get(key);
    if (!candle) {
      // With fewer than `end` candles held, `slice` gives those there are. The result is shared
      // between callers, so they must not change it.
      candle = aggregate(getCandles(series).slice(0, end));
      known.set(key, candle);
    }
    return candle;
  };
});
