import { createSelector } from 'reselect';
import { selectPriceInUSDWithMarketInUSD } from '../../wallet/prices/selectors.ts';
import { selectBalancesMap } from '../../wallet/wallets/selectors.ts';

/** In dollars, with what open orders and payments under way hold: it would be gone with the account. */
export const selectValueLeft = createSelector(selectBalancesMap, selectPriceInUSDWithMarketInUSD, (balances, priceOf) =>
  Object.values(balances).reduce(
    (sum, { coin, total, availableWithoutBorrow }) => sum + Math.max(total, availableWithoutBorrow) * priceOf(coin),
    0,
  ),
);

/** Why an account cannot be closed yet: money in it, or owed. */
export type DeleteAccountBlocker = 'FUNDS' | 'NEGATIVE_FUNDS';

/** In dollars. In between, what was found before still holds: prices move, and a deletion is for good. */
const MOST_LEFT = 5;
const MOST_OWED = 100;

export function findDeletionBlocker(total: number, before: DeleteAccountBlocker | null): DeleteAccountBlocker | null {
  if (total > MOST_LEFT) return 'FUNDS';
  return total < -MOST_OWED ? 'NEGATIVE_FUNDS' : before;
}
