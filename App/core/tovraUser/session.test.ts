/*
 * Plays whole account journeys against a sandbox: each test starts its own store, dispatches the
 * actions in the order a user would cause them, and checks the state through selectors or the
 * slice itself. The steps within a test lean on one another, because a dispatch works with the
 * session that the earlier ones left. Codes for the second factor and for support come from the
 * sandbox, by address.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import * as apiKeys from '../../account/apiKeys/actions.ts';
import { getSupportOnlyToken, getSupportVerificationCode } from '../../settings/support/actions.ts';
import { getUser, login } from '../auth/actions.ts';
import type { RequestAction } from '../requests/types.ts';
import { startWithSandbox } from '../store/startApp.ts';
import * as actions from './actions.ts';
import * as selectors from './selectors.ts';

test('a user of the US platform signs in with a code, reads his account, changes it, and signs out', async () => {
  const { dispatch, getState, sandbox } = await startWithSandbox();
  // A function, since the state must be read again after each dispatch; values taken once would go
  // on showing the first state.
  const who = () => ({
    signedIn: selectors.selectIsUserTovraAuthenticated(getState()),
    halfWay: selectors.selectIsUserPartiallyAuthenticated(getState()),
  });

  const credentials = { email: 'juno@example.com', password: 'wrong', region: 'TOVRA_US' } as const;
  expect((await dispatch(actions.loginWithTovra(credentials))).error).toBe(true);
  expect(who()).toEqual({ signedIn: false, halfWay: false });

  await dispatch(actions.loginWithTovra({ ...credentials, password: 'Sandbox-1' }));
  expect(who()).toEqual({ signedIn: false, halfWay: true });
  // A refused code must not cost the half-finished login: the mail and the right code that follow
  // build on it, without a second password.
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
  // The refusal arrives as the payload of the action, so the await does not throw and the status
  // can be compared.
  expect((await dispatch(apiKeys.getAllApiKeys())).payload).toMatchObject({ status: 401 });
});

test('a deleted account leaves nothing behind', async () => {
  const { dispatch, getState } = await startWithSandbox();
  await dispatch(actions.loginWithTovra({ email: 'nora@example.com', password: 'Sandbox-1', region: 'TOVRA_COM' }));
  await dispatch(actions.getLoginStatus());
  expect(getState().tovraUser.user).not.toBeNull();
  expect((await dispatch(actions.deleteAccount())).error).toBeUndefined();
  expect(getState().tovraUser).toMatchObject({ user: null, tovraAccessToken: null, region: null });
});

test('a proven address opens the support desk for an hour, though the clock of the phone stands ahead', async () => {
  const HOUR = 3_600_000;
  // The sandbox's clock runs an hour behind Date.now(). A proof that lasts one hour by that clock
  // would look expired at once by the phone's, so the first check below passes only if the
  // difference is allowed for.
  const { dispatch, getState, sandbox } = await startWithSandbox({ now: () => Date.now() - HOUR });
  const email = 'juno@example.com';
  await dispatch(getSupportVerificationCode({ captcha: {}, email, region: 'TOVRA_US' }));
  await dispatch(getSupportOnlyToken({ code: await sandbox.codeFor(email) }));
  expect(selectors.selectSupportAuthenticated(getState())).toBe(true);
  // Registered before the clock is moved, so that real time returns even when the last check
  // fails.
  onTestFinished(() => void vi.useRealTimers());
  vi.setSystemTime(Date.now() + HOUR + 1);
  expect(selectors.selectSupportAuthenticated(getState())).toBe(false);
});

// Each case names who was here before and how otto then comes in. Functions delay the creation of
// the action until the store has started.
test.each([
  ['the tracker', 'mara', () => login({ username: 'otto@example.com', password: 'Sandbox-1' })],
  ['Google', 'mara', () => actions.doGoogleLogin('otto@example.com', 'TOVRA_US')],
  ['the tracker, before platforms were kept,', 'otto', () => getUser()],
])('who has come through %s is on their own platform, whoever was here before', async (_, person, ask) => {
  const { dispatch, getState, sandbox } = await startWithSandbox({ person });
  // Two starting points: mara's TOVRA_COM has to be replaced, while otto's null has to be filled
  // in.
  expect(getState().tovraUser.region).toBe(person === 'mara' ? 'TOVRA_COM' : null);
  sandbox.setAccount('otto@example.com', { region: 'TOVRA_US' });
  await dispatch(ask() as RequestAction);
  expect(getState().tovraUser.region).toBe('TOVRA_US');
});
