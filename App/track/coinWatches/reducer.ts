import { types as auth } from '../../core/auth/types.ts';
import { createReducer } from '../../core/createReducer.ts';
import { keyBy } from '../../core/data.ts';
import type { Action } from '../../core/requests/types.ts';
import { types as settings } from '../../core/settings/types.ts';
import { REHYDRATE } from '../../core/store/persistence.ts';
import { types as portfolios } from '../portfolios/types.ts';
import {
  type CoinWatch,
  type CoinWatchData,
  coinWatchDataInitialState,
  type Position,
  pnlSortDirections,
  types,
} from './types.ts';

export interface State {
  byPortfolioId: Record<string, CoinWatchData>;
  hasErrored: boolean;
  isLoading: boolean;
  /** By portfolio id, the turn of the latest request of this run that has shaped its list. */
  turns: Record<string, number>;
  /** By portfolio id, whether its list could not be read in this run, and has not come since. */
  failures: Record<string, boolean>;
  /** Of the profit-and-loss list, in every portfolio. */
  pnlSortDirection: pnlSortDirections;
}

export const initialState: State = {
  byPortfolioId: {},
  hasErrored: false,
  isLoading: false,
  turns: {},
  failures: {},
  pnlSortDirection: pnlSortDirections.ASCENDING,
};

const loaded = { isLoading: false, hasErrored: false };
const start = (state: State): State => ({ ...state, isLoading: true, hasErrored: false });

const without = (state: State, portfolioId: string): State => {
  const { [portfolioId]: _, ...byPortfolioId } = state.byPortfolioId;
  return { ...state, byPortfolioId };
};

const put = (state: State, portfolioId: string, data: Partial<CoinWatchData>): State => ({
  ...state,
  byPortfolioId: {
    ...state.byPortfolioId,
    [portfolioId]: { ...coinWatchDataInitialState, ...state.byPortfolioId[portfolioId], ...data },
  },
});

const takeTurn = (state: State, portfolioId: string, { turn = state.turns[portfolioId] ?? 0 } = {}): State => ({
  ...state,
  turns: { ...state.turns, [portfolioId]: turn },
});

/** Every answer holds the portfolio's complete list. One that a later request has overtaken tells of the past. */
function storeWatches(before: State, { payload, meta }: Action): State {
  if (meta?.turn < (before.turns[payload.portfolioId] ?? 0)) return { ...before, ...loaded };
  const state = takeTurn(before, payload.portfolioId, meta);
  // Nobody can draw or price a watch whose coin the server has struck off its list.
  const coinWatches = ((payload.coinWatches ?? []) as CoinWatch[]).filter((coinWatch) => coinWatch?.coin);
  const positions: Record<string, Position> = {};
  for (const { coin, position } of coinWatches) if (position) positions[coin.id] = position;
  return {
    ...put(state, payload.portfolioId, {
      coinWatchIds: [...coinWatches].sort((a, b) => a.order - b.order).map(({ id }) => id),
      coinWatchMap: keyBy(coinWatches, 'id'),
      positions,
      isKnown: true,
    }),
    failures: { ...state.failures, [payload.portfolioId]: false },
    ...loaded,
  };
}

/** 404: the portfolio was deleted elsewhere. */
const fail = (state: State, { payload, meta }: Action): State => ({
  ...(payload?.status === 404 ? without(state, meta?.portfolioId) : state),
  isLoading: false,
  hasErrored: true,
});

export const reducer = createReducer<State>(initialState, {
  // What was under way when the app ended is over.
  [REHYDRATE]: (state, { key, payload }) =>
    key === 'root' && payload?.coinWatches
      ? { ...state, ...payload.coinWatches, ...loaded, turns: {}, failures: {} }
      : state,
  [settings.REFRESH_DEVICE]: () => initialState,
  [auth.CLEAR_USER_DATA]: () => initialState,

  [portfolios.GET_PORTFOLIOS_SUCCESS]: (state, { payload }) => ({
    ...state,
    byPortfolioId: Object.fromEntries(
      ((payload.results ?? []) as { id: string }[]).map(({ id }) => [
        id,
        { ...coinWatchDataInitialState, ...state.byPortfolioId[id] },
      ]),
    ),
  }),
  [portfolios.GET_PORTFOLIO_SUCCESS]: (state, { payload }) => put(state, payload.portfolio.id, {}),
  [portfolios.DELETE_PORTFOLIO_SUCCESS]: (state, { payload }) => without(state, payload.id),

  [types.CREATE_WATCH_REQUEST]: start,
  [types.DELETE_WATCH_REQUEST]: start,
  [types.GET_WATCHES_REQUEST]: start,
  [types.PUT_WATCH_REQUEST]: start,
  [types.CREATE_WATCH_SUCCESS]: storeWatches,
  [types.DELETE_WATCH_SUCCESS]: storeWatches,
  [types.GET_WATCHES_SUCCESS]: storeWatches,
  [types.PUT_WATCH_SUCCESS]: storeWatches,
  [types.CREATE_WATCH_FAILURE]: fail,
  [types.DELETE_WATCH_FAILURE]: fail,
  [types.GET_WATCHES_FAILURE]: (state, action) => ({
    ...fail(state, action),
    failures: { ...state.failures, [action.meta?.portfolioId]: true },
  }),
  [types.PUT_WATCH_FAILURE]: fail,

  [types.SET_CUSTOM_SORT_ORDER]: (before, { payload, meta }) => {
    const state = takeTurn(before, payload.portfolioId, meta);
    const ids: string[] = payload.sortedCoinWatchIds;
    const held = state.byPortfolioId[payload.portfolioId]?.coinWatchMap ?? {};
    const coinWatches = ids.flatMap((id, order) => {
      const coinWatch = held[id];
      return coinWatch ? [{ ...coinWatch, order }] : [];
    });
    return put(state, payload.portfolioId, { coinWatchIds: ids, coinWatchMap: keyBy(coinWatches, 'id') });
  },
  [types.UPDATE_PNL_SORT_DIRECTION]: (state) => ({
    ...state,
    pnlSortDirection:
      state.pnlSortDirection === pnlSortDirections.ASCENDING
        ? pnlSortDirections.DESCENDING
        : pnlSortDirections.ASCENDING,
  }),
});
