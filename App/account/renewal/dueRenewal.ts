import type { RootState } from '../../core/store/rootReducer.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import {
  selectTovraMfa,
  selectTovraUserNeedsMFAReset,
  selectTovraUserNeedsPasswordReset,
} from '../../core/tovraUser/selectors.ts';

/** The flow for what the exchange wants renewed before anything else. Codes by mail or SMS have no key to renew. */
export function selectDueRenewal(state: RootState) {
  if (selectTovraUserNeedsPasswordReset(state)) return 'ForceRotatePasswordStack';
  const hasKey = selectTovraMfa(state) === TOVRA_MFA.TOTP;
  return hasKey && selectTovraUserNeedsMFAReset(state) ? 'ForceUpdateAuthenticatorStack' : undefined;
}
