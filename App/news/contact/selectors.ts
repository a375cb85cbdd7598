import type { RootState } from '../../core/store/rootReducer.ts';

export const selectHasErrored = (state: RootState) => state.contact.hasErrored;
export const selectIsLoading = (state: RootState) => state.contact.isLoading;
