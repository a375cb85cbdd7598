import { types as authTypes } from '../../core/auth/types.ts';
import { createReducer } from '../../core/createReducer.ts';

/** Empty: a quote lives with the screen that asked for it. */
export type State = Record<string, never>;

export const initialState: State = {};

export const reducer = createReducer<State>(initialState, { [authTypes.AUTH_LOGOUT_SUCCESS]: () => initialState });
