import { createSelector } from 'reselect';
import { useAppSelector } from '../core/store/hooks.ts';
import { selectPriceInUSDWithMarketInUSD } from '../wallet/prices/selectors.ts';
import { selectBalancesMap } from '../wallet/wallets/selectors.ts';

/** A wallet worth no more counts as empty. */
export const PORTFOLIO_USD_DUST_THRESHOLD = 0.01;

/** What the whole exchange wallet is worth, without what is borrowed. */
export const selectTotalPortfolioValue = createSelector(
  selectBalancesMap,
  selectPriceInUSDWithMarketInUSD,
  (balances, priceOf) =>
    Object.values(balances).reduce(
      (total, { coin, availableWithoutBorrow }) => total + availableWithoutBorrow * priceOf(coin),
      0,
    ),
);

export const useTotalPortfolioValue = () => useAppSelector(selectTotalPortfolioValue);

export const useIsPortfolioEmpty = () =>
  useAppSelector((state) => selectTotalPortfolioValue(state) <= PORTFOLIO_USD_DUST_THRESHOLD);

/** What one unit trades for on the exchange: 0 for a coin without a market. */
export const useTovraPriceInUSD = (coin: string | null | undefined) =>
  useAppSelector((state) => (coin ? selectPriceInUSDWithMarketInUSD(state)(coin) : 0));
