import { useEffect, useRef } from 'react';
import { setOnboardingKey } from '../core/onboarding/actions.ts';
import { useOnboardingValue } from '../core/onboarding/useOnboardingValue.ts';
import { useYieldEnabledJurisdiction } from '../core/region/gates.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated, selectTovraUser } from '../core/tovraUser/selectors.ts';
import { mainNav } from '../shell/open/mainNav.ts';
import { useIsAtHome } from '../shell/open/useIsAtHome.ts';
import { selectIsYieldSettingKnown, selectUserYieldEnabled } from './yield/selectors.ts';

/** Goes on with the earning offer that a user chose before he was signed in. Mounted once, by the root. */
export function useNavToEnableYieldListener() {
  const dispatch = useAppDispatch();
  const isAsked = useOnboardingValue('shouldOpenEnableYield');
  const isEarning = useAppSelector(selectUserYieldEnabled);
  const isAllowed = useYieldEnabledJurisdiction();
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);
  // Who earns already is not invited to begin, and what the offer says depends on whose it is.
  const isKnown = useAppSelector((state) => !!selectTovraUser(state) && selectIsYieldSettingKnown(state));
  // The sign-in is still open when the answer comes, or the user has begun something else.
  const isAtHome = useIsAtHome();
  const wasSignedIn = useRef(isSignedIn);
  const hasSignedIn = useRef(false);

  useEffect(() => {
    const hasChanged = isSignedIn !== wasSignedIn.current;
    wasSignedIn.current = isSignedIn;
    if (hasChanged) hasSignedIn.current = isSignedIn;
    // The next to sign in may be somebody else, who has asked for nothing.
    if (hasChanged && !isSignedIn && isAsked) dispatch(setOnboardingKey('shouldOpenEnableYield', false));
    if (!hasSignedIn.current || !isKnown || !isAtHome) return;
    hasSignedIn.current = false;
    if (!isAsked || isEarning || !isAllowed) return;
    dispatch(setOnboardingKey('shouldOpenEnableYield', false));
    mainNav.navigate('EnableYieldStack');
  }, [dispatch, isAllowed, isAsked, isAtHome, isEarning, isKnown, isSignedIn]);
}
