import { types as authTypes } from '../../core/auth/types.ts';
import { createReducer } from '../../core/createReducer.ts';
import { keyBy } from '../../core/data.ts';
import { types as userTypes } from '../../core/tovraUser/types.ts';
import { type SupportAuthIntent, type SupportTicket, types } from './types.ts';

export interface State {
  /** By id, so from the oldest to the newest. */
  tickets: Record<string, SupportTicket>;
  postSupportAuthIntent: SupportAuthIntent | null;
}

export const initialState: State = { tickets: {}, postSupportAuthIntent: null };

export const reducer = createReducer<State>(initialState, {
  [types.GET_SUPPORT_TICKETS_SUCCESS]: (state, { payload }) => ({
    ...state,
    tickets: { ...state.tickets, ...keyBy<SupportTicket>(payload?.result, 'id') },
  }),
  [types.UPDATE_POST_SUPPORT_AUTH]: (state, { payload }) => ({ ...state, postSupportAuthIntent: payload.intent }),
  [types.GET_SUPPORT_ONLY_TOKEN_SUCCESS]: (state) => ({ ...state, postSupportAuthIntent: null }),
  [userTypes.LOGIN_WITH_TOVRA_SUCCESS]: () => initialState,
  [userTypes.LOGOUT_TOVRA_SUCCESS]: () => initialState,
  [authTypes.AUTH_LOGOUT_SUCCESS]: () => initialState,
});
