import type { Coin } from '../../markets/coins/types.ts';
import { types as coins } from '../../markets/coins/types.ts';
import type { PriceMap } from '../../markets/prices/types.ts';
import { type Portfolio, types as portfolios } from '../portfolios/types.ts';
import { type CoinWatch, type Position, types } from './types.ts';

// Whole, valid examples; a test names only what it is about.

export const coinOf = (id: string, fields: Partial<Coin> = {}): Coin => ({
  id,
  symbol: id.toUpperCase(),
  name: id,
  fiat: id === 'usd' || id === 'eur',
  ...fields,
});

export const positionOf = (quantity: number): Position => ({
  quantity,
  netCostExchangeCurrency: 0,
  netProceedsExchangeCurrency: 0,
  profitsAndLosses: [],
});

/** `quantity` gives the watch a position. */
export const watchOf = (
  coinId: string,
  { quantity, ...fields }: Partial<CoinWatch> & { quantity?: number } = {},
): CoinWatch => ({
  id: `watch-${coinId}`,
  coin: coinOf(coinId),
  order: 0,
  ...(quantity === undefined ? undefined : { position: positionOf(quantity) }),
  ...fields,
});

export const portfolioOf = (id: string, fields: Partial<Portfolio> = {}): Portfolio => ({
  id,
  name: id,
  order: 0,
  dateCreated: '2024-01-01T00:00:00Z',
  profileId: 'me',
  defaultFiatCoin: coinOf('usd'),
  defaultBaseCoins: [],
  portfolioSettings: {},
  ...fields,
});

export const portfoliosArrived = (...results: Portfolio[]) => ({
  type: portfolios.GET_PORTFOLIOS_SUCCESS,
  payload: { results },
});

export const watchesArrived = (portfolioId: string, ...coinWatches: CoinWatch[]) => ({
  type: types.GET_WATCHES_SUCCESS,
  payload: { portfolioId, coinWatches },
});

/** Prices in dollars unless the pair says otherwise. */
export const pricesArrived = (prices: PriceMap, prices24h: PriceMap = {}) => ({
  type: coins.COIN_PRICES_GET_SUCCESS,
  payload: {
    coins: [coinOf('usd')],
    coinPriceMatrix: { exchangeCurrencyCoinId: 'usd', exchangeCurrencySymbol: 'USD', prices },
    coinPriceMatrix24h: { prices: prices24h },
  },
});
