import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { WalletBalance } from './records.ts';

export const selectBalancesIds = (state: RootState) => state.tovraWallets.balancesIds;
export const selectBalancesMap = (state: RootState) => state.tovraWallets.balancesMap;

export const selectBalancesByIdThunk = createSelector(
  selectBalancesMap,
  (balances) =>
    (coin: string): WalletBalance | undefined =>
      balances[coin],
);

/** All balances, in the server's order. */
export const selectWallets = createSelector(selectBalancesIds, selectBalancesMap, (coins, balances): WalletBalance[] =>
  coins.flatMap((coin) => balances[coin] ?? []),
);
