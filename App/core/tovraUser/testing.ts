import { applyMiddleware, createStore, type Middleware } from 'redux';
import { requestExecutor } from '../requests/executor.ts';
import { refreshTovraTokenMiddleware } from '../requests/tokenRefresh.ts';
import type { Dispatch } from '../requests/types.ts';
import { type RootState, rootReducer } from '../store/rootReducer.ts';
import { thunkMiddleware } from '../store/thunkMiddleware.ts';

// For tests only.

/** A token that carries these claims. */
export const tokenOf = (claims: object) => `head.${btoa(JSON.stringify(claims))}.signature`;

type Changes = { [Slice in keyof RootState]?: Partial<RootState[Slice]> };

/** A whole state, as after a first start, with these fields changed. */
export function stateOf(changes: Changes = {}): RootState {
  const state = rootReducer(undefined, { type: 'init' });
  const slices = Object.entries(changes).map(([slice, fields]) => [
    slice,
    { ...(state as Record<string, object>)[slice], ...fields },
  ]);
  return { ...state, ...Object.fromEntries(slices) };
}

/** The real reducers behind the exchange's own middlewares; `log` holds the type of each action that reached them. */
export function storeOf(changes: Changes = {}) {
  const log: string[] = [];
  const record: Middleware = () => (next) => (action) => {
    log.push((action as { type: string }).type);
    return next(action);
  };
  const store = createStore(
    rootReducer,
    stateOf(changes) as never,
    applyMiddleware(...([refreshTovraTokenMiddleware, thunkMiddleware, requestExecutor, record] as Middleware[])),
  );
  return { dispatch: store.dispatch as unknown as Dispatch, getState: store.getState as () => RootState, log };
}

/** Stands in for the servers: each request waits until the test answers it. */
export function fakeServers() {
  const requests: {
    address: string;
    headers: Headers;
    body: unknown;
    answer: (json: unknown, status?: number) => void;
  }[] = [];
  const fetch = (address: string, options: RequestInit = {}) =>
    new Promise<Response>((resolve) => {
      requests.push({
        address,
        headers: new Headers(options.headers),
        body: options.body,
        answer: (json, status = 200) => resolve(new Response(JSON.stringify(json), { status })),
      });
    });
  return { requests, fetch, to: (path: string) => requests.filter(({ address }) => address.includes(path)) };
}
