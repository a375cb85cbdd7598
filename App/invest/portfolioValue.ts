import { createSelector } from 'reselect';
import { useAppSelector } from '../core/store/hooks.ts';
import type { RootState } from '../core/store/rootReducer.ts';
import { selectIsPriceKnown, selectPriceInUSDWithMarketInUSD } from '../wallet/prices/selectors.ts';
import { selectAreBalancesKnown, selectBalancesMap } from '../wallet/wallets/selectors.ts';

/** A wallet worth no more counts as empty. */
export const PORTFOLIO_USD_DUST_THRESHOLD = 0.01;

/**
 * What the whole exchange wallet is worth, without what is borrowed. Undefined until the balances of whoever is signed in
 * have come, and the prices of all that they hold.
 */
export const selectTotalPortfolioValue = createSelector(
  selectAreBalancesKnown,
  selectBalancesMap,
  selectPriceInUSDWithMarketInUSD,
  selectIsPriceKnown,
  (areBalancesKnown, balances, priceOf, isPriceKnown): number | undefined => {
    const held = Object.values(balances).filter(({ availableWithoutBorrow }) => availableWithoutBorrow);
    if (!areBalancesKnown || !held.every(({ coin }) => isPriceKnown(coin))) return undefined;
    return held.reduce((total, { coin, availableWithoutBorrow }) => total + availableWithoutBorrow * priceOf(coin), 0);
  },
);

export const useTotalPortfolioValue = () => useAppSelector(selectTotalPortfolioValue);

/** Nobody is asked for a first deposit before it is known that there was none. */
export const useIsPortfolioEmpty = () =>
  useAppSelector((state) => (selectTotalPortfolioValue(state) ?? Number.NaN) <= PORTFOLIO_USD_DUST_THRESHOLD);

/** Whoever's wallet is not known yet is treated like somebody with money in it. */
export const selectMayHoldMoney = (state: RootState) => (selectTotalPortfolioValue(state) ?? 1) > 0;

/** What one unit trades for on the exchange: 0 for a coin without a market, NaN until the exchange has told. */
export function useTovraPriceInUSD(coin: string | null | undefined): number {
  const price = useAppSelector((state) => {
    if (!coin) return 0;
    return selectIsPriceKnown(state)(coin) ? selectPriceInUSDWithMarketInUSD(state)(coin) : undefined;
  });
  return price ?? Number.NaN;
}
