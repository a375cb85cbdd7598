import { quietly } from '../../core/requests/exchange.ts';
import type { FailureAction, Thunk } from '../../core/requests/types.ts';
import { getBalances } from './actions.ts';
import { selectAreBalancesKnown, selectBalancesMap } from './selectors.ts';

/**
 * Remembers the balances as they are, and reads them first if nobody has yet. What comes back reads them anew, and tells
 * by how much one of them has fallen since: "unknown" without a figure from before, or the failure of the read.
 */
export const watchBalances =
  (): Thunk<Promise<() => Promise<((coin: string) => number) | 'unknown' | FailureAction>>> =>
  async (dispatch, getState) => {
    const isKnown = () => selectAreBalancesKnown(getState());
    if (!isKnown()) await dispatch(quietly(getBalances()));
    const before = isKnown() ? selectBalancesMap(getState()) : undefined;
    return async () => {
      const read = await dispatch(quietly(getBalances()));
      if (read.error) return read;
      const now = selectBalancesMap(getState());
      return before ? (coin) => (before[coin]?.total ?? 0) - (now[coin]?.total ?? 0) : 'unknown';
    };
  };
