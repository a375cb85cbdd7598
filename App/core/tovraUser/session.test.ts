import { request } from 'node:http';
import { text } from 'node:stream/consumers';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { type Running, start } from '../../../sandbox/app.ts';
import * as apiKeys from '../../account/apiKeys/actions.ts';
import * as actions from './actions.ts';
import * as selectors from './selectors.ts';
import { storeOf } from './testing.ts';

let sandbox: Running;
beforeAll(async () => {
  sandbox = await start();
  // The tests' own browser refuses to talk to another address than its page's.
  vi.stubGlobal('fetch', (address: string, { method, headers, body }: RequestInit) => {
    const { pathname, search } = new URL(address);
    return new Promise<Response>((resolve, reject) => {
      const call = request(`${sandbox.url}${pathname}${search}`, {
        method,
        headers: headers as Record<string, string>,
      });
      call.on('response', async (answer) => resolve(new Response(await text(answer), { status: answer.statusCode })));
      call.on('error', reject);
      call.end(body);
    });
  });
});
afterAll(async () => {
  vi.unstubAllGlobals();
  await sandbox.close();
});

test('a user of the US platform signs in with a code, reads his account, changes it, and signs out', async () => {
  const { dispatch, getState } = storeOf();
  const who = () => ({
    signedIn: selectors.selectIsUserTovraAuthenticated(getState()),
    halfWay: selectors.selectIsUserPartiallyAuthenticated(getState()),
  });

  const credentials = { email: 'juno@example.com', password: 'wrong', region: 'TOVRA_US' } as const;
  expect((await dispatch(actions.loginWithTovra(credentials))).error).toBe(true);
  expect(who()).toEqual({ signedIn: false, halfWay: false });

  await dispatch(actions.loginWithTovra({ ...credentials, password: 'Sandbox-1' }));
  expect(who()).toEqual({ signedIn: false, halfWay: true });
  expect((await dispatch(actions.loginWithTovraMFA({ code: '000000' }))).error).toBe(true);
  await dispatch(actions.sendMFAEmail());
  const code = await sandbox.codeFor('juno@example.com');
  expect((await dispatch(actions.loginWithTovraMFA({ code }))).error).toBeUndefined();
  expect(who()).toEqual({ signedIn: true, halfWay: false });

  await dispatch(actions.getLoginStatus());
  expect(selectors.selectTovraUser(getState())).toMatchObject({ email: 'juno@example.com' });
  expect(getState().tovraUser).toMatchObject({ region: 'TOVRA_US', accessTokenIsStale: false, mfa: 'email' });

  await dispatch(apiKeys.createNewApiKey());
  expect(selectors.selectNewApiKey(getState())?.secret).toBeTruthy();
  const key = selectors.selectNewApiKey(getState())?.key ?? '';
  await dispatch(apiKeys.deleteApiKey(key));
  await dispatch(apiKeys.getAllApiKeys());
  expect(selectors.selectAllApiKeys(getState())).toEqual([]);

  const before = selectors.selectTovraAccessToken(getState());
  await dispatch(actions.refreshToken());
  expect(selectors.selectTovraAccessToken(getState())).not.toBe(before);
  expect(who()).toEqual({ signedIn: true, halfWay: false });

  await dispatch(actions.logoutTovra());
  expect(selectors.selectTovraAccessToken(getState())).toBeNull();
  expect((await dispatch(apiKeys.getAllApiKeys())).payload).toMatchObject({ status: 401 });
});

test('a deleted account leaves nothing behind', async () => {
  const { dispatch, getState } = storeOf();
  await dispatch(actions.loginWithTovra({ email: 'mara@example.com', password: 'Sandbox-1', region: 'TOVRA_COM' }));
  await dispatch(actions.getLoginStatus());
  expect(getState().tovraUser.user).not.toBeNull();
  expect((await dispatch(actions.deleteAccount())).error).toBeUndefined();
  expect(getState().tovraUser).toMatchObject({ user: null, tovraAccessToken: null, region: null });
});
