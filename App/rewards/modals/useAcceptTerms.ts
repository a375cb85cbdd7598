import { acceptTermsConditions } from '../../core/auth/actions.ts';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';

/** Whoever goes on agrees to the terms. Nobody waits for the server's answer to that. */
export function useAcceptTerms() {
  const dispatch = useAppDispatch();
  return () => {
    dispatch(unasked(acceptTermsConditions()));
    dispatch(enableOnboardingKey('dismissedOnboardingPrompt'));
  };
}
