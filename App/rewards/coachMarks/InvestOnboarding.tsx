import { useEffect, useState } from 'react';
import { enableOnboardingKey, setOnboardingKey } from '../../core/onboarding/actions.ts';
import {
  selectFinishedInvestOnboardingTutorial,
  selectShouldDelayInvestOnboardingTutorial,
} from '../../core/onboarding/selectors.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { useTovraUserFiatCoin } from '../../ui/price/useTovraUserFiatCoin.ts';
import { CoachMarks } from './CoachMarks.tsx';
import { withOnboardingGate } from './gate.tsx';
import { PriceToggleCoachMark, useOpenSettings, useOtherCurrency } from './PriceToggleCoachMark.tsx';
import { useStepState } from './useStepState.ts';

const steps = [PriceToggleCoachMark];

function Overlay({ modalIsVisible }: { modalIsVisible: boolean }) {
  const { dispatch, getState } = useAppStore();
  // Read now: whoever has just been through the first start comes to this tab a second time before it shows, and the
  // key is cleared right after this.
  const [rests] = useState(() => {
    const state = getState();
    return selectShouldDelayInvestOnboardingTutorial(state) || selectFinishedInvestOnboardingTutorial(state);
  });
  const isDelayed = useAppSelector(selectShouldDelayInvestOnboardingTutorial);
  const isFinished = useAppSelector(selectFinishedInvestOnboardingTutorial);
  const [, currency] = useTovraUserFiatCoin();
  const hasText = !!useOtherCurrency();
  const openSettings = useOpenSettings();
  const [step, advance, isDone] = useStepState(steps);
  useEffect(() => {
    if (isDelayed) dispatch(setOnboardingKey('shouldDelayInvestOnboardingTutorial', false));
  }, [dispatch, isDelayed]);
  useEffect(() => {
    if (isDone) dispatch(enableOnboardingKey('finishedInvestOnboardingTutorial'));
  }, [dispatch, isDone]);

  // There is nothing to switch between dollars and dollars.
  if (rests || currency === 'USD') return null;
  return (
    <CoachMarks
      visible={modalIsVisible && !isFinished && hasText}
      step={step}
      advance={advance}
      openTarget={openSettings}
    />
  );
}

/** Shows once where prices are switched to another currency. */
export const InvestOnboarding = withOnboardingGate(Overlay);
