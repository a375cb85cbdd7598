import { requestTypes } from '../../core/requests/types.ts';
import type { Coin } from '../coins/types.ts';

export const STATE_KEY = 'coinSearch';

export const types = {
  ...requestTypes('coinSearch', 'GLOBAL_MARKET_DATA', 'SEARCH', 'LOAD_MORE', 'GET_COINS_BY_OFFSET'),
  CLEAR_SEARCH_RESULTS: 'coinSearch/CLEAR_SEARCH_RESULTS',
} as const;

/** The places of the app that list coins; each has a search of its own. */
export const searchLocations = {
  DEFAULT_FIAT_SETTINGS: 'defaultFiatSettings',
  MARKETS: 'markets',
  GENERIC: 'generic',
  MODAL: 'modal',
} as const;
export type SearchLocation = (typeof searchLocations)[keyof typeof searchLocations];

/** `next` is a text for pages by cursor and a number for pages by offset. */
export interface SearchCursor {
  next?: string | number | null;
  hasMore?: boolean;
  totalCount?: number;
}

export interface SearchPlace {
  searchTerm: string;
  cursor: SearchCursor;
  results: Coin[];
}

interface MarketFigures {
  totalMarketCap?: number | null;
  totalVolume24h?: number | null;
  /** In percent, 0 to 100. */
  btcDominance?: number | null;
}

export interface GlobalMarketData {
  /** The symbol of the currency that all amounts are in; absent before the first answer. */
  fiat?: string;
  current: MarketFigures;
  twentyFourHour: MarketFigures;
}
