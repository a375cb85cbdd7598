import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { SearchLocation } from './types.ts';

export const selectCoinSearchMarkets = (state: RootState) => state.coinSearch.markets;
export const selectCoinSearchModal = (state: RootState) => state.coinSearch.modal;
export const selectCoinSearchGeneric = (state: RootState) => state.coinSearch.generic;
export const selectCoinSearchDefaultFiat = (state: RootState) => state.coinSearch.defaultFiatSettings;

export const selectCoinSearchMarketsResults = (state: RootState) => state.coinSearch.markets.results;
export const selectCoinSearchModalResults = (state: RootState) => state.coinSearch.modal.results;
export const selectCoinSearchGenericResults = (state: RootState) => state.coinSearch.generic.results;
export const selectCoinSearchDefaultFiatResults = (state: RootState) => state.coinSearch.defaultFiatSettings.results;

export const selectCoinSearchMarketsCursor = (state: RootState) => state.coinSearch.markets.cursor;
export const selectCoinSearchModalCursor = (state: RootState) => state.coinSearch.modal.cursor;
export const selectCoinSearchGenericCursor = (state: RootState) => state.coinSearch.generic.cursor;
export const selectCoinSearchDefaultFiatCursor = (state: RootState) => state.coinSearch.defaultFiatSettings.cursor;

export const selectCoinSearchMarketsSearchTerm = (state: RootState) => state.coinSearch.markets.searchTerm;
export const selectCoinSearchModalSearchTerm = (state: RootState) => state.coinSearch.modal.searchTerm;
export const selectCoinSearchGenericSearchTerm = (state: RootState) => state.coinSearch.generic.searchTerm;

const selectPlaces = (state: RootState) => state.coinSearch;
export const selectSearchResultsThunk = createSelector(
  [selectPlaces],
  (places) => (location: SearchLocation) => places[location].results,
);
export const selectSearchCursorThunk = createSelector(
  [selectPlaces],
  (places) => (location: SearchLocation) => places[location].cursor,
);

export const selectHasErrored = (state: RootState) => state.coinSearch.hasErrored;
export const selectIsLoading = (state: RootState) => state.coinSearch.isLoading;
export const selectGlobalMarketData = (state: RootState) => state.coinSearch.globalMarketData;
