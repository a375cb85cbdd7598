import { act, renderHook, waitFor } from '@testing-library/react';
import { createElement, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { expect, onTestFinished, test, vi } from 'vitest';
import { answer, startApp, startWithSandbox } from '../core/store/startApp.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { tokenOf } from '../core/tovraUser/testing.ts';
import { getLoginStatusTypes, types as tovraUserTypes } from '../core/tovraUser/types.ts';
import { uploadKycDocs } from '../kyc/uploads.ts';
import { types as supportTypes } from '../settings/support/types.ts';
import { types } from '../track/connections/types.ts';
import { forgetBanner, getBanner } from '../ui/banners/banner.ts';
import { segmentClient } from '../vendors/segment.ts';
import { signIn } from './development/signIn.ts';
import { useOnChangeTovraMID } from './startUpHooks.ts';
import { syncStaleConnections, useRefreshTovraUserOnActive } from './useAppActiveRefresh.ts';
import { deviceSettings, useRegisterTovraDevice } from './useRegisterTovraDevice.ts';
import { useStartUp } from './useStartUp.ts';

const HOUR = 3_600_000;

test('a connection is synced into each of its portfolios once its last sync is older than an hour', async () => {
  const asked: string[] = [];
  const { dispatch } = startApp(async (address) => {
    asked.push(new URL(address).pathname);
    return answer({ success: true });
  });
  for (const [connectionId, portfolioId, receivedAt] of [
    ['1', 'a', 0],
    ['1', 'b', 0],
    ['2', 'c', 1],
  ] as const) {
    const requestParams = { connectionId, connectionName: 'Mine', credentials: {}, exchangeId: 'kraken', portfolioId };
    dispatch({
      type: types.SYNC_TRANSACTIONS_SUCCESS,
      payload: { success: true, requestParams },
      meta: { receivedAt },
    });
  }
  dispatch(syncStaleConnections(HOUR));
  dispatch(syncStaleConnections(HOUR + 1));
  // The clock stood ahead when they were synced.
  dispatch(syncStaleConnections(-1));
  await new Promise((resolve) => setTimeout(resolve));
  const synced = ['a', 'b', 'a', 'b', 'c'].map((id) => `/api/v1/portfolios/${id}/exchanges/kraken/sync`);
  expect(asked).toEqual(synced);
});

const advertising = { advertisingId: 'id', isAdTrackingLimited: false };
test.each([
  ['android', '14', { advertising_id: 'id', aie: true }],
  ['ios', '13.7', { idfa: 'id', aie: true }],
  ['ios', '14.0', { idfa: 'id', att: 0 }],
])('%s %s tells the exchange of its user what it knows', (os, version, facts) =>
  expect(deviceSettings(os, version, '1.0', 'af', advertising)).toEqual({
    app_version_name: '1.0',
    appsflyer_id: 'af',
    ...facts,
  }),
);

type App = ReturnType<typeof startApp>;
const around =
  (app: App) =>
  ({ children }: { children: ReactNode }) =>
    createElement(Provider, { store: app as never, children });

test('the phone is registered for each person, also when nobody signs out in between', async () => {
  const [ann, bob] = [tokenOf({ name: 'Ann' }), tokenOf({ name: 'Bob' })];
  const registered: (string | null)[] = [];
  const network = async (address: string, { headers }: RequestInit) => {
    if (address.endsWith('/api/devices')) registered.push(new Headers(headers).get('Authorization'));
    return answer({ success: true });
  };
  const app = startApp(network, {
    auth: { deviceAttributes: { deviceToken: 'phone' } },
    tovraUser: { tovraAccessToken: ann },
  });
  renderHook(useRegisterTovraDevice, { wrapper: around(app) });
  await waitFor(() => expect(registered).toHaveLength(1));
  act(() => void app.dispatch({ type: tovraUserTypes.LOGIN_WITH_TOVRA_SUCCESS, payload: { result: { token: bob } } }));
  await waitFor(() => expect(registered).toEqual([`Bearer ${ann}`, `Bearer ${bob}`]));
});

test('documents and letters to support are asked for once for each person, and documents when some were sent', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  const asked = () =>
    [tovraUserTypes.GET_KYC_DOCS_STATUS_REQUEST, supportTypes.GET_SUPPORT_TICKETS_REQUEST].map(
      (type) => app.actions.filter((action) => action.type === type).length,
    );
  renderHook(useRefreshTovraUserOnActive, { wrapper: around(app) });
  await waitFor(() => expect(asked()).toEqual([1, 1]));
  await act(() => app.dispatch(uploadKycDocs({})));
  expect(asked()).toEqual([2, 1]);
  await act(() => app.dispatch(signIn('kai', app.sandbox.codeFor)));
  await waitFor(() => expect(asked()).toEqual([3, 2]));
});

test('who signed in while the exchange did not tell who it is, is asked for again until it does', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const network = vi.fn(async () => answer({}, 500));
  const app = startApp(network, { tovraUser: { tovraAccessToken: tokenOf({ name: 'Ann' }) } });
  renderHook(useRefreshTovraUserOnActive, { wrapper: around(app) });
  await vi.waitFor(() =>
    expect(app.actions.some(({ type }) => type === getLoginStatusTypes.GET_LOGIN_STATUS_FAILURE)).toBe(true),
  );
  network.mockImplementation(async () => answer({ result: { loggedIn: true, user: { mid: 'ann', kycLevel: 2 } } }));
  act(() => void vi.advanceTimersByTime(5000));
  await vi.waitFor(() => expect(app.getState().tovraUser.user).toMatchObject({ kycLevel: 2 }));
  await act(() => new Promise((resolve) => setTimeout(resolve)));
  network.mockClear();
  act(() => void vi.advanceTimersByTime(60_000));
  expect(network).not.toHaveBeenCalled();
});

test('what is recorded after a sign-out no longer names the user', () => {
  const calls = vi.fn();
  vi.spyOn(segmentClient, 'identify').mockImplementation(calls);
  vi.spyOn(segmentClient, 'forgetUser').mockImplementation(() => calls('nobody'));
  const app = startApp(async () => answer({}), { tovraUser: { tovraAccessToken: 'token', user: { mid: 'ann' } } });
  renderHook(useOnChangeTovraMID, { wrapper: around(app) });
  act(() => void app.dispatch({ type: tovraUserTypes.LOGOUT_TOVRA_SUCCESS }));
  expect(calls.mock.calls.map(([id]) => id)).toEqual(['ann', 'nobody']);
});

test.each([
  ['an outage', 500, 'Internal Server Error', false],
  ['an ended session', 401, 'Not logged in', true],
])(
  'what nobody has asked for is silent in %s, except that it asks to sign in again',
  async (_, status, error, asks) => {
    forgetBanner();
    const ann = { mid: 'ann', needsValidTin: true };
    const app = startApp(async () => answer({ success: false, error }, status), {
      auth: { accessToken: tokenOf({ roles: ['USER'] }), user: { id: 'ann' } },
      tovraUser: { tovraAccessToken: tokenOf({ name: 'Ann' }), user: ann },
    });
    renderHook(useStartUp, { wrapper: around(app) });
    await waitFor(() => expect(app.actions.filter((action) => action.error).length).toBeGreaterThan(12));
    await new Promise((resolve) => setTimeout(resolve));
    expect(getBanner()).toBeUndefined();
    expect(app.getState().globalDialogs.invalidSessionReauthenticationDialog).toBe(asks);
    await app.dispatch(getLoginStatus());
    expect(!!getBanner()).toBe(!asks);
  },
);
