import { createReducer } from '../../core/createReducer.ts';
import { types as settings } from '../../core/settings/types.ts';
import type { Cursor } from '../../markets/coins/types.ts';
import { type Article, type NewsSource, types } from './types.ts';

export interface State {
  isLoading: boolean;
  hasErrored: boolean;
  /** By name. */
  sources: NewsSource[];
  feed: Article[];
  cursor: Cursor;
  feedByCoinId: Record<string, Article[]>;
  cursorByCoinId: Record<string, Cursor | undefined>;
}

export const initialState: State = {
  isLoading: false,
  hasErrored: false,
  sources: [],
  feed: [],
  cursor: {},
  feedByCoinId: {},
  cursorByCoinId: {},
};

const loading = (state: State) => ({ ...state, isLoading: true, hasErrored: false });
const failed = (state: State) => ({ ...state, isLoading: false, hasErrored: true });
const loaded = { isLoading: false, hasErrored: false };

/** Pages shift while new articles arrive, so a page may begin with what the last one ended with. */
const join = (held: Article[] = [], next: Article[]) => {
  const known = new Set(held.map(({ id }) => id));
  return [...held, ...next.filter(({ id }) => !known.has(id))];
};

export const reducer = createReducer<State>(initialState, {
  [settings.REFRESH_DEVICE]: () => initialState,
  [types.FEED_FETCH_REQUEST]: loading,
  [types.SOURCES_FETCH_REQUEST]: loading,
  [types.COIN_NEWS_SUCCESS]: (state, { payload: { results = [], cursor, requestParams } }) => {
    const { coinId, cursor: askedFrom } = requestParams;
    const articles = askedFrom ? join(state.feedByCoinId[coinId], results) : results;
    return {
      ...state,
      feedByCoinId: { ...state.feedByCoinId, [coinId]: articles },
      cursorByCoinId: { ...state.cursorByCoinId, [coinId]: cursor },
    };
  },
  [types.FEED_FETCH_SUCCESS]: (state, { payload }) => ({
    ...state,
    ...loaded,
    feed: payload?.results ?? [],
    cursor: payload?.cursor ?? {},
  }),
  [types.LOAD_MORE_SUCCESS]: (state, { payload }) => ({
    ...state,
    ...loaded,
    feed: [...state.feed, ...(payload?.results ?? [])],
    cursor: payload?.cursor ?? {},
  }),
  [types.SOURCES_FETCH_SUCCESS]: (state, { payload }) => ({
    ...state,
    ...loaded,
    sources: [...(payload?.results ?? [])].sort((a: NewsSource, b: NewsSource) =>
      (a.name ?? '').localeCompare(b.name ?? ''),
    ),
  }),
  [types.FEED_FETCH_FAILURE]: failed,
  [types.LOAD_MORE_FAILURE]: failed,
  [types.SOURCES_FETCH_FAILURE]: failed,
});
