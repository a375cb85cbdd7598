import { types as authTypes } from '../../core/auth/types.ts';
import { createReducer } from '../../core/createReducer.ts';
import { types } from './types.ts';

export interface State {
  /** The user lets his balances earn. */
  userEnabled: boolean;
}

export const initialState: State = { userEnabled: false };

export const reducer = createReducer<State>(initialState, {
  [types.GET_USER_YIELD_SETTINGS_SUCCESS]: (state, { payload }) => ({
    ...state,
    userEnabled: !!payload?.result?.enabled,
  }),
  [authTypes.AUTH_LOGOUT_SUCCESS]: () => initialState,
});
