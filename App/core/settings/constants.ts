export const priceDeltaTypes = { PRICE: 'price', PERCENT: 'percent' } as const;
export type PriceDeltaType = (typeof priceDeltaTypes)[keyof typeof priceDeltaTypes];

export const coinPairTimeFrames = {
  HOUR: '1H',
  TWELVE_HOURS: '12H',
  DAY: '1D',
  THREE_DAYS: '3D',
  WEEK: '1W',
  MONTH: '1M',
  THREE_MONTHS: '3M',
  SIX_MONTHS: '6M',
  YEAR: '1Y',
  TWO_YEARS: '2Y',
  THREE_YEARS: '3Y',
} as const;
export type CoinPairTimeFrame = (typeof coinPairTimeFrames)[keyof typeof coinPairTimeFrames];

export const portfolioTimeFrames = { ...coinPairTimeFrames, ALL_TIME: 'ALL' } as const;
export type PortfolioTimeFrame = (typeof portfolioTimeFrames)[keyof typeof portfolioTimeFrames];

/** A time frame that another version has stored, and this one does not know, counts as a day. */
export const knownTimeFrame = <Frame extends string>(frames: Readonly<Record<string, Frame>>, stored: Frame): Frame =>
  Object.values(frames).includes(stored) ? stored : ('1D' as Frame);

/** Minutes carry a small m, months a capital one. */
export const candleWidthKeys = {
  MINUTE: '1m',
  FIVE_MINUTES: '5m',
  FIFTEEN_MINUTES: '15m',
  THIRTY_MINUTES: '30m',
  HOUR: '1H',
  TWO_HOURS: '2H',
  FOUR_HOURS: '4H',
  SIX_HOURS: '6H',
  DAY: '1D',
  WEEK: '1W',
  MONTH: '1M',
} as const;
export type CandleWidthKey = (typeof candleWidthKeys)[keyof typeof candleWidthKeys];

export const coinViewCurrencyModes = { DEFAULT_FIAT: 0, BASE: 1 } as const;
export type CoinViewCurrencyMode = (typeof coinViewCurrencyModes)[keyof typeof coinViewCurrencyModes];

/** The coin screen stores "chart" for the line; whatever is not "candle" is drawn as a line. */
export const coinChartTypes = { CANDLE: 'candle', LINE: 'line' } as const;
export type CoinChartType = (typeof coinChartTypes)[keyof typeof coinChartTypes] | 'chart';

export const marketsSortTypes = {
  MARKET_CAP: 'MARKET_CAP',
  NAME: 'NAME',
  PERCENT_CHANGE_24H: 'PERCENT_CHANGE_24H',
  RANK: 'RANK',
  VOLUME_24H: 'VOLUME_24H',
} as const;
export type MarketsSortType = (typeof marketsSortTypes)[keyof typeof marketsSortTypes];

export const marketsSortDirections = { ASC: 'ASC', DESC: 'DESC' } as const;
export type MarketsSortDirection = (typeof marketsSortDirections)[keyof typeof marketsSortDirections];

/** Patterns for the locale manager's `formatDateTime`. */
export const timeFrameDateLabelMap: Record<PortfolioTimeFrame, string> = {
  '1H': 'HH:mm',
  '12H': 'HH:mm',
  '1D': 'HH:mm',
  '3D': 'MMM DD',
  '1W': 'MMM DD',
  '1M': 'MMM DD',
  '3M': 'MMM DD',
  '6M': 'MMM YYYY',
  '1Y': 'MMM YYYY',
  '2Y': 'MMM YYYY',
  '3Y': 'MMM YYYY',
  ALL: 'MMM YYYY',
};
