import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useInvestTabDenominatedCoin } from '../../ui/price/useInvestTabDenominatedCoin.ts';
import { getMarketCandles, getMarketSummary } from '../markets/actions.ts';
import { selectMarketByNameThunk, selectMarketCandlesThunk, selectMarketDetails } from '../markets/selectors.ts';
import { denominateCandles } from './candles.ts';

/** Asks for the market when it is first shown, and again for each other cause. */
export function useMarketSummary(name: string, cause?: string) {
  const dispatch = useAppDispatch();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the cause is one.
  useEffect(() => {
    if (name) dispatch(getMarketSummary(name));
  }, [dispatch, name, cause]);
  return useAppSelector(selectMarketByNameThunk)(name);
}

/** Asks for the candles, too. None are given before the right ones have come. */
export function useMarketCandles(name: string, resolution: number, limit: number) {
  const dispatch = useAppDispatch();
  const candles = useAppSelector(selectMarketCandlesThunk)(name, resolution, limit);
  const wanted = `${name} ${resolution} ${limit}`;
  const held = useAppSelector((state) => {
    const details = selectMarketDetails(state);
    return details && `${details.name} ${details.resolution} ${details.limit}`;
  });
  const [answered, setAnswered] = useState({ what: '', hasFailed: false });
  const load = useEffectEvent(async () => {
    if (!name) return;
    const { error } = await dispatch(getMarketCandles(name, resolution, limit));
    setAnswered({ what: wanted, hasFailed: !!error });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it names all three.
  useEffect(() => void load(), [wanted]);

  // Only one chart's candles are kept: a late answer for the time frame before has taken their place.
  const areLost = answered.what === wanted && !answered.hasFailed && held !== wanted;
  useEffect(() => {
    if (areLost) void load();
  }, [areLost]);

  return { candles, isLoading: held !== wanted && !(answered.what === wanted && answered.hasFailed) };
}

/** In the currency that the user chose for the exchange's amounts. Whoever shows the chart asks for them. */
export function useDenominatedMarketCandles(name: string, resolution: number, limit: number) {
  const [, , perUSD] = useInvestTabDenominatedCoin();
  return denominateCandles(useAppSelector(selectMarketCandlesThunk)(name, resolution, limit), perUSD);
}
