/*
 * Runs a whole store against fake servers and a fake clock to see how requests and device
 * registration work together. `start` switches the waiting on and records each call with its path,
 * token and time. The tests ask first, then let the timers run, and only then await the result:
 * awaiting it at once would hang in any pause, as the fake clock does not move by itself.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  enableDeviceRegistrationAwaiting,
  logout,
  resetDeviceRegistration,
  setAccessToken,
  setDeviceRegistrationAttributes,
} from '../auth/actions.ts';
import { selectAccessToken, selectAccessTokenUser } from '../auth/selectors.ts';
import { types as authTypes } from '../auth/types.ts';
import { createPlatformRSAA } from '../requests/platform.ts';
import { answer, startApp, tokenOf } from '../store/startApp.ts';

beforeEach(() => {
  // `Date.now` is faked as well, so the recorded times are exact multiples of the pauses.
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

interface Platform {
  register: (attempt: number) => Response;
  health?: () => Response;
}

/** A store that waits for the registration, and what reaches the servers: path, token and time. */
function start({ register, health = () => answer({ status: 'UP' }) }: Platform) {
  const begun = Date.now();
  const sent: { path: string; token: string | null; at: number }[] = [];
  const store = startApp(async (address, options) => {
    const { pathname: path } = new URL(address);
    sent.push({ path, token: new Headers(options.headers).get('X-Vellarin-AccessToken'), at: Date.now() - begun });
    if (path === '/healthcheck') return health();
    // The call has been recorded already, so the first attempt counts as 1.
    if (path === '/api/v1/device') return register(sent.filter((one) => one.path === path).length);
    return answer({});
  });
  // Without this nothing waits: `selectShouldAwaitDeviceRegistration` is false as long as awaiting
  // is not enabled.
  store.dispatch(enableDeviceRegistrationAwaiting());
  store.dispatch(setDeviceRegistrationAttributes({ deviceToken: 'device-1' }));
  const ask = () =>
    store.dispatch(createPlatformRSAA({ endpoint: '/coins', types: ['x/REQUEST', 'x/SUCCESS', 'x/FAILURE'] }));
  const attempts = () => sent.filter(({ path }) => path === '/api/v1/device');
  return { ...store, sent, ask, attempts };
}

const refused = () => answer({}, 500);

test('ten requests at once wait for one registration and go with its token', async () => {
  const { ask, sent } = start({ register: () => answer({ accessToken: 'new' }) });
  // All ten are dispatched before any timer runs. The first stores the hold and the others are
  // given the same promise.
  const results = Promise.all(Array.from({ length: 10 }, ask));
  await vi.runAllTimersAsync();
  expect((await results).every((result) => !result.error)).toBe(true);
  expect(sent.map(({ path, token }) => `${path} ${token}`)).toEqual([
    '/api/v1/device null',
    ...Array(10).fill('/coins new'),
  ]);
});

// Four failures lead to another attempt, and the fifth throws before the health check. While the
// platform is up there is no pause, and the token is wiped after the fourth failure, so only the
// fifth goes without one. Otherwise each of the four failures costs 1000 ms, which puts the fifth
// at 4000, and the branch that wipes is not reached.
test.each([
  {
    name: 'up: no pauses, and a last try without the token',
    health: () => answer({ status: 'UP' }),
    times: [0, 0, 0, 0, 0],
    tokens: ['old', 'old', 'old', 'old', null],
  },
  {
    name: 'out of service: a pause before each try, and the token stays',
    health: () => answer({ status: 'OUT_OF_SERVICE' }),
    times: [0, 1000, 2000, 3000, 4000],
    tokens: ['old', 'old', 'old', 'old', 'old'],
  },
])('gives up after five attempts while the platform is $name', async ({ health, times, tokens }) => {
  const { dispatch, ask, attempts } = start({ register: refused, health });
  // A token alone does not end the waiting, the device must have registered too. As this one is
  // not a user's, even a status of 500 lets it be wiped.
  dispatch(setAccessToken('old'));
  const result = ask();
  await vi.runAllTimersAsync();
  // The registration's own error arrives as an ordinary request failure, because the middleware
  // made it the rejection of `fetch`.
  expect((await result).payload).toEqual({
    name: 'RequestError',
    message: 'Too many failed device registration requests!',
  });
  expect(attempts().map(({ at }) => at)).toEqual(times);
  expect(attempts().map(({ token }) => token)).toEqual(tokens);

  // Giving up is not final: the next request starts a new round of five, which makes ten.
  void ask();
  await vi.runAllTimersAsync();
  expect(attempts()).toHaveLength(10);
});

// Only the 403 speaks against the token. A 429 is left out by its status in `mayRefuseToken`, and
// a 500 counts as an outage.
test.each([
  ['after an outage', 500, true],
  ['when asked too often', 429, true],
  ['after a refusal', 403, false],
])('a signed-in user is signed out only by a refusal: %s', async (_name, status, stays) => {
  const { dispatch, getState, ask, attempts } = start({ register: () => answer({}, status) });
  const ann = { id: 'ann' };
  dispatch({ type: authTypes.AUTH_LOGIN_SUCCESS, payload: { accessToken: tokenOf('USER'), user: ann } });
  // Puts the registration back to undone, so the request has to wait although a user's token is
  // there.
  dispatch(resetDeviceRegistration());
  const result = ask();
  await vi.runAllTimersAsync();
  expect((await result).error).toBe(true);
  expect(attempts()).toHaveLength(5);
  expect(selectAccessTokenUser(getState())).toEqual(stays ? ann : null);
  // The dialog and the loss of the user go together: `register` dispatches both in the same
  // branch.
  expect(getState().globalDialogs.invalidSessionReauthenticationDialog).toBe(!stays);

  // Signing out must work right after a failed registration, whether or not the user has been
  // dropped already.
  const signOut = dispatch(logout());
  await vi.runAllTimersAsync();
  expect((await signOut).error).toBeFalsy();
  expect(selectAccessTokenUser(getState())).toBeNull();
});

test('a registration that is reset again and again ends too', async () => {
  const store = start({
    register: () => {
      // Each attempt is followed by a reset, which takes the stored count back to 0. That count
      // can then not end the loop, so the local `attempts` in `register` has to.
      queueMicrotask(() => store.dispatch(resetDeviceRegistration()));
      return refused();
    },
  });
  // Giving up writes a debug message, which is kept out of the test's output.
  const failing = vi.spyOn(console, 'debug').mockReturnValue();
  const result = store.ask();
  // This reset comes before the first attempt, since `register` starts only in a later microtask.
  store.dispatch(resetDeviceRegistration());
  await vi.runAllTimersAsync();
  expect((await result).error).toBe(true);
  expect(store.attempts().length).toBeLessThanOrEqual(5);
  failing.mockRestore();
});

test('a renewed token is in place before the success that brought it is heard of', async () => {
  const { dispatch, getState, actions } = startApp(async () =>
    answer({}, 200, { 'X-Vellarin-RefreshToken': 'renewed' }),
  );
  await dispatch(createPlatformRSAA({ endpoint: '/coins', types: ['x/REQUEST', 'x/SUCCESS', 'x/FAILURE'] }));
  // The request action came earlier and is cut off. The token's action stands first because the
  // middleware dispatches it before it calls `next`.
  expect(actions.slice(-2).map(({ type }) => type)).toEqual(['auth/SET_ACCESS_TOKEN', 'x/SUCCESS']);
  expect(selectAccessToken(getState())).toBe('renewed');
});
