import { getOutcome } from '../../core/requests/outcome.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { deleteCustomReferralCode, getCustomReferralCodes, updateCustomReferralCode } from './actions.ts';
import { isSameCode } from './customCode.ts';

/**
 * Puts a new code in the place of the user's own. "unknown": perhaps the server has it, perhaps not; whoever sends it
 * again finds out.
 */
export const changeCustomCode =
  (code: string): Thunk<Promise<'accepted' | 'refused' | 'unknown'>> =>
  async (dispatch, getState) => {
    const known = () => selectTovraUser(getState())?.customReferralCode;
    // Whoever types fast is here before the list is, and the old code would go on being the one that is shared.
    if (!known()) await dispatch(getCustomReferralCodes());
    const former = known();
    const result = await dispatch(updateCustomReferralCode(code));
    if (result.error) {
      // The answer may have got lost, at this try or at the one before.
      const list = await dispatch(getCustomReferralCodes());
      const made = list.error ? undefined : list.payload.result?.find((own) => isSameCode(own.code, code));
      if (!made) return getOutcome(result) === 'refused' ? 'refused' : 'unknown';
      if (made.id === former?.id) return 'accepted';
    }
    // Friends are given the oldest code that there is.
    if (former) await dispatch(deleteCustomReferralCode(former.id));
    await dispatch(getCustomReferralCodes());
    return 'accepted';
  };
