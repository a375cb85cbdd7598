import { types as authTypes } from '../../core/auth/types.ts';
import { createReducer } from '../../core/createReducer.ts';
import { keyBy } from '../../core/data.ts';
import { normalizeIsoDate } from '../../core/dates.ts';
import { signIns } from '../../core/sessions/signIns.ts';
import { types as userTypes } from '../../core/tovraUser/types.ts';
import { type SupportAuthIntent, type SupportMessageRecord, type SupportTicket, types } from './types.ts';

export interface State {
  /** By id, so from the oldest to the newest. */
  tickets: Record<string, SupportTicket>;
  /** The newest first. */
  messagesByTicketIdMap: Record<string, SupportMessageRecord[]>;
  postSupportAuthIntent: SupportAuthIntent | null;
  /** When a mail was asked for whose link proves an address. Null once its link has counted. */
  codeAskedAt: number | null;
  supportTokenCode: string | null;
}

export const initialState: State = {
  tickets: {},
  messagesByTicketIdMap: {},
  postSupportAuthIntent: null,
  codeAskedAt: null,
  supportTokenCode: null,
};

/** It may be another person's. Whoever cannot sign in tries that again while the mail is on its way. */
const forgetPerson = ({ codeAskedAt }: State): State => ({ ...initialState, codeAskedAt });

const timeOf = ({ time }: SupportMessageRecord) => Date.parse(normalizeIsoDate(time));

export const reducer = createReducer<State>(initialState, {
  [types.GET_SUPPORT_TICKETS_SUCCESS]: (state, { payload }) => ({
    ...state,
    tickets: { ...state.tickets, ...keyBy<SupportTicket>(payload?.result, 'id') },
  }),
  [types.GET_SUPPORT_TICKET_MESSAGES_SUCCESS]: (state, { payload }) => {
    const ticket: SupportTicket | undefined = payload?.result?.ticket;
    if (!ticket) return state;
    const messages: SupportMessageRecord[] = payload.result.messages ?? [];
    return {
      ...state,
      tickets: { ...state.tickets, [ticket.id]: ticket },
      messagesByTicketIdMap: {
        ...state.messagesByTicketIdMap,
        [ticket.id]: [...messages].sort((one, other) => timeOf(other) - timeOf(one)),
      },
    };
  },
  [types.UPDATE_SUPPORT_TICKET_STATUS_SUCCESS]: (state, { meta }) => ({
    ...state,
    tickets: { ...state.tickets, [meta.id]: { ...(state.tickets[meta.id] as SupportTicket), status: meta.status } },
  }),
  [types.UPDATE_POST_SUPPORT_AUTH]: (state, { payload }) => ({ ...state, postSupportAuthIntent: payload.intent }),
  [types.GET_SUPPORT_VERIFICATION_CODE_REQUEST]: (state, { meta }) => ({ ...state, codeAskedAt: meta.askedAt }),
  [types.UPDATE_SUPPORT_CODE]: (state, { payload }) => ({ ...state, supportTokenCode: payload.code }),
  [types.GET_SUPPORT_ONLY_TOKEN_SUCCESS]: () => initialState,
  ...Object.fromEntries([...signIns].map((type) => [type, forgetPerson])),
  [userTypes.LOGOUT_TOVRA_SUCCESS]: forgetPerson,
  [authTypes.AUTH_LOGOUT_SUCCESS]: forgetPerson,
});
