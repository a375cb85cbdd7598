import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { exchangeCoinPairList } from '../../core/requests/schemas.ts';
import { mergeRSAASuccessType, normalizeRSAASuccessType } from '../../core/requests/success.ts';
import type { ResultAction, Thunk } from '../../core/requests/types.ts';
import type { Cursor } from '../coins/types.ts';
import { shouldFetchNextByCursor } from './keys.ts';
import {
  selectThunkGetExchangeCoinPairsCursor,
  selectThunkGetExchangesByCoinIdCursor,
  selectThunkSearchCoinPairsCursor,
} from './selectors.ts';
import { type Exchange, type ExchangeCoinPair, type ExchangeIntegration, type ExchangesQuery, types } from './types.ts';

interface Page<Item> {
  results: Item[];
  cursor: Cursor;
}
interface PageQuery {
  cursor?: string;
  limit?: number;
}

/** One page of the exchange picker. With `allExchanges` the coin does not narrow the list. */
export const getExchanges = ({ allExchanges = false, baseCoinId, coinId, ...filters }: ExchangesQuery) =>
  createPlatformRSAA<Page<Exchange>>({
    endpoint: '/api/v1/exchanges',
    query: { ...filters, coinIds: allExchanges ? undefined : coinId, baseCoinIds: baseCoinId },
    types: [
      types.GET_EXCHANGES_REQUEST,
      mergeRSAASuccessType(types.GET_EXCHANGES_SUCCESS, { query: { ...filters, allExchanges, baseCoinId, coinId } }),
      types.GET_EXCHANGES_FAILURE,
    ],
  });

interface CoinExchangesQuery extends PageQuery {
  coinId: string;
}

export const fetchCoinExchanges = ({ coinId, cursor, limit }: CoinExchangesQuery) =>
  createPlatformRSAA<Page<Exchange>>({
    endpoint: pathOf`/api/v1/coins/${coinId}/exchanges`,
    query: { cursor, limit },
    types: [
      types.FETCH_COIN_EXCHANGES_REQUEST,
      mergeRSAASuccessType(types.FETCH_COIN_EXCHANGES_SUCCESS, { coinId }),
      types.FETCH_COIN_EXCHANGES_FAILURE,
    ],
  });

interface PairsQuery extends PageQuery {
  baseCoinId?: string | null;
  coinId?: string | null;
  searchTerm?: string;
}
interface ExchangePairsQuery extends PairsQuery {
  exchangeId: string;
}

export const fetchExchangeCoinPairs = ({
  baseCoinId,
  coinId,
  cursor,
  exchangeId,
  limit,
  searchTerm,
}: ExchangePairsQuery) =>
  createPlatformRSAA<Page<ExchangeCoinPair>>({
    endpoint: pathOf`/api/v1/exchanges/${exchangeId}/coins`,
    query: { baseCoinId, coinId, cursor, limit, searchTerm },
    types: [
      types.FETCH_EXCHANGE_COIN_PAIRS_REQUEST,
      normalizeRSAASuccessType(
        types.FETCH_EXCHANGE_COIN_PAIRS_SUCCESS,
        { results: exchangeCoinPairList },
        { requestParams: { baseCoinId, coinId, exchangeId, searchTerm } },
      ),
      types.FETCH_EXCHANGE_COIN_PAIRS_FAILURE,
    ],
  });

/** The exchanges that accept connections, and what they ask for. */
export const getExchangeIntegrationDetails = ({ coinId, cursor, limit }: PageQuery & { coinId?: string } = {}) =>
  createPlatformRSAA<Page<ExchangeIntegration>>({
    endpoint: '/api/v1/exchanges/integration',
    query: { coinId, cursor, limit },
    types: [
      types.GET_EXCHANGE_INTEGRATION_DETAILS_REQUEST,
      mergeRSAASuccessType(types.GET_EXCHANGE_INTEGRATION_DETAILS_SUCCESS, { requestParams: { coinId } }),
      types.GET_EXCHANGE_INTEGRATION_DETAILS_FAILURE,
    ],
  });

export const searchCoinPairs = ({ baseCoinId, coinId, cursor, limit, searchTerm }: PairsQuery) =>
  createPlatformRSAA<Page<ExchangeCoinPair>>({
    endpoint: '/api/v1/exchanges/coins',
    query: { baseCoinId, coinId, cursor, limit, searchTerm },
    types: [
      types.SEARCH_EXCHANGE_COIN_PAIRS_REQUEST,
      mergeRSAASuccessType(types.SEARCH_EXCHANGE_COIN_PAIRS_SUCCESS, {
        requestParams: { baseCoinId, coinId, cursor, searchTerm },
      }),
      types.SEARCH_EXCHANGE_COIN_PAIRS_FAILURE,
    ],
  });

/** Asks for page after page until the server has no more, or a page fails. Gives the outcome of the last one. */
async function walk<Item>(
  firstCursor: string | undefined,
  fetchPage: (cursor: string | undefined) => Promise<ResultAction<Page<Item>>>,
  getCursor: () => Cursor | undefined,
): Promise<ResultAction<Page<Item>>> {
  let cursor = firstCursor;
  for (;;) {
    const outcome = await fetchPage(cursor);
    const next = outcome.error ? undefined : shouldFetchNextByCursor(getCursor());
    if (!next || next === cursor) return outcome;
    cursor = next;
  }
}

export const fetchAllCoinExchanges =
  (query: CoinExchangesQuery): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    await walk(
      query.cursor,
      (cursor) => dispatch(fetchCoinExchanges({ ...query, cursor })),
      () => selectThunkGetExchangesByCoinIdCursor(getState())(query),
    );
  };

const pairsUnderWay = new Map<string, Promise<ResultAction<Page<ExchangeCoinPair>>>>();

/** Without a coin there is no cursor to go on from: only one page comes. Who asks meanwhile shares the answer. */
export const fetchAllExchangeCoinPairs =
  (
    query: Pick<ExchangePairsQuery, 'coinId' | 'cursor' | 'exchangeId' | 'limit'>,
  ): Thunk<Promise<ResultAction<Page<ExchangeCoinPair>>>> =>
  (dispatch, getState) => {
    const key = JSON.stringify(query);
    const pairs =
      pairsUnderWay.get(key) ??
      walk(
        query.cursor,
        (cursor) => dispatch(fetchExchangeCoinPairs({ ...query, cursor })),
        () => (query.coinId ? selectThunkGetExchangeCoinPairsCursor(getState())(query) : undefined),
      ).finally(() => pairsUnderWay.delete(key));
    pairsUnderWay.set(key, pairs);
    return pairs;
  };

export const searchAllCoinPairs =
  (query: PairsQuery): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    await walk(
      query.cursor,
      (cursor) => dispatch(searchCoinPairs({ ...query, cursor })),
      () => selectThunkSearchCoinPairsCursor(getState())(query),
    );
  };
