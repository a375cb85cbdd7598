/*
 * Keeps the last identification status that the exchange answered with.
 */
import { createReducer } from '../createReducer.ts';
import { types } from './types.ts';

export interface State {
  /** As the exchange last told it. */
  identifyMergeStatus: unknown;
}

export const initialState: State = { identifyMergeStatus: null };

export const reducer = createReducer<State>(initialState, {
  // An answer without a result resets the status to null.
  [types.GET_IDENTIFY_MERGE_STATUS_SUCCESS]: (_state, { payload }) => ({
    identifyMergeStatus: payload?.result ?? null,
  }),
});
