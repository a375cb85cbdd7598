import { useAppSelector } from '../../core/store/hooks.ts';
import { selectSupportTickets } from './selectors.ts';
import { type SupportTicket, TovraSupportTicketStatus } from './types.ts';

/** The first ticket in which the support waits for the user. */
export const useLatestPendingTicket = (): SupportTicket | undefined =>
  useAppSelector((state) =>
    Object.values(selectSupportTickets(state)).find(({ status }) => status === TovraSupportTicketStatus.PENDING),
  );
