/*
 * Keeps two answers about the region, each written by the success of its own request; an answer
 * without the value sets its field back to the default.
 */
import { createReducer } from '../createReducer.ts';
import { type RegionState, types } from './types.ts';

export type State = RegionState;

export const initialState: State = { tradingDisabledStates: [], detectedRegion: null };

export const reducer = createReducer(initialState, {
  [types.GET_FEATURE_SUPPORT_SUCCESS]: (state, { payload }) => ({
    ...state,
    tradingDisabledStates: payload?.tradingDisabledStates ?? [],
  }),
  [types.REGION_CHECK_SUCCESS]: (state, { payload }) => ({ ...state, detectedRegion: payload?.detectedRegion ?? null }),
});
