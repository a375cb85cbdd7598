import { logout, signOutHere } from '../core/auth/actions.ts';
import { selectAuthenticatedUser } from '../core/auth/selectors.ts';
import { asyncTimeout } from '../core/data.ts';
import { waitForDeviceRegistration } from '../core/registration/run.ts';
import { unasked, unaskedUnless } from '../core/requests/exchange.ts';
import { isSignedOut } from '../core/requests/outcome.ts';
import type { Action, Thunk } from '../core/requests/types.ts';
import { useAppDispatch } from '../core/store/hooks.ts';
import type { RootState } from '../core/store/rootReducer.ts';
import { logoutTovra } from '../core/tovraUser/actions.ts';
import { selectIsUserTovraAuthenticated, selectTovraUser } from '../core/tovraUser/selectors.ts';
import { showVLSuccessBanner } from '../ui/banners/banner.ts';
import { LocaleManager } from '../ui/locale/LocaleManager.ts';
import { forgetGoogle } from '../vendors/googleSignIn';

export const selectSignedInAs = (state: RootState) =>
  selectAuthenticatedUser(state)?.email ?? selectTovraUser(state)?.email;

/** Milliseconds that the tracker has for its answer once the exchange has let go. */
const PATIENCE = 3000;

/**
 * For whom the exchange has let go. With half a session their wallet would stay on the screen, and after a restart: so the
 * phone signs out, whatever the tracker answers.
 */
const leaveTracker =
  (answer?: Promise<Action>): Thunk<Promise<void>> =>
  async (dispatch) => {
    const isDone = (answer ?? dispatch(unasked(logout()))).then(({ error }) => !error);
    if (!(await Promise.race([isDone, asyncTimeout(PATIENCE).then(() => false)]))) await dispatch(signOutHere());
  };

/** For whoever comes next. */
const makeReady = (): Thunk => (dispatch) => {
  // The next sign-in with Google asks for the account again. Should that fail, nobody is signed in all the same.
  forgetGoogle().catch(() => undefined);
  // Without a token of its own the phone would show no coins: what loads them waits for one, and asks for none.
  void dispatch(waitForDeviceRegistration()).catch(() => undefined);
};

/** The exchange has closed the account, and knows its session no longer. */
export const leaveClosedAccount = (): Thunk<Promise<void>> => async (dispatch) => {
  await dispatch(leaveTracker());
  dispatch(makeReady());
};

/** Both servers are asked at once. True once the phone is signed out. */
const leaveBoth =
  (hasEnded: boolean): Thunk<Promise<boolean>> =>
  async (dispatch) => {
    const [exchange, tracker] = [dispatch(unaskedUnless(!hasEnded, logoutTovra())), dispatch(unasked(logout()))];
    const hasLetGo = hasEnded || (await exchange.then((answer) => !answer.error || isSignedOut(answer)));
    await (hasLetGo ? dispatch(leaveTracker(tracker)) : tracker);
    return hasLetGo;
  };

interface Leaving {
  /** Who that was, in case the account is gone by now. */
  name?: string;
  /** The exchange has ended the session by itself: the phone signs out, whatever it still answers. */
  hasEnded?: boolean;
}

/** Signs out of the exchange and the tracker. A sign-out that fails has shown its own banner. */
export const combinedLogout =
  ({ name, hasEnded = false }: Leaving = {}): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const username = name ?? selectSignedInAs(state);
    const isOut = selectIsUserTovraAuthenticated(state)
      ? await dispatch(leaveBoth(hasEnded))
      : !(await dispatch(logout())).error;
    dispatch(makeReady());
    if (!isOut) return;
    const { t } = LocaleManager.singleton;
    showVLSuccessBanner(username ? t('signedOutOfUsername', { username }) : t('signedOut'));
  };

export function useCombinedLogout() {
  const dispatch = useAppDispatch();
  return () => dispatch(combinedLogout());
}
