import type { RootState } from '../../core/store/rootReducer.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';

/** 0 also before the exchange has told. */
export const selectVellarinPoints = (state: RootState) => state.rewards.points ?? 0;
/** Whoever is not signed in has none to wait for. */
export const selectArePointsKnown = (state: RootState) =>
  state.rewards.points !== null || !selectIsUserTovraAuthenticated(state);
export const selectRewardTiers = (state: RootState) => state.rewards.rewardTiers;
export const selectRewardHistory = (state: RootState) => state.rewards.history;
export const selectHistoryCursor = (state: RootState) => state.rewards.historyCursor;
