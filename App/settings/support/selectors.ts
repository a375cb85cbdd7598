import type { RootState } from '../../core/store/rootReducer.ts';

export const selectSupportTickets = (state: RootState) => state.tovraSupport.tickets;
export const selectPostSupportAuthIntent = (state: RootState) => state.tovraSupport.postSupportAuthIntent;
