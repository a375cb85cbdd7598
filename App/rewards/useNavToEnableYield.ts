import { useContext } from 'react';
import { AuthModalContext } from '../account/AuthModalContext.ts';
import { selectAccessTokenUser } from '../core/auth/selectors.ts';
import { setOnboardingKey } from '../core/onboarding/actions.ts';
import { useYieldEnabledJurisdiction } from '../core/region/gates.ts';
import { useAppStore } from '../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated, selectTovraUser } from '../core/tovraUser/selectors.ts';
import { mainNav } from '../shell/open/mainNav.ts';

/** A press handler that leads to the earning offer, or first to the step before it: the offer then opens by itself. */
export function useNavToEnableYield() {
  const { dispatch, getState } = useAppStore();
  const openAuthModal = useContext(AuthModalContext);
  const isAllowed = useYieldEnabledJurisdiction();
  const resumeLater = () => {
    if (isAllowed) dispatch(setOnboardingKey('shouldOpenEnableYield', true));
  };

  return () => {
    const state = getState();
    const trackerUser = selectAccessTokenUser(state);
    if (!trackerUser) {
      // Who signs in with Google or Apple has no account of the tracker.
      if (selectIsUserTovraAuthenticated(state)) return mainNav.navigate('EnableYieldStack');
      resumeLater();
      openAuthModal();
    } else if (selectTovraUser(state) && trackerUser.tovraTradingEnabled) {
      // Even with an address that is still to be confirmed: that page would speak of enabling what is in use.
      mainNav.navigate('EnableYieldStack');
    } else if (!trackerUser.email || !trackerUser.emailConfirmed) {
      resumeLater();
      mainNav.navigate('NewEmailStack', { attribution: 'invest' });
    } else {
      resumeLater();
      mainNav.navigate('EnableTradingStack');
    }
  };
}
