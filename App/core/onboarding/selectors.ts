/*
 * Reads onboarding state mostly field by field, so that a component re-renders when its own field
 * changes and not on each write to the slice. Two selectors differ: select returns the whole
 * slice, and the one by symbol returns a lookup function. The slice must be present in the state,
 * as none of them guards against its absence.
 */
import { createSelector } from 'reselect';
import type { RootState } from '../store/rootReducer.ts';

export const select = (state: RootState) => state.onboarding;

export const selectDismissedCryptoDepositPrompts = (state: RootState) => state.onboarding.dismissedCryptoDepositPrompts;
/**
 * Returns a function, so one memoized selector serves all symbols, and that function keeps its
 * identity until the map of prompts changes. With { BTC: true }, 'BTC' gives true and 'ETH' falls
 * back to false. Symbols must match exactly, case included.
 */
export const selectDismissedCryptoDepositPromptsBySymbolThunk = createSelector(
  selectDismissedCryptoDepositPrompts,
  (prompts) => (assetSymbol: string) => prompts[assetSymbol] ?? false,
);

/**
 * A different flag from dismissedKYCActionNeededBadge, from which it differs in spelling and
 * suffix; setting one leaves the other as it was.
 */
export const selectDismissedKycActionNeeded = (state: RootState) => state.onboarding.dismissedKycActionNeeded;
export const selectDismissedOnboardingPrompts = (state: RootState) => state.onboarding.dismissedOnboardingPrompt;
export const selectDismissedNotifPrompt = (state: RootState) => state.onboarding.dismissedNotifPrompt;
export const selectDismissedSignalPrompt = (state: RootState) => state.onboarding.dismissedSignalPrompt;
/**
 * True from the start, so true does not prove that the user dismissed anything.
 */
export const selectDismissedTrackTabPrompt = (state: RootState) => state.onboarding.dismissedTrackTabPrompt;
export const selectFinishedInvestOnboardingTutorial = (state: RootState) =>
  state.onboarding.finishedInvestOnboardingTutorial;
export const selectShouldDelayInvestOnboardingTutorial = (state: RootState) =>
  state.onboarding.shouldDelayInvestOnboardingTutorial;
export const selectFinishedTrackOnboardingTutorial = (state: RootState) =>
  state.onboarding.finishedTrackOnboardingTutorial;
export const selectAcceptedTokenizedEquitiesKeyInfo = (state: RootState) =>
  state.onboarding.acceptedTokenizedEquitiesKeyInfo;
export const selectAcceptedTokenizedEquitiesPreIPOsKeyInfo = (state: RootState) =>
  state.onboarding.acceptedTokenizedEquitiesPreIPOsKeyInfo;
export const selectAcceptedTokenizedEquitiesTrustsKeyInfo = (state: RootState) =>
  state.onboarding.acceptedTokenizedEquitiesTrustsKeyInfo;
export const selectDontShowPriorDepositPrompt = (state: RootState) => state.onboarding.dontShowPriorDepositPrompt;
export const selectDontShowDepositACHPromptForLargeAmt = (state: RootState) =>
  state.onboarding.dontShowDepositACHPromptForLargeAmt;
export const selectDontShowInstateDepositACHPrompt = (state: RootState) =>
  state.onboarding.dontShowInstateDepositACHPrompt;
/**
 * Null both before a code is set and after one has been used up.
 */
export const selectLocalReferralCode = (state: RootState) => state.onboarding.localReferralCode;
export const selectFirstOpen = (state: RootState) => state.onboarding.firstOpen;
export const selectFirstOpenReferralCode = (state: RootState) => state.onboarding.firstOpenReferralCode;
export const selectFromDeferredDeeplink = (state: RootState) => state.onboarding.fromDeferredDeeplink;
/**
 * False again after a settings reset, so false does not prove that the user never made a deposit.
 */
export const selectHasMadeFirstFiatDeposit = (state: RootState) => state.onboarding.firstFiatDeposit;
export const selectHasMadeFirstTrade = (state: RootState) => state.onboarding.firstTrade;
export const selectDismissedKYCActionNeededBadge = (state: RootState) => state.onboarding.dismissedKYCActionNeededBadge;
