import { requestTypes } from '../../core/requests/types.ts';
import type { Logo } from '../../markets/coins/types.ts';

export const STATE_KEY = 'news';

export const types = requestTypes(
  'news',
  'COIN_NEWS',
  'FEED_FETCH',
  'LOAD_MORE',
  'SOURCES_FETCH',
  'SOURCE_FOLLOW',
  'SOURCE_UNFOLLOW',
);

export interface NewsSource {
  id: string;
  /** The server may not have one yet. */
  name: string;
  image?: Logo | null;
  /** The user follows it. */
  subscribed?: boolean;
}

export interface Article {
  id: string;
  title: string;
  url: string;
  imageUrl?: string | null;
  /** A date and time in UTC. */
  dateCreated: string;
  newsSource?: NewsSource;
}
