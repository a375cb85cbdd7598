import { login, loginWithTwoFactor } from '../../core/auth/actions.ts';
import { parseJwt } from '../../core/data.ts';
import { environment } from '../../core/environment.ts';
import { beginSignIn } from '../../core/requests/beginSignIn.ts';
import type { Thunk } from '../../core/requests/types.ts';
import {
  approveDevice,
  loginWithTovra,
  loginWithTovraMFA,
  requestSmsCode,
  sendMFAEmail,
  updateTovraAccessToken,
} from '../../core/tovraUser/actions.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';

const password = 'Sandbox-1';
const authenticatorCode = '123456';

/** The accounts of the local stand-in for the servers. */
export const people = ['mara', 'juno', 'kai', 'lin', 'nora', 'rita', 'otto', 'pia', 'tess'];

/** What the stand-in sent last to this address, or to its owner's phone. */
async function newestCode(email: string) {
  const mail = await fetch(new URL(`/mail.json?of=${email}`, environment.platformApiUrl).href);
  const [newest] = (await mail.json()) as { code?: string }[];
  return newest?.code ?? '';
}

/**
 * Goes the way that each account asks for: through the tracker or its exchange, with or without a code. Whoever signs in to
 * the tracker sees the account's portfolios, and no longer those of whoever was here before.
 */
export const signIn =
  (name: string, readCode = newestCode): Thunk<Promise<boolean>> =>
  async (dispatch) => {
    const email = `${name}@example.com`;
    const { include } = beginSignIn();
    for (const region of Object.values(TOVRA_REGIONS)) {
      const answer = await dispatch(include(loginWithTovra({ email, password, region })));
      if (answer.error) continue;
      const { mfaRequired, mfaMethod, token } = answer.payload?.result ?? {};
      if (parseJwt(token)?.requiresEmailLink) {
        const approval = await dispatch(approveDevice(await readCode(email)));
        if (!approval.error) dispatch(updateTovraAccessToken(approval.payload.result.token ?? null));
      }
      if (!mfaRequired) return true;
      if (mfaMethod !== 'totp') await dispatch(mfaMethod === 'sms' ? requestSmsCode() : sendMFAEmail());
      const code = mfaMethod === 'totp' ? authenticatorCode : await readCode(email);
      return !(await dispatch(include(loginWithTovraMFA({ code })))).error;
    }
    const answer = await dispatch(include(login({ username: email, password })));
    if (answer.error) return false;
    if (!answer.payload?.twoFactorRequired) return true;
    return !(await dispatch(include(loginWithTwoFactor({ tfa: authenticatorCode })))).error;
  };
