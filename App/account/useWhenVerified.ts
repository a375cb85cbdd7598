import { showGlobalDialog } from '../core/globalDialogs/actions.ts';
import { useAppStore } from '../core/store/hooks.ts';
import { KYCApplicationStatus, KYCLevel, TOVRA_REGIONS } from '../core/tovraUser/enums.ts';
import { selectTovraRegion, selectTovraUser } from '../core/tovraUser/selectors.ts';
import { mainNav } from '../shell/open/mainNav.ts';

/**
 * Makes press handlers for what moves money. The international platform moves none of somebody it does not know: the
 * identity check comes first.
 */
export function useWhenVerified() {
  const { dispatch, getState } = useAppStore();
  return (action: () => void) => () => {
    const state = getState();
    const user = selectTovraUser(state);
    const isUnverified = !!user && (user.kycLevel ?? KYCLevel.ZERO) === KYCLevel.ZERO;
    if (!isUnverified || selectTovraRegion(state) !== TOVRA_REGIONS.TOVRA_COM) action();
    else if (user.kycApplicationStatus === KYCApplicationStatus.SUBMITTED)
      dispatch(showGlobalDialog('verificationInProgress'));
    else mainNav.navigate('Modal_IntlKycStack');
  };
}
