import { createReducer } from '../../core/createReducer.ts';
import { types, type WireInstructions } from './types.ts';

export interface State {
  /** By currency. */
  instructionsMap: Record<string, WireInstructions>;
  /** The currencies that the user's region can deposit by wire. */
  supportedDepositFiats: string[];
}

export const initialState: State = { instructionsMap: {}, supportedDepositFiats: [] };

export const reducer = createReducer<State>(initialState, {
  [types.GET_FIAT_DEPOSIT_INSTRUCTIONS_SUCCESS]: (state, { payload, meta }) => ({
    ...state,
    instructionsMap: { ...state.instructionsMap, [meta.ticker]: payload?.result },
  }),
  [types.GET_WIRE_SUPPORTED_DEPOSIT_FIAT_SUCCESS]: (state, { payload }) => ({
    ...state,
    supportedDepositFiats: payload?.result ?? [],
  }),
  [types.CLEAR_WIRE_DEPOSIT_STATE]: () => initialState,
});
