import { createReducer } from '../createReducer.ts';
import { types } from './types.ts';

/** The promo code that came with a link, kept until its user may redeem it. */
export interface State {
  code: string;
  /** Milliseconds; 0 before the first code. */
  lastCodeUpdateTimestamp: number;
}

export const initialState: State = { code: '', lastCodeUpdateTimestamp: 0 };

export const reducer = createReducer<State>(initialState, {
  [types.UPDATE_PROMO_CODE]: (_state, { payload }) => ({
    code: payload.code,
    lastCodeUpdateTimestamp: payload.timestamp,
  }),
});
