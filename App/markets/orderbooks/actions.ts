/*
 * Builds the request for one exchange's order book of a coin pair and attaches the pair to the
 * success action, so that readers can tell whose book is stored.
 */
import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { mergeRSAASuccessType } from '../../core/requests/success.ts';
import { type OrderbookResults, types } from './types.ts';

export const getOrderbook = ({ exchangeId, coinId, baseCoinId }: OrderbookResults['requestParams']) =>
  createPlatformRSAA<OrderbookResults>({
    endpoint: pathOf`/api/v1/exchanges/${exchangeId}/orderbook/${coinId}/${baseCoinId}`,
    types: [
      types.ORDERBOOK_GET_REQUEST,
      mergeRSAASuccessType(types.ORDERBOOK_GET_SUCCESS, { requestParams: { exchangeId, coinId, baseCoinId } }),
      types.ORDERBOOK_GET_FAILURE,
    ],
  });
