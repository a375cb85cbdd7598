import { createReducer } from '../../core/createReducer.ts';
import { keyBy } from '../../core/data.ts';
import type { Action } from '../../core/requests/types.ts';
import { types as settings } from '../../core/settings/types.ts';
import { REHYDRATE } from '../../core/store/persistence.ts';
import { selectAllCoinWatchExchanges } from '../../track/coinWatches/selectors.ts';
import { types as coinWatches } from '../../track/coinWatches/types.ts';
import { types as trading } from '../../track/trading/types.ts';
import type { Cursor } from '../coins/types.ts';
import { countReads } from '../countReads.ts';
import { getCoinPairId } from '../prices/coinPairId.ts';
import { getExchangeCoinPairCursorKey, getSearchCoinPairsCursorKey } from './keys.ts';
import { addIds, type Lists, mergeLists, mergeListsByKey, push, pushByKey } from './merge.ts';
import {
  type Exchange,
  type ExchangeCoinPair,
  type ExchangeIntegration,
  type ExchangeSelectorState,
  type ExchangesQuery,
  types,
} from './types.ts';

export interface State {
  exchangesMap: Record<string, Exchange>;
  exchangeIds: string[];
  /** Which exchanges list a coin (by coin id) or a pair (by pair id without exchange). */
  exchangeIdsByCoinId: Lists;
  /** Exchange id to coin id to the bases in which it is traded there. */
  exchangePairsMap: Record<string, Lists>;
  /** The exchange picker's search. The only part that an answer replaces: all else only grows. */
  exchangeSelector: ExchangeSelectorState;
  exchangeCoinCursors: Record<string, Cursor>;
  exchangeCoinPairCursors: Record<string, Cursor>;
  searchCoinPairsCursors: Record<string, Cursor>;
  integrationDetailsCursor: Cursor;
  integrationDetailsCursorByCoinId: Record<string, Cursor>;
  /** The exchanges that accept connections. */
  supportedExchangeIds: string[];
  supportedExchangeIdsByCoinId: Lists;
  supportedExchangesMap: Record<string, ExchangeIntegration>;
  /** Shared by the five reads. */
  isLoading: boolean;
  hasErrored: boolean;
  /** How many of them. */
  underWay: number;
}

export const initialState: State = {
  exchangesMap: {},
  exchangeIds: [],
  exchangeIdsByCoinId: {},
  exchangePairsMap: {},
  exchangeSelector: { cursor: {}, query: {}, results: [] },
  exchangeCoinCursors: {},
  exchangeCoinPairCursors: {},
  searchCoinPairsCursors: {},
  integrationDetailsCursor: {},
  integrationDetailsCursorByCoinId: {},
  supportedExchangeIds: [],
  supportedExchangeIdsByCoinId: {},
  supportedExchangesMap: {},
  isLoading: false,
  hasErrored: false,
  underWay: 0,
};

const loaded = { isLoading: false, hasErrored: false };
const start = (state: State): State => ({ ...state, isLoading: true, hasErrored: false });
const fail = (state: State): State => ({ ...state, isLoading: false, hasErrored: true });

function addExchanges(state: State, exchanges: Exchange[]): State {
  if (!exchanges.length) return state;
  return {
    ...state,
    exchangeIds: addIds(
      state.exchangeIds,
      exchanges.map(({ id }) => id),
    ),
    exchangesMap: { ...state.exchangesMap, ...keyBy(exchanges, 'id') },
  };
}

const addWatchedExchanges = (state: State, { payload }: Action): State =>
  addExchanges(state, Object.values(payload?.normalized?.entities?.exchanges ?? {}));

const filters = [
  'allExchanges',
  'coinSymbols',
  'coinId',
  'searchTerm',
  'baseCoinId',
  'includeDisabledSymbols',
  'includeEnabledSymbols',
] as const;

/** The next page of the search whose pages are held, and not the start of another one. */
const isNextPage = (query: ExchangesQuery, held: ExchangesQuery) =>
  Boolean(query.cursor) &&
  query.cursor !== held.cursor &&
  filters.every((name) => JSON.stringify(query[name]) === JSON.stringify(held[name]));

function storeExchanges(state: State, { payload }: Action): State {
  const query: ExchangesQuery = payload.query;
  const results: Exchange[] = payload.results ?? [];
  const ids = results.map(({ id }) => id);
  const { coinId, baseCoinId } = query;
  const held = state.exchangeSelector;

  const listedBy: Lists = {};
  if (coinId && !query.allExchanges) {
    listedBy[coinId] = ids;
    if (baseCoinId) listedBy[getCoinPairId({ coinId, baseCoinId })] = ids;
  }
  const bases: Record<string, Lists> = {};
  if (coinId && baseCoinId) for (const id of ids) bases[id] = { [coinId]: [baseCoinId] };

  return {
    ...addExchanges(state, results),
    exchangeSelector: {
      cursor: payload.cursor ?? {},
      query,
      results: isNextPage(query, held.query) ? [...held.results, ...results] : results,
    },
    exchangeIdsByCoinId: mergeLists(state.exchangeIdsByCoinId, listedBy),
    exchangePairsMap: mergeListsByKey(state.exchangePairsMap, bases),
    ...loaded,
  };
}

function storeCoinExchanges(state: State, { payload }: Action): State {
  const results: Exchange[] = payload.results ?? [];
  return {
    ...addExchanges(state, results),
    exchangeCoinCursors: { ...state.exchangeCoinCursors, [payload.coinId]: payload.cursor ?? {} },
    exchangeIdsByCoinId: mergeLists(state.exchangeIdsByCoinId, { [payload.coinId]: results.map(({ id }) => id) }),
    ...loaded,
  };
}

