/*
 * Runs the store against a sandbox server and checks that an answer or a stored record stays with
 * the person it was meant for. Most cases hold back one request with a fault, start it without
 * awaiting it, let somebody sign in or out meanwhile, and only then await it: it must resolve to
 * an action with `error` set and leave the newcomer's state alone. The table at the end needs no
 * server; it sends single actions through a plain store and looks at which portfolio is still
 * selected.
 */
import { expect, test, vi } from 'vitest';
import { combinedLogout } from '../../account/useCombinedLogout.ts';
import { signIn } from '../../shell/development/signIn.ts';
import { getPortfolios, setSelectedPortfolioId } from '../../track/portfolios/actions.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import {
  dropRefusedUser,
  enableDeviceRegistrationAwaiting,
  login,
  registerDevice,
  setAccessToken,
} from '../auth/actions.ts';
import { selectAccessTokenIsDevice } from '../auth/selectors.ts';
import { types as authTypes } from '../auth/types.ts';
import { setOnboardingKey } from '../onboarding/actions.ts';
import { flushForm } from '../persistedForms/actions.ts';
import { waitForDeviceRegistration } from '../registration/run.ts';
import { beginSignIn } from '../requests/beginSignIn.ts';
import { refreshTovraToken } from '../requests/tokenRefresh.ts';
import type { RequestAction } from '../requests/types.ts';
import { startApp, startWithSandbox, tokenOf } from '../store/startApp.ts';
import {
  createUser,
  doAppleLogin,
  doGoogleLogin,
  getLoginStatus,
  loginWithTovra,
  logoutTovra,
  updateRegion,
} from '../tovraUser/actions.ts';
import { selectIsUserTovraAuthenticated, selectTovraAccessToken } from '../tovraUser/selectors.ts';
import { types as tovraUserTypes } from '../tovraUser/types.ts';

test('whoever signs in sees nothing of whoever was here before, nor do late answers bring it back', async () => {
  const { dispatch, getState, sandbox } = await startWithSandbox({ person: 'mara' });
  await dispatch(getBalances());
  dispatch(flushForm('euKyc', { city: 'Bern' }));
  dispatch(setOnboardingKey('firstOpenReferralCode', 'ada'));
  expect(getState().tovraWallets.balancesIds).not.toHaveLength(0);

  // The fault has to be queued before the request it delays. With `times: 1` it is spent on that
  // request, so what follows is answered at normal speed.
  sandbox.faults.push({ match: 'GET /com/api/wallet/balances', kind: 'late', ms: 2500, times: 1 });
  const late = dispatch(getBalances());
  // Her session ends by itself: nobody signs out, and the next one just signs in.
  expect(await dispatch(signIn('otto', sandbox.codeFor))).toBe(true);
  // Awaited before the state is read; otherwise the checks below would pass simply because the
  // late balances had not arrived yet.
  expect((await late).error).toBe(true);
  expect(selectTovraAccessToken(getState())).toBeNull();
  const { tovraUser, tovraWallets, persistedForms, onboarding } = getState();
  expect(tovraUser.user).toBeNull();
  expect(tovraWallets.balancesIds).toHaveLength(0);
  // The form mara filled in is emptied while its key stays, whereas the onboarding code below
  // outlives the change of person.
  expect(persistedForms).toEqual({ euKyc: {} });
  expect(onboarding.firstOpenReferralCode).toBe('ada');
});

// The login answer is held back for a second, so the logout finishes first. Ending the old session
// must not invalidate the sign-in that is still under way.
test('a sign-in counts, even if the session before it ends meanwhile', async () => {
  const { dispatch, getState, sandbox } = await startWithSandbox({ person: 'mara' });
  sandbox.faults.push({ match: 'POST /com/api/users/login', kind: 'late', ms: 1000, times: 1 });
  const next = dispatch(signIn('mara', sandbox.codeFor));
  await dispatch(logoutTovra());
  // Shows that the old token is really gone, so the one found at the end can only come from the
  // new sign-in.
  expect(selectTovraAccessToken(getState())).toBeNull();
  expect(await next).toBe(true);
  expect(selectTovraAccessToken(getState())).not.toBeNull();
});

