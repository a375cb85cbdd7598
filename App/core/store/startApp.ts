import { request } from 'node:http';
import { buffer } from 'node:stream/consumers';
import { setImmediate as nextTurn } from 'node:timers/promises';
import { applyMiddleware, legacy_createStore, type Middleware } from 'redux';
import { onTestFinished, vi } from 'vitest';
import { type Running, start } from '../../../sandbox/app.ts';
import { signIn } from '../../shell/development/signIn.ts';
import { enableDeviceRegistrationAwaiting, setDeviceRegistrationAttributes } from '../auth/actions.ts';
import { configureApp, injectCustomFetch } from '../config/actions.ts';
import type { Action, AppMiddleware, Dispatch, Transport } from '../requests/types.ts';
import { getLoginStatus } from '../tovraUser/actions.ts';
import { type Changes, stateOf } from '../tovraUser/testing.ts';
import { middleware } from './middleware.ts';
import { type RootState, rootReducer } from './rootReducer.ts';

// For tests only.

/**
 * An app goes on when its test has ended. What is under way then fails at once, and is told while the test can hear it;
 * later calls get no answer.
 */
function endWithTest(network: Transport): Transport {
  const underWay = new Set<(error: Error) => void>();
  let isOver = false;
  onTestFinished(async () => {
    isOver = true;
    for (const fail of underWay) fail(new Error('Network request failed'));
    await nextTurn();
  });
  return (address, options) =>
    new Promise((resolve, reject) => {
      if (isOver) return;
      underWay.add(reject);
      void network(address, options)
        .then(resolve, reject)
        .finally(() => underWay.delete(reject));
    });
}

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
  dispatch(injectCustomFetch(endWithTest(network)));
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
        // On a connection of its own: one that a lost answer breaks would take the next call along.
        agent: false,
        headers: {
          ...(headers as Record<string, string>),
          ...(type && { 'Content-Type': type }),
          // Without it Node sends what a DELETE carries as if it were the next request.
          ...(data && { 'Content-Length': Buffer.byteLength(data) }),
        },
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

/** Uploads go their own road. */
const uploadsTo = (network: Transport) =>
  class {
    upload = {};
    readyState = 0;
    status = 0;
    responseText = '';
    onreadystatechange = () => undefined;
    private address = '';
    private headers: Record<string, string> = {};
    open(_method: string, address: string) {
      this.address = address;
    }
    setRequestHeader(name: string, value: string) {
      this.headers[name] = value;
    }
    getAllResponseHeaders = () => '';
    async send(body: FormData) {
      try {
        const answer = await network(this.address, { method: 'POST', headers: this.headers, body });
        this.status = answer.status;
        this.responseText = await answer.text();
      } catch {
        this.status = 0;
      }
      this.readyState = 4;
      this.onreadystatechange();
    }
  };

/**
 * The app and a sandbox of its own, with one of its people signed in to the exchange. Both end with the test. `network` is
 * for whoever goes to the sandbox beside the app.
 */
export async function startWithSandbox({
  person,
  changes,
  ...options
}: { person?: string; changes?: Changes } & Parameters<typeof start>[0] = {}) {
  const sandbox = await start(options);
  const network = networkTo(sandbox);
  vi.stubGlobal('WebSocket', socketTo(sandbox));
  vi.stubGlobal('XMLHttpRequest', uploadsTo(network));
  onTestFinished(() => {
    vi.unstubAllGlobals();
    return sandbox.close();
  });
  const app = startApp(network, changes);
  app.dispatch(configureApp({ platformApiUrl: `${sandbox.url}/platform` }));
  app.dispatch(setDeviceRegistrationAttributes({ deviceToken: 'phone' }));
  app.dispatch(enableDeviceRegistrationAwaiting());
  if (person) {
    if (!(await app.dispatch(signIn(person, sandbox.codeFor)))) throw new Error(`${person} cannot sign in`);
    await app.dispatch(getLoginStatus());
  }
  return { ...app, sandbox, network };
}

/** An answer with JSON. */
export const answer = (body: unknown, status = 200, headers?: Record<string, string>) =>
  new Response(body === undefined ? null : JSON.stringify(body), { status, headers });

/** A tracker token of somebody with these roles. */
export const tokenOf = (...roles: string[]) => `header.${btoa(JSON.stringify({ roles }))}.signature`;
