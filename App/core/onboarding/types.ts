export const STATE_KEY = 'onboarding';

export const types = {
  DISMISS_CRYPTO_DEPOSIT_PROMPT: 'onboarding/DISMISS_CRYPTO_DEPOSIT_PROMPT',
  SET_LOCAL_REFERRAL_CODE: 'onboarding/SET_LOCAL_REFERRAL_CODE',
  CLEAR_FIRST_OPEN_REFERRAL_CODE: 'onboarding/CLEAR_FIRST_OPEN_REFERRAL_CODE',
  SET_NOT_NEW_USER: 'onboarding/SET_NOT_NEW_USER',
  SET_ONBOARDING_VALUE: 'onboarding/SET_ONBOARDING_VALUE',
} as const;

/** What the user of this installation has seen, dismissed or agreed to, and what an install link brought along. */
export interface State {
  acceptedPreIPOCBSEKeyInfo: boolean;
  acceptedPreIPOCOINKeyInfo: boolean;
  acceptedPreIPOCOIN_PREIPOKeyInfo: boolean;
  acceptedPreIPOHOODKeyInfo: boolean;
  acceptedTokenizedEquitiesKeyInfo: boolean;
  acceptedTokenizedEquitiesPreIPOsKeyInfo: boolean;
  acceptedTokenizedEquitiesTrustsKeyInfo: boolean;
  dismissedCreditDebitCardFeatureBanner: boolean;
  dismissedCryptoDepositPrompts: Record<string, boolean>;
  dismissedTovraCardBanner: boolean;
  dismissedTovraCardPrompt: boolean;
  dismissedBankLinkedAccount: boolean;
  dismissedKycActionNeeded: boolean;
  dismissedKYCActionNeededBadge: boolean;
  dismissedNftBanner: boolean;
  dismissedNftDisclaimer: boolean;
  dismissedOnboardingPrompt: boolean;
  dismissedNotifPrompt: boolean;
  dismissedNotifPromptFinal: boolean;
  dismissedPostSwipeUpdateCard: boolean;
  dismissedRebrandModal: boolean;
  dismissedReferFriendsBanner: boolean;
  dismissedSignalPrompt: boolean;
  dismissedSwipeUpdateBadge: boolean;
  dismissedSwipeUpdatePrompt: boolean;
  /** True at first: the prompt is only for those who register, and set to false for them. */
  dismissedTrackTabPrompt: boolean;
  dismissedYieldBanner: boolean;
  dontShowDepositACHPromptForLargeAmt: boolean;
  dontShowInstateDepositACHPrompt: boolean;
  dontShowInstateDepositCardPrompt: boolean;
  dontShowCardDepositUSDPrompt: boolean;
  dontShowNonSupportedPositionPrompt: boolean;
  dontShowPriorDepositPrompt: boolean;
  dontShowNonZarorIriBalancePrompt: boolean;
  finishedInvestOnboardingTutorial: boolean;
  finishedTrackOnboardingTutorial: boolean;
  /** True until the first start that finds stored state. */
  firstOpen: boolean;
  firstOpenReferralCode: string | null;
  /** This device has reported the user's first deposit or trade to attribution. */
  firstFiatDeposit: boolean;
  firstTrade: boolean;
  fromDeferredDeeplink: boolean;
  localReferralCode: string | null;
  manuallyUpdatedSwipe: boolean;
  shouldDelayInvestOnboardingTutorial: boolean;
  /** Open the enable-yield flow as soon as the user may. */
  shouldOpenEnableYield: boolean;
  utmMedium: string | null;
  utmSource: string | null;
  utmCampaign: string | null;
}

export type OnboardingKey = keyof State;
