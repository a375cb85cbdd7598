import { createReducer } from '../../core/createReducer.ts';
import { types as settingsTypes } from '../../core/settings/types.ts';
import { types } from './types.ts';

export interface State {
  /** About what one unit of an exchange coin is worth, currencies included. */
  pricesInUSD: Record<string, number>;
}

export const initialState: State = { pricesInUSD: {} };

export const reducer = createReducer<State>(initialState, {
  [types.GET_COIN_VALUES_USD_SUCCESS]: (_state, { payload }) => {
    const coins: { id: string; approxUsdValue: number }[] = payload?.result ?? [];
    return { pricesInUSD: Object.fromEntries(coins.map(({ id, approxUsdValue }) => [id, approxUsdValue])) };
  },
  [settingsTypes.REFRESH_DEVICE]: () => initialState,
});
