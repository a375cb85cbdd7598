export const STATE_KEY = 'yieldSummary';

export const SortType = { COIN: 'Coin', EARNED: 'Earned' } as const;
export type SortType = (typeof SortType)[keyof typeof SortType];
export const SortDirection = { ASCENDING: 'Ascending', DESCENDING: 'Descending' } as const;
export type SortDirection = (typeof SortDirection)[keyof typeof SortDirection];

/** How the list of earnings is sorted, and which way the arrow of each column points. */
export interface YieldSummarySort {
  sortedBy: SortType;
  coinSortType: SortDirection;
  earnedSortType: SortDirection;
}

/** These have no prefix. */
export const types = {
  COIN_ASCENDING: 'coinAscending',
  COIN_DESCENDING: 'coinDescending',
  EARNED_ASCENDING: 'earnedAscending',
  EARNED_DESCENDING: 'earnedDescending',
} as const;
