import { showGlobalDialog } from '../core/globalDialogs/actions.ts';
import type { Thunk } from '../core/requests/types.ts';
import { useAppDispatch } from '../core/store/hooks.ts';
import { selectTovraUserKycFields } from '../core/tovraUser/selectors.ts';

const WARNED_FROM_AGE = 55;

/** False for a date that is missing or cannot be read. */
export function isOldEnoughForWarning(dateOfBirth: string | undefined, today = new Date()): boolean {
  const [year = Number.NaN, month = Number.NaN, day = Number.NaN] = (dateOfBirth ?? '')
    .slice(0, 10)
    .split('-')
    .map(Number);
  const birthday = new Date(year + WARNED_FROM_AGE, month - 1, day);
  return birthday <= today;
}

/** Older users are warned of swindlers before they link a bank account. No build has the linking kit yet. */
const openPlaid = (): Thunk => (dispatch, getState) => {
  const state = getState();
  const isWarned =
    !state.onboarding.dismissedBankLinkedAccount && isOldEnoughForWarning(selectTovraUserKycFields(state).dateOfBirth);
  dispatch(showGlobalDialog(isWarned ? 'linkedAccountDialog' : 'circleAccountCreationDisabledDialog'));
};

export function useOpenPlaid() {
  const dispatch = useAppDispatch();
  return () => dispatch(openPlaid());
}
