import type { Cursor } from '../coins/types.ts';

const part = (value?: string | null) => value || '-';

export const getExchangeCoinPairCursorKey = ({
  coinId,
  exchangeId,
}: {
  coinId?: string | null;
  exchangeId?: string | null;
}) => `${part(exchangeId)}:${part(coinId)}`;

export const getSearchCoinPairsCursorKey = ({
  baseCoinId,
  coinId,
  searchTerm,
}: {
  baseCoinId?: string | null;
  coinId?: string | null;
  searchTerm?: string | null;
}) => `${part(baseCoinId)}:${part(coinId)}:${part(searchTerm)}`;

/** The cursor of the next page; nothing when the server has no more. */
export const shouldFetchNextByCursor = (cursor?: Cursor): string | undefined =>
  (cursor?.hasMore && cursor.next) || undefined;
