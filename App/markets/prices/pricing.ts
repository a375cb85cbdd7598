import { getCoinPairId } from './coinPairId.ts';
import type { PriceMap } from './types.ts';

export interface PriceQuery {
  coinId?: string | null;
  baseCoinId?: string | null;
  exchangeId?: string | null;
  /** False: only the pair itself counts, a price of 0 included. */
  fallback?: boolean;
}
export type PriceLookup = (query: PriceQuery) => number | undefined;

/**
 * The price of any coin in any other, worked out from the pairs that the server sent. Not a number, or infinite, when
 * nothing leads from one to the other. The coin lists price by `getPriceThunk`, which follows other pairs.
 */
export const getPricingFromMatrix =
  (matrix: PriceMap, exchangeCurrencyCoinId: string): PriceLookup =>
  ({ coinId, baseCoinId, exchangeId, fallback = true }) => {
    if (!coinId || !baseCoinId) return undefined;
    if (coinId === baseCoinId) return 1;

    const direct = matrix[getCoinPairId({ coinId, baseCoinId, exchangeId })];
    if (direct || !fallback) return direct;
    const inverse = matrix[getCoinPairId({ coinId: baseCoinId, baseCoinId: coinId, exchangeId })];
    if (inverse) return 1 / inverse;

    if (exchangeId) {
      const average = matrix[getCoinPairId({ coinId, baseCoinId })];
      if (average) return average;
      const inverseAverage = matrix[getCoinPairId({ coinId: baseCoinId, baseCoinId: coinId })];
      if (inverseAverage) return 1 / inverseAverage;
    }

    const inExchangeCurrency = (id: string) =>
      matrix[getCoinPairId({ coinId: id, baseCoinId: exchangeCurrencyCoinId })] ?? Number.NaN;
    return inExchangeCurrency(coinId) / inExchangeCurrency(baseCoinId);
  };

/** The change of every current pair over 24 hours; 0 without an earlier price. */
export function getPriceDeltas(prices: PriceMap, earlier: PriceMap): PriceMap {
  const deltas: PriceMap = {};
  for (const [pairId, price] of Object.entries(prices)) {
    const old = earlier[pairId];
    deltas[pairId] = old ? price - old : 0;
  }
  return deltas;
}
