import { createSelector } from 'reselect';
import { useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectTovraCoinsMapBySymbol } from '../../invest/coins/selectors.ts';
import { selectTotalPortfolioValue } from '../../invest/portfolioValue.ts';
import { selectPriceInUSDWithMarketInUSD, selectPricesInUSD } from '../../wallet/prices/selectors.ts';
import { selectBalancesMap } from '../../wallet/wallets/selectors.ts';
import { getBlendedRate, getHighestRate } from './rates.ts';
import type { AccruedYieldRecord } from './types.ts';

export const selectUserYieldEnabled = (state: RootState) => !!state.yield.userEnabled;
export const selectIsYieldSettingKnown = (state: RootState) => state.yield.userEnabled !== null;
export const selectRateTiers = (state: RootState) => state.yield.rateTiers;
const nothing: Record<string, AccruedYieldRecord> = {};
/** What each coin has earned, by coin. */
export const selectAccruedYield = (state: RootState) => state.yield.accrued ?? nothing;

/** What the user has of coins that earn, in US dollars. */
const selectEarningValue = createSelector(
  selectBalancesMap,
  selectTovraCoinsMapBySymbol,
  selectPriceInUSDWithMarketInUSD,
  (balances, coins, priceOf) =>
    Object.values(balances)
      .filter(({ coin }) => coins[coin]?.interestEligible)
      .reduce((sum, { coin, availableWithoutBorrow }) => sum + availableWithoutBorrow * priceOf(coin), 0),
);

/** In US dollars: undefined until payments and prices have come. A coin without a price is left out. */
const selectTotalEarned = createSelector(
  (state: RootState) => state.yield.accrued,
  selectPricesInUSD,
  (accrued, prices) =>
    accrued && Object.keys(prices).length
      ? Object.values(accrued).reduce((sum, { coin, size }) => sum + size * (prices[coin] ?? 0), 0)
      : undefined,
);

/** The best that balances can earn in a year, in percent: 8 for a rate of 0.08. Undefined until the rates have come. */
export const useHighestYield = () => useAppSelector((state) => getHighestRate(selectRateTiers(state)));

/** What the user's own balances earn in a year, in percent, to one digit: undefined until both are known. */
export const useCalculatedRate = (): number | undefined =>
  useAppSelector((state) => {
    const isKnown = selectTotalPortfolioValue(state) !== undefined && selectRateTiers(state).length > 0;
    return isKnown ? getBlendedRate(selectRateTiers(state), selectEarningValue(state)) : undefined;
  });

/** How much of a coin was ever earned: undefined until the exchange has told. */
export const useEarnedOf = (coin: string) =>
  useAppSelector((state) => (state.yield.accrued ? (state.yield.accrued[coin]?.size ?? 0) : undefined));

/** All that was ever earned, in US dollars. */
export const useTotalEarned = () => useAppSelector(selectTotalEarned);
