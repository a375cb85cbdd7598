import { createReducer } from '../../core/createReducer.ts';
import { keyBy } from '../../core/data.ts';
import type { Cursor } from '../../markets/coins/types.ts';
import { type FeaturedContent, types } from './types.ts';

export interface State {
  featuredContentList: string[];
  featuredContentMap: Record<string, FeaturedContent>;
  featuredContentCursor: Cursor | null;
  isLoading: boolean;
  hasErrored: boolean;
}

export const initialState: State = {
  featuredContentList: [],
  featuredContentMap: {},
  featuredContentCursor: null,
  isLoading: false,
  hasErrored: false,
};

export const reducer = createReducer<State>(initialState, {
  [types.FEATURED_CONTENT_REQUEST]: (state) => ({ ...state, isLoading: true, hasErrored: false }),
  [types.FEATURED_CONTENT_SUCCESS]: (_state, { payload }) => {
    const results: FeaturedContent[] = payload?.results ?? [];
    return {
      isLoading: false,
      hasErrored: false,
      featuredContentList: results.map(({ id }) => id),
      featuredContentMap: keyBy(results, 'id'),
      featuredContentCursor: payload?.cursor ?? null,
    };
  },
  [types.FEATURED_CONTENT_FAILURE]: (state) => ({ ...state, isLoading: false, hasErrored: true }),
});
