/*
 * Holds the texts of the last bank-linking error, returning to two empty strings when errors are
 * cleared or the settings are reset.
 */
import { createReducer } from '../createReducer.ts';
import { types as settingsTypes } from '../settings/types.ts';
import { type State, types } from './types.ts';

export type { State };

export const initialState: State = { plaidLinkingPublicErrorDialogMessage: '', plaidLinkingRawMessage: '' };

export const reducer = createReducer<State>(initialState, {
  // A field left out of the payload keeps its old text, so an update of one message can leave the
  // other from an earlier error.
  [types.UPDATE_ERR_MESSAGE]: (state, { payload }) => ({ ...state, ...payload }),
  [types.CLEAR_ERRORS]: () => initialState,
  [settingsTypes.RESET_SETTINGS]: () => initialState,
});
