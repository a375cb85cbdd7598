import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { types } from './types.ts';

export const getFeaturedContent = ({ cursor, limit }: { cursor?: string; limit?: number } = {}) =>
  createPlatformRSAA({
    endpoint: '/api/v1/featured',
    query: { cursor, limit },
    types: [types.FEATURED_CONTENT_REQUEST, types.FEATURED_CONTENT_SUCCESS, types.FEATURED_CONTENT_FAILURE],
  });
