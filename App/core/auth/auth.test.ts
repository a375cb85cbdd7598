import { expect, test } from 'vitest';
import { createPlatformRSAA } from '../requests/platform.ts';
import type { RequestRecord } from '../requests/types.ts';
import { answer, startApp, tokenOf } from '../store/startApp.ts';
import { getUser, loginV2, logout, registerDevice, setAccessToken } from './actions.ts';
import { reducer } from './reducer.ts';
import {
  selectAccessToken,
  selectAccessTokenUser,
  selectHaveErroredThunk,
  selectIsAuthenticated,
} from './selectors.ts';
import { types } from './types.ts';

const userToken = tokenOf('USER');
const deviceToken = tokenOf('DEVICE');
const user = { id: 'u1', email: 'ann@example.test' };

/** Signed in as Ann; requests wait until the test answers them. */
async function signIn() {
  const waiting = new Map<string, (response: Response) => void>();
  const store = startApp(
    (address, { method }) =>
      new Promise((resolve) => {
        waiting.set(`${method} ${new URL(address).pathname}`, resolve);
      }),
  );
  const respond = async (call: string, response: Response) => {
    await expect.poll(() => waiting.has(call)).toBe(true);
    waiting.get(call)?.(response);
    waiting.delete(call);
  };
  const login = store.dispatch(loginV2({ username: 'ann', password: 'secret' }));
  await respond('POST /api/v2/authenticate', answer({ accessToken: userToken, user }));
  await login;
  return { ...store, respond };
}

test.each([
  ['the device’s token comes back', answer({ accessToken: deviceToken }), deviceToken],
  ['the server no longer knows the user', answer({ error: 'Not logged in' }, 401), null],
])('signs out: %s', async (_name, response, token) => {
  const { dispatch, getState, actions, respond } = await signIn();
  expect(selectAccessTokenUser(getState())).toEqual(user);
  const outcome = dispatch(logout());
  await respond('DELETE /api/v1/authenticate', response);
  expect((await outcome).error).toBeFalsy();
  expect(actions.at(-1)?.type).toBe('auth/CLEAR_USER_DATA');
  expect(selectAccessToken(getState())).toBe(token);
  expect(selectIsAuthenticated(getState())).toBe(false);
});

test('a sign-out that fails leaves everything in place', async () => {
  const { dispatch, getState, actions, respond } = await signIn();
  const outcome = dispatch(logout());
  await respond('DELETE /api/v1/authenticate', answer({}, 500));
  expect((await outcome).error).toBe(true);
  expect(actions.some(({ type }) => type === 'auth/CLEAR_USER_DATA')).toBe(false);
  expect(selectAccessTokenUser(getState())).toEqual(user);
  expect(selectHaveErroredThunk(getState())(types.AUTH_LOGOUT_REQUEST)).toBe(true);
});

test('answers that come after the sign-out tell nothing of the user who left, and do not sign in again', async () => {
  const { dispatch, getState, respond } = await signIn();
  const types: RequestRecord['types'] = ['x/REQUEST', 'x/SUCCESS', 'x/FAILURE'];
  const late = [
    dispatch(getUser()),
    dispatch(createPlatformRSAA({ endpoint: '/portfolios', types })),
    dispatch(createPlatformRSAA({ endpoint: '/alerts', types })),
    dispatch(registerDevice({ deviceToken: 'd' })),
  ];
  await new Promise((resolve) => setTimeout(resolve));
  // This one has begun to come before it.
  const rest = Promise.withResolvers<object>();
  await respond('PUT /api/v1/device', Object.assign(answer({}), { json: () => rest.promise }));
  const outcome = dispatch(logout());
  await respond('DELETE /api/v1/authenticate', answer({ accessToken: deviceToken }));
  await outcome;

  await respond('GET /portfolios', answer({}, 200, { 'x-vellarin-refreshtoken': tokenOf('USER', 'renewed') }));
  await respond('GET /api/v1/users/self', answer({ user }));
  await respond('GET /alerts', answer({}, 500));
  rest.resolve({ accessToken: userToken });

  for (const { type, meta } of await Promise.all(late)) {
    expect(type).toMatch(/FAILURE$/);
    expect(meta.requestSideEffectOptOutOfDefaultCases).toBe(true);
  }
  expect(selectAccessToken(getState())).toBe(deviceToken);
  expect(selectIsAuthenticated(getState())).toBe(false);
  expect(getState().auth.user).toBeNull();
});

test('a late refusal of the token before does not end the new session', async () => {
  const { dispatch, getState, respond } = await signIn();
  const lateUser = dispatch(getUser());
  await new Promise((resolve) => setTimeout(resolve));
  const ben = { id: 'u2' };
  dispatch({ type: types.AUTH_LOGIN_SUCCESS, payload: { accessToken: tokenOf('USER'), user: ben } });
  await respond('GET /api/v1/users/self', answer({ error: 'Not logged in' }, 401));
  expect((await lateUser).error).toBe(true);
  expect(selectAccessTokenUser(getState())).toEqual(ben);
});

test('a device registration under way does not undo a sign-in through the exchange', async () => {
  const { dispatch, getState, respond } = await signIn();
  dispatch(setAccessToken(deviceToken));
  const registration = dispatch(registerDevice({ deviceToken: 'd' }));
  await new Promise((resolve) => setTimeout(resolve));
  dispatch({
    type: 'tovraUser/LOGIN_WITH_TOVRA_SUCCESS',
    payload: { result: { vlToken: { accessToken: userToken, user } } },
  });
  await respond('PUT /api/v1/device', answer({ accessToken: deviceToken }));
  await registration;
  expect(selectAccessToken(getState())).toBe(userToken);
});

const signedIn = {
  ...reducer(undefined, { type: 'init' }),
  accessToken: userToken,
  deviceHasRegistered: true,
  isPasswordAuthenticated: true,
  profileId: 'p1',
  user,
};

test.each([
  [types.AUTH_PATCH_USER_FAILURE, 403, { accessToken: null, user: null, profileId: null, deviceHasRegistered: false }],
  [types.AUTH_PATCH_USER_FAILURE, 400, { accessToken: userToken, user, profileId: 'p1' }],
  [types.AUTH_LOGIN_WITH_TFA_FAILURE, 401, { accessToken: userToken, user, isPasswordAuthenticated: true }],
  [types.AUTH_PATCH_USER_SETTINGS_FAILURE, 401, signedIn],
])('%s with status %i', (type, status, expected) => {
  expect(reducer(signedIn, { type, error: true, payload: { status } })).toMatchObject(expected);
});

test('a restart brings back who is signed in, and registers the device anew', () => {
  const running = { ...reducer(undefined, { type: 'init' }), deviceRegistrationAwaitingEnabled: true };
  const stored = {
    ...signedIn,
    isLoading: true,
    haveErrored: { x: true },
    deviceAttributes: { deviceToken: 'd', model: 'old' },
  };
  expect(reducer(running, { type: 'persist/REHYDRATE', key: 'root', payload: { auth: stored } })).toEqual({
    ...signedIn,
    deviceAttributes: { deviceToken: 'd' },
    deviceHasRegistered: false,
    deviceRegistrationAwaitingEnabled: true,
  });
});
