import { sortDirections, sortTypes, type Transaction } from './types.ts';

// How a portfolio's coin list is ordered, in one text: a column, ":" and a direction.

export const SORT_DELIMITER = ':';
/** The user's own order, and the sort of a portfolio that has none. */
export const CUSTOM_SORT = `${sortTypes.NAME}${SORT_DELIMITER}${sortDirections.CUSTOM_SORT}`;

export const extractSortType = (sort: string): string => sort.split(SORT_DELIMITER)[0] ?? '';
export const extractSortDirection = (sort: string): string | undefined => sort.split(SORT_DELIMITER)[1];

const nameCycle: Record<string, string> = {
  [sortDirections.ASCENDING]: sortDirections.DESCENDING,
  [sortDirections.DESCENDING]: sortDirections.CUSTOM_SORT,
  [sortDirections.CUSTOM_SORT]: sortDirections.ASCENDING,
};

/** What a tap on a column makes of the sort. Only the name column leads back to the user's own order. */
export function getNextSort({ nextType, sort }: { nextType: sortTypes; sort?: string | null }): string {
  if (!sort) return CUSTOM_SORT;
  const direction = extractSortDirection(sort) ?? '';
  const isSame = extractSortType(sort) === nextType;
  let next: string;
  if (nextType === sortTypes.NAME) {
    next = isSame ? (nameCycle[direction] ?? direction) : sortDirections.ASCENDING;
  } else {
    next = isSame && direction !== sortDirections.ASCENDING ? sortDirections.ASCENDING : sortDirections.DESCENDING;
  }
  return `${nextType}${SORT_DELIMITER}${next}`;
}

/** Sorts the list itself, the newest first. */
export const sortByDate = <T extends Pick<Transaction, 'dateTransacted'>>(transactions: T[]): T[] =>
  transactions.sort((a, b) => {
    if (a.dateTransacted === b.dateTransacted) return 0;
    return a.dateTransacted < b.dateTransacted ? 1 : -1;
  });
