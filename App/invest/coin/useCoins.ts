import { useEffect } from 'react';
import { lookUp } from '../../core/data.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getCoinsAndStonks } from '../coins/actions.ts';
import { selectTovraCoinsMapBySymbol } from '../coins/selectors.ts';
import type { TovraCoin } from '../coins/types.ts';

/** The exchange's records of these symbols, in their order. Asks for the newest when it is first used. */
export function useCoins(...symbols: (string | undefined)[]): (TovraCoin | undefined)[] {
  const dispatch = useAppDispatch();
  const coins = useAppSelector(selectTovraCoinsMapBySymbol);
  useEffect(() => {
    dispatch(unasked(getCoinsAndStonks()));
  }, [dispatch]);
  return symbols.map((symbol) => lookUp(coins, symbol));
}
