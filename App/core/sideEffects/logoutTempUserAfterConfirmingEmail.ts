import { showVLBanner } from '../../ui/banners/banner.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { logout } from '../auth/actions.ts';
import { selectParsedAccessToken, selectUser } from '../auth/selectors.ts';
import { types as authTypes, SECURITY_ROLES } from '../auth/types.ts';
import { unasked } from '../requests/exchange.ts';
import type { Action, AppMiddleware } from '../requests/types.ts';
import type { RootState } from '../store/rootReducer.ts';

/** By a link on this phone, or elsewhere since the phone has heard of the user. */
const isConfirmedNow = (state: RootState, { type, payload }: Action) =>
  type === authTypes.CONFIRM_EMAIL_SUCCESS ||
  // Who stays temporary with a confirmed address would be signed out after each sign-in: only the change counts.
  (type === authTypes.CHECK_EMAIL_CONFIRMATION_SUCCESS &&
    selectUser(state)?.emailConfirmed === false &&
    payload?.user?.emailConfirmed === true);

/** A temporary user signs in anew once the address is confirmed; the confirmation waits until he is signed out. */
export const logoutTempUserAfterConfirmingEmail: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    if (!isConfirmedNow(getState(), action)) return next(action);
    const roles = selectParsedAccessToken(getState())?.roles;
    if (!Array.isArray(roles) || !roles.includes(SECURITY_ROLES.TEMP_USER)) return next(action);
    return dispatch(unasked(logout())).then(({ error }) => {
      // The record stays as it was, so that the next look at it finds the change, and tries again.
      if (error) return next({ ...action, payload: { ...action.payload, user: undefined } });
      showVLBanner({ message: LocaleManager.singleton.t('account.pleaseLoginAgainToFinishVerification') });
      return next(action);
    });
  };
