import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'orderbooks';

export const types = requestTypes('orderbooks', 'ORDERBOOK_GET');

export interface OrderbookEntry {
  price: number;
  size: number;
  type: 'BUY' | 'SELL';
}

export interface OrderbookTrade {
  id?: string;
  price: number;
  size: number;
  date: string;
  takerSide: 'BUY' | 'SELL';
}

export interface OrderbookResults {
  book: { asks: OrderbookEntry[]; bids: OrderbookEntry[]; recent: OrderbookTrade[] };
  /** Tells which pair the book belongs to: the one before stays until a new one arrives. */
  requestParams: { exchangeId: string; coinId: string; baseCoinId: string };
}
