import { quietly } from '../requests/exchange.ts';
import { type Ask, compare, type Read } from '../requests/outcome.ts';
import type { FailureAction, Thunk } from '../requests/types.ts';
import { getLoginStatus } from './actions.ts';
import type { LoginStatus } from './types.ts';

export const readLoginStatus = (): Thunk<Promise<LoginStatus | FailureAction>> => async (dispatch) => {
  const answer = await dispatch(quietly(getLoginStatus()));
  return answer.error ? answer : answer.payload.result;
};

/** For what changes the account: asks by the login status before and after. `first` may have begun with the page. */
export const watchLoginStatus =
  (
    judge: (now: LoginStatus, before: LoginStatus, ...heard: Parameters<Ask>) => boolean | 'unknown',
    first?: Read<LoginStatus>,
  ): Thunk<Promise<Ask>> =>
  async (dispatch) =>
    // Of a session that has run out the exchange tells nothing, and does not call that a failure.
    compare(
      () => dispatch(readLoginStatus()),
      (now, ...others) => (now.loggedIn ? judge(now, ...others) : 'signedOut'),
      first,
    )();
