export interface CoinPair {
  coinId: string;
  baseCoinId: string;
  /** Absent or empty: the global average. */
  exchangeId?: string | null;
}

/** The key of everything kept per pair. Ids hold no "-", so they are joined as they are. */
export const getCoinPairId = ({ coinId, baseCoinId, exchangeId }: CoinPair): string =>
  exchangeId ? `${coinId}-${baseCoinId}-${exchangeId}` : `${coinId}-${baseCoinId}`;
