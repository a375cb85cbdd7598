import { useContext } from 'react';
import { showGlobalDialog } from '../core/globalDialogs/actions.ts';
import { useAppStore } from '../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../core/tovraUser/selectors.ts';
import { mainNav } from '../shell/open/mainNav.ts';
import { AuthModalContext } from './AuthModalContext.ts';
import { selectIsTradableStock, selectMissingInvestStep } from './readiness.ts';
import { useNavToStockVerification } from './useNavToStockVerification.ts';
import { useWhenKnown } from './useWhenKnown.ts';

/**
 * A press handler that runs the action for a user who may trade, and leads anyone else to the first step that he lacks.
 * A stock, named by its symbol, asks for more steps than a coin.
 */
export function useInvestGate(
  action: () => void,
  onSignedOut?: () => void,
  afterAny?: () => void,
  assetSymbol?: string,
) {
  const { dispatch, getState } = useAppStore();
  const openAuthModal = useContext(AuthModalContext);
  const verifyForStocks = useNavToStockVerification();
  const whenKnown = useWhenKnown();

  const actOrLead = () => {
    const state = getState();
    switch (selectMissingInvestStep(state, assetSymbol)) {
      case 'signIn':
        return (onSignedOut ?? openAuthModal)();
      case 'email':
        return mainNav.navigate('NewEmailStack', { attribution: 'invest' });
      case 'enableTrading':
        return mainNav.navigate('EnableTradingStack');
      case 'verificationInProgress':
        return dispatch(showGlobalDialog('verificationInProgress'));
      case 'verification':
        return selectTovraRegion(state) === TOVRA_REGIONS.TOVRA_US
          ? mainNav.navigate('Modal_KycStack')
          : mainNav.navigate('Modal_IntlKycStack', { fullKYC: selectIsTradableStock(state, assetSymbol) });
      case 'stockVerification':
        return verifyForStocks();
      default:
        return action();
    }
  };
  return whenKnown(() => {
    actOrLead();
    afterAny?.();
  });
}
