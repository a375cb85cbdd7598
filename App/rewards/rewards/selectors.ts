import type { RootState } from '../../core/store/rootReducer.ts';

export const selectVellarinPoints = (state: RootState) => state.rewards.points;
export const selectRewardTiers = (state: RootState) => state.rewards.rewardTiers;
