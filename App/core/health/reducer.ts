/*
 * Tracks the platform's status, assuming UP until the first check ends and DOWN once a check
 * fails.
 */
import { createReducer } from '../createReducer.ts';
import { PLATFORM_STATUSES, type State, types } from './types.ts';

export type { State };

export const initialState: State = { platformStatus: PLATFORM_STATUSES.UP };

export const reducer = createReducer<State>(initialState, {
  // An answer without a status overwrites the earlier one with undefined, which
  // selectPlatformStatus reads as UNKNOWN.
  [types.HEALTH_CHECK_SUCCESS]: (state, action) => ({ ...state, platformStatus: action.payload?.status }),
  [types.HEALTH_CHECK_FAILURE]: (state) => ({ ...state, platformStatus: PLATFORM_STATUSES.DOWN }),
});
