import { getOutcome } from '../../core/requests/outcome.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { showUnsent } from '../../shell/open/showUnsent.ts';
import { updateReferralCode } from './actions.ts';

/**
 * Names whoever has invited the user. After silence the exchange is asked: whoever sends the code again hears that it
 * does not count, and tries another. Of "unknownCode" the caller tells; all else has shown its banner.
 */
export const enterReferralCode =
  (code: string): Thunk<Promise<'applied' | 'unknownCode' | 'failed'>> =>
  async (dispatch, getState) => {
    const wasReferred = selectTovraUser(getState())?.referred;
    const result = await dispatch(updateReferralCode(code));
    if (!result.error) return 'applied';
    const { payload } = result;
    if (payload.name === 'ApiError' && /invalid referral code/i.test(payload.response.error ?? ''))
      return 'unknownCode';
    if (!wasReferred && getOutcome(result) === 'unknown') {
      const status = await dispatch(getLoginStatus());
      if (!status.error && status.payload.result.user?.referred) return 'applied';
    }
    dispatch(showUnsent(result));
    return 'failed';
  };
