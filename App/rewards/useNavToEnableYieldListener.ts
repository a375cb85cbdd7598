import { useEffect, useRef } from 'react';
import { setOnboardingKey } from '../core/onboarding/actions.ts';
import { useOnboardingValue } from '../core/onboarding/useOnboardingValue.ts';
import { useYieldEnabledJurisdiction } from '../core/region/gates.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../core/tovraUser/selectors.ts';
import { isRouteOpen, mainNav } from '../shell/open/mainNav.ts';
import { selectUserYieldEnabled } from './yield/selectors.ts';

/** Goes on with the earning offer that a user chose before he was signed in. Mounted once, by the root. */
export function useNavToEnableYieldListener() {
  const dispatch = useAppDispatch();
  const isAsked = useOnboardingValue('shouldOpenEnableYield');
  const isEarning = useAppSelector(selectUserYieldEnabled);
  const isAllowed = useYieldEnabledJurisdiction();
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);
  const wasSignedIn = useRef(isSignedIn);

  useEffect(() => {
    const hasJustSignedIn = isSignedIn && !wasSignedIn.current;
    const hasJustSignedOut = !isSignedIn && wasSignedIn.current;
    wasSignedIn.current = isSignedIn;
    // The next to sign in may be somebody else, who has asked for nothing.
    if (hasJustSignedOut && isAsked) dispatch(setOnboardingKey('shouldOpenEnableYield', false));
    if (!hasJustSignedIn || !isAsked || isEarning || !isAllowed) return;
    // Whoever enables trading is not through with it yet. That flow opens the offer when it ends.
    if (isRouteOpen('EnableTradingStack')) return;
    dispatch(setOnboardingKey('shouldOpenEnableYield', false));
    mainNav.navigate('EnableYieldStack');
  }, [dispatch, isAllowed, isAsked, isEarning, isSignedIn]);
}
