import { createReducer } from '../../core/createReducer.ts';
import { SortDirection, SortType, types, type YieldSummarySort } from './types.ts';

export type State = YieldSummarySort;

/** Coins by name, and earnings with the highest first. */
export const sortInitialState: YieldSummarySort = {
  sortedBy: SortType.COIN,
  coinSortType: SortDirection.ASCENDING,
  earnedSortType: SortDirection.DESCENDING,
};

// The column that is not sorted by points again to where it begins.
export const reducer = createReducer<State>(sortInitialState, {
  [types.COIN_ASCENDING]: () => sortInitialState,
  [types.COIN_DESCENDING]: () => ({ ...sortInitialState, coinSortType: SortDirection.DESCENDING }),
  [types.EARNED_ASCENDING]: () => ({
    ...sortInitialState,
    sortedBy: SortType.EARNED,
    earnedSortType: SortDirection.ASCENDING,
  }),
  [types.EARNED_DESCENDING]: () => ({ ...sortInitialState, sortedBy: SortType.EARNED }),
});
