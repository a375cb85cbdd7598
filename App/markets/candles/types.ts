import { requestTypes } from '../../core/requests/types.ts';
import type { CoinPair } from '../prices/coinPairId.ts';

export const STATE_KEY = 'candles';

export const types = requestTypes('candles', 'GET_CANDLES');

export interface Candle {
  dateOpened: string;
  /** Belongs to the candle: a trade at this very moment still counts. */
  dateClosed: string;
  open: number;
  high: number;
  low: number;
  close: number;
  coinVolume: number;
  tradeCount: number;
  exchangeSlug?: string;
  coinSymbol?: string;
  baseCoinSymbol?: string;
  /** Time of the last live trade that set `close`. */
  _dateUpdatedBurps?: string;
}

export interface PriceHistoryPoint {
  date: string;
  price: number;
  volume: number;
}

export interface CandleSeries extends CoinPair {
  candleSizeMinutes: number;
}
