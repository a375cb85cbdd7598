/*
 * Holds candle series by coin pair and candle size, along with the line points derived from them
 * and the cursor that leads further back. Loaded pages enter through `storePage` and live trades
 * through `mergeTick`; both write candles and points in the same update, so the two lists cannot
 * drift apart. Maps are copied on the way down to the changed series, and an action that changes
 * nothing hands back the same state object. A device refresh drops all of it.
 */
import { createReducer } from '../../core/createReducer.ts';
import { normalizeIsoDate } from '../../core/dates.ts';
import type { Action } from '../../core/requests/types.ts';
import { types as settings } from '../../core/settings/types.ts';
import type { Cursor } from '../coins/types.ts';
import { types as feed, type PriceTick } from '../feed/types.ts';
import { getCoinPairId } from '../prices/coinPairId.ts';
import { derivePriceHistoryFromCandles } from './history.ts';
import { applyTick } from './ticks.ts';
import { type Candle, type PriceHistoryPoint, types } from './types.ts';

/** Coin pair id, then candle size in minutes. */
type BySeries<Value> = Record<string, Record<string, Value>>;

export interface State {
  /** Newest first. */
  candlesByCoinPairId: BySeries<Candle[]>;
  /** Two points a candle, newest first, always in step with the candles. */
  derivedPriceHistoryByCoinPairId: BySeries<PriceHistoryPoint[]>;
  /** Leads to the next older page. */
  candleCursorByCoinPairId: BySeries<Cursor>;
}

export const initialState: State = {
  candlesByCoinPairId: {},
  derivedPriceHistoryByCoinPairId: {},
  candleCursorByCoinPairId: {},
};

/**
 * Copies both levels and leaves the other sizes of the pair as they were. Spreading a pair that is
 * not held yet gives an empty object, so the first series needs no preparation.
 */
const put = <Value>(held: BySeries<Value>, pairId: string, size: number | string, value: Value): BySeries<Value> => ({
  ...held,
  [pairId]: { ...held[pairId], [size]: value },
});

/** A page with a cursor lengthens the series backwards; one without replaces it. */
function storePage(state: State, { payload }: Action): State {
  const { candleSizeMinutes: size, cursor, ...pair } = payload.requestParams;
  const pairId = getCoinPairId(pair);
  // Asked for twice, or before the series started anew: behind the candles now held it would tell their past again.
  if (cursor && cursor !== state.candleCursorByCoinPairId[pairId]?.[size]?.next) return state;
  // Dates are brought to one form before they are stored, because `applyTick` parses the stored
  // ones as they stand.
  const page = ((payload.results ?? []) as Candle[]).map((candle) => ({
    ...candle,
    dateOpened: normalizeIsoDate(candle.dateOpened),
    dateClosed: normalizeIsoDate(candle.dateClosed),
  }));
  const points = derivePriceHistoryFromCandles(page, 'DESC');
  // Without a cursor both lists start empty, so the page takes the place of what was held. With
  // one, the held entries stay in front, being newer than the page.
  const newerCandles = (cursor && state.candlesByCoinPairId[pairId]?.[size]) || [];
  const newerPoints = (cursor && state.derivedPriceHistoryByCoinPairId[pairId]?.[size]) || [];
  // A reply without a cursor stores an empty one. Its `next` is then undefined, so the check above
  // turns away any later page that comes with a cursor.
  return {
    candlesByCoinPairId: put(state.candlesByCoinPairId, pairId, size, [...newerCandles, ...page]),
    derivedPriceHistoryByCoinPairId: put(state.derivedPriceHistoryByCoinPairId, pairId, size, [
      ...newerPoints,
      ...points,
    ]),
    candleCursorByCoinPairId: put(state.candleCursorByCoinPairId, pairId, size, payload.cursor ?? {}),
  };
}

function mergeTick(state: State, tick: PriceTick): State {
  const { coinPairId } = tick;
  let { candlesByCoinPairId, derivedPriceHistoryByCoinPairId } = state;
  // One trade goes into all held sizes of its pair: with sizes 1 and 15 loaded, both series take
  // it. Object keys are strings, hence the `Number(size)`.
  for (const [size, candles] of Object.entries(candlesByCoinPairId[coinPairId] ?? {})) {
    const points = derivedPriceHistoryByCoinPairId[coinPairId]?.[size] ?? [];
    const series = applyTick({ candles, points }, Number(size), tick);
    // `applyTick` returns the very same list when the trade has no effect, so comparing references
    // is enough.
    if (series.candles === candles) continue;
    candlesByCoinPairId = put(candlesByCoinPairId, coinPairId, size, series.candles);
    derivedPriceHistoryByCoinPairId = put(derivedPriceHistoryByCoinPairId, coinPairId, size, series.points);
  }
  return candlesByCoinPairId === state.candlesByCoinPairId
    ? state
    : { ...state, candlesByCoinPairId, derivedPriceHistoryByCoinPairId };
}

export const reducer = createReducer<State>(initialState, {
  [settings.REFRESH_DEVICE]: () => initialState,
  [types.GET_CANDLES_SUCCESS]: storePage,
  [feed.EVENT_MESSAGE]: (state, { payload }) => (payload?.type === 'burp' ? mergeTick(state, payload) : state),
});
