/*
 * Builds a store whose requests end at a function that the test supplies. Actions run through a
 * short chain of the app's middlewares and then the real root reducer, and a recorder at the end
 * of the chain keeps a list of them. The app is configured and the transport injected before the
 * store is handed out, so a test can send requests at once.
 */
import { applyMiddleware, legacy_createStore, type Middleware } from 'redux';
import { configureApp, injectCustomFetch } from '../config/actions.ts';
import {
  customFetchMiddleware,
  deviceRegistrationMiddleware,
  refreshVellarinTokenHeaderMiddleware,
} from '../registration/middleware.ts';
import { requestExecutor } from '../requests/executor.ts';
import type { Action, AppMiddleware, Dispatch, Transport } from '../requests/types.ts';
import { type RootState, rootReducer } from './rootReducer.ts';
import { thunkMiddleware } from './thunkMiddleware.ts';

/** For tests: the real reducers and request middlewares on a made-up network; `actions` are those that reducers saw. */
export function createTestStore(transport: Transport) {
  const actions: Action[] = [];
  const record: AppMiddleware = () => (next) => (action) => {
    actions.push(action);
    return next(action);
  };
  // `record` must stay last: further up it would also note actions that a later middleware holds
  // back or replaces.
  const chain = [
    thunkMiddleware,
    customFetchMiddleware,
    deviceRegistrationMiddleware,
    requestExecutor,
    refreshVellarinTokenHeaderMiddleware,
    record,
  ];
  const store = legacy_createStore(rootReducer, applyMiddleware(...(chain as Middleware[])));
  const dispatch = store.dispatch as Dispatch;
  // These two set-up actions take the same chain, so `actions` need not be empty when a test
  // begins.
  dispatch(configureApp({ platformApiUrl: 'https://platform.test' }));
  dispatch(injectCustomFetch((address, options) => transport(address, options)));
  return { dispatch, getState: store.getState as () => RootState, subscribe: store.subscribe, actions };
}

/** An answer with JSON. */
export const answer = (body: unknown, status = 200, headers?: Record<string, string>) =>
  new Response(body === undefined ? null : JSON.stringify(body), { status, headers });

/** A tracker token of somebody with these roles. */
export const tokenOf = (...roles: string[]) => `header.${btoa(JSON.stringify({ roles }))}.signature`;
