import { hasNoAnswer, isSignedOut } from '../../core/requests/outcome.ts';
import { isOutdated } from '../../core/requests/tokenHolder.ts';
import type { FailureAction, Thunk } from '../../core/requests/types.ts';
import { tellUnlessOffline } from '../../core/sideEffects/offlineAlertMiddleware.ts';
import { selectIsUserTovraAuthenticated, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { mainNav } from './mainNav.ts';

/**
 * Tells why the exchange did not take what somebody has written. Where the session has run out it opens the sign-in over
 * the page, which then still holds every word; the dialog about it only offers to sign out, and that would close the page.
 */
export const showUnsent =
  (failure: FailureAction): Thunk =>
  (_, getState) => {
    // Whoever is here now has written nothing.
    if (isOutdated(failure)) return;
    const tell = () => showVLErrorBanner({ action: failure });
    if (hasNoAnswer(failure.payload)) return tellUnlessOffline(tell);
    if (!isSignedOut(failure) || !selectIsUserTovraAuthenticated(getState())) return tell();
    showVLErrorBanner({ message: LocaleManager.singleton.t('account.pleaseLoginAgain') });
    mainNav.navigate('LoginStack', { username: selectTovraUser(getState())?.email });
  };
