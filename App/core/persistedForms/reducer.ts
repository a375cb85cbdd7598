import { types as authTypes } from '../auth/types.ts';
import { createReducer } from '../createReducer.ts';
import { types as userTypes } from '../tovraUser/types.ts';
import { type StoredForm, types } from './types.ts';

/** Long forms survive a restart, each under a key of its own. */
export type State = Record<string, StoredForm>;

export const initialState: State = { euKyc: {} };

export const reducer = createReducer<State>(initialState, {
  [types.FLUSH_FORM]: (state, { payload }) => ({ ...state, [payload.key]: payload.form }),
  [userTypes.LOGOUT_TOVRA_SUCCESS]: () => initialState,
  [authTypes.AUTH_LOGOUT_SUCCESS]: () => initialState,
});
