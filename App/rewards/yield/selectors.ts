import { useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';

export const selectUserYieldEnabled = (state: RootState) => state.yield.userEnabled;
export const selectRateTiers = (state: RootState) => state.yield.rateTiers;
/** What each coin has earned, by coin. */
export const selectAccruedYield = (state: RootState) => state.yield.accrued;

/** The best that balances can earn in a year, in percent: 8 for a rate of 0.08. */
export const selectHighestYield = (state: RootState) =>
  // 0.07 * 100 is not quite 7.
  Number((100 * Math.max(0, ...selectRateTiers(state).map(({ rate }) => rate))).toFixed(6));
export const useHighestYield = () => useAppSelector(selectHighestYield);
