import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useStore } from 'react-redux';
import type { RootState } from '../../core/store/rootReducer.ts';
import {
  selectCandlesWithLatestPriceThunk,
  selectDerivedPriceHistoryWithLatestPriceThunk,
} from '../candles/selectors.ts';
import type { CandleSeries } from '../candles/types.ts';
import { newestOf } from '../chart/liveSeries.ts';
import { type Drawn, drawHistory, entryAt, type History, isRising, redraw } from './candleSeries.ts';

const readHistory = (state: RootState, key: CandleSeries): History => ({
  candles: selectCandlesWithLatestPriceThunk(state)(key),
  points: selectDerivedPriceHistoryWithLatestPriceThunk(state)(key),
});

const newestEntry = ({ history, series }: Drawn, isLine: boolean) => ({
  ...newestOf(series),
  ...entryAt(history, 0, isLine),
});

/**
 * The stored candles of a pair as a live chart takes them. A trade moves the newest entry alone; components are drawn
 * again only when there are more entries, or when the line changes its colour.
 */
export function useLiveHistory(
  { coinId, baseCoinId, exchangeId, candleSizeMinutes }: CandleSeries,
  isLine: boolean,
  most: number,
) {
  const store = useStore<RootState>();
  const [drawn, setDrawn] = useState(() =>
    drawHistory(readHistory(store.getState(), { coinId, baseCoinId, exchangeId, candleSizeMinutes }), isLine),
  );
  const [rises, setRises] = useState(() => isRising(drawn.history.candles, most));
  const newest = useSharedValue(newestEntry(drawn, isLine));
  const latest = useRef(drawn);

  useEffect(() => {
    const key = { coinId, baseCoinId, exchangeId, candleSizeMinutes };
    let source: unknown;
    const follow = () => {
      const state = store.getState();
      const current = selectCandlesWithLatestPriceThunk(state);
      if (current === source) return;
      source = current;
      const history = readHistory(state, key);
      if (!history.candles.length) return;
      const next = redraw(latest.current, history, isLine);
      const isLonger = next.series !== latest.current.series;
      latest.current = next;
      if (isLonger) setDrawn(next);
      else newest.set(newestEntry(next, isLine));
      setRises(isRising(history.candles, most));
    };
    follow();
    return store.subscribe(follow);
  }, [store, coinId, baseCoinId, exchangeId, candleSizeMinutes, isLine, most, newest]);

  // Together with the drawing of the others, or the last one would be missing for a moment.
  useLayoutEffect(() => {
    if (drawn.series === latest.current.series) newest.set(newestEntry(latest.current, isLine));
  }, [drawn, newest, isLine]);

  return { ...drawn, newest, rises, candleAt: (back: number) => latest.current.history.candles[back] };
}
