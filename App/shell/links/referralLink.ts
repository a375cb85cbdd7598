import { selectAccessTokenUser } from '../../core/auth/selectors.ts';
import { environment } from '../../core/environment.ts';
import { hideGlobalDialog, showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { setLocalReferralCode } from '../../core/onboarding/actions.ts';
import { selectLocalReferralCode } from '../../core/onboarding/selectors.ts';
import type { Dispatch, GetState } from '../../core/requests/types.ts';
import {
  selectIsUserTradingEnabled,
  selectTovraCanChangeReferrer,
  selectTovraUser,
} from '../../core/tovraUser/selectors.ts';
import { openUrl } from '../../device/links';
import { getCanChangeReferrer } from '../../rewards/referral/actions.ts';
import { enterReferralCode } from '../../rewards/referral/enterReferralCode.ts';
import { showVLErrorBanner, showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';

interface ReferralLink {
  dispatch: Dispatch;
  getState: GetState;
  code?: string;
}

const t = (key: string) => LocaleManager.singleton.t(key);

async function applyCode(dispatch: Dispatch, code: string) {
  const outcome = await dispatch(enterReferralCode(code));
  if (outcome === 'applied') showVLSuccessBanner(t('rewards.referralCodeApplied'));
  else if (outcome === 'unknownCode') showVLErrorBanner({ message: t('rewards.referralCodeExpired') });
}

async function applyIfEligible(dispatch: Dispatch, getState: GetState, code?: string) {
  const mayChange = () => selectTovraCanChangeReferrer(getState());
  // After a start or a sign-in nobody has told yet. If nobody does, the exchange decides on the code itself.
  const isTold = mayChange() || !(await dispatch(getCanChangeReferrer())).error;
  if (isTold && !mayChange()) showVLErrorBanner({ message: t('rewards.accountNoLongerelligibleForReferralCodes') });
  else if (code) await applyCode(dispatch, code);
}

/** Keeps the code, and does with it what the user can do now. It opens no route by itself. */
export function referralDeepLinkGetStateFromPath({ dispatch, getState, code }: ReferralLink) {
  // A link without a code must not lose one that an earlier link brought.
  if (code || !selectLocalReferralCode(getState())) dispatch(setLocalReferralCode(code ?? ''));
  const state = getState();
  if (selectIsUserTradingEnabled(state)) applyIfEligible(dispatch, getState, code);
  else if (selectAccessTokenUser(state)) openUrl(`${environment.tovraScheme}://register/trading?attribution=referral`);
  else if (!selectTovraUser(state)) {
    // The question about notifications would hold the sheet back, and on some phones nothing else takes it down.
    dispatch(hideGlobalDialog('notificationsPermissionModal'));
    dispatch(showGlobalDialog('completeReferralModalVisible'));
  }
}
