import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useBottomTabLayout } from './bottomTabLayout.ts';

const FIRST_RUN_LEAVING = 400;

interface Gated {
  modalIsVisible: boolean;
}

/** Draws an overlay only in front of the Home tabs, and once the pages of the first start are gone. */
export function withOnboardingGate<Props extends Gated>(Overlay: ComponentType<Props>) {
  return function Gate(props: Omit<Props, keyof Gated>) {
    const hasTabBar = !!useBottomTabLayout();
    const isFocused = useIsFocused();
    const isPastFirstRun = useOnboardingValue('dismissedOnboardingPrompt');
    const [modalIsVisible, setModalIsVisible] = useState(isPastFirstRun);
    useEffect(() => {
      if (modalIsVisible || !isPastFirstRun) return;
      const timer = setTimeout(() => setModalIsVisible(true), FIRST_RUN_LEAVING);
      return () => clearTimeout(timer);
    }, [isPastFirstRun, modalIsVisible]);
    if (!hasTabBar || !isFocused || !isPastFirstRun) return null;
    return <Overlay {...(props as Props)} modalIsVisible={modalIsVisible} />;
  };
}
