export const STATE_KEY = 'prices';

/** Key of the prices of 24 hours ago in `pricesByOffset`. */
export const DAY_OFFSET_DURATION = 'P1D';

/** Coin pair id to the price of one coin in its base. A price of 0 counts as absent. */
export type PriceMap = Record<string, number>;

/** The prices that come along with many answers, all quoted in the exchange currency. */
export interface CoinPriceMatrix {
  exchangeCurrencyCoinId: string;
  exchangeCurrencySymbol: string;
  prices: PriceMap;
}

/** The price fields of an answer; older servers name the second one without the "h". */
export interface PriceFields {
  coinPriceMatrix?: CoinPriceMatrix;
  coinPriceMatrix24h?: { prices?: PriceMap };
  coinPriceMatrix24?: { prices?: PriceMap };
}
