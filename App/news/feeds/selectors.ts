import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { Cursor } from '../../markets/coins/types.ts';
import type { Article } from './types.ts';

const noArticles: Article[] = [];
const noCursor: Cursor = {};

export const selectNewsFeed = (state: RootState) => state.news.feed;
export const selectNewsSources = (state: RootState) => state.news.sources;
export const selectNewsFeedCursor = (state: RootState) => state.news.cursor;
export const selectHasErrored = (state: RootState) => state.news.hasErrored;
export const selectIsLoading = (state: RootState) => state.news.isLoading;
export const selectFeedByCoinId = (state: RootState) => state.news.feedByCoinId;
export const selectCursorByCoinId = (state: RootState) => state.news.cursorByCoinId;

export const selectSourceByIdThunk = createSelector(
  [selectNewsSources],
  (sources) => (sourceId: string) => sources.find(({ id }) => id === sourceId),
);
export const selectFeedByCoinIdThunk = createSelector(
  [selectFeedByCoinId],
  (feeds) => (coinId: string) => feeds[coinId] ?? noArticles,
);
export const selectCursorByCoinIdThunk = createSelector(
  [selectCursorByCoinId],
  (cursors) => (coinId: string) => cursors[coinId] ?? noCursor,
);
