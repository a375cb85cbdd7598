/*
 * Builds the actions that write onboarding state, either through a typed setter for any key or
 * through actions with a reducer case of their own.
 */
import { type OnboardingKey, type State, types } from './types.ts';

export const setOnboardingKey = <Key extends OnboardingKey>(key: Key, value: State[Key]) => ({
  type: types.SET_ONBOARDING_VALUE,
  payload: { key, value },
});

/**
 * Maps each key to itself if its value is boolean and to never otherwise, then takes the union:
 * firstOpen stays, while utmSource and dismissedCryptoDepositPrompts drop out.
 */
type FlagKey = { [Key in OnboardingKey]: State[Key] extends boolean ? Key : never }[OnboardingKey];
/**
 * Sends the same action type as setOnboardingKey, so both end in one reducer case.
 */
export const enableOnboardingKey = (key: FlagKey) => ({
  type: types.SET_ONBOARDING_VALUE,
  payload: { key, value: true },
});

export const setUserAsNotNewlyOnboarding = () => ({ type: types.SET_NOT_NEW_USER });
export const setLocalReferralCode = (code: string | null) => ({
  type: types.SET_LOCAL_REFERRAL_CODE,
  payload: { code },
});
export const clearFirstOpenReferralCode = () => ({ type: types.CLEAR_FIRST_OPEN_REFERRAL_CODE });
export const dismissCryptoDepositPrompt = (assetSymbol: string) => ({
  type: types.DISMISS_CRYPTO_DEPOSIT_PROMPT,
  payload: { assetSymbol },
});
