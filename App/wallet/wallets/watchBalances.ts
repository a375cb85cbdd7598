import { quietly } from '../../core/requests/exchange.ts';
import type { Watch } from '../../core/requests/outcome.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { getBalances } from './actions.ts';
import { selectAreBalancesKnown, selectBalancesMap } from './selectors.ts';

/**
 * For what is paid out of a balance: remembers them as they are, and reads them first if nobody has yet. `isPaid` judges by
 * how much each has fallen since. That it has does not prove that this payment took it, so nobody can tell then.
 */
export const watchBalances =
  (isPaid: (fall: (coin: string) => number) => boolean): Thunk<ReturnType<Watch>> =>
  async (dispatch, getState) => {
    const isKnown = () => selectAreBalancesKnown(getState());
    if (!isKnown()) await dispatch(quietly(getBalances()));
    const before = isKnown() ? selectBalancesMap(getState()) : undefined;
    return async () => {
      const read = await dispatch(quietly(getBalances()));
      if (read.error) return read;
      const now = selectBalancesMap(getState());
      return !before || isPaid((coin) => (before[coin]?.total ?? 0) - (now[coin]?.total ?? 0)) ? 'unknown' : false;
    };
  };
