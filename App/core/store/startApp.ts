import { request } from 'node:http';
import { buffer } from 'node:stream/consumers';
import { applyMiddleware, legacy_createStore, type Middleware } from 'redux';
import { onTestFinished, vi } from 'vitest';
import { type Running, start } from '../../../sandbox/app.ts';
import { configureApp, injectCustomFetch } from '../config/actions.ts';
import type { Action, AppMiddleware, Dispatch, Transport } from '../requests/types.ts';
import { getLoginStatus, loginWithTovra, loginWithTovraMFA } from '../tovraUser/actions.ts';
import { TOVRA_REGIONS } from '../tovraUser/enums.ts';
import { type Changes, stateOf } from '../tovraUser/testing.ts';
import { middleware } from './middleware.ts';
import { type RootState, rootReducer } from './rootReducer.ts';

// For tests only.

/**
 * The app as it runs, without its screens: its own reducers and middlewares. Only the network is made up, unless it leads
 * to a sandbox; `actions` are those that reducers saw.
 */
export function startApp(network: Transport = (address, options) => fetch(address, options), changes?: Changes) {
  const actions: Action[] = [];
  const record: AppMiddleware = () => (next) => (action) => {
    actions.push(action);
    return next(action);
  };
  const chain = applyMiddleware(...([...middleware, record] as Middleware[]));
  const store = legacy_createStore(rootReducer, stateOf(changes) as never, chain);
  const dispatch = store.dispatch as Dispatch;
  dispatch(configureApp({ platformApiUrl: 'https://platform.test' }));
  dispatch(injectCustomFetch((address, options) => network(address, options)));
  return { dispatch, getState: store.getState as () => RootState, subscribe: store.subscribe, actions };
}

/** The tests' own browser refuses to talk to another address than its page's. */
const networkTo =
  (sandbox: Running): Transport =>
  async (address, { method, headers, body }) => {
    const { pathname, search } = new URL(address);
    const form = body instanceof FormData ? new Response(body) : undefined;
    const type = form?.headers.get('content-type');
    const data = form ? Buffer.from(await form.arrayBuffer()) : (body as string | undefined);
    return new Promise((resolve, reject) => {
      const call = request(`${sandbox.url}${pathname}${search}`, {
        method,
        headers: { ...(headers as Record<string, string>), ...(type && { 'Content-Type': type }) },
      });
      call.on('response', (answer) =>
        buffer(answer).then(
          (read) =>
            resolve(
              new Response(read.length ? new Uint8Array(read) : null, {
                status: answer.statusCode,
                headers: answer.headers as Record<string, string>,
              }),
            ),
          reject,
        ),
      );
      call.on('error', () => reject(new Error('Network request failed')));
      call.end(data);
    });
  };

/** Its live prices, without a wire in between. */
const socketTo = ({ feed }: Running) =>
  class {
    onopen?: () => void;
    onmessage?: (event: { data: string }) => void;
    onclose?: () => void;
    private wire = { send: (data: string) => void setTimeout(() => this.onmessage?.({ data })) };
    constructor() {
      feed.open(this.wire);
      setTimeout(() => this.onopen?.());
    }
    send(text: string) {
      feed.receive(this.wire, text);
    }
    close() {
      feed.close(this.wire);
      setTimeout(() => this.onclose?.());
    }
  };

/** The app and a sandbox of its own, with one of its people signed in to the exchange. Both end with the test. */
export async function startWithSandbox({
  person,
  changes,
  ...options
}: { person?: string; changes?: Changes } & Parameters<typeof start>[0] = {}) {
  const sandbox = await start(options);
  vi.stubGlobal('WebSocket', socketTo(sandbox));
  onTestFinished(() => {
    vi.unstubAllGlobals();
    return sandbox.close();
  });
  const app = startApp(networkTo(sandbox), changes);
  app.dispatch(configureApp({ platformApiUrl: `${sandbox.url}/platform` }));
  if (person) await signIn(app, person, sandbox);
  return { ...app, sandbox };
}

async function signIn({ dispatch }: Pick<ReturnType<typeof startApp>, 'dispatch'>, person: string, sandbox: Running) {
  const email = `${person}@example.com`;
  for (const region of Object.values(TOVRA_REGIONS)) {
    const answer = await dispatch(loginWithTovra({ email, password: 'Sandbox-1', region }));
    if (answer.error) continue;
    if (answer.payload?.result.mfaRequired) await dispatch(loginWithTovraMFA({ code: await sandbox.codeFor(email) }));
    await dispatch(getLoginStatus());
    return;
  }
  throw new Error(`${person} cannot sign in to the exchange`);
}

/** An answer with JSON. */
export const answer = (body: unknown, status = 200, headers?: Record<string, string>) =>
  new Response(body === undefined ? null : JSON.stringify(body), { status, headers });

/** A tracker token of somebody with these roles. */
export const tokenOf = (...roles: string[]) => `header.${btoa(JSON.stringify({ roles }))}.signature`;
