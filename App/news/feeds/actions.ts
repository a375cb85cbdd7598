import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { mergeRSAASuccessType } from '../../core/requests/success.ts';
import { types } from './types.ts';

export const getCoinNews = ({ coinId, cursor, limit }: { coinId: string; cursor?: string; limit?: number }) =>
  createPlatformRSAA({
    endpoint: pathOf`/api/v1/news/coins/${coinId}`,
    query: { cursor, limit },
    types: [
      types.COIN_NEWS_REQUEST,
      mergeRSAASuccessType(types.COIN_NEWS_SUCCESS, { requestParams: { coinId, cursor } }),
      types.COIN_NEWS_FAILURE,
    ],
  });

export const getNewsSourcesFollowed = () =>
  createPlatformRSAA({
    endpoint: '/api/v1/news/feeds',
    types: [types.SOURCES_FETCH_REQUEST, types.SOURCES_FETCH_SUCCESS, types.SOURCES_FETCH_FAILURE],
  });

export const getNewsFeed = ({ limit = 50 }: { limit?: number } = {}) =>
  createPlatformRSAA({
    endpoint: '/api/v1/news/feeds/self',
    query: { limit },
    types: [types.FEED_FETCH_REQUEST, types.FEED_FETCH_SUCCESS, types.FEED_FETCH_FAILURE],
  });

export const loadMoreNews = ({ cursor, limit = 50 }: { cursor?: string; limit?: number }) =>
  createPlatformRSAA({
    endpoint: '/api/v1/news/feeds/self',
    query: { cursor, limit },
    types: [
      types.LOAD_MORE_REQUEST,
      mergeRSAASuccessType(types.LOAD_MORE_SUCCESS, { requestParams: { cursor, limit } }),
      types.LOAD_MORE_FAILURE,
    ],
  });

export const followNewsSources = (id: string) =>
  createPlatformRSAA({
    endpoint: '/api/v1/news/feeds/self',
    method: 'PUT',
    query: { ids: id },
    types: [types.SOURCE_FOLLOW_REQUEST, types.SOURCE_FOLLOW_SUCCESS, types.SOURCE_FOLLOW_FAILURE],
  });

export const unfollowNewsSources = (id: string) =>
  createPlatformRSAA({
    endpoint: '/api/v1/news/feeds/self',
    method: 'DELETE',
    query: { ids: id },
    types: [types.SOURCE_UNFOLLOW_REQUEST, types.SOURCE_UNFOLLOW_SUCCESS, types.SOURCE_UNFOLLOW_FAILURE],
  });
