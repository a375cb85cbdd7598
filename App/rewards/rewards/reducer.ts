import { createReducer } from '../../core/createReducer.ts';
import { type RewardTier, types } from './types.ts';

export interface State {
  points: number;
  rewardTiers: RewardTier[];
}

export const initialState: State = { points: 0, rewardTiers: [] };

export const reducer = createReducer<State>(initialState, {
  [types.GET_REWARD_POINTS_SUCCESS]: (state, { payload }) => ({ ...state, points: payload?.result ?? 0 }),
  [types.GET_REWARD_TIERS_SUCCESS]: (state, { payload }) => ({ ...state, rewardTiers: payload?.result ?? [] }),
});
