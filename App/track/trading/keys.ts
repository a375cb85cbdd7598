/**
 * Builds the string keys under which orders and page cursors are filed, with the coin before its
 * base.
 */
export interface ConnectionPair {
  baseCoinId: string;
  coinId: string;
  connectionId: string;
}

export const getConnectionPairId = ({ baseCoinId, coinId, connectionId }: ConnectionPair) =>
  `${coinId}-${baseCoinId}-${connectionId}`;

export const getTradingPairsCursorKey = ({ baseCoinId, coinId }: { baseCoinId?: string | null; coinId: string }) =>
  baseCoinId ? `${coinId}-${baseCoinId}` : coinId;
