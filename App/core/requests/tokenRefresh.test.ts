import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getUserKycFields } from '../../kyc/actions.ts';
import { types as authTypes } from '../auth/types.ts';
import { startApp } from '../store/startApp.ts';
import { deleteAccount, logoutTovra, updateTovraAccessToken } from '../tovraUser/actions.ts';
import { selectTovraAccessToken, selectTovraAccessTokenHold } from '../tovraUser/selectors.ts';
import { fakeServers, tokenOf } from '../tovraUser/testing.ts';

const now = 1_700_000_000;
const margin = 12 * 60 * 60;
const ageing = tokenOf({ exp: now + margin - 1 });
const fresh = tokenOf({ exp: now + 1e6 });

let servers: ReturnType<typeof fakeServers>;
const renewals = () => servers.to('/api/users/refresh-token');
const settle = () => new Promise((resolve) => setImmediate(resolve));

beforeEach(() => {
  vi.useFakeTimers({ now: now * 1000, toFake: ['Date'] });
  servers = fakeServers();
  vi.stubGlobal('fetch', servers.fetch);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test.each([
  ['exactly 12 hours left', { exp: now + margin }, {}, 0],
  ['a second less', { exp: now + margin - 1 }, {}, 1],
  ['already over', { exp: now - 9 }, {}, 1],
  ['no end', {}, {}, 0],
  ['the second factor still missing', { exp: now + 1 }, { mfaRequired: true }, 0],
])('a token with %s is renewed or not', async (_name, claims, tovraUser, count) => {
  const { dispatch } = startApp(undefined, { tovraUser: { tovraAccessToken: tokenOf(claims), ...tovraUser } });
  dispatch(getUserKycFields());
  await settle();
  expect(renewals()).toHaveLength(count);
});

test('one renewal at once, nobody waits for it, and after a failure the next request tries again', async () => {
  const { dispatch, getState } = startApp(undefined, { tovraUser: { tovraAccessToken: ageing } });
  dispatch(getUserKycFields());
  dispatch(getUserKycFields());
  await settle();
  expect(renewals()).toHaveLength(1);
  expect(servers.to('/api/kyc/fields').map(({ headers }) => headers.get('Authorization'))).toEqual(
    Array(2).fill(`Bearer ${ageing}`),
  );

  renewals()[0]?.answer({ error: 'Try later' }, 500);
  await vi.waitFor(() => expect(selectTovraAccessTokenHold(getState())).toBeNull());
  dispatch(getUserKycFields());
  await settle();
  renewals()[1]?.answer({ result: { token: fresh } });
  await vi.waitFor(() => expect(selectTovraAccessTokenHold(getState())).toBeNull());
  expect(selectTovraAccessToken(getState())).toBe(fresh);
});

test('on a phone whose clock stands a day ahead, a renewed token is not renewed again within the hour', async () => {
  const { dispatch, getState } = startApp(undefined, { tovraUser: { tovraAccessToken: ageing } });
  const ask = async () => {
    dispatch(getUserKycFields());
    await settle();
    return renewals().length;
  };
  expect(await ask()).toBe(1);
  renewals()[0]?.answer({ result: { token: tokenOf({ exp: now + 60 }) } });
  await vi.waitFor(() => expect(selectTovraAccessTokenHold(getState())).toBeNull());
  expect([await ask(), await ask()]).toEqual([1, 1]);
  vi.setSystemTime((now + 3601) * 1000);
  expect(await ask()).toBe(2);
});

test('signing out and deleting the account do not renew the token first', async () => {
  const { dispatch } = startApp(undefined, { tovraUser: { tovraAccessToken: ageing } });
  dispatch(logoutTovra());
  dispatch(deleteAccount());
  await settle();
  expect(renewals()).toHaveLength(0);
});

test.each([
  ['a sign-out from the exchange', () => updateTovraAccessToken(null), null],
  [
    'a sign-out from the tracker',
    () => ({ type: authTypes.AUTH_LOGOUT_SUCCESS, payload: { accessToken: null } }),
    null,
  ],
  ['another sign-in', () => updateTovraAccessToken(fresh), fresh],
])('a renewal that is answered after %s brings no token back', async (_name, meanwhile, expected) => {
  const { dispatch, getState, actions } = startApp(undefined, { tovraUser: { tovraAccessToken: ageing } });
  dispatch(getUserKycFields());
  await settle();
  dispatch(meanwhile());
  renewals()[0]?.answer({ result: { token: tokenOf({ exp: now + 2e6 }) } });
  await vi.waitFor(() => expect(actions.map(({ type }) => type).join()).toMatch(/REFRESH_TOKEN_(SUCCESS|FAILURE)/));
  expect(selectTovraAccessToken(getState())).toBe(expected);
});
