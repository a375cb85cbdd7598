import { useEffect, useState } from 'react';
import { selectDueRenewal } from '../account/renewal/dueRenewal.ts';
import { unasked } from '../core/requests/exchange.ts';
import type { Thunk } from '../core/requests/types.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { KYCLevel } from '../core/tovraUser/enums.ts';
import { selectTovraUser } from '../core/tovraUser/selectors.ts';
import { getTINUpdatesNeeded } from '../kyc/actions.ts';
import { getSupportTickets } from '../settings/support/actions.ts';
import { TovraSupportCategory, TovraSupportTicketStatus } from '../settings/support/types.ts';
import { mainNav } from './open/mainNav.ts';
import { useIsAtHome } from './open/useIsAtHome.ts';
import { useIsRouteOpen } from './open/useIsRouteOpen.ts';

/** Gives what opens the way in which the user can hand in the tax number that the exchange still lacks. */
const findTINEntry = (): Thunk<Promise<(() => void) | undefined>> => async (dispatch, getState) => {
  const [needed, tickets] = await Promise.all([
    dispatch(unasked(getTINUpdatesNeeded())),
    dispatch(unasked(getSupportTickets())),
  ]);
  const need = needed.error ? [] : (needed.payload?.result?.need ?? []);
  if (!need.length) return undefined;
  const open = tickets.error
    ? undefined
    : tickets.payload?.result?.find(
        ({ category, status }) =>
          status === TovraSupportTicketStatus.OPEN && category === TovraSupportCategory.TIN_UPDATE,
      );
  if (need.includes('support') && open)
    return () =>
      mainNav.navigate('Modal_SettingsStack', {
        screen: 'SupportTicketMessages',
        params: { disableDismiss: true, id: open.id },
      });
  const asksForCheck = need.includes('kyc1');
  // Whoever is verified would be refused at the end of another identity check.
  const isVerified = selectTovraUser(getState())?.kycLevel === KYCLevel.TWO;
  if (need.includes('ssn') || (asksForCheck && isVerified)) return () => mainNav.navigate('TINEntryStack');
  return () => mainNav.navigate('TINEntryStack', asksForCheck ? { kyc: true } : { support: true });
};

/**
 * A new password or authenticator that the exchange insists on comes first. And as there is no way out of these pages, they
 * wait for the tabs: nobody loses a withdrawal that is half typed.
 */
export function useNavigateToTINEntry() {
  const dispatch = useAppDispatch();
  const isMissing = useAppSelector((state) => selectTovraUser(state)?.needsValidTin === true);
  const mustRenew = useAppSelector((state) => !!selectDueRenewal(state));
  const isPasswordOpen = useIsRouteOpen('ForceRotatePasswordStack');
  const isAuthenticatorOpen = useIsRouteOpen('ForceUpdateAuthenticatorStack');
  const isTime = isMissing && !mustRenew && !isPasswordOpen && !isAuthenticatorOpen;
  const isAtHome = useIsAtHome();
  const [entry, setEntry] = useState<{ open?: () => void }>({});

  useEffect(() => {
    if (!isTime) return;
    let isStillTime = true;
    void dispatch(findTINEntry()).then((open) => {
      if (isStillTime) setEntry({ open });
    });
    return () => {
      isStillTime = false;
      setEntry({});
    };
  }, [dispatch, isTime]);

  useEffect(() => {
    if (!entry.open || !isAtHome) return;
    setEntry({});
    entry.open();
  }, [entry, isAtHome]);
}
