import { showGlobalDialog } from '../core/globalDialogs/actions.ts';
import { useAppStore } from '../core/store/hooks.ts';
import { KYCApplicationStatus } from '../core/tovraUser/enums.ts';
import { selectTovraUser } from '../core/tovraUser/selectors.ts';
import { mainNav } from '../shell/open/mainNav.ts';
import { selectMustVerify } from './readiness.ts';

/** Makes press handlers for what moves money: the identity check comes first. */
export function useWhenVerified() {
  const { dispatch, getState } = useAppStore();
  return (action: () => void) => () => {
    const state = getState();
    if (!selectMustVerify(state)) action();
    else if (selectTovraUser(state)?.kycApplicationStatus === KYCApplicationStatus.SUBMITTED)
      dispatch(showGlobalDialog('verificationInProgress'));
    else mainNav.navigate('Modal_IntlKycStack');
  };
}
