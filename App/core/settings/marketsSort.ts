import {
  type MarketsSortDirection,
  type MarketsSortType,
  marketsSortDirections,
  marketsSortTypes,
} from './constants.ts';

const { ASC, DESC } = marketsSortDirections;

/** Tapping the sorted column turns the direction; names and ranks start from the top, figures from the largest. */
export function getNextMarketsSort(
  tapped: MarketsSortType,
  current: MarketsSortType,
  direction: MarketsSortDirection,
): { sortType: MarketsSortType; sortDirection: MarketsSortDirection } {
  if (tapped === current) return { sortType: tapped, sortDirection: direction === ASC ? DESC : ASC };
  const startsUpwards = tapped === marketsSortTypes.NAME || tapped === marketsSortTypes.RANK;
  return { sortType: tapped, sortDirection: startsUpwards ? ASC : DESC };
}
