import { unasked } from '../../core/requests/exchange.ts';
import type { ResultAction, Thunk } from '../../core/requests/types.ts';
import { getCoinPriceMatrix } from '../../markets/coins/actions.ts';
import { getOrderbook } from '../../markets/orderbooks/actions.ts';
import type { OrderbookResults } from '../../markets/orderbooks/types.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';

/** Asks for a pair's orders, and for the price that stands between them. Tells how it went with the orders. */
export const loadBook =
  (pair: OrderbookResults['requestParams']): Thunk<Promise<ResultAction<OrderbookResults>>> =>
  (dispatch) => {
    void dispatch(unasked(getCoinPriceMatrix({ pairIds: [getCoinPairId(pair)] })));
    return dispatch(getOrderbook(pair));
  };
