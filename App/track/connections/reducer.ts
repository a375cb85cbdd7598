import { createReducer } from '../../core/createReducer.ts';
import { concatUniq } from '../../core/data.ts';
import type { Action } from '../../core/requests/types.ts';
import { types as settings } from '../../core/settings/types.ts';
import { REHYDRATE } from '../../core/store/persistence.ts';
import { types as portfolios } from '../portfolios/types.ts';
import { type ExchangeConnection, type SyncParams, types } from './types.ts';

export interface State {
  /** By connection id. They live on this device alone, in the encrypted store. */
  connections: Record<string, ExchangeConnection>;
  hasErrored: boolean;
  isLoading: boolean;
  /** Removed since the app started: the late answer to a sync must not bring their keys back. */
  removedIds: string[];
  /** Of this run, by connection id: the turn of the sync that its keys, name and options are from. */
  turns: Record<string, number>;
  /** Of this run, by connection and portfolio id: the turn in which the one was taken out of the other. */
  cuts: Record<string, Record<string, number>>;
}

const ofThisRun = { removedIds: [], turns: {}, cuts: {} };
export const initialState: State = { connections: {}, hasErrored: false, isLoading: false, ...ofThisRun };

const loaded = { isLoading: false, hasErrored: false };
const start = (state: State): State => ({ ...state, isLoading: true, hasErrored: false });

const remove = (state: State, connectionId: string): State => {
  if (!state.connections[connectionId]) return state;
  const { [connectionId]: _, ...connections } = state.connections;
  return { ...state, connections };
};

const setPortfolios = (state: State, connectionId: string, portfolioIds: string[]): State => {
  const connection = state.connections[connectionId];
  if (!connection) return state;
  return { ...state, connections: { ...state.connections, [connectionId]: { ...connection, portfolioIds } } };
};

const removePortfolio = (state: State, connectionId: string, portfolioId: string): State => {
  const held = state.connections[connectionId]?.portfolioIds ?? [];
  if (!held.includes(portfolioId)) return state;
  return setPortfolios(
    state,
    connectionId,
    held.filter((id) => id !== portfolioId),
  );
};

/** Late answers to syncs that were asked for before do not link them again. */
const cut = (state: State, connectionId: string, portfolioIds: string[], turn: number): State => ({
  ...state,
  cuts: {
    ...state.cuts,
    [connectionId]: { ...state.cuts[connectionId], ...Object.fromEntries(portfolioIds.map((id) => [id, turn])) },
  },
});

/** The first success stores a connection. Later ones renew it, save for what was chosen about its first import. */
function store(state: State, { payload, meta }: Action): State {
  const params: Omit<SyncParams, 'portfolioId'> & { portfolioId?: string } = payload.requestParams;
  if (state.removedIds.includes(params.connectionId)) return { ...state, ...loaded };
  const held = state.connections[params.connectionId];
  const isCut = meta.turn < (state.cuts[params.connectionId]?.[params.portfolioId ?? ''] ?? 0);
  const portfolioIds = concatUniq(held?.portfolioIds, params.portfolioId && !isCut ? [params.portfolioId] : []);
  // One connection syncs several portfolios side by side: an overtaken answer still tells of its own.
  if (held && meta.turn < (state.turns[held.id] ?? 0))
    return { ...setPortfolios(state, held.id, portfolioIds), ...loaded };
  const { importPastTransactions, removeExistingTransactions } = held ?? params;
  const connection: ExchangeConnection = {
    createdAt: held?.createdAt ?? meta.receivedAt,
    credentials: params.credentials,
    exchangeId: params.exchangeId,
    dateLastSynced: meta.receivedAt,
    enableTrading: Boolean(params.enableTrading),
    id: params.connectionId,
    name: params.connectionName,
    portfolioIds,
    reconcileBalances: Boolean(params.reconcileBalances),
    syncTransfers: Boolean(params.syncTransfers),
    importPastTransactions: Boolean(importPastTransactions),
    removeExistingTransactions: Boolean(removeExistingTransactions),
  };
  return {
    ...state,
    ...loaded,
    connections: { ...state.connections, [connection.id]: connection },
    turns: { ...state.turns, [connection.id]: meta.turn },
  };
}

/** 404: the portfolio is gone, and with the last one the connection and its keys. */
function fail(state: State, { payload, meta }: Action): State {
  const failed: State = { ...state, isLoading: false, hasErrored: true };
  if (payload?.status !== 404 || !meta?.portfolioId) return failed;
  const left = removePortfolio(failed, meta.connectionId, meta.portfolioId);
  const isLast = left !== failed && !left.connections[meta.connectionId]?.portfolioIds.length;
  return isLast ? remove(left, meta.connectionId) : left;
}

export const reducer = createReducer<State>(initialState, {
  // What was under way when the app ended is over.
  [REHYDRATE]: (state, { key, payload }) =>
    key === 'secureRoot' && payload ? { ...state, ...payload, ...loaded, ...ofThisRun } : state,
  [settings.REFRESH_DEVICE]: (state) => ({ ...state, ...loaded }),
  [portfolios.DELETE_PORTFOLIO_SUCCESS]: (state, { payload }) =>
    Object.keys(state.connections).reduce(
      (left, id) => cut(removePortfolio(left, id, payload.id), id, [payload.id], Number.POSITIVE_INFINITY),
      state,
    ),

  [types.SYNC_TRANSACTIONS_REQUEST]: start,
  [types.VERIFY_TRADING_REQUEST]: start,
  [types.SYNC_TRANSACTIONS_SUCCESS]: store,
  [types.VERIFY_TRADING_SUCCESS]: store,
  [types.SYNC_TRANSACTIONS_FAILURE]: fail,
  [types.VERIFY_TRADING_FAILURE]: (state) => ({ ...state, isLoading: false, hasErrored: true }),

  [types.REMOVE_ALL_INTEGRATIONS]: ({ connections, removedIds }) => ({
    ...initialState,
    removedIds: concatUniq(removedIds, Object.keys(connections)),
  }),
  [types.REMOVE_INTEGRATION]: (state, { payload: { connectionId } }) => ({
    ...remove(state, connectionId),
    removedIds: concatUniq(state.removedIds, [connectionId]),
  }),
  [types.REMOVE_INTEGRATION_PORTFOLIOS]: (state, { payload: { connectionId }, meta }) => {
    const held = state.connections[connectionId]?.portfolioIds ?? [];
    return cut(setPortfolios(state, connectionId, []), connectionId, held, meta.turn);
  },
  [types.REMOVE_PORTFOLIO_FROM_INTEGRATION]: (state, { payload: { connectionId, portfolioId }, meta }) =>
    cut(removePortfolio(state, connectionId, portfolioId), connectionId, [portfolioId], meta.turn),
});
