/*
 * Keeps what the exchange has told about earning: the user's setting, the rate tiers and what the
 * coins have earned. Reading the setting and changing it end in the same handler, so the latest
 * answer stands. A sign-in drops what is personal, a logout drops the rates too.
 */
import { types as authTypes } from '../../core/auth/types.ts';
import { createReducer, type Handlers } from '../../core/createReducer.ts';
import { keyBy } from '../../core/data.ts';
import { signIns } from '../../core/sessions/signIns.ts';
import { type AccruedYieldRecord, types, type YieldRateTier } from './types.ts';

/** Null: not told yet. */
export interface State {
  /** The user lets his balances earn. */
  userEnabled: boolean | null;
  /**
   * Empty instead of null until the rates come, so readers test the length.
   */
  rateTiers: YieldRateTier[];
  /** By coin. */
  accrued: Record<string, AccruedYieldRecord> | null;
}

export const initialState: State = { userEnabled: null, rateTiers: [], accrued: null };

/**
 * A missing `enabled` becomes false, never null: null is left to mean that no answer has come.
 */
const keepSetting: Handlers<State>[string] = (state, { payload }) => ({
  ...state,
  userEnabled: !!payload?.result?.enabled,
});

/** The rates are everybody's: the offer that follows a sign-in would promise 0 %. */
const forgetPerson: Handlers<State>[string] = ({ rateTiers }) => ({ ...initialState, rateTiers });

export const reducer = createReducer<State>(initialState, {
  [types.GET_USER_YIELD_SETTINGS_SUCCESS]: keepSetting,
  [types.UPDATE_USER_YIELD_SETTINGS_SUCCESS]: keepSetting,
  [types.GET_YIELD_RATES_SUCCESS]: (state, { payload }) => ({ ...state, rateTiers: payload?.result ?? [] }),
  [types.GET_YIELD_PAYMENTS_TOTAL_SUCCESS]: (state, { payload }) => ({
    ...state,
    accrued: keyBy(payload?.result, 'coin'),
  }),
  ...Object.fromEntries([...signIns].map((type) => [type, forgetPerson])),
  [authTypes.AUTH_LOGOUT_SUCCESS]: () => initialState,
});
