import { login, loginWithTwoFactor } from '../../core/auth/actions.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { loginWithTovra, loginWithTovraMFA } from '../../core/tovraUser/actions.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';

const password = 'Sandbox-1';
const code = '123456';

/** The accounts of the local stand-in for the servers. */
export const people = ['mara', 'juno', 'kai', 'lin', 'otto', 'pia', 'tess'];

/** Goes the way that each account asks for: through the tracker or its exchange, with or without a code. */
export const signIn =
  (name: string): Thunk<Promise<boolean>> =>
  async (dispatch) => {
    const email = `${name}@example.com`;
    for (const region of Object.values(TOVRA_REGIONS)) {
      const answer = await dispatch(loginWithTovra({ email, password, region }));
      if (answer.error) continue;
      if (!answer.payload?.result.mfaRequired) return true;
      return !(await dispatch(loginWithTovraMFA({ code }))).error;
    }
    const answer = await dispatch(login({ username: email, password }));
    if (answer.error) return false;
    if (!answer.payload?.twoFactorRequired) return true;
    return !(await dispatch(loginWithTwoFactor({ tfa: code }))).error;
  };