/** Without those that lack a coin or an exchange which the server has struck off its list. */
const whole = <One>(results: One[] | undefined, ...fields: (keyof One)[]) =>
  (results ?? []).filter((one) => fields.every((field) => one[field]));

function storePairsOfExchange(state: State, { payload }: Action): State {
  const { coinId, exchangeId } = payload.requestParams;
  const bases: Record<string, Lists> = {};
  const listedBy: Lists = {};
  const results: ExchangeCoinPair[] = whole(payload.results, 'coin', 'baseCoin');
  for (const { coin, baseCoin } of results) {
    pushByKey(bases, exchangeId, coin.id, baseCoin.id);
    push(listedBy, coin.id, exchangeId);
    push(listedBy, baseCoin.id, exchangeId);
  }
  return {
    ...state,
    exchangeIds: addIds(state.exchangeIds, [exchangeId]),
    exchangePairsMap: mergeListsByKey(state.exchangePairsMap, bases),
    exchangeIdsByCoinId: mergeLists(state.exchangeIdsByCoinId, listedBy),
    exchangeCoinPairCursors: coinId
      ? {
          ...state.exchangeCoinPairCursors,
          [getExchangeCoinPairCursorKey({ coinId, exchangeId })]: payload.cursor ?? {},
        }
      : state.exchangeCoinPairCursors,
    ...loaded,
  };
}

function storeFoundPairs(state: State, { payload }: Action): State {
  const { baseCoinId } = payload.requestParams;
  const found: Exchange[] = [];
  const bases: Record<string, Lists> = {};
  const listedBy: Lists = {};
  const results: ExchangeCoinPair[] = whole(payload.results, 'coin', 'baseCoin', 'exchange');
  for (const { coin, baseCoin, exchange } of results) {
    found.push(exchange);
    pushByKey(bases, exchange.id, coin.id, baseCoin.id);
    push(listedBy, getCoinPairId({ coinId: coin.id, baseCoinId: baseCoin.id }), exchange.id);
    if (!baseCoinId) push(listedBy, coin.id, exchange.id);
  }
  return {
    ...addExchanges(state, found),
    exchangeIdsByCoinId: mergeLists(state.exchangeIdsByCoinId, listedBy),
    exchangePairsMap: mergeListsByKey(state.exchangePairsMap, bases),
    searchCoinPairsCursors: {
      ...state.searchCoinPairsCursors,
      [getSearchCoinPairsCursorKey(payload.requestParams)]: payload.cursor ?? {},
    },
    ...loaded,
  };
}

function storeIntegrations(state: State, { payload }: Action): State {
  const results: ExchangeIntegration[] = whole(payload.results, 'exchange');
  const ids = results.map(({ exchange }) => exchange.id);
  const coinId: string | undefined = payload.requestParams?.coinId;
  const cursor: Cursor = payload.cursor ?? {};
  return {
    ...addExchanges(
      state,
      results.map(({ exchange }) => exchange),
    ),
    supportedExchangeIds: addIds(state.supportedExchangeIds, ids),
    supportedExchangesMap: { ...state.supportedExchangesMap, ...keyBy(results, ['exchange', 'id']) },
    ...(coinId
      ? {
          supportedExchangeIdsByCoinId: mergeLists(state.supportedExchangeIdsByCoinId, { [coinId]: ids }),
          integrationDetailsCursorByCoinId: { ...state.integrationDetailsCursorByCoinId, [coinId]: cursor },
        }
      : { integrationDetailsCursor: cursor }),
    ...loaded,
  };
}

const reduce = createReducer<State>(initialState, {
  [REHYDRATE]: (state, { key, payload }) =>
    key === 'root' ? addExchanges(state, Object.values(selectAllCoinWatchExchanges(payload) ?? {})) : state,
  [settings.REFRESH_DEVICE]: () => initialState,

  [coinWatches.CREATE_WATCH_SUCCESS]: addWatchedExchanges,
  [coinWatches.DELETE_WATCH_SUCCESS]: addWatchedExchanges,
  [coinWatches.GET_WATCHES_SUCCESS]: addWatchedExchanges,
  [coinWatches.PUT_WATCH_SUCCESS]: addWatchedExchanges,

  [types.GET_EXCHANGES_REQUEST]: start,
  [types.FETCH_COIN_EXCHANGES_REQUEST]: start,
  [types.FETCH_EXCHANGE_COIN_PAIRS_REQUEST]: start,
  [types.GET_EXCHANGE_INTEGRATION_DETAILS_REQUEST]: start,
  [types.SEARCH_EXCHANGE_COIN_PAIRS_REQUEST]: start,

  [types.GET_EXCHANGES_SUCCESS]: storeExchanges,
  [types.FETCH_COIN_EXCHANGES_SUCCESS]: storeCoinExchanges,
  [types.FETCH_EXCHANGE_COIN_PAIRS_SUCCESS]: storePairsOfExchange,
  [types.SEARCH_EXCHANGE_COIN_PAIRS_SUCCESS]: storeFoundPairs,
  [trading.GET_PAIRS_SUCCESS]: storeFoundPairs,
  [types.GET_EXCHANGE_INTEGRATION_DETAILS_SUCCESS]: storeIntegrations,

  [types.GET_EXCHANGES_FAILURE]: fail,
  [types.FETCH_COIN_EXCHANGES_FAILURE]: fail,
  [types.FETCH_EXCHANGE_COIN_PAIRS_FAILURE]: fail,
  [types.GET_EXCHANGE_INTEGRATION_DETAILS_FAILURE]: fail,
  [types.SEARCH_EXCHANGE_COIN_PAIRS_FAILURE]: fail,
});
export const reducer = countReads(reduce, types);
