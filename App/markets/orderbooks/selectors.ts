import type { RootState } from '../../core/store/rootReducer.ts';

export const selectIsLoading = (state: RootState) => state.orderbooks.isLoading;
export const selectHasErrored = (state: RootState) => state.orderbooks.hasErrored;
/** May still be the book of the pair before: `requestParams` tells. */
export const selectOrderbookResults = (state: RootState) => state.orderbooks.results;
