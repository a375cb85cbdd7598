import { types as auth } from '../../core/auth/types.ts';
import { createReducer } from '../../core/createReducer.ts';
import { concatUniq } from '../../core/data.ts';
import type { Action } from '../../core/requests/types.ts';
import { types as settings } from '../../core/settings/types.ts';
import { types as metrics } from '../metrics/types.ts';
import { types as signalTeams } from '../signalTeams/types.ts';
import { denormalizeSignal } from './entities.ts';
import { type FeedCursor, type Signal, types } from './types.ts';

export interface State {
  signalsMap: Record<string, Signal>;
  /** The user's own feed, in its order; so are the lists by coin and team. */
  signalIds: string[];
  cursor: FeedCursor;
  signalIdsByCoinId: Record<string, string[]>;
  cursorsByCoinId: Record<string, FeedCursor>;
  signalIdsByTeamId: Record<string, string[]>;
  cursorsByTeamId: Record<string, FeedCursor>;
  teamsWithNoSignals: string[];
  unreadFeedCount: number;
}

export const initialState: State = {
  signalsMap: {},
  signalIds: [],
  cursor: {},
  signalIdsByCoinId: {},
  cursorsByCoinId: {},
  signalIdsByTeamId: {},
  cursorsByTeamId: {},
  teamsWithNoSignals: [],
  unreadFeedCount: 0,
};

function takeSignals(state: State, { payload }: Action): State {
  const entities = payload?.normalized?.entities;
  const found = Object.values<Record<string, unknown>>(entities?.signals ?? {});
  if (!found.length) return state;
  const signals = found.map((record) => [record.id, denormalizeSignal(record, entities)]);
  return { ...state, signalsMap: { ...state.signalsMap, ...Object.fromEntries(signals) } };
}

const idsOf = ({ payload }: Action): string[] => payload.normalized?.result?.results ?? [];
const extend = (held: string[] | undefined, { payload }: Action, ids: string[]) =>
  payload.requestParams.appendToFeed ? concatUniq(held, ids) : ids;

const takeCount = (state: State, { payload }: Action): State => ({
  ...state,
  unreadFeedCount: payload?.unreadFeedCount ?? 0,
});

export const reducer = createReducer<State>(initialState, {
  [auth.CLEAR_USER_DATA]: () => initialState,
  [settings.REFRESH_DEVICE]: () => initialState,
  [types.GET_SIGNAL_BY_ID_SUCCESS]: takeSignals,
  [types.UPDATE_SIGNAL_RATING_SUCCESS]: takeSignals,
  [signalTeams.CREATE_SIGNAL_SUCCESS]: takeSignals,
  [signalTeams.UPDATE_SIGNAL_SUCCESS]: takeSignals,
  [metrics.GET_METRICS_SIGNALS_SUCCESS]: takeSignals,
  [types.GET_COIN_SIGNALS_SUCCESS]: (state, action) => {
    const { coinId } = action.payload.requestParams;
    return {
      ...takeSignals(state, action),
      cursorsByCoinId: { ...state.cursorsByCoinId, [coinId]: action.payload.cursor ?? {} },
      signalIdsByCoinId: {
        ...state.signalIdsByCoinId,
        [coinId]: extend(state.signalIdsByCoinId[coinId], action, idsOf(action)),
      },
    };
  },
  [types.GET_SIGNALS_SUCCESS]: (state, action) => ({
    ...takeSignals(state, action),
    cursor: action.payload.cursor ?? {},
    signalIds: extend(state.signalIds, action, idsOf(action)),
  }),
  [types.GET_SIGNALS_BY_TEAM_ID_SUCCESS]: (state, action) => {
    const { cursor, totalCount, requestParams } = action.payload;
    const { start, teamId } = requestParams;
    const ids = idsOf(action);
    const held = state.signalIdsByTeamId[teamId];
    const next = start + ids.length;
    const byOffset = start === undefined ? {} : { next, hasMore: next < totalCount, totalCount };
    const others = state.teamsWithNoSignals.filter((id) => id !== teamId);
    return {
      ...takeSignals(state, action),
      cursorsByTeamId: { ...state.cursorsByTeamId, [teamId]: cursor ?? byOffset },
      signalIdsByTeamId: { ...state.signalIdsByTeamId, [teamId]: extend(held, action, ids) },
      teamsWithNoSignals: ids.length || held?.length ? others : [...others, teamId],
    };
  },
  [types.RESET_SIGNAL_COUNT]: takeCount,
  [types.SIGNAL_COUNT_SUCCESS]: takeCount,
});
