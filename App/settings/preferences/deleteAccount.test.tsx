import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, onTestFinished, test } from 'vitest';
import { press, until, waitForPage } from '../../account/testing.ts';
import { selectDeviceHasRegistered, selectUser } from '../../core/auth/selectors.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { type BadDay, isAskedToSignIn, spoil } from '../../core/store/spoil.ts';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { stateOf } from '../../core/tovraUser/testing.ts';
import { signIn } from '../../shell/development/signIn.ts';
import { selectAllExchangeIntegrations } from '../../track/connections/selectors.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { createPortal, PortalHost } from '../../ui/utils/Portal.tsx';
import { PortalContext } from '../../ui/utils/portal.ts';
import { zeroBalanceOf } from '../../wallet/wallets/zeroBalance.ts';
import { type DeleteAccountBlocker, findDeletionBlocker, selectValueLeft } from './deletionBlocker.ts';
import { ProfileSettings } from './ProfileSettings.tsx';

test.each<[number, DeleteAccountBlocker | null, DeleteAccountBlocker | null]>([
  [4.99, null, null],
  [5.01, null, 'FUNDS'],
  [-100, null, null],
  [-150, null, 'NEGATIVE_FUNDS'],
  [-50, 'FUNDS', 'FUNDS'],
  [-150, 'FUNDS', 'NEGATIVE_FUNDS'],
])('with %d dollars, after %s: %s', (total, before, blocker) => {
  expect(findDeletionBlocker(total, before)).toBe(blocker);
});

test('what an open order holds is still there', () => {
  const held = { ...zeroBalanceOf('USD'), total: 1000 };
  const state = stateOf({
    tovraCoins: { tovraCoinsMapBySymbol: { USD: { id: 'USD', fiat: true } } as never },
    tovraWallets: { balancesMap: { USD: held } },
  });
  expect(selectValueLeft(state)).toBe(1000);
});

const portal = createPortal();
const Profile = () => (
  <PortalContext value={portal.handle}>
    <ProfileSettings />
  </PortalContext>
);
const connections = { one: { id: 'one', portfolioIds: [] } };
async function open(USD: number) {
  const app = await startWithSandbox({ person: 'nora', changes: { exchangeIntegrations: { connections } as never } });
  app.sandbox.setAccount('nora@example.com', { balances: { USD, BTC: 0, ETH: 0, SOL: 0 } });
  await showScreen(app, 'Profile Settings', { 'Profile Settings': Profile });
  // Above the pages, as in the app: it stays when a page is hidden.
  const host = render(
    <Provider store={app as unknown as Store}>
      <PortalHost portal={portal} />
    </Provider>,
  );
  onTestFinished(host.unmount);
  const isSignedIn = () => !!selectUser(app.getState()) || selectIsUserTovraAuthenticated(app.getState());
  const hasKeys = () => !!selectAllExchangeIntegrations(app.getState()).length;
  return { ...app, isSignedIn, hasKeys, sent: () => app.sandbox.carriedOut('DELETE /com/api/users/').length };
}

test('nobody loses money that is still in the account', async () => {
  const { sandbox, sent } = await open(5.01);
  sandbox.faults.push({ match: '/api/wallet/balances', kind: 'fail', status: 400, times: 1 });
  const banners: string[] = [];
  onTestFinished(bannerEvent.on(({ message }) => banners.push(message)));
  await press('Delete account');
  await until(() => expect(banners).toHaveLength(1));
  expect(screen.queryByRole('dialog')).toBeNull();

  for (const answer of ['Learn more', 'Ok']) {
    await press('Delete account');
    await screen.findByText('Remove funds');
    await press(answer);
    expect(screen.queryByRole('dialog')).toBeNull();
  }
  expect(sent()).toBe(0);
});

test('the question is gone before anybody knows who has signed in over it', async () => {
  const { dispatch, sandbox } = await open(0);
  await press('Delete account');
  await screen.findByRole('button', { name: 'Cancel' });
  await act(async () => dispatch(signIn('mara', sandbox.codeFor)));
  expect(screen.queryByRole('dialog')).toBeNull();
});

const closed = 'Your account has been closed';
test.each<[string, BadDay | undefined, string | undefined, string]>([
  ['an answer', undefined, closed, 'Home'],
  ['a lost answer', { kind: 'lose' }, closed, 'Home'],
  ['a refusal of what the network has repeated', 'twice', closed, 'Home'],
  ['a refusal', { kind: 'fail', status: 400, body: 'Not now' }, 'Not now', 'Profile Settings'],
  ['the end of the session', 'signed out', undefined, 'Profile Settings'],
])('an empty account is closed once; after %s the user knows, and is where he should be', async (...row) => {
  const [, day, told, page] = row;
  const app = await open(4.99);
  const banners: string[] = [];
  onTestFinished(bannerEvent.on(({ message }) => banners.push(message)));
  await press('Delete account');
  await screen.findByRole('button', { name: 'Cancel' });
  if (day) spoil(app, 'DELETE /com/api/users/', day);
  await press('Ok', 2);
  // Too late to think it over.
  expect(screen.queryByRole('button', { name: 'Cancel' })).toBeNull();
  await until(() => {
    expect(banners).toEqual(told ? [expect.stringContaining(told)] : []);
    expect(isAskedToSignIn(app)).toBe(day === 'signed out');
  });
  await waitForPage(page);
  const isClosed = told === closed;
  await until(() =>
    expect([app.isSignedIn(), app.hasKeys(), app.sent()]).toEqual([!isClosed, !isClosed, Number(isClosed)]),
  );
});

test('where the tracker is silent, the phone of a closed account goes on as one of nobody', async () => {
  const { getState, isSignedIn, sandbox } = await open(0);
  sandbox.faults.push({ match: 'DELETE /platform/api/v1/authenticate', kind: 'lose' });
  await press('Delete account');
  await screen.findByRole('button', { name: 'Cancel' });
  await press('Ok');
  await until(() => expect([isSignedIn(), selectDeviceHasRegistered(getState())]).toEqual([false, true]));
});
