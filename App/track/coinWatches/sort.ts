import { sortDirections, sortTypes } from '../portfolios/types.ts';
import type { CoinWatch, CoinWatchWithPrice } from './types.ts';

type Watch = Pick<CoinWatch, 'coin' | 'base'>;
type Compare = (a: CoinWatch, b: CoinWatch) => number;
type Rows = CoinWatchWithPrice[];

const pairSymbol = ({ coin, base }: Watch) => `${coin.symbol}/${base?.symbol ?? ''}`;

export const sortByCoinWatchSymbol = (a: Watch, b: Watch) => pairSymbol(a).localeCompare(pairSymbol(b));

const ranks = new WeakMap<object, Compare>();

/** `sortByCoinWatchSymbol` for the watches of one map. Comparing texts is slow on phones, and prices don't change them. */
export function getSymbolOrder(coinWatchMap: Record<string, CoinWatch>): Compare {
  let compare = ranks.get(coinWatchMap);
  if (!compare) {
    const rankById = new Map<string, number>();
    let rank = 0;
    let previous: CoinWatch | undefined;
    for (const coinWatch of Object.values(coinWatchMap).sort(sortByCoinWatchSymbol)) {
      if (previous && sortByCoinWatchSymbol(previous, coinWatch) !== 0) rank += 1;
      rankById.set(coinWatch.id, rank);
      previous = coinWatch;
    }
    compare = (a, b) => (rankById.get(a.id) ?? 0) - (rankById.get(b.id) ?? 0);
    ranks.set(coinWatchMap, compare);
  }
  return compare;
}

const ordered = (rows: Rows, compare: (a: CoinWatchWithPrice, b: CoinWatchWithPrice) => number, direction?: string) => {
  const list = [...rows].sort(compare);
  return direction === sortDirections.DESCENDING ? list.reverse() : list;
};

export const orderBySymbol = (rows: Rows, direction?: string, compareSymbols: Compare = sortByCoinWatchSymbol): Rows =>
  ordered(rows, compareSymbols, direction);

/** By worth. What is worth nothing comes last in both directions, and within it what is not held at all. */
export function orderByHoldings(rows: Rows, direction?: string, compareSymbols: Compare = sortByCoinWatchSymbol): Rows {
  const sign = direction === sortDirections.ASCENDING ? 1 : -1;
  return ordered(rows, (a, b) => {
    const [worthA, worthB] = [a._forcedDisplayHoldingsCurrent, b._forcedDisplayHoldingsCurrent];
    if (worthA && worthB) return sign * (worthA - worthB);
    if (worthA || worthB) return worthA ? -1 : 1;
    if (a._quantity && b._quantity) return a._quantity - b._quantity;
    if (a._quantity || b._quantity) return a._quantity ? -1 : 1;
    return compareSymbols(a, b);
  });
}

/** Equal changes stand from A to Z in a descending list, and from Z to A in an ascending one. */
export function orderByPriceChange(
  rows: Rows,
  direction: string | undefined,
  changeOf: (row: CoinWatchWithPrice) => number,
  compareSymbols: Compare = sortByCoinWatchSymbol,
): Rows {
  return ordered(
    rows,
    (a, b) => {
      const difference = changeOf(a) - changeOf(b);
      return Math.abs(difference) >= 1e-12 ? difference : compareSymbols(b, a);
    },
    direction,
  );
}

interface Sort {
  type: string;
  direction?: string;
  /** As the app shows changes: in money, or in percent. */
  changeOf: (row: CoinWatchWithPrice) => number;
  compareSymbols?: Compare;
}

/** Rows come in the user's own order, which is also the order of any sort that is not known. */
export function sortCoinWatches(rows: Rows, { type, direction, changeOf, compareSymbols }: Sort): Rows {
  if (type === sortTypes.HOLDINGS) return orderByHoldings(rows, direction, compareSymbols);
  if (type === sortTypes.PRICE_CHANGE) return orderByPriceChange(rows, direction, changeOf, compareSymbols);
  if (type === sortTypes.NAME && direction !== sortDirections.CUSTOM_SORT) {
    return orderBySymbol(rows, direction, compareSymbols);
  }
  return rows;
}

/**
 * Where a dragged row lands in the full list, while some of its rows are hidden: behind the shown row it was dropped on
 * when it moved down, before it when it moved up.
 */
export function moveShownRow(ids: string[], shownIds: string[], fromIndex: number, toIndex: number): string[] {
  const moved = shownIds[fromIndex];
  const neighbour = shownIds[toIndex];
  if (!moved || !neighbour || moved === neighbour) return ids;
  const others = ids.filter((id) => id !== moved);
  others.splice(others.indexOf(neighbour) + (toIndex > fromIndex ? 1 : 0), 0, moved);
  return others;
}
