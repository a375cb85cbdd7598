import { useEffect, useRef } from 'react';
import { selectDueRenewal } from '../account/renewal/dueRenewal.ts';
import { AnalyticsLegacy, TovraAnalytics } from '../core/analytics/AnalyticsLegacy.ts';
import { incrementAppOpens } from '../core/appSettings/actions.ts';
import { selectInvestTabDenominationCoinId } from '../core/appSettings/selectors.ts';
import { selectProfileId } from '../core/auth/selectors.ts';
import { hasPassed } from '../core/data.ts';
import { showGlobalDialog } from '../core/globalDialogs/actions.ts';
import { setOnboardingKey } from '../core/onboarding/actions.ts';
import { useOnboardingValue } from '../core/onboarding/useOnboardingValue.ts';
import { selectLastPromoUpdateTimestamp, selectPromoCode } from '../core/promo/selectors.ts';
import { useRequireDagKyc } from '../core/region/gates.ts';
import { useRemoteConfigValue } from '../core/remoteConfig/useRemoteConfigValue.ts';
import { unasked } from '../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../core/sessions/sessions.ts';
import { selectPasscodeEnabled } from '../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import type { RootState } from '../core/store/rootReducer.ts';
import { DagStatus, KYCApplicationStatus } from '../core/tovraUser/enums.ts';
import {
  selectIsUserTovraAuthenticated,
  selectIsUserTradingEnabled,
  selectTovraAccessToken,
  selectTovraRegion,
  selectTovraUser,
  selectTovraUserDagStatus,
  selectUserDefaultFiat,
} from '../core/tovraUser/selectors.ts';
import { useAppState } from '../device/appState.ts';
import { useHiddenScreen } from '../device/secureScreen.ts';
import { getDagStatus } from '../kyc/actions.ts';
import { selectVellarinPoints } from '../rewards/rewards/selectors.ts';
import { useRewardTier } from '../rewards/useRewardTier.ts';
import { selectUserYieldEnabled } from '../rewards/yield/selectors.ts';
import { selectBalancesIds } from '../wallet/wallets/selectors.ts';
import { whenNavigatorReady } from './links/whenNavigatorReady.ts';
import { isRouteOpen, mainNav } from './open/mainNav.ts';
import { useIsRouteOpen } from './open/useIsRouteOpen.ts';

// Each runs once when the app opens, and again when what it watches changes.

const DAY = 86_400_000;
/** The record of who signed out of the exchange alone is still there. */
const selectMemberId = (state: RootState) => (selectTovraAccessToken(state) ? selectTovraUser(state)?.mid : undefined);

export function useNavigateToRotateCredentials() {
  const user = useAppSelector(selectTovraUser);
  const due = useAppSelector(selectDueRenewal);

  // A user who is read anew is asked anew.
  useEffect(() => {
    if (!due) return;
    whenNavigatorReady(() => {
      // The mailed link may have started the app: its page is the way out, and must not be covered.
      if (isRouteOpen('ResetPasswordStack')) return;
      // Another page may lie over the one that is open.
      if (isRouteOpen('ForceRotatePasswordStack') || isRouteOpen('ForceUpdateAuthenticatorStack')) return;
      mainNav.navigate(due);
    });
  }, [user, due]);
}

export function useNavigateToRedeemPromo() {
  const code = useAppSelector(selectPromoCode);
  const storedAt = useAppSelector(selectLastPromoUpdateTimestamp);
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);
  const mustRenew = useAppSelector((state) => !!selectDueRenewal(state));
  const isRegistering = useIsRouteOpen('RegistrationStack');

  useEffect(() => {
    // A code that is a day old to the millisecond is forgotten, too.
    if (!isSignedIn || mustRenew || isRegistering || !code || hasPassed(DAY - 1, storedAt ?? 0)) return;
    whenNavigatorReady(() => mainNav.navigate('PromoCodeEntry'));
  }, [code, storedAt, isSignedIn, mustRenew, isRegistering]);
}

export function useOnChangeTovraMID() {
  const mid = useAppSelector(selectMemberId);
  useEffect(() => {
    if (!mid) return;
    AnalyticsLegacy.setTovraUserMID(mid);
    TovraAnalytics.setTovraUserMID(mid);
    return () => TovraAnalytics.forgetTovraUser();
  }, [mid]);
}

