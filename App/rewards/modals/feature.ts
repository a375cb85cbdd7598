import type { OnboardingKey } from '../../core/onboarding/types.ts';

export type Feature = 'TOVRACARD' | 'SWIPE_UPDATE' | 'REBRAND';

/** Who has closed an announcement does not see it again. */
export const featureKeys = {
  TOVRACARD: 'dismissedTovraCardPrompt',
  SWIPE_UPDATE: 'dismissedSwipeUpdatePrompt',
  REBRAND: 'dismissedRebrandModal',
} as const satisfies Record<Feature, OnboardingKey>;

/** What is announced to this user: `value` is what the remote configuration says for the region. */
export function chooseFeature(
  value: unknown,
  { isCardApproved, hasNewCardNumber }: { isCardApproved: boolean; hasNewCardNumber: boolean },
): Feature | undefined {
  if (value === 'TOVRACARD' && !isCardApproved) return value;
  if (value === 'SWIPE_UPDATE' && hasNewCardNumber) return value;
  return value === 'REBRAND' ? value : undefined;
}
