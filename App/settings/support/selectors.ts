import { hasPassed } from '../../core/data.ts';
import type { RootState } from '../../core/store/rootReducer.ts';

export const selectSupportTickets = (state: RootState) => state.tovraSupport.tickets;
export const selectMessagesByTicketIdMap = (state: RootState) => state.tovraSupport.messagesByTicketIdMap;
export const selectPostSupportAuthIntent = (state: RootState) => state.tovraSupport.postSupportAuthIntent;

const DAY = 86_400_000;
/** Judged anew at every read. Who has given up is not to wait for a stranger's link for ever. */
export const selectWaitsForSupportLink = ({ tovraSupport: { codeAskedAt } }: RootState) =>
  codeAskedAt !== null && !hasPassed(DAY, codeAskedAt);
export const selectSupportTokenCode = (state: RootState) => state.tovraSupport.supportTokenCode;
