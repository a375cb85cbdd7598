/*
 * Keeps what the user has seen, accepted or dismissed, along with referral codes and campaign
 * values. Plain fields are written through one generic case, while referral codes, crypto prompts
 * and the tutorial delay also have cases of their own. Creating a user or updating the referral
 * code clears both stored codes once it succeeds.
 */
import { createReducer } from '../createReducer.ts';
import { types as settingsTypes } from '../settings/types.ts';
import { types as tovraUserTypes } from '../tovraUser/types.ts';
import { type State, types } from './types.ts';

export type { State };

/**
 * Three flags start as true and are switched off later: dismissedTrackTabPrompt, firstOpen and
 * shouldDelayInvestOnboardingTutorial. Codes and campaign values are null while none is known.
 */
export const initialState: State = {
  acceptedPreIPOCBSEKeyInfo: false,
  acceptedPreIPOCOINKeyInfo: false,
  acceptedPreIPOCOIN_PREIPOKeyInfo: false,
  acceptedPreIPOHOODKeyInfo: false,
  acceptedTokenizedEquitiesKeyInfo: false,
  acceptedTokenizedEquitiesPreIPOsKeyInfo: false,
  acceptedTokenizedEquitiesTrustsKeyInfo: false,
  dismissedCreditDebitCardFeatureBanner: false,
  dismissedCryptoDepositPrompts: {},
  dismissedTovraCardBanner: false,
  dismissedTovraCardPrompt: false,
  dismissedBankLinkedAccount: false,
  dismissedKycActionNeeded: false,
  dismissedKYCActionNeededBadge: false,
  dismissedNftBanner: false,
  dismissedNftDisclaimer: false,
  dismissedOnboardingPrompt: false,
  dismissedNotifPrompt: false,
  dismissedNotifPromptFinal: false,
  dismissedPostSwipeUpdateCard: false,
  dismissedRebrandModal: false,
  dismissedReferFriendsBanner: false,
  dismissedSignalPrompt: false,
  dismissedSwipeUpdateBadge: false,
  dismissedSwipeUpdatePrompt: false,
  dismissedTrackTabPrompt: true,
  dismissedYieldBanner: false,
  dontShowDepositACHPromptForLargeAmt: false,
  dontShowInstateDepositACHPrompt: false,
  dontShowInstateDepositCardPrompt: false,
  dontShowCardDepositUSDPrompt: false,
  dontShowNonSupportedPositionPrompt: false,
  dontShowPriorDepositPrompt: false,
  dontShowNonZarorIriBalancePrompt: false,
  finishedInvestOnboardingTutorial: false,
  finishedTrackOnboardingTutorial: false,
  firstOpen: true,
  firstOpenReferralCode: null,
  firstFiatDeposit: false,
  firstTrade: false,
  fromDeferredDeeplink: false,
  localReferralCode: null,
  manuallyUpdatedSwipe: false,
  shouldDelayInvestOnboardingTutorial: true,
  shouldOpenEnableYield: false,
  utmMedium: null,
  utmSource: null,
  utmCampaign: null,
};

/** A friend's code has done its work: the next user of this phone was invited by somebody else. */
const forgetReferralCode = (state: State): State => ({
  ...state,
  firstOpenReferralCode: null,
  localReferralCode: null,
});

export const reducer = createReducer<State>(initialState, {
  // Everything goes back, so firstOpen is true again and dismissed prompts count as not dismissed.
  [settingsTypes.RESET_SETTINGS]: () => initialState,
  // That the value fits the key is checked by the types of setOnboardingKey alone; at run time
  // whatever arrives is written.
  [types.SET_ONBOARDING_VALUE]: (state, { payload }) => ({ ...state, [payload.key]: payload.value }),
  // A null code is allowed and removes the stored one.
  [types.SET_LOCAL_REFERRAL_CODE]: (state, { payload }) => ({ ...state, localReferralCode: payload.code }),
  // Leaves localReferralCode alone, unlike forgetReferralCode, which clears both.
  [types.CLEAR_FIRST_OPEN_REFERRAL_CODE]: (state) => ({ ...state, firstOpenReferralCode: null }),
  [tovraUserTypes.CREATE_USER_SUCCESS]: forgetReferralCode,
  [tovraUserTypes.UPDATE_REFERRAL_CODE_SUCCESS]: forgetReferralCode,
  [types.SET_NOT_NEW_USER]: (state) => ({ ...state, shouldDelayInvestOnboardingTutorial: false }),
  // The inner map is copied as well, so earlier dismissals survive and the memoized selector sees
  // a new reference: { BTC: true } and 'ETH' give { BTC: true, ETH: true }.
  [types.DISMISS_CRYPTO_DEPOSIT_PROMPT]: (state, { payload }) => ({
    ...state,
    dismissedCryptoDepositPrompts: { ...state.dismissedCryptoDepositPrompts, [payload.assetSymbol]: true },
  }),
});
