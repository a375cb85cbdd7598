import { hasPassed } from '../../core/data.ts';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectSupportAuthenticated } from '../../core/tovraUser/selectors.ts';

export const selectSupportTickets = (state: RootState) => state.tovraSupport.tickets;
export const selectMessagesByTicketIdMap = (state: RootState) => state.tovraSupport.messagesByTicketIdMap;
/** Whose letters these are. The desk also knows those who have proven an address, and cannot sign in. */
export const selectWriter = (state: RootState) =>
  selectSupportAuthenticated(state) ? selectExchangeSession(state) : null;
export const selectPostSupportAuthIntent = (state: RootState) => state.tovraSupport.postSupportAuthIntent;

const DAY = 86_400_000;
/** Judged anew at every read. Who has given up is not to wait for a stranger's link for ever. */
export const selectWaitsForSupportLink = ({ tovraSupport: { codeAskedAt } }: RootState) =>
  codeAskedAt !== null && !hasPassed(DAY, codeAskedAt);
export const selectSupportTokenCode = (state: RootState) => state.tovraSupport.supportTokenCode;
