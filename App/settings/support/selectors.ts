import type { RootState } from '../../core/store/rootReducer.ts';

export const selectSupportTickets = (state: RootState) => state.tovraSupport.tickets;
export const selectMessagesByTicketIdMap = (state: RootState) => state.tovraSupport.messagesByTicketIdMap;
export const selectPostSupportAuthIntent = (state: RootState) => state.tovraSupport.postSupportAuthIntent;
export const selectSupportTokenCode = (state: RootState) => state.tovraSupport.supportTokenCode;
