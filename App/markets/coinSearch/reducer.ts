import { createReducer } from '../../core/createReducer.ts';
import { countReads } from '../countReads.ts';
import { type GlobalMarketData, type SearchLocation, type SearchPlace, searchLocations, types } from './types.ts';

export type State = Record<SearchLocation, SearchPlace> & {
  globalMarketData: GlobalMarketData;
  /** Shared by all places, like `isLoading`. */
  hasErrored: boolean;
  isLoading: boolean;
  /** How many searches. */
  underWay: number;
};

const emptyPlace = (): SearchPlace => ({ cursor: {}, results: [], searchTerm: '' });

export const initialState: State = {
  defaultFiatSettings: emptyPlace(),
  markets: emptyPlace(),
  generic: emptyPlace(),
  modal: emptyPlace(),
  globalMarketData: { current: {}, twentyFourHour: {} },
  hasErrored: false,
  isLoading: false,
  underWay: 0,
};

const places = new Set<string | undefined>(Object.values(searchLocations));
/** A search without a place serves only the code that sent it. */
const isPlace = (location: string | undefined): location is SearchLocation => places.has(location);

const loaded = { isLoading: false, hasErrored: false };
const start = (state: State): State => ({ ...state, isLoading: true, hasErrored: false });
const fail = (state: State): State => ({ ...state, isLoading: false, hasErrored: true });

const reduce = createReducer<State>(initialState, {
  [types.CLEAR_SEARCH_RESULTS]: (state, { location }) =>
    isPlace(location) ? { ...state, [location]: emptyPlace() } : state,

  [types.SEARCH_REQUEST]: start,
  [types.LOAD_MORE_REQUEST]: start,
  [types.GET_COINS_BY_OFFSET_REQUEST]: start,

  [types.SEARCH_SUCCESS]: (state, { payload }) => {
    const { location, searchTerm = '' } = payload.requestParams;
    const place: SearchPlace = { cursor: payload.cursor ?? {}, results: payload.results ?? [], searchTerm };
    return isPlace(location) ? { ...state, ...loaded, [location]: place } : { ...state, ...loaded };
  },
  [types.LOAD_MORE_SUCCESS]: (state, { payload }) => {
    const { location, continues } = payload.requestParams;
    // A page belongs to the list that was there when it was asked for, and to no other.
    if (!isPlace(location) || state[location].results !== continues) return { ...state, ...loaded };
    const place: SearchPlace = {
      ...state[location],
      cursor: payload.cursor ?? {},
      results: [...state[location].results, ...(payload.results ?? [])],
    };
    return { ...state, ...loaded, [location]: place };
  },
  [types.GET_COINS_BY_OFFSET_SUCCESS]: (state, { payload }) => {
    const { results = [], totalCount, requestParams } = payload;
    const next = requestParams.start + results.length;
    return {
      ...state,
      ...loaded,
      generic: {
        cursor: { next, hasMore: next < totalCount, totalCount },
        results: [...state.generic.results, ...results],
        searchTerm: '',
      },
    };
  },

  [types.SEARCH_FAILURE]: fail,
  [types.LOAD_MORE_FAILURE]: fail,
  [types.GET_COINS_BY_OFFSET_FAILURE]: fail,

  [types.GLOBAL_MARKET_DATA_SUCCESS]: (state, { payload }) => ({
    ...state,
    globalMarketData: {
      ...payload,
      current: payload.current ?? {},
      twentyFourHour: payload.twentyFourHour ?? {},
    },
  }),
});
export const reducer = countReads(reduce, types);