const password = 'Sandbox-1';
const mara = { email: 'mara@example.com', password, region: 'TOVRA_COM' } as const;
// Each row gives a name for the title, the path to delay and the request whose answer comes late.
// They cover both servers and the sign-ins through Google and Apple, because each of these answers
// could replace the person on the phone.
test.each<[string, string, RequestAction]>([
  ['the exchange', '/com/api/users/login', loginWithTovra(mara)],
  ['the tracker', '/api/v1/authenticate', login({ username: 'otto@example.com', password })],
  ['a registration', '/users/create', createUser({ ...mara, email: 'new@example.com', captcha: {} })],
  ['Google', '/google_login', doGoogleLogin(mara.email, mara.region)],
  ['Apple', '/apple_signin', doAppleLogin({ ...mara, appleIdToken: { id_token: mara.email }, nonce: '' })],
])('an answer from %s comes too late for the phone once somebody else has signed in', async (_, match, request) => {
  const { dispatch, getState, sandbox } = await startWithSandbox();
  // Gives the phone a registration of its own first, so the requests start from a phone without a
  // user.
  await dispatch(registerDevice({ deviceToken: 'phone' }));
  sandbox.faults.push({ match, kind: 'late', ms: 1000, times: 1 });
  const late = dispatch(request);
  expect(await dispatch(signIn('nora', sandbox.codeFor))).toBe(true);
  // Read after nora's sign-in but before the late answer is awaited. Comparing with it afterwards
  // shows that the late answer did not swap the token.
  const token = selectTovraAccessToken(getState());
  expect((await late).error).toBe(true);
  expect([getState().auth.user?.email, selectTovraAccessToken(getState())]).toEqual(['nora@example.com', token]);
  expect(getState().tovraUser.ssoAccessToken).toBeNull();
});

test.each([
  ['nobody', undefined],
  ['whoever closed a sign-in with Google', doGoogleLogin(mara.email, mara.region)],
])('how things stand with %s says nothing of who has signed in since', async (_, before) => {
  const { dispatch, getState, sandbox } = await startWithSandbox();
  // With a second factor required, nora's login succeeds without making her authenticated. That
  // leaves a gap in which a late status answer could wrongly fill in the user.
  sandbox.setAccount('nora@example.com', { region: 'TOVRA_COM', mfa: 'totp' });
  // In the second row a Google sign-in comes first, so the status request is sent on behalf of
  // mara; in the first row it is sent while nobody is there.
  if (before) await dispatch(before);
  sandbox.faults.push({ match: '/api/login_status', kind: 'late', ms: 500, times: 1 });
  const late = dispatch(getLoginStatus());
  await dispatch(loginWithTovra({ ...mara, email: 'nora@example.com' }));
  expect((await late).error).toBe(true);
  // Her second factor is still missing.
  expect([getState().tovraUser.user, selectIsUserTovraAuthenticated(getState())]).toEqual([null, false]);
});

test('what a sign-in still has to ask is not asked any more once another has begun', async () => {
  const { dispatch, sandbox } = await startWithSandbox();
  // Requests wrapped by `include` belong to this one sign-in, and `isLast` tells whether another
  // has begun since.
  const { include, isLast } = beginSignIn();
  // A wrong password is answered with 401 but does not end the attempt: the same `include` still
  // lets the corrected login through.
  expect((await dispatch(include(loginWithTovra({ ...mara, password: 'wrong' })))).payload).toMatchObject({
    status: 401,
  });
  expect((await dispatch(include(loginWithTovra(mara)))).error).toBeFalsy();
  expect(isLast()).toBe(true);
  await dispatch(signIn('nora', sandbox.codeFor));
  // Counted after nora's sign-in, since her own logins may be among them. An unchanged count at
  // the end shows that the outdated request was refused on the phone and never carried out by the
  // server.
  const asked = sandbox.carriedOut('/api/users/login').length;
  expect((await dispatch(include(loginWithTovra(mara)))).error).toBe(true);
  expect(sandbox.carriedOut('/api/users/login')).toHaveLength(asked);
});

