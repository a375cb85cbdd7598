import { quietly } from '../../core/requests/exchange.ts';
import type { Watch } from '../../core/requests/outcome.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { getBalances } from './actions.ts';
import { getPurse } from './purse.ts';
import { selectAreBalancesKnown, selectBalancesMap } from './selectors.ts';

/**
 * For what is paid out of a balance: remembers that as it is, and reads it first if nobody has yet. Other payments move it
 * meanwhile, to and fro, and a fee may come on top: where more than half of the amount is gone, nobody can tell whether
 * this payment took it.
 */
export const watchBalances =
  (coin: string, amount: number | undefined): Thunk<ReturnType<Watch>> =>
  async (dispatch, getState) => {
    const isKnown = () => selectAreBalancesKnown(getState());
    if (!isKnown()) await dispatch(quietly(getBalances()));
    const before = isKnown() ? selectBalancesMap(getState()) : undefined;
    return async () => {
      const read = await dispatch(quietly(getBalances()));
      if (read.error) return read;
      const now = selectBalancesMap(getState());
      const size = Number(amount);
      // It may be kept under another name.
      const hasFallen = [coin, getPurse(coin)].some(
        (one) => (before?.[one]?.total ?? 0) - (now[one]?.total ?? 0) > size / 2,
      );
      return !before || (size > 0 && hasFallen) ? 'unknown' : false;
    };
  };
