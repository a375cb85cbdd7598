import { createReducer } from '../../core/createReducer.ts';
import type { Action } from '../../core/requests/types.ts';
import { types as coinWatches } from '../../track/coinWatches/types.ts';
import { types as portfolios } from '../../track/portfolios/types.ts';
import { types as trading } from '../../track/trading/types.ts';
import { types as coinSearch } from '../coinSearch/types.ts';
import { types as coins } from '../coins/types.ts';
import { types as feed } from '../feed/types.ts';
import { type CoinPriceMatrix, DAY_OFFSET_DURATION, type PriceFields, type PriceMap } from './types.ts';

export interface State {
  /** The coin in which the server quotes every price matrix. */
  exchangeCurrencyCoinId: string;
  exchangeCurrencySymbol: string;
  prices: PriceMap;
  /** Earlier prices, by how long ago as an ISO duration. */
  pricesByOffset: Record<string, PriceMap>;
}

export const initialState: State = {
  exchangeCurrencyCoinId: '',
  exchangeCurrencySymbol: '',
  prices: {},
  pricesByOffset: {},
};

/** Gives the same map when nothing changes, so that nothing is worked out again. */
function merge(held: PriceMap, news: PriceMap | undefined): PriceMap {
  if (!news) return held;
  for (const pairId in news) {
    if (held[pairId] !== news[pairId]) return { ...held, ...news };
  }
  return held;
}

const mergeNow = (state: State, news: PriceMap | undefined): State => {
  const prices = merge(state.prices, news);
  return prices === state.prices ? state : { ...state, prices };
};

function mergeEarlier(state: State, offset: string, news: PriceMap | undefined): State {
  const held = state.pricesByOffset[offset];
  const prices = merge(held ?? {}, news);
  if (!news || prices === held) return state;
  return { ...state, pricesByOffset: { ...state.pricesByOffset, [offset]: prices } };
}

function mergeMatrix(state: State, { payload }: Action): State {
  const fields = payload as PriceFields | undefined;
  const matrix: CoinPriceMatrix | undefined = fields?.coinPriceMatrix;
  const merged = mergeEarlier(
    mergeNow(state, matrix?.prices),
    DAY_OFFSET_DURATION,
    (fields?.coinPriceMatrix24h ?? fields?.coinPriceMatrix24)?.prices,
  );
  if (!matrix?.exchangeCurrencyCoinId) return merged;
  const { exchangeCurrencyCoinId, exchangeCurrencySymbol } = matrix;
  const isKnown =
    exchangeCurrencyCoinId === merged.exchangeCurrencyCoinId &&
    exchangeCurrencySymbol === merged.exchangeCurrencySymbol;
  return isKnown ? merged : { ...merged, exchangeCurrencyCoinId, exchangeCurrencySymbol };
}

export const reducer = createReducer<State>(initialState, {
  [feed.EVENT_MESSAGE]: (state, { payload }) =>
    payload?.type === 'burp' ? mergeNow(state, { [payload.coinPairId]: payload.price }) : state,

  [coins.COIN_PRICES_GET_SUCCESS]: mergeMatrix,
  [coinSearch.SEARCH_SUCCESS]: mergeMatrix,
  [coinSearch.LOAD_MORE_SUCCESS]: mergeMatrix,
  [coinWatches.CREATE_WATCH_SUCCESS]: mergeMatrix,
  [coinWatches.DELETE_WATCH_SUCCESS]: mergeMatrix,
  [coinWatches.GET_WATCHES_SUCCESS]: mergeMatrix,
  [coinWatches.PUT_WATCH_SUCCESS]: mergeMatrix,

  [coins.COIN_PRICES_WITH_OFFSET_GET_SUCCESS]: (state, { payload }) =>
    mergeEarlier(
      mergeNow(state, payload.coinPriceMatrixNow?.prices),
      payload.requestParams.offset,
      payload.coinPriceMatrixThen?.prices,
    ),
  [trading.GET_ORDER_PREVIEW_SUCCESS]: (state, { payload }) =>
    mergeNow(state, payload.orderPreview?.coinPriceMatrix?.prices),
  [portfolios.GET_TRANSACTIONS_SUCCESS]: (state, { payload }) => mergeNow(state, payload.coinPriceMatrix?.prices),
});
