import { createSelector } from 'reselect';
import { useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectTovraCoinsMapBySymbol } from '../../invest/coins/selectors.ts';
import { useTovraPriceInUSD } from '../../invest/portfolioValue.ts';
import { selectPriceInUSDWithMarketInUSD, selectPricesInUSD } from '../../wallet/prices/selectors.ts';
import { selectBalancesMap } from '../../wallet/wallets/selectors.ts';
import { getBlendedRate, getHighestRate } from './rates.ts';
import type { AccruedYieldRecord } from './types.ts';

export const selectUserYieldEnabled = (state: RootState) => state.yield.userEnabled;
export const selectRateTiers = (state: RootState) => state.yield.rateTiers;
/** What each coin has earned, by coin. */
export const selectAccruedYield = (state: RootState) => state.yield.accrued;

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

/** In US dollars. A coin whose worth is unknown counts as a dollar a piece. */
const selectTotalEarned = createSelector(selectAccruedYield, selectPricesInUSD, (accrued, prices) =>
  Object.values(accrued).reduce((sum, { coin, size }) => sum + size * (prices[coin] || 1), 0),
);

/** The best that balances can earn in a year, in percent: 8 for a rate of 0.08. */
export const useHighestYield = () => useAppSelector((state) => getHighestRate(selectRateTiers(state)));

/** What the user's own balances earn in a year, in percent, to one digit. */
export const useCalculatedRate = () =>
  useAppSelector((state) => getBlendedRate(selectRateTiers(state), selectEarningValue(state)));

export const useAccruedYieldByAsset = (coin = ''): AccruedYieldRecord | undefined =>
  useAppSelector((state) => selectAccruedYield(state)[coin]);

/** All that was ever earned: in units of the coin, or in US dollars. */
export const useTotalEarned = (coin?: string) => useAppSelector(selectTotalEarned) / (useTovraPriceInUSD(coin) || 1);
