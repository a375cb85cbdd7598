import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { Cursor } from '../../markets/coins/types.ts';
import { initialState, type State } from './reducer.ts';

const noCursor: Cursor = {};
const selectSlice = (state: RootState): State => state.featuredContent ?? initialState;

export const selectIsLoading = (state: RootState) => selectSlice(state).isLoading;
export const selectHasErrored = (state: RootState) => selectSlice(state).hasErrored;
export const selectFeaturedContentList = (state: RootState) => selectSlice(state).featuredContentList;
export const selectFeaturedContentMap = (state: RootState) => selectSlice(state).featuredContentMap;
export const selectFeaturedContentCursor = (state: RootState) => selectSlice(state).featuredContentCursor ?? noCursor;
export const selectFeaturedContent = createSelector(
  [selectFeaturedContentList, selectFeaturedContentMap],
  (ids, contents) => ids.flatMap((id) => contents[id] ?? []),
);
