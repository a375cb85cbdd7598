import type { Thunk } from '../../core/requests/types.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';

/**
 * Whether there is money to lose: then the exchange wants the e-mail address proved before it takes a first second
 * factor. It is asked anew, because it goes by what it holds now. What is not known counts as money.
 */
export const checkFunds = (): Thunk<Promise<boolean>> => async (dispatch) => {
  const answer = await dispatch(getBalances());
  return answer.error || answer.payload.result.some(({ usdValue }) => usdValue > 0);
};
