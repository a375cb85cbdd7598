import { types as authTypes } from '../auth/types.ts';
import { createReducer } from '../createReducer.ts';
import { keyBy } from '../data.ts';
import { types as userTypes } from '../tovraUser/types.ts';
import { type SubaccountRecord, types } from './types.ts';

export interface State {
  /** By nickname. */
  subaccountsMap: Record<string, SubaccountRecord>;
  /** Money lies outside the app's own sub-account, where the app does not show it. */
  hasNonZarorIriBalance: boolean;
}

export const initialState: State = { subaccountsMap: {}, hasNonZarorIriBalance: false };

export const reducer = createReducer<State>(initialState, {
  [types.GET_SUBACCOUNTS_SUCCESS]: (state, { payload }) => ({
    ...state,
    subaccountsMap: keyBy<SubaccountRecord>(payload?.result, 'nickname'),
  }),
  [types.GET_HAS_NON_ZARORIRI_BALANCE_SUCCESS]: (state, { payload }) => ({
    ...state,
    hasNonZarorIriBalance: !!payload?.result,
  }),
  [userTypes.LOGOUT_TOVRA_SUCCESS]: () => initialState,
  [authTypes.AUTH_LOGOUT_SUCCESS]: () => initialState,
});
