/*
 * Folds the answers of trading requests into the slice, copying the branches that change and
 * leaving the old state untouched. The handlers for balances, orders and pairs read
 * payload.requestParams to learn what was asked for, and file the answer under that coin, pair or
 * connection. Nested coins and exchanges are cut down to ids on the way in, so the slice holds no
 * second copy of them.
 */
import { createReducer } from '../../core/createReducer.ts';
import { concatUniq } from '../../core/data.ts';
import type { Action } from '../../core/requests/types.ts';
import type { Coin, Cursor } from '../../markets/coins/types.ts';
import type { Exchange, ExchangeCoinPair } from '../../markets/exchanges/types.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { getConnectionPairId, getTradingPairsCursorKey } from './keys.ts';
import { type Order, type OrderPreview, types } from './types.ts';

export interface State {
  /** What can be spent: connection id to coin id. */
  exchangeBalances: Record<string, Record<string, number>>;
  orderPreview: OrderPreview;
  ordersByConnectionPairId: Record<string, Order[]>;
  ordersCursor: Cursor;
  /** By pair id with exchange. */
  orderTypesByCoinPairId: Record<string, string[]>;
  /** The bases in which a coin can be traded. */
  tradingPairsByCoinId: Record<string, string[]>;
  /** By coin, or by coin and base when one was asked for. */
  tradingPairsCursor: Record<string, Cursor>;
  /** The bases that the last search found. */
  tradingPairsSearchResults: string[];
}

export const initialState: State = {
  exchangeBalances: {},
  orderPreview: {},
  ordersByConnectionPairId: {},
  ordersCursor: {},
  orderTypesByCoinPairId: {},
  tradingPairsByCoinId: {},
  tradingPairsCursor: {},
  tradingPairsSearchResults: [],
};

type ServerOrder = Omit<Order, 'coinId' | 'baseCoinId' | 'exchangeId' | 'feeCoinId'> & {
  coin: Coin;
  baseCoin: Coin;
  exchange: Exchange;
  feeCoin?: Coin | null;
};

/**
 * Takes the nested objects out of the rest, so they don't reach the slice. A fee coin that is null
 * or absent leaves feeCoinId undefined.
 */
const toOrder = ({ baseCoin, coin, exchange, feeCoin, ...fields }: ServerOrder): Order =>
  ({
    ...fields,
    baseCoinId: baseCoin.id,
    coinId: coin.id,
    exchangeId: exchange.id,
    feeCoinId: feeCoin?.id,
  }) as Order;

function storePairs(state: State, { payload }: Action): State {
  const { baseCoinId, coinId, searchTerm } = payload.requestParams;
  const pairs: ExchangeCoinPair[] = payload.results ?? [];
  // Several exchanges may list the same base: usd on x and usd on y give one usd here, but two
  // entries in the order types below.
  const baseIds = [...new Set(pairs.map(({ baseCoin }) => baseCoin.id))];
  const orderTypes = { ...state.orderTypesByCoinPairId };
  for (const { coin, baseCoin, exchange, supportedOrderTypes = [] } of pairs) {
    orderTypes[getCoinPairId({ coinId: coin.id, baseCoinId: baseCoin.id, exchangeId: exchange.id })] =
      supportedOrderTypes;
  }
  // Without a base the key is the coin alone, so btc and btc-usd page separately.
  const key = getTradingPairsCursorKey({ baseCoinId, coinId });
  // A search widens the known bases but keeps the cursors, because its own cursor belongs to the
  // filtered list and would send the next plain page astray. An answer without a search term
  // empties the search results.
  return {
    ...state,
    orderTypesByCoinPairId: orderTypes,
    tradingPairsByCoinId: {
      ...state.tradingPairsByCoinId,
      [coinId]: concatUniq(state.tradingPairsByCoinId[coinId], baseIds),
    },
    tradingPairsCursor: searchTerm
      ? state.tradingPairsCursor
      : { ...state.tradingPairsCursor, [key]: payload.cursor ?? {} },
    tradingPairsSearchResults: searchTerm ? baseIds : [],
  };
}

export const reducer = createReducer<State>(initialState, {
  [types.GET_ACCOUNT_BALANCE_SUCCESS]: (state, { payload }) => {
    const { coinId, connectionId } = payload.requestParams;
    // Spreading undefined gives nothing, so the first balance of a connection needs no case of its
    // own.
    const balances = { ...state.exchangeBalances[connectionId], [coinId]: payload.balance?.balance };
    return { ...state, exchangeBalances: { ...state.exchangeBalances, [connectionId]: balances } };
  },
  [types.GET_ORDER_PREVIEW_SUCCESS]: (state, { payload }) => {
    // The price matrix is dropped here. A missing preview becomes {} and replaces the last one.
    const { coinPriceMatrix: _, ...orderPreview } = payload.orderPreview ?? {};
    return { ...state, orderPreview };
  },
  [types.GET_ORDERS_SUCCESS]: (state, { payload }) => {
    const pairId = getConnectionPairId(payload.requestParams);
    // A cursor with next appends to what is held; any other request replaces it, so a refresh
    // doesn't double the orders.
    const isNextPage = payload.requestParams.cursor?.next !== undefined;
    const before = isNextPage ? (state.ordersByConnectionPairId[pairId] ?? []) : [];
    const orders = ((payload.results ?? []) as ServerOrder[]).map(toOrder);
    return {
      ...state,
      ordersByConnectionPairId: { ...state.ordersByConnectionPairId, [pairId]: [...before, ...orders] },
      ordersCursor: payload.cursor ?? {},
    };
  },
  [types.GET_PAIRS_SUCCESS]: storePairs,
});
