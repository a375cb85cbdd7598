import { createReducer } from '../../core/createReducer.ts';
import { type OrderbookResults, types } from './types.ts';

/** One book at a time: the last that arrived, whatever pair it belongs to. */
export interface State {
  isLoading: boolean;
  hasErrored: boolean;
  results: Partial<OrderbookResults>;
}

export const initialState: State = { isLoading: false, hasErrored: false, results: {} };

export const reducer = createReducer<State>(initialState, {
  [types.ORDERBOOK_GET_REQUEST]: (state) => ({ ...state, isLoading: true, hasErrored: false }),
  [types.ORDERBOOK_GET_SUCCESS]: (_, { payload }) => ({ isLoading: false, hasErrored: false, results: payload }),
  [types.ORDERBOOK_GET_FAILURE]: (state) => ({ ...state, isLoading: false, hasErrored: true }),
});
