/*
 * Builds the API requests for trading through a connected exchange account: placing, cancelling,
 * previewing and listing orders, reading a balance and finding pairs. Each request names three
 * action types, for its start, its success and its failure. Cancelling and listing take a
 * connectionId and look up the credentials in the store, so they are thunks; the calls for new
 * orders, previews and balances get the credentials from their caller. Some successes also carry
 * requestParams, because the answer alone does not tell what it was asked for.
 */
import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { coin, exchangeCoinPairList, orderList } from '../../core/requests/schemas.ts';
import { mergeRSAASuccessType, normalizeRSAASuccessType } from '../../core/requests/success.ts';
import type { ResultAction, Thunk } from '../../core/requests/types.ts';
import type { Cursor } from '../../markets/coins/types.ts';
import type { ExchangeCoinPair } from '../../markets/exchanges/types.ts';
import { selectIntegrationByIdThunk } from '../connections/selectors.ts';
import type { Credentials } from '../connections/types.ts';
import type { ConnectionPair } from './keys.ts';
import { ORDER_TYPES, type OrderPreview, types } from './types.ts';

/**
 * In the order addresses these three are joined as coin, base coin, exchange; swapping the first
 * two would name the opposite pair.
 */
interface ExchangePair {
  baseCoinId: string;
  coinId: string;
  exchangeId: string;
}
interface NewOrder extends ExchangePair {
  credentials: Credentials;
  quantity: number;
  side: string;
}

// Three of these reads carry the credentials in their query: the server wants it so. Their addresses are never logged.

export const cancelOrder =
  ({ baseCoinId, coinId, connectionId, orderId }: ConnectionPair & { orderId: string }): Thunk<Promise<ResultAction>> =>
  (dispatch, getState) => {
    // The caller passes only the connection's id; credentials and exchange come from the store at
    // the time of dispatch.
    const { credentials, exchangeId } = selectIntegrationByIdThunk(getState())({ connectionId }) ?? {};
    return dispatch(
      createPlatformRSAA({
        endpoint: pathOf`/api/v1/trading/${coinId}-${baseCoinId}-${exchangeId}/orders/${orderId}`,
        method: 'DELETE',
        body: credentials,
        types: [types.CANCEL_ORDER_REQUEST, types.CANCEL_ORDER_SUCCESS, types.CANCEL_ORDER_FAILURE],
      }),
    );
  };

/**
 * A market order has no price field; the type in the body tells the server which kind it is. The
 * credentials travel in the body beside the order.
 */
export const createMarketOrder = ({ baseCoinId, coinId, credentials, exchangeId, quantity, side }: NewOrder) =>
  createPlatformRSAA({
    endpoint: pathOf`/api/v1/trading/${coinId}-${baseCoinId}-${exchangeId}/orders`,
    method: 'POST',
    body: { quantity, side, type: ORDER_TYPES.MARKET, ...credentials },
    types: [types.CREATE_MARKET_ORDER_REQUEST, types.CREATE_MARKET_ORDER_SUCCESS, types.CREATE_MARKET_ORDER_FAILURE],
  });

/**
 * Posts to the same address as a market order; what differs is the type and the price, which is
 * required here.
 */
export const createLimitOrder = ({
  baseCoinId,
  coinId,
  credentials,
  exchangeId,
  price,
  quantity,
  side,
}: NewOrder & { price: number }) =>
  createPlatformRSAA({
    endpoint: pathOf`/api/v1/trading/${coinId}-${baseCoinId}-${exchangeId}/orders`,
    method: 'POST',
    body: { price, quantity, side, type: ORDER_TYPES.LIMIT, ...credentials },
    types: [types.CREATE_LIMIT_ORDER_REQUEST, types.CREATE_LIMIT_ORDER_SUCCESS, types.CREATE_LIMIT_ORDER_FAILURE],
  });

/**
 * The connectionId is not sent to the server. It goes with coinId into the success action, so that
 * the balance can be matched to its connection, and the credentials are left out of those
 * parameters.
 */
