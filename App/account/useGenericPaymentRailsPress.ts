import { useContext } from 'react';
import { showGlobalDialog } from '../core/globalDialogs/actions.ts';
import { useAppStore } from '../core/store/hooks.ts';
import { KYCLevel, TOVRA_REGIONS } from '../core/tovraUser/enums.ts';
import { mainNav } from '../shell/open/mainNav.ts';
import { AuthModalContext } from './AuthModalContext.ts';
import { selectMissingPaymentStep, selectTradingRegion } from './readiness.ts';

interface Options {
  /** The least that the action asks for. */
  kycLevel?: KYCLevel;
  /** Over the identity check, should one be missing: on the international platform and on that of the United States. */
  intlKycTitle?: string;
  usKycTitle?: string;
}

/** A press handler in front of cards and banks: leads to the identity check whoever is not verified enough. */
export function useGenericPaymentRailsPress(
  action: () => void,
  { kycLevel = KYCLevel.TWO, intlKycTitle, usKycTitle }: Options = {},
) {
  const { dispatch, getState } = useAppStore();
  const openAuthModal = useContext(AuthModalContext);

  return () => {
    const step = selectMissingPaymentStep(getState(), kycLevel);
    if (step === null) action();
    else if (step === 'signIn') openAuthModal();
    else if (step !== 'verification') dispatch(showGlobalDialog(step));
    else if (selectTradingRegion(getState()) === TOVRA_REGIONS.TOVRA_US)
      mainNav.navigate('Modal_KycStack', { title: usKycTitle });
    else mainNav.navigate('Modal_IntlKycStack', { title: intlKycTitle });
  };
}
