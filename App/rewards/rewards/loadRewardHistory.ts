import type { ResultAction, Thunk } from '../../core/requests/types.ts';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { getRewardHistory } from './actions.ts';
import { selectHistoryCursor } from './selectors.ts';

let last: { session: number; page: Promise<unknown> } | undefined;

/**
 * The newest entries, which take the place of all others, or those before the oldest. One page at a time: an older one
 * that comes after a new first page would leave a hole between the two.
 */
export const loadRewardHistory =
  ({ older = false } = {}): Thunk<Promise<ResultAction>> =>
  (dispatch, getState) => {
    const session = selectExchangeSession(getState());
    // Nobody waits for whoever was here before.
    const before = last?.session === session ? last.page : Promise.resolve();
    const page = before.then(() => dispatch(getRewardHistory(older ? selectHistoryCursor(getState()) : undefined)));
    last = { session, page };
    return page;
  };
