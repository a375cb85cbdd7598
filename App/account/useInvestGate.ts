import { useContext } from 'react';
import { selectAccessTokenUser } from '../core/auth/selectors.ts';
import { showGlobalDialog } from '../core/globalDialogs/actions.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import type { RootState } from '../core/store/rootReducer.ts';
import { KYCApplicationStatus, TOVRA_REGIONS } from '../core/tovraUser/enums.ts';
import { selectIsUserTovraAuthenticated, selectTovraRegion, selectTovraUser } from '../core/tovraUser/selectors.ts';
import { mainNav } from '../shell/open/mainNav.ts';
import { AuthModalContext } from './AuthModalContext.ts';

/** The first step that the user still lacks before he may trade; null when he lacks none. */
export function selectMissingInvestStep(state: RootState) {
  const trackerUser = selectAccessTokenUser(state);
  const user = selectTovraUser(state);
  const isSignedIn = selectIsUserTovraAuthenticated(state);
  if (!trackerUser && !isSignedIn) return 'signIn';
  if (!(trackerUser?.email && trackerUser.emailConfirmed) && !user?.email) return 'email';
  if (!isSignedIn && !trackerUser?.tovraTradingEnabled) return 'enableTrading';
  if (user?.kycLevel) return null;
  return user?.kycApplicationStatus === KYCApplicationStatus.SUBMITTED ? 'verificationInProgress' : 'verification';
}

/** A press handler that runs the action for a user who may trade, and leads anyone else to the step he lacks. */
export function useInvestGate(action: () => void, onSignedOut?: () => void, afterAny?: () => void) {
  const dispatch = useAppDispatch();
  const openAuthModal = useContext(AuthModalContext);
  const missingStep = useAppSelector(selectMissingInvestStep);
  const region = useAppSelector(selectTovraRegion);

  return () => {
    if (missingStep === 'signIn') (onSignedOut ?? openAuthModal)();
    else if (missingStep === 'email') mainNav.navigate('NewEmailStack', { attribution: 'invest' });
    else if (missingStep === 'enableTrading') mainNav.navigate('EnableTradingStack');
    else if (missingStep === 'verificationInProgress') dispatch(showGlobalDialog('verificationInProgress'));
    else if (missingStep === 'verification') {
      if (region === TOVRA_REGIONS.TOVRA_US) mainNav.navigate('Modal_KycStack');
      else mainNav.navigate('Modal_IntlKycStack', { fullKYC: false });
    } else action();
    afterAny?.();
  };
}
