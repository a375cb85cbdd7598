import { useEffect } from 'react';
import { unasked } from '../core/requests/exchange.ts';
import type { Thunk } from '../core/requests/types.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { selectTovraUser } from '../core/tovraUser/selectors.ts';
import { getTINUpdatesNeeded } from '../kyc/actions.ts';
import { getSupportTickets } from '../settings/support/actions.ts';
import { TovraSupportCategory, TovraSupportTicketStatus } from '../settings/support/types.ts';
import { whenNavigatorReady } from './links/whenNavigatorReady.ts';
import { mainNav } from './open/mainNav.ts';

/** Opens the way in which the user can give the tax number that the exchange still lacks. */
const openTINEntry = (): Thunk<Promise<void>> => async (dispatch) => {
  const [needed, tickets] = await Promise.all([
    dispatch(unasked(getTINUpdatesNeeded())),
    dispatch(unasked(getSupportTickets())),
  ]);
  const need = needed.error ? [] : (needed.payload?.result?.need ?? []);
  if (!need.length) return;
  const open = tickets.error
    ? undefined
    : tickets.payload?.result?.find(
        ({ category, status }) =>
          status === TovraSupportTicketStatus.OPEN && category === TovraSupportCategory.TIN_UPDATE,
      );
  whenNavigatorReady(() => {
    if (need.includes('support') && open)
      return mainNav.navigate('Modal_SettingsStack', {
        screen: 'SupportTicketMessages',
        params: { disableDismiss: true, id: open.id },
      });
    if (need.includes('ssn')) return mainNav.navigate('TINEntryStack');
    mainNav.navigate('TINEntryStack', need.includes('kyc1') ? { kyc: true } : { support: true });
  });
};

export function useNavigateToTINEntry() {
  const dispatch = useAppDispatch();
  const isNeeded = useAppSelector((state) => selectTovraUser(state)?.needsValidTin === true);
  useEffect(() => {
    if (isNeeded) dispatch(openTINEntry());
  }, [dispatch, isNeeded]);
}
