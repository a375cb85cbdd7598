import { expect, onTestFinished, test, vi } from 'vitest';
import { holdAppState } from '../../device/testing.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { registerDevice } from '../auth/actions.ts';
import { asyncTimeout } from '../data.ts';
import { answer, startApp, tokenOf } from '../store/startApp.ts';
import { requestSmsCode, updateTovraAccessToken } from '../tovraUser/actions.ts';
import { types } from '../tovraUser/types.ts';
import { networkTransport } from './executor.ts';
import { createPlatformRSAA } from './platform.ts';
import type { Action, RequestAction, Thunk } from './types.ts';

const [old, renewed] = [tokenOf('old'), tokenOf('renewed')];

type Asked = RequestAction | Thunk<Promise<{ error?: boolean }>>;

/** The app is left while a request is under way, something happens, and the user comes back to a line that works. */
async function leaveDuring(request: Asked, meanwhile?: Action, breaks = false) {
  const come = holdAppState();
  const sent: (string | null)[] = [];
  let isDead = true;
  let breakLine = () => {};
  vi.stubGlobal('fetch', async (_: string, { headers, signal }: RequestInit) => {
    const token = new Headers(headers).get('Authorization')?.replace('Bearer ', '') ?? null;
    sent.push(token);
    if (isDead)
      await new Promise((_resolve, reject) => {
        breakLine = () => reject(new Error('The network connection was lost'));
        signal?.addEventListener('abort', breakLine);
      });
    return token === old ? answer({ error: 'Not logged in' }, 401) : answer({ result: [] });
  });
  onTestFinished(() => void vi.unstubAllGlobals());
  const app = startApp(networkTransport, { tovraUser: { tovraAccessToken: old } });
  const end = vi.fn();
  void app.dispatch(request as RequestAction).then(({ error }) => end(error ? 'failed' : 'came'));
  await come('active');
  await come('background');
  if (meanwhile) app.dispatch(meanwhile);
  if (breaks) {
    breakLine();
    await come('background');
  }
  isDead = false;
  await come('active');
  return {
    sent,
    end: end.mock.lastCall?.[0],
    asksToSignIn: app.getState().globalDialogs.invalidSessionReauthenticationDialog,
  };
}

test('a line that breaks before the user is back fails nothing', async () => {
  expect(await leaveDuring(getBalances(), updateTovraAccessToken(renewed), true)).toMatchObject({ end: 'came' });
});

/** As after a few returns: each time the pages read anew as well. */
const readTwice: Asked = async (dispatch) => {
  const reads = await Promise.all([dispatch(getBalances()), dispatch(getBalances())]);
  return { error: reads.some(({ error }) => error) };
};
const changeTwice: Asked = async (dispatch) => {
  const change = (name: string) =>
    createPlatformRSAA({
      endpoint: '/name',
      method: 'PUT',
      body: { name },
      isRepeatable: true,
      types: ['A', 'B', 'C'],
    });
  const changes = await Promise.all([dispatch(change('one')), dispatch(change('two'))]);
  return { error: changes.some(({ error }) => error) };
};
const signIn = { type: types.LOGIN_WITH_TOVRA_SUCCESS, payload: { result: { token: tokenOf('next') } } };
test.each<[string, Asked, Action | undefined, object]>([
  [
    'is read with the token of now',
    getBalances(),
    updateTovraAccessToken(renewed),
    { sent: [old, renewed], end: 'came' },
  ],
  [
    'tells that the session has ended',
    getBalances(),
    undefined,
    { sent: [old, old], end: 'failed', asksToSignIn: true },
  ],
  [
    'is read once for all who wait for it',
    readTwice,
    updateTovraAccessToken(renewed),
    { sent: [old, old, renewed], end: 'came' },
  ],
  [
    'is sent once for each that brings something along',
    changeTwice,
    undefined,
    { sent: [null, null, null, null], end: 'came' },
  ],
  ['is not read for the next user', getBalances(), signIn, { sent: [old], end: 'failed' }],
  ['registers the device', registerDevice({ deviceToken: 'phone' }), undefined, { sent: [null, null], end: 'came' }],
  ['is not sent twice if it does something', requestSmsCode(), undefined, { sent: [old], end: undefined }],
])('what was under way when the app was left %s', async (_, request, meanwhile, expected) => {
  expect(await leaveDuring(request, meanwhile)).toEqual({ asksToSignIn: false, ...expected });
});

test('a phone that finds its network after its user has come back brings all the same', async () => {
  const come = holdAppState();
  let isFound = false;
  vi.stubGlobal('fetch', async () => {
    if (!isFound) throw new Error('The network is unreachable');
    return answer({ result: [] });
  });
  onTestFinished(() => void vi.unstubAllGlobals());
  const app = startApp(networkTransport, { tovraUser: { tovraAccessToken: old } });
  await come('background');
  await come('active');
  const read = app.dispatch(getBalances());
  await asyncTimeout(20);
  isFound = true;
  expect((await read).error).toBeUndefined();
});

test('an answer that breaks off when a phone changes its network after a return is asked for again', async () => {
  const come = holdAppState();
  const cut = new ReadableStream({ pull: (body) => body.error(new TypeError('network error')) });
  const send = vi.fn(async () => answer({ result: [] })).mockResolvedValueOnce(new Response(cut));
  const { dispatch } = startApp(send);
  await come('background');
  await come('active');
  expect((await dispatch(getBalances())).error).toBeUndefined();
});

test('a server that answers with a web page after a return is not asked again', async () => {
  const come = holdAppState();
  const send = vi.fn(async () => new Response('<html>Overloaded', { headers: { 'Content-Type': 'text/html' } }));
  const { dispatch } = startApp(send);
  await come('background');
  await come('active');
  expect((await dispatch(getBalances())).error).toBe(true);
  expect(send).toHaveBeenCalledOnce();
});

test('who leaves again before all is there loses nothing that was asked for after the first return', async () => {
  const come = holdAppState();
  let isDead = true;
  vi.stubGlobal('fetch', async (_: string, { signal }: RequestInit) => {
    // Phones tell of each line in a turn of its own.
    if (isDead) await new Promise((_resolve, reject) => signal?.addEventListener('abort', () => setTimeout(reject, 1)));
    return answer({ result: [] });
  });
  onTestFinished(() => void vi.unstubAllGlobals());
  const app = startApp(networkTransport, { tovraUser: { tovraAccessToken: old } });
  const reads = [app.dispatch(getBalances())];
  await come('background');
  const back = come('active');
  reads.push(app.dispatch(getBalances()));
  await back;
  await come('background');
  isDead = false;
  await come('active');
  expect((await Promise.all(reads)).map(({ error }) => error ?? false)).toEqual([false, false]);
});