export function useIncrementAppOpens() {
  const dispatch = useAppDispatch();
  const appState = useAppState();
  const before = useRef<string>(undefined);
  useEffect(() => {
    const isOpened = !before.current || (before.current === 'background' && appState === 'active');
    before.current = appState;
    if (isOpened) dispatch(incrementAppOpens());
  }, [dispatch, appState]);
}

/** Who locks the app wants no picture of it in the app switcher either. */
export function useSecureFlag() {
  useHiddenScreen(useAppSelector(selectPasscodeEnabled));
}

export function useSetUserProfile() {
  const profileId = useAppSelector(selectProfileId);
  useEffect(() => {
    if (profileId) AnalyticsLegacy.setUserId(profileId);
  }, [profileId]);
}

export function useSetUserProperties() {
  const isTrading = useAppSelector(selectIsUserTradingEnabled);
  const region = useAppSelector(selectTovraRegion);
  const points = useAppSelector(selectVellarinPoints);
  const level = useRewardTier()[0]?.tier ?? 0;
  const isEarning = useAppSelector(selectUserYieldEnabled);
  const wallets = useAppSelector((state) => selectBalancesIds(state)?.length ?? 0);
  const kycLevel = useAppSelector((state) => selectTovraUser(state)?.kycLevel || 0);
  const defaultFiat = useAppSelector(selectUserDefaultFiat);
  const displayFiat = useAppSelector(selectInvestTabDenominationCoinId);

  useEffect(() => {
    if (isTrading)
      AnalyticsLegacy.setUserProperties({
        'Invest_Trading Enabled': region || 'None',
        Invest_RewardPoints: points,
        Invest_RewardLevel: level,
        'Invest_Earning Enabled': String(!!isEarning),
      });
    AnalyticsLegacy.setUserProperties({
      'Invest_Number of Wallets': wallets,
      'Invest_KYC Level': kycLevel,
      'Invest_Default Trading Fiat': defaultFiat,
      'Invest_Display Fiat': displayFiat,
    });
  }, [isTrading, region, points, level, isEarning, wallets, kycLevel, defaultFiat, displayFiat]);
}

/** Gives what asks for the status again. */
export function useDagStatus() {
  const dispatch = useAppDispatch();
  const isOn = useRemoteConfigValue('dagRequiredStonksEnabled') === true;
  const isRequired = useRequireDagKyc();
  const status = useAppSelector(selectTovraUserDagStatus);
  const session = useAppSelector(selectSignedInExchangeSession);
  const isMissing = isOn && isRequired && status !== DagStatus.ACCEPTED_AND_PASSED_QUESTIONNAIRE;
  // A notification tells of the partner's answer, and brings the app back to the front.
  const isActive = useAppState() === 'active';

  useEffect(() => {
    if (isMissing && session !== null && isActive) dispatch(unasked(getDagStatus()));
  }, [dispatch, isMissing, session, isActive]);
  return () => {
    if (session !== null) dispatch(getDagStatus());
  };
}

export function useShowCompleteReferral() {
  const dispatch = useAppDispatch();
  const isOnboarded = useOnboardingValue('dismissedOnboardingPrompt');
  const wasAskedForNotifications = useOnboardingValue('dismissedNotifPrompt');
  const code = useOnboardingValue('firstOpenReferralCode');
  const before = useRef<boolean>(undefined);
  useEffect(() => {
    const isJustDone = wasAskedForNotifications && before.current === false;
    before.current = wasAskedForNotifications;
    if (isJustDone && isOnboarded && code) dispatch(showGlobalDialog('completeReferralModalVisible'));
  }, [dispatch, isOnboarded, wasAskedForNotifications, code]);
}

/** The badge comes back when something is to be done again. */
export function useSetKYCActionNeededBadge() {
  const dispatch = useAppDispatch();
  const isNeeded = useAppSelector(
    (state) => selectTovraUser(state)?.kycApplicationStatus === KYCApplicationStatus.ACTION_NEEDED,
  );
  useEffect(() => {
    if (!isNeeded) dispatch(setOnboardingKey('dismissedKYCActionNeededBadge', false));
  }, [dispatch, isNeeded]);
}

/** Who signs in next did not come by the same campaign. */
export function useOnUserChange() {
  const dispatch = useAppDispatch();
  const mid = useAppSelector(selectMemberId);
  const before = useRef<typeof mid>(undefined);
  useEffect(() => {
    const isGone = before.current && !mid;
    before.current = mid;
    if (isGone)
      for (const key of ['utmMedium', 'utmSource', 'utmCampaign'] as const) dispatch(setOnboardingKey(key, null));
  }, [dispatch, mid]);
}
