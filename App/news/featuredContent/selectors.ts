import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { Cursor } from '../../markets/coins/types.ts';

const noCursor: Cursor = {};

export const selectIsLoading = (state: RootState) => state.featuredContent.isLoading;
export const selectHasErrored = (state: RootState) => state.featuredContent.hasErrored;
export const selectFeaturedContentList = (state: RootState) => state.featuredContent.featuredContentList;
export const selectFeaturedContentMap = (state: RootState) => state.featuredContent.featuredContentMap;
export const selectFeaturedContentCursor = (state: RootState) =>
  state.featuredContent.featuredContentCursor ?? noCursor;
export const selectFeaturedContent = createSelector(
  [selectFeaturedContentList, selectFeaturedContentMap],
  (ids, contents) => ids.flatMap((id) => contents[id] ?? []),
);
