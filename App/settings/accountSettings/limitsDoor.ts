import { selectAccessTokenUser } from '../../core/auth/selectors.ts';
import { selectDismissedKYCActionNeededBadge } from '../../core/onboarding/selectors.ts';
import { selectHasExchangeSession } from '../../core/sessions/sessions.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { KYCApplicationStatus, KYCLevel } from '../../core/tovraUser/enums.ts';
import {
  selectIsUserTovraAuthenticated,
  selectIsUserTradingEnabled,
  selectTovraUser,
} from '../../core/tovraUser/selectors.ts';

/** Where "Account limits" leads: to the limits, or to the step before them. */
export function selectLimitsDoor(state: RootState) {
  const tracker = selectAccessTokenUser(state);
  // Whoever came with Google or Apple has no account on the tracker that could lack anything.
  if (!tracker) return selectIsUserTovraAuthenticated(state) ? 'Account Limits' : null;
  if (!tracker.email || !tracker.emailConfirmed) return 'NewEmailStack';
  return selectIsUserTradingEnabled(state) ? 'Account Limits' : 'EnableTradingStack';
}

/** Of whoever has an account on the exchange, only the exchange can tell. */
export function selectIsUnverified(state: RootState) {
  const user = selectTovraUser(state);
  if (user) return (user.kycLevel ?? KYCLevel.ZERO) === KYCLevel.ZERO;
  return !selectHasExchangeSession(state) && !selectIsUserTradingEnabled(state);
}

/** The exchange waits for the user, who has not looked since. */
export const selectIsIdentityActionNeeded = (state: RootState) =>
  !selectDismissedKYCActionNeededBadge(state) &&
  selectTovraUser(state)?.kycApplicationStatus === KYCApplicationStatus.ACTION_NEEDED;
