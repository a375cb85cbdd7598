/*
 * Reads the trading slice. The plain selectors hand out whole branches; those ending in Thunk
 * return a lookup function that takes a coin, pair or connection. Reselect keeps that function
 * until its branch is replaced, so it can serve as a dependency of hooks. Lookups must build their
 * keys with the same helpers as the reducer, or they miss what it stored.
 */
import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { Cursor } from '../../markets/coins/types.ts';
import { type CoinPair, getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { type ConnectionPair, getConnectionPairId, getTradingPairsCursorKey } from './keys.ts';

import type { Order } from './types.ts';

/**
 * Shared on purpose: a new [] for every miss would look like a change to whoever compares by
 * reference, and cause needless renders.
 */
const noIds: string[] = [];
const noOrders: Order[] = [];

export const selectExchangeBalances = (state: RootState) => state.trading.exchangeBalances;
export const selectOrderPreview = (state: RootState) => state.trading.orderPreview;
export const selectOrdersByConnectionPairId = (state: RootState) => state.trading.ordersByConnectionPairId;
export const selectOrdersCursor = (state: RootState) => state.trading.ordersCursor;
export const selectTradingPairsByCoinId = (state: RootState) => state.trading.tradingPairsByCoinId;
export const selectOrderTypesByCoinPairId = (state: RootState) => state.trading.orderTypesByCoinPairId;
export const selectTradingPairsCursor = (state: RootState) => state.trading.tradingPairsCursor;
export const selectTradingPairsSearchResults = (state: RootState) => state.trading.tradingPairsSearchResults;

export const selectTradingPairsByCoinIdThunk = createSelector(
  [selectTradingPairsByCoinId],
  (baseIds) =>
    ({ coinId }: { coinId: string }) =>
      baseIds[coinId] ?? noIds,
);
export const selectOrdersByConnectionPairIdThunk = createSelector(
  [selectOrdersByConnectionPairId],
  (orders) => (pair: ConnectionPair) => orders[getConnectionPairId(pair)] ?? noOrders,
);
/**
 * Undefined means that no balance is known, which differs from a balance of 0.
 */
export const selectBalanceByConnectionCoinThunk = createSelector(
  [selectExchangeBalances],
  (balances) =>
    ({ coinId, connectionId }: { coinId: string; connectionId: string }): number | undefined =>
      balances[connectionId]?.[coinId],
);
export const selectTradingPairsCursorByCoinPairThunk = createSelector(
  [selectTradingPairsCursor],
  (cursors) =>
    (pair: { baseCoinId?: string; coinId: string }): Cursor | undefined =>
      cursors[getTradingPairsCursorKey(pair)],
);
/** A pair whose order types are not known takes them all. */
export const selectOrderTypeSupportedByCoinPairThunk = createSelector(
  [selectOrderTypesByCoinPairId],
  (orderTypes) =>
    ({ orderType, ...pair }: CoinPair & { orderType: string }) => {
      // A missing pair and one stored with an empty list are treated alike. With ['LIMIT'] stored,
      // LIMIT passes and MARKET doesn't.
      const supported = orderTypes[getCoinPairId(pair)] ?? noIds;
      return !supported.length || supported.includes(orderType);
    },
);
