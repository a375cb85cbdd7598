import { quietly } from '../requests/exchange.ts';
import { type Ask, compare } from '../requests/outcome.ts';
import type { Thunk } from '../requests/types.ts';
import { getLoginStatus } from './actions.ts';
import type { LoginStatus } from './types.ts';

/** For what changes the account: asks by the login status before and after. */
export const watchLoginStatus =
  (
    judge: (now: LoginStatus, before: LoginStatus, ...heard: Parameters<Ask>) => boolean | 'unknown',
  ): Thunk<Promise<Ask>> =>
  async (dispatch) => {
    const read = async () => {
      const answer = await dispatch(quietly(getLoginStatus()));
      return answer.error ? answer : answer.payload.result;
    };
    // Of a session that has run out the exchange tells nothing, and does not call that a failure.
    return compare(read, (now, ...others) => (now.loggedIn ? judge(now, ...others) : 'signedOut'))();
  };
