import { showVLBanner } from '../../ui/banners/banner.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { logout } from '../auth/actions.ts';
import { selectParsedAccessToken } from '../auth/selectors.ts';
import { types as authTypes, SECURITY_ROLES } from '../auth/types.ts';
import type { AppMiddleware } from '../requests/types.ts';

/** A temporary user signs in anew once the address is confirmed; the confirmation waits until he is signed out. */
export const logoutTempUserAfterConfirmingEmail: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    if (action.type !== authTypes.CONFIRM_EMAIL_SUCCESS) return next(action);
    const roles = selectParsedAccessToken(getState())?.roles;
    if (!Array.isArray(roles) || !roles.includes(SECURITY_ROLES.TEMP_USER)) return next(action);
    return dispatch(logout()).then(() => {
      showVLBanner({ message: LocaleManager.singleton.t('account.pleaseLoginAgainToFinishVerification') });
      return next(action);
    });
  };