export const getAvailableBalance = ({
  coinId,
  connectionId,
  credentials,
  exchangeId,
}: {
  coinId: string;
  connectionId: string;
  credentials: Credentials;
  exchangeId: string;
}) =>
  createPlatformRSAA<{ balance: { balance: number } }>({
    endpoint: pathOf`/api/v1/trading/${coinId}-${exchangeId}/available-balance`,
    query: credentials,
    types: [
      types.GET_ACCOUNT_BALANCE_REQUEST,
      mergeRSAASuccessType(types.GET_ACCOUNT_BALANCE_SUCCESS, { requestParams: { coinId, connectionId } }),
      types.GET_ACCOUNT_BALANCE_FAILURE,
    ],
  });

/**
 * Takes the same fields as an order but places none: it asks order-preview, with everything in the
 * query. The price is optional, so one function serves market and limit orders. On success the
 * feeCoin inside the preview is normalized by the coin schema.
 */
export const getOrderPreview = ({
  baseCoinId,
  coinId,
  credentials,
  exchangeId,
  price,
  quantity,
  side,
}: NewOrder & { price?: number }) =>
  createPlatformRSAA<{ orderPreview: OrderPreview }>({
    endpoint: pathOf`/api/v1/trading/${coinId}-${baseCoinId}-${exchangeId}/order-preview`,
    query: { ...credentials, price, quantity, side },
    types: [
      types.GET_ORDER_PREVIEW_REQUEST,
      normalizeRSAASuccessType(types.GET_ORDER_PREVIEW_SUCCESS, { orderPreview: { feeCoin: coin } }),
      types.GET_ORDER_PREVIEW_FAILURE,
    ],
  });

/**
 * Loads one page of a pair's orders. Without a cursor the query has no next position, which asks
 * for the first page. The cursor is repeated in requestParams, so a handler can tell a first page
 * from a following one.
 */
export const getOrders =
  ({ baseCoinId, coinId, connectionId, cursor }: ConnectionPair & { cursor?: Cursor }): Thunk<Promise<ResultAction>> =>
  (dispatch, getState) => {
    const { credentials, exchangeId } = selectIntegrationByIdThunk(getState())({ connectionId }) ?? {};
    return dispatch(
      createPlatformRSAA({
        endpoint: pathOf`/api/v1/trading/${coinId}-${baseCoinId}-${exchangeId}/orders`,
        query: { cursor: cursor?.next, ...credentials },
        types: [
          types.GET_ORDERS_REQUEST,
          normalizeRSAASuccessType(
            types.GET_ORDERS_SUCCESS,
            { results: orderList },
            { requestParams: { baseCoinId, coinId, connectionId, cursor } },
          ),
          types.GET_ORDERS_FAILURE,
        ],
      }),
    );
  };

/**
 * A search term takes precedence over paging: with both searchTerm and cursor given, the query
 * holds baseCoinId and searchTerm, and the cursor is dropped. The term is passed on with the
 * success, so found pairs can be told from the paged list.
 */
interface TradingPairsQuery {
  baseCoinId?: string;
  coinId: string;
  cursor?: Cursor;
  searchTerm?: string;
}

/** The pairs on which a coin can be traded through a connection: page by page, or those that a search finds. */
export const getTradingCoinPairs = ({ baseCoinId, coinId, cursor, searchTerm }: TradingPairsQuery) =>
  createPlatformRSAA<{ results: ExchangeCoinPair[]; cursor: Cursor }>({
    endpoint: pathOf`/api/v1/trading/coins/${coinId}`,
    query: searchTerm ? { baseCoinId, searchTerm } : { baseCoinId, cursor: cursor?.next },
    types: [
      types.GET_PAIRS_REQUEST,
      normalizeRSAASuccessType(
        types.GET_PAIRS_SUCCESS,
        { results: exchangeCoinPairList },
        { requestParams: { baseCoinId, coinId, searchTerm } },
      ),
      types.GET_PAIRS_FAILURE,
    ],
  });
