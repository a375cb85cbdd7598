import type { RootState } from '../../core/store/rootReducer.ts';

export const selectVellarinPoints = (state: RootState) => state.rewards.points;
export const selectRewardTiers = (state: RootState) => state.rewards.rewardTiers;
export const selectRewardHistory = (state: RootState) => state.rewards.history;
export const selectHistoryCursor = (state: RootState) => state.rewards.historyCursor;
