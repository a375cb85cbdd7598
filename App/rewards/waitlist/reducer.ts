/*
 * Holds the user's waitlist entry, or null, as the platform's answers leave it.
 */
import { createReducer, type Handlers } from '../../core/createReducer.ts';
import { types, type WaitlistUser } from './types.ts';

export interface State {
  balanceWaitlistUser: WaitlistUser | null;
}

export const initialState: State = { balanceWaitlistUser: null };

/**
 * An answer without an entry clears the one held: the missing field becomes null.
 */
const keep: Handlers<State>[string] = (_state, { payload }) => ({
  balanceWaitlistUser: payload?.balanceWaitlistUser ?? null,
});

export const reducer = createReducer<State>(initialState, {
  [types.ADD_WAITLIST_USER_SUCCESS]: keep,
  [types.GET_WAITLIST_USER_SUCCESS]: keep,
  // Success alone empties the entry; the answer's payload is not read.
  [types.DELETE_WAITLIST_USER_SUCCESS]: () => initialState,
  // Only "not found" says that he is not on the list.
  [types.GET_WAITLIST_USER_FAILURE]: (state, { payload }) => (payload?.status === 404 ? initialState : state),
});
