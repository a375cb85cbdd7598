import { useContext } from 'react';
import { showGlobalDialog } from '../core/globalDialogs/actions.ts';
import { useAppStore } from '../core/store/hooks.ts';
import { KYCLevel, TOVRA_REGIONS } from '../core/tovraUser/enums.ts';
import { mainNav } from '../shell/open/mainNav.ts';
import { AuthModalContext } from './AuthModalContext.ts';
import { selectMissingPaymentStep, selectTradingRegion } from './readiness.ts';
import { useWhenKnown } from './useWhenKnown.ts';

interface Options {
  /** The least that the action asks for. */
  kycLevel?: KYCLevel;
  /** Over the identity check, should one be missing: on the international platform and on that of the United States. */
  intlKycTitle?: string;
  usKycTitle?: string;
  /** After the user was led elsewhere. */
  onDetour?: () => void;
  /** Of a stack that holds identity checks of its own. */
  navigation?: Pick<typeof mainNav, 'navigate'>;
}

/** A press handler in front of cards and banks: leads to the identity check whoever is not verified enough. */
export function useGenericPaymentRailsPress(
  action: () => void,
  { kycLevel = KYCLevel.TWO, intlKycTitle, usKycTitle, onDetour, navigation = mainNav }: Options = {},
) {
  const { dispatch, getState } = useAppStore();
  const openAuthModal = useContext(AuthModalContext);
  const whenKnown = useWhenKnown();

  return whenKnown(() => {
    const step = selectMissingPaymentStep(getState(), kycLevel);
    if (step === null) return action();
    if (step === 'signIn') openAuthModal();
    else if (step !== 'verification') dispatch(showGlobalDialog(step));
    else if (selectTradingRegion(getState()) === TOVRA_REGIONS.TOVRA_US)
      navigation.navigate('Modal_KycStack', { title: usKycTitle });
    else navigation.navigate('Modal_IntlKycStack', { title: intlKycTitle });
    onDetour?.();
  });
}
