import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'featuredContent';

export const types = requestTypes('featuredContent', 'FEATURED_CONTENT');

export interface FeaturedContent {
  id: string;
  [field: string]: unknown;
}
