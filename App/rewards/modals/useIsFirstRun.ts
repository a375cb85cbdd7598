import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useIsAtHome } from '../../shell/open/useIsAtHome.ts';

/** Whether the first page covers the app. Whoever came by a link, say to choose a new password, does that first. */
export function useIsFirstRun() {
  const isPast = useOnboardingValue('dismissedOnboardingPrompt');
  return useIsAtHome() && !isPast;
}