test('Google signs in whom it names, though the phone holds the linked account of another', async () => {
  const { dispatch, getState, sandbox } = await startWithSandbox({ person: 'otto' });
  sandbox.setAccount('otto@example.com', { region: 'TOVRA_COM' });
  dispatch(updateRegion('TOVRA_COM'));
  await dispatch(refreshTovraToken());
  // Makes sure the phone holds otto's exchange token before Google is asked; without it the case
  // would prove nothing about a token that is already there.
  expect(selectTovraAccessToken(getState())).not.toBeNull();
  await dispatch(doGoogleLogin('mara@example.com', 'TOVRA_COM'));
  // The status is asked for with whatever session the phone now holds, so the email it brings back
  // reveals whose session that is.
  await dispatch(getLoginStatus());
  expect(getState().tovraUser.user?.email).toBe('mara@example.com');
});

test('portfolios that were asked for before a sign-in, and come after it, are not those of who is here now', async () => {
  const { dispatch, getState, sandbox } = await startWithSandbox();
  await dispatch(registerDevice({ deviceToken: 'phone' }));
  sandbox.faults.push({ match: 'GET /platform/api/v1/portfolios', kind: 'late', ms: 2000, times: 1 });
  const late = dispatch(getPortfolios());
  expect(await dispatch(signIn('mara', sandbox.codeFor))).toBe(true);
  await dispatch(getPortfolios());
  // The new user's own list, fetched at normal speed because the delay went to the earlier
  // request. The late list must not replace it.
  const own = getState().portfolios.portfolioIds;
  expect((await late).error).toBe(true);
  expect(getState().portfolios.portfolioIds).toEqual(own);
});

test('a phone whose user signs out after the session has ended goes on with a token of its own', async () => {
  const { dispatch, getState } = await startWithSandbox({ person: 'mara' });
  // The order matters: the session is ended from outside first, and the sign-out comes only after
  // the wait for the registration, when no user is left to sign out.
  dispatch(enableDeviceRegistrationAwaiting());
  dispatch(dropRefusedUser());
  await dispatch(waitForDeviceRegistration());
  await dispatch(combinedLogout());
  // Polled, because the device token may arrive only after the logout has resolved.
  await vi.waitFor(() => expect(selectAccessTokenIsDevice(getState())).toBe(true));
});

const next = { accessToken: tokenOf('USER', 'next') };
/**
 * The shape in which exchange answers carry a tracker token; `changesTracker` looks for exactly
 * `payload.result.vlToken`.
 */
const vlToken = { result: { vlToken: next } };
// The last column is the selection left over. A DEVICE phone that registers does start a new
// tracker session, but `endsTrackerData` exempts CREATE_USER_SUCCESS when no user was there
// before, so 'mine' stays; with a USER before, it is cleared. A renewed token stays USER on both
// sides and brings no `vlToken`, so no session changes.
test.each([
  ['USER', 'signs in', { type: authTypes.AUTH_LOGIN_SUCCESS, payload: next }, ''],
  ['DEVICE', 'signs in on the exchange', { type: tovraUserTypes.LOGIN_WITH_TOVRA_MFA_SUCCESS, payload: vlToken }, ''],
  ['USER', 'is refused', dropRefusedUser(), ''],
  ['USER', 'registers', { type: tovraUserTypes.CREATE_USER_SUCCESS, payload: vlToken }, ''],
  ['DEVICE', 'registers', { type: tovraUserTypes.CREATE_USER_SUCCESS, payload: vlToken }, 'mine'],
  ['USER', 'gets a new token', setAccessToken(next.accessToken), 'mine'],
])('on a phone of a %s, whoever %s finds whose portfolios are there by then', (role, _what, action, selected) => {
  const { dispatch, getState } = startApp();
  // Set before the portfolio is chosen: going from nobody to a USER counts as a new session in
  // itself and would clear an earlier choice.
  dispatch(setAccessToken(tokenOf(role)));
  dispatch(setSelectedPortfolioId('mine'));
  dispatch(action);
  expect(getState().portfolios.selectedPortfolioId).toBe(selected);
});
