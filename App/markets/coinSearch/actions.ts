import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { coinList } from '../../core/requests/schemas.ts';
import { mergeRSAASuccessType, normalizeRSAASuccessType } from '../../core/requests/success.ts';
import type { Coin } from '../coins/types.ts';
import type { PriceFields } from '../prices/types.ts';
import { getUpdatedSearchCoinsSortParam } from './sort.ts';
import { type GlobalMarketData, type SearchCursor, type SearchLocation, types } from './types.ts';

interface FoundCoins extends PriceFields {
  results: Coin[];
  cursor?: SearchCursor;
}

export const clearSearchResults = (location: SearchLocation) => ({ type: types.CLEAR_SEARCH_RESULTS, location });

/** Takes a fiat symbol, such as "USD". */
export const getGlobalMarketData = ({ fiat }: { fiat?: string }) =>
  createPlatformRSAA<GlobalMarketData>({
    endpoint: '/api/v1/coins/market',
    query: { fiat },
    types: [
      types.GLOBAL_MARKET_DATA_REQUEST,
      mergeRSAASuccessType(types.GLOBAL_MARKET_DATA_SUCCESS, { fiat }),
      types.GLOBAL_MARKET_DATA_FAILURE,
    ],
  });

interface CoinsQuery {
  cursor?: string | number;
  exchangeId?: string;
  isFiat?: boolean;
  limit?: number;
  /** Absent: the answer serves only the code that sent the search. */
  location?: SearchLocation;
  /** Null is sent as an empty value. */
  minVolume24h?: number | null;
  portfolioId?: string;
  sort?: string;
}

export const searchCoins = ({ location, sort, ...filters }: CoinsQuery & { searchTerm?: string }) =>
  createPlatformRSAA<FoundCoins>({
    endpoint: '/api/v1/coins',
    query: { ...filters, sort: getUpdatedSearchCoinsSortParam(sort) },
    types: [
      types.SEARCH_REQUEST,
      normalizeRSAASuccessType(
        types.SEARCH_SUCCESS,
        { results: coinList },
        { requestParams: { location, searchTerm: filters.searchTerm } },
      ),
      types.SEARCH_FAILURE,
    ],
  });

/** The next page of a place's list, always with the place's own search term. */
export const loadMoreResults = ({ cursor, location, sort, ...filters }: CoinsQuery) => {
  let continues: Coin[] | undefined;
  return createPlatformRSAA<FoundCoins>({
    endpoint: '/api/v1/coins',
    query: (state) => {
      const place = location && state.coinSearch[location];
      continues = place?.results;
      return {
        ...filters,
        cursor: cursor ?? place?.cursor.next ?? undefined,
        searchTerm: place?.searchTerm,
        sort: getUpdatedSearchCoinsSortParam(sort),
      };
    },
    types: [
      types.LOAD_MORE_REQUEST,
      normalizeRSAASuccessType(types.LOAD_MORE_SUCCESS, { results: coinList }, (json) => ({
        ...json,
        requestParams: { location, continues },
      })),
      types.LOAD_MORE_FAILURE,
    ],
  });
};

export const getCoinsByOffset = ({ start = 0, limit }: { start?: number; limit?: number }) =>
  createPlatformRSAA<{ results: Coin[]; totalCount: number }>({
    endpoint: '/api/v1/coins',
    query: { start, limit },
    types: [
      types.GET_COINS_BY_OFFSET_REQUEST,
      mergeRSAASuccessType(types.GET_COINS_BY_OFFSET_SUCCESS, { requestParams: { start } }),
      types.GET_COINS_BY_OFFSET_FAILURE,
    ],
  });
