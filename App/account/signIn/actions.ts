import type { Thunk } from '../../core/requests/types.ts';
import { requestSmsCode, sendMFAEmail } from '../../core/tovraUser/actions.ts';
import { generateLoginMFADeeplink } from '../../shell/open/linkFormats.ts';
import type { NextStep } from './nextStep.ts';

/** The mail holds a link that signs in by itself, and closes the sign-in. */
export const sendLoginEmail = () => sendMFAEmail(generateLoginMFADeeplink('LoginStack'));

/** Has the exchange send the code that the next step wants. An SMS may arrive when its page is open. */
export const askForCode =
  ({ ask }: NextStep): Thunk<Promise<void>> =>
  async (dispatch) => {
    if (ask === 'email') await dispatch(sendLoginEmail());
    if (ask === 'sms') void dispatch(requestSmsCode());
  };
