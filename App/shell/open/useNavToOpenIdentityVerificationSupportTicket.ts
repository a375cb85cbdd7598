import { useAppStore } from '../../core/store/hooks.ts';
import { selectSupportTickets } from '../../settings/support/selectors.ts';
import { type SupportTicket, TovraSupportCategory, TovraSupportTicketStatus } from '../../settings/support/types.ts';
import { mainNav } from './mainNav.ts';
import { useContactSupport } from './useContactSupport.ts';

export const findIdentityTicket = (tickets: Record<string, SupportTicket>) =>
  Object.values(tickets)
    .filter(
      ({ category, status }) =>
        category === TovraSupportCategory.IDENTITY_VERIFICATION && status !== TovraSupportTicketStatus.CLOSED,
    )
    .sort((a, b) => Number(a.id) - Number(b.id))
    .at(-1);

/** Gives what opens the newest open ticket about the user's identity, or a new one. */
export function useNavToOpenIdentityVerificationSupportTicket() {
  const { getState } = useAppStore();
  const contactSupport = useContactSupport('KYC', { category: 'IDENTITY_VERIFICATION' });
  return () => {
    const ticket = findIdentityTicket(selectSupportTickets(getState()));
    if (!ticket) return contactSupport();
    mainNav.navigate('Modal_SettingsStack', { screen: 'SupportTicketMessages', params: { id: ticket.id } });
  };
}
