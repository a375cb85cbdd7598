import { createReducer } from '../../../core/createReducer.ts';
import { types as settings } from '../../../core/settings/types.ts';
import { types } from './types.ts';

export interface State {
  /** The Home tab last used, also after a restart: 0 Invest, 1 Wallet, 2 More. */
  tabIndex: number;
}

export const initialState: State = { tabIndex: 0 };

export const reducer = createReducer<State>(initialState, {
  [types.UPDATE_NAVIGATION_TAB_INDEX]: (state, { payload }) => ({ ...state, tabIndex: payload.tabIndex }),
  [settings.RESET_SETTINGS]: () => initialState,
});
