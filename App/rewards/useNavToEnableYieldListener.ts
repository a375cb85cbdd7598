import { useEffect, useRef } from 'react';
import { setOnboardingKey } from '../core/onboarding/actions.ts';
import { useOnboardingValue } from '../core/onboarding/useOnboardingValue.ts';
import { useYieldEnabledJurisdiction } from '../core/region/gates.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated, selectTovraUser } from '../core/tovraUser/selectors.ts';
import { isRouteOpen, mainNav } from '../shell/open/mainNav.ts';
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
  const wasSignedIn = useRef(isSignedIn);
  const hasSignedIn = useRef(false);

  useEffect(() => {
    const hasChanged = isSignedIn !== wasSignedIn.current;
    wasSignedIn.current = isSignedIn;
    if (hasChanged) hasSignedIn.current = isSignedIn;
    // The next to sign in may be somebody else, who has asked for nothing.
    if (hasChanged && !isSignedIn && isAsked) dispatch(setOnboardingKey('shouldOpenEnableYield', false));
    if (!hasSignedIn.current || !isKnown) return;
    hasSignedIn.current = false;
    if (!isAsked || isEarning || !isAllowed) return;
    // Whoever enables trading is not through with it yet. That flow opens the offer when it ends.
    if (isRouteOpen('EnableTradingStack')) return;
    dispatch(setOnboardingKey('shouldOpenEnableYield', false));
    mainNav.navigate('EnableYieldStack');
  }, [dispatch, isAllowed, isAsked, isEarning, isKnown, isSignedIn]);
}
