import { expect, test, vi } from 'vitest';
import { combinedLogout } from '../../account/useCombinedLogout.ts';
import { signIn } from '../../shell/development/signIn.ts';
import { getPortfolios, setSelectedPortfolioId } from '../../track/portfolios/actions.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { dropRefusedUser, enableDeviceRegistrationAwaiting, registerDevice, setAccessToken } from '../auth/actions.ts';
import { selectAccessTokenIsDevice } from '../auth/selectors.ts';
import { types as authTypes } from '../auth/types.ts';
import { setOnboardingKey } from '../onboarding/actions.ts';
import { flushForm } from '../persistedForms/actions.ts';
import { waitForDeviceRegistration } from '../registration/run.ts';
import { refreshTovraToken } from '../requests/tokenRefresh.ts';
import { startApp, startWithSandbox, tokenOf } from '../store/startApp.ts';
import { doGoogleLogin, getLoginStatus, logoutTovra, updateRegion } from '../tovraUser/actions.ts';
import { selectTovraAccessToken } from '../tovraUser/selectors.ts';
import { types as tovraUserTypes } from '../tovraUser/types.ts';

test('whoever signs in sees nothing of whoever was here before, nor do late answers bring it back', async () => {
  const { dispatch, getState, sandbox } = await startWithSandbox({ person: 'mara' });
  await dispatch(getBalances());
  dispatch(flushForm('euKyc', { city: 'Bern' }));
  dispatch(setOnboardingKey('firstOpenReferralCode', 'ada'));
  expect(getState().tovraWallets.balancesIds).not.toHaveLength(0);

  sandbox.faults.push({ match: 'GET /com/api/wallet/balances', kind: 'late', ms: 2500, times: 1 });
  const late = dispatch(getBalances());
  // Her session ends by itself: nobody signs out, and the next one just signs in.
  expect(await dispatch(signIn('otto', sandbox.codeFor))).toBe(true);
  expect((await late).error).toBe(true);
  expect(selectTovraAccessToken(getState())).toBeNull();
  const { tovraUser, tovraWallets, persistedForms, onboarding } = getState();
  expect(tovraUser.user).toBeNull();
  expect(tovraWallets.balancesIds).toHaveLength(0);
  expect(persistedForms).toEqual({ euKyc: {} });
  expect(onboarding.firstOpenReferralCode).toBe('ada');
});

test('a sign-in counts, even if the session before it ends meanwhile', async () => {
  const { dispatch, getState, sandbox } = await startWithSandbox({ person: 'mara' });
  sandbox.faults.push({ match: 'POST /com/api/users/login', kind: 'late', ms: 1000, times: 1 });
  const next = dispatch(signIn('mara', sandbox.codeFor));
  await dispatch(logoutTovra());
  expect(selectTovraAccessToken(getState())).toBeNull();
  expect(await next).toBe(true);
  expect(selectTovraAccessToken(getState())).not.toBeNull();
});

test('Google signs in whom it names, though the phone holds the linked account of another', async () => {
  const { dispatch, getState, sandbox } = await startWithSandbox({ person: 'otto' });
  sandbox.setAccount('otto@example.com', { region: 'TOVRA_COM' });
  dispatch(updateRegion('TOVRA_COM'));
  await dispatch(refreshTovraToken());
  expect(selectTovraAccessToken(getState())).not.toBeNull();
  await dispatch(doGoogleLogin('mara@example.com', 'TOVRA_COM'));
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
  const own = getState().portfolios.portfolioIds;
  expect((await late).error).toBe(true);
  expect(getState().portfolios.portfolioIds).toEqual(own);
});

test('a phone whose user signs out after the session has ended goes on with a token of its own', async () => {
  const { dispatch, getState } = await startWithSandbox({ person: 'mara' });
  dispatch(enableDeviceRegistrationAwaiting());
  dispatch(dropRefusedUser());
  await dispatch(waitForDeviceRegistration());
  await dispatch(combinedLogout());
  await vi.waitFor(() => expect(selectAccessTokenIsDevice(getState())).toBe(true));
});

const next = { accessToken: tokenOf('USER', 'next') };
const vlToken = { result: { vlToken: next } };
test.each([
  ['USER', 'signs in', { type: authTypes.AUTH_LOGIN_SUCCESS, payload: next }, ''],
  ['DEVICE', 'signs in on the exchange', { type: tovraUserTypes.LOGIN_WITH_TOVRA_MFA_SUCCESS, payload: vlToken }, ''],
  ['USER', 'is refused', dropRefusedUser(), ''],
  ['USER', 'registers', { type: tovraUserTypes.CREATE_USER_SUCCESS, payload: vlToken }, ''],
  ['DEVICE', 'registers', { type: tovraUserTypes.CREATE_USER_SUCCESS, payload: vlToken }, 'mine'],
  ['USER', 'gets a new token', setAccessToken(next.accessToken), 'mine'],
])('on a phone of a %s, whoever %s finds whose portfolios are there by then', (role, _what, action, selected) => {
  const { dispatch, getState } = startApp();
  dispatch(setAccessToken(tokenOf(role)));
  dispatch(setSelectedPortfolioId('mine'));
  dispatch(action);
  expect(getState().portfolios.selectedPortfolioId).toBe(selected);
});
