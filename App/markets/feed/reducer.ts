import { createReducer } from '../../core/createReducer.ts';
import { types } from './types.ts';

type PingTimer = ReturnType<typeof setTimeout>;
/** Resolves to the open socket, or to nothing when the connection closed before it opened. */
export type PendingSocket = Promise<WebSocket | undefined>;

export interface State {
  /** As WebSocket numbers them: 0 connecting, 1 open, 2 closing, 3 closed. The socket's own state counts first. */
  readyState: number;
  /** There is never a second one: whoever comes while it connects waits for the same. */
  socket: WebSocket | PendingSocket | null;
  /** Outlives a connection: the next one announces these pairs anew. */
  setOfSubscribedCoinPairIds: ReadonlySet<string>;
  pingTimeout: PingTimer | null;
  pingDelayMs: number;
}

export const initialState: State = {
  readyState: 3,
  socket: null,
  setOfSubscribedCoinPairIds: new Set(),
  pingTimeout: null,
  pingDelayMs: 55_000,
};

// Sending and timers are the actions' work; `meta.pingTimeout` tells of a timer they started.
export const reducer = createReducer<State>(initialState, {
  [types.CONNECT]: (state, { payload, error }) => (error ? state : { ...state, readyState: 0, socket: payload.socket }),
  [types.EVENT_OPEN]: (state, { meta }) => ({ ...state, readyState: 1, pingTimeout: meta.pingTimeout }),
  [types.EVENT_MESSAGE]: (state, { meta }) => (meta?.pingTimeout ? { ...state, pingTimeout: meta.pingTimeout } : state),
  // A timer fires once: the next ping follows only after the server has spoken again.
  [types.PING]: (state) => ({ ...state, pingTimeout: null }),
  [types.EVENT_CLOSE]: (state) => ({ ...state, readyState: 3, socket: null, pingTimeout: null }),
  [types.SUBSCRIBE]: (state, { payload, meta }) => ({
    ...state,
    pingTimeout: meta.pingTimeout,
    setOfSubscribedCoinPairIds: new Set([...state.setOfSubscribedCoinPairIds, ...payload.coinPairIds]),
  }),
  [types.UNSUBSCRIBE]: (state, { payload }) => {
    const held = new Set(state.setOfSubscribedCoinPairIds);
    for (const id of payload.coinPairIds) held.delete(id);
    return { ...state, setOfSubscribedCoinPairIds: held, pingTimeout: held.size ? state.pingTimeout : null };
  },
});
