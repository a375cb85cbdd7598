import type { TovraCoin } from '../../invest/coins/types.ts';
import type { AccruedYieldRecord } from '../yield/types.ts';
import { SortDirection, SortType, types, type YieldSummarySort } from './types.ts';

/** Where each coin stands by its name. Coins without a name stand before all others. */
function placesByName(records: AccruedYieldRecord[], coins: Record<string, TovraCoin>) {
  const named = new Map(records.flatMap(({ coin }) => (coins[coin]?.name ? [[coins[coin].name, coin]] : [])));
  const order = [...named.keys()].sort().map((name) => named.get(name));
  return (coin: string) => order.indexOf(coin);
}

export function sortYieldRecords(
  records: AccruedYieldRecord[],
  coins: Record<string, TovraCoin>,
  { sortedBy, coinSortType, earnedSortType }: YieldSummarySort,
): AccruedYieldRecord[] {
  const placeOf = placesByName(records, coins);
  const isByCoin = sortedBy === SortType.COIN;
  const way = (isByCoin ? coinSortType : earnedSortType) === SortDirection.ASCENDING ? 1 : -1;
  const rankOf = ({ coin, sizeUsd }: AccruedYieldRecord) => (isByCoin ? placeOf(coin) : sizeUsd);
  return [...records].sort((one, other) => way * (rankOf(one) - rankOf(other)));
}

/** What a tap on a column's title asks for: that column, or the other way round when it is sorted by it already. */
export function nextSort(sort: YieldSummarySort, column: SortType) {
  const isSorted = sort.sortedBy === column;
  if (column === SortType.COIN)
    return isSorted && sort.coinSortType === SortDirection.ASCENDING ? types.COIN_DESCENDING : types.COIN_ASCENDING;
  return isSorted && sort.earnedSortType === SortDirection.DESCENDING
    ? types.EARNED_ASCENDING
    : types.EARNED_DESCENDING;
}
