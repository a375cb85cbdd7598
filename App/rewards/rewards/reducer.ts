import { createReducer } from '../../core/createReducer.ts';
import { normalizeIsoDate } from '../../core/dates.ts';
import type { WalletTransaction } from '../../wallet/wallets/records.ts';
import { getTovraTransactionId } from '../../wallet/wallets/transactionId.ts';
import { type RewardTier, types } from './types.ts';

export interface State {
  /** Null until the exchange has told. */
  points: number | null;
  rewardTiers: RewardTier[];
  /** Newest first. */
  history: WalletTransaction[];
  /** When the oldest of them happened, in whole seconds: older ones are asked for by it. */
  historyCursor?: number;
}

export const initialState: State = { points: null, rewardTiers: [], history: [] };

/** The server tells again what happened at exactly the time that it is asked for. */
function follow(history: WalletTransaction[], page: WalletTransaction[]) {
  const known = new Set(history.map(getTovraTransactionId));
  const news = page.filter((entry) => !known.has(getTovraTransactionId(entry)));
  return news.length ? [...history, ...news] : history;
}

export const reducer = createReducer<State>(initialState, {
  [types.CLAIM_REWARD_SUCCESS]: (state, { payload }) => ({ ...state, points: payload?.result?.points ?? state.points }),
  [types.GET_REWARD_POINTS_SUCCESS]: (state, { payload }) => ({ ...state, points: payload?.result ?? 0 }),
  [types.GET_REWARD_TIERS_SUCCESS]: (state, { payload }) => ({ ...state, rewardTiers: payload?.result ?? [] }),
  [types.GET_REWARD_HISTORY_SUCCESS]: (state, { payload, meta }) => {
    const page: WalletTransaction[] = payload?.result ?? [];
    if (!page.length) return state;
    const history = follow(meta?.endTime ? state.history : [], page);
    const cursor = Math.floor(Date.parse(normalizeIsoDate(history.at(-1)?.time) ?? '') / 1000);
    return { ...state, history, historyCursor: cursor || state.historyCursor };
  },
});
