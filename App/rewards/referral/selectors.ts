import type { RootState } from '../../core/store/rootReducer.ts';
import { selectTovraUserCustomReferralCode, selectTovraUserReferralCode } from '../../core/tovraUser/selectors.ts';

/** What the user's friends enter: the code that the user chose, else the one that the exchange gave. */
export const selectOwnReferralCode = (state: RootState) =>
  String(selectTovraUserCustomReferralCode(state) || selectTovraUserReferralCode(state) || '');
