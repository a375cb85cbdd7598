import { logout } from '../core/auth/actions.ts';
import { selectAuthenticatedUser } from '../core/auth/selectors.ts';
import { waitForDeviceRegistration } from '../core/registration/run.ts';
import type { Thunk } from '../core/requests/types.ts';
import { useAppDispatch } from '../core/store/hooks.ts';
import type { RootState } from '../core/store/rootReducer.ts';
import { logoutTovra } from '../core/tovraUser/actions.ts';
import { selectIsUserTovraAuthenticated, selectTovraUser } from '../core/tovraUser/selectors.ts';
import { showVLSuccessBanner } from '../ui/banners/banner.ts';
import { LocaleManager } from '../ui/locale/LocaleManager.ts';
import { forgetGoogle } from '../vendors/googleSignIn';

export const selectSignedInAs = (state: RootState) =>
  selectAuthenticatedUser(state)?.email ?? selectTovraUser(state)?.email;

/**
 * Signs out of the exchange and the tracker. A sign-out that fails has shown its own banner. `name` is who that was, in
 * case the account is gone by now.
 */
export const combinedLogout =
  (name?: string): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const username = name ?? selectSignedInAs(state);
    const results = await Promise.all([
      selectIsUserTovraAuthenticated(state) ? dispatch(logoutTovra()) : undefined,
      dispatch(logout()),
    ]);
    // The next sign-in with Google asks for the account again. Should that fail, nobody is signed in all the same.
    forgetGoogle().catch(() => undefined);
    // Without a token of its own the phone would show no coins: what loads them waits for one, and asks for none.
    void dispatch(waitForDeviceRegistration()).catch(() => undefined);
    if (results.some((result) => result?.error)) return;
    const { t } = LocaleManager.singleton;
    showVLSuccessBanner(username ? t('signedOutOfUsername', { username }) : t('signedOut'));
  };

export function useCombinedLogout() {
  const dispatch = useAppDispatch();
  return () => dispatch(combinedLogout());
}
