import type { ComponentProps } from 'react';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { OptOutPrompt, type PromptVisibility } from './OptOutPrompt.tsx';

interface Props extends PromptVisibility {
  title: string;
  subtext: string;
  /** The onboarding value that remembers who does not want to see it again. */
  dismissKey: ComponentProps<typeof OptOutPrompt>['flag'];
}

/** A notice that stays away by itself from whoever has had enough of it. */
export function DontShowAgainModal({ title, subtext, dismissKey, visible, dismiss }: Props) {
  const isUnwanted = useOnboardingValue(dismissKey);
  return (
    <OptOutPrompt visible={visible && !isUnwanted} dismiss={dismiss} title={title} text={subtext} flag={dismissKey} />
  );
}
