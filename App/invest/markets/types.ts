import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'tovraMarkets';

export const types = {
  ...requestTypes(STATE_KEY, 'GET_MARKET_SUMMARY', 'MARKET_CANDLES', 'MARKET_SUMMARIES'),
  MARKET_SET_TIME_FRAME: 'tovraMarkets/MARKET_SET_TIME_FRAME',
} as const;

/** The app deals in markets against the dollar alone. */
export const AllowedTovraMarketQuoteCurrency = 'USD';

/** A market as the exchange tells of it. Changes are parts of the price: 0.1 is 10 %. */
export interface TovraMarketSummary {
  /** Base and quote: "BTC/USD". */
  name: string;
  baseCurrency: string;
  quoteCurrency: string;
  price: number;
  change1h: number;
  change24h: number;
  /** Since the day began. */
  changeBod: number;
  /** In the quote currency. */
  quoteVolume24h: number;
}

/** With the same changes in the quote currency. */
export interface TovraMarket extends TovraMarketSummary {
  difference1h: number;
  difference24h: number;
  differenceBod: number;
}

export interface MarketCandle {
  /** When it opened, in milliseconds. */
  time: number;
  open: number;
  high: number;
  low: number;
  close: number;
  volume: number;
}

export const TimeFrames = {
  HOUR: '1H',
  DAY: '1D',
  WEEK: '1W',
  MONTH: '1M',
  THREE_MONTHS: '3M',
  YEAR: '1Y',
} as const;
export type TimeFrames = (typeof TimeFrames)[keyof typeof TimeFrames];

/** Seconds a candle. */
export const CandleResolutions = {
  QUARTER_MINUTE: 15,
  ONE_MINUTE: 60,
  FIVE_MINUTES: 300,
  QUARTER_HOUR: 900,
  ONE_HOUR: 3600,
  FOUR_HOURS: 14_400,
  ONE_DAY: 86_400,
} as const;
export type CandleResolutions = (typeof CandleResolutions)[keyof typeof CandleResolutions];

interface TimeFrameMetaData {
  /** How many candles. */
  readonly limit: number;
  readonly resolution: CandleResolutions;
  /** How the time axis writes a date, and how often. */
  readonly tickFormat: string;
  readonly tickCount: number;
}

export const TimeFrameMetaDataMap: Readonly<Record<TimeFrames, TimeFrameMetaData>> = {
  '1H': { limit: 60, resolution: CandleResolutions.ONE_MINUTE, tickFormat: 'H:mm', tickCount: 6 },
  '1D': { limit: 24, resolution: CandleResolutions.ONE_HOUR, tickFormat: 'H:mm', tickCount: 6 },
  '1W': { limit: 42, resolution: CandleResolutions.FOUR_HOURS, tickFormat: 'MMM D', tickCount: 7 },
  '1M': { limit: 30, resolution: CandleResolutions.ONE_DAY, tickFormat: 'MMM D', tickCount: 6 },
  '3M': { limit: 90, resolution: CandleResolutions.ONE_DAY, tickFormat: 'MMM D', tickCount: 6 },
  '1Y': { limit: 365, resolution: CandleResolutions.ONE_DAY, tickFormat: 'MMM YYYY', tickCount: 5 },
};

/** What a user of the Japanese exchange may trade. */
export const tovraJpAllowedCrypto: readonly string[] = [
  'BTC',
  'ETH',
  'BCH',
  'XRP',
  'BAT',
  'XLM',
  'LTC',
  'SOL',
  'TOV',
  'DOT',
];
export const tovraJpAllowedFiat: readonly string[] = ['JPY'];
