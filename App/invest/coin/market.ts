import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useReturnToApp } from '../../device/appState.ts';
import { useInvestTabDenominatedCoin } from '../../ui/price/useInvestTabDenominatedCoin.ts';
import { getMarketCandles, getMarketSummary } from '../markets/actions.ts';
import { selectMarketByNameThunk, selectMarketCandlesThunk, selectMarketDetails } from '../markets/selectors.ts';
import { denominateCandles } from './candles.ts';

/** Asks for the market when it is first shown, and again for each other cause. */
export function useMarketSummary(name: string, cause?: string) {
  const dispatch = useAppDispatch();
  // Another cause alone asks again.
  useEffect(() => {
    if (name) dispatch(unasked(getMarketSummary(name)));
  }, [dispatch, name, cause]);
  return useAppSelector(selectMarketByNameThunk)(name);
}

/** Asks for the candles, too, while the page is in front. None are given before the right ones have come. */
export function useMarketCandles(name: string, resolution: number, limit: number) {
  const dispatch = useAppDispatch();
  const candles = useAppSelector(selectMarketCandlesThunk)(name, resolution, limit);
  const wanted = `${name} ${resolution} ${limit}`;
  const held = useAppSelector((state) => {
    const details = selectMarketDetails(state);
    return details && `${details.name} ${details.resolution} ${details.limit}`;
  });
  // Several pages of coins can lie in the stack, and each would take the others' candles away.
  const isInFront = useIsFocused();
  const [failed, setFailed] = useState('');
  /** The latest request of each. */
  const onTheirWay = useRef(new Map<string, object>());

  const load = useEffectEvent(async () => {
    if (!name || !isInFront) return;
    const own = {};
    onTheirWay.current.set(wanted, own);
    setFailed('');
    const { error } = await dispatch(unasked(getMarketCandles(name, resolution, limit)));
    if (onTheirWay.current.get(wanted) !== own) return;
    onTheirWay.current.delete(wanted);
    if (error) setFailed(wanted);
  });
  // Chosen again, or seen again after another app, it is asked for again: the request before may have died with its line.
  useEffect(() => void load(), [wanted]);
  useReturnToApp(() => {
    if (held !== wanted) void load();
  });
  // Only one chart's candles are kept: a late answer for the time frame before may have taken their place.
  useEffect(() => {
    if (isInFront && held !== wanted && failed !== wanted && !onTheirWay.current.has(wanted)) void load();
  }, [isInFront, held, wanted, failed]);

  const isMissing = !!name && held !== wanted;
  return { candles, isLoading: isMissing && failed !== wanted, hasFailed: isMissing && failed === wanted };
}

/** In the currency that the user chose for the exchange's amounts. Whoever shows the chart asks for them. */
export function useDenominatedMarketCandles(name: string, resolution: number, limit: number) {
  const [, , perUSD] = useInvestTabDenominatedCoin();
  return denominateCandles(useAppSelector(selectMarketCandlesThunk)(name, resolution, limit), perUSD);
}
