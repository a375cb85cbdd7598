import type { RootState } from '../../core/store/rootReducer.ts';

export const selectUserYieldEnabled = (state: RootState) => state.yield.userEnabled;
export const selectRateTiers = (state: RootState) => state.yield.rateTiers;
/** What each coin has earned, by coin. */
export const selectAccruedYield = (state: RootState) => state.yield.accrued;
