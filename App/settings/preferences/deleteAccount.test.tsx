import { screen } from '@testing-library/react';
import { expect, onTestFinished, test } from 'vitest';
import { press, until, waitForPage } from '../../account/testing.ts';
import { selectUser } from '../../core/auth/selectors.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { type BadDay, isAskedToSignIn, spoil } from '../../core/store/spoil.ts';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { stateOf } from '../../core/tovraUser/testing.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { PortalProvider } from '../../ui/utils/Portal.tsx';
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

const Profile = () => (
  <PortalProvider>
    <ProfileSettings />
  </PortalProvider>
);
async function open(USD: number) {
  const app = await startWithSandbox({ person: 'kai' });
  app.sandbox.setAccount('kai@example.com', { balances: { USD, BTC: 0, ETH: 0, SOL: 0 } });
  await showScreen(app, 'Profile Settings', { 'Profile Settings': Profile });
  const isSignedIn = () => !!selectUser(app.getState()) || selectIsUserTovraAuthenticated(app.getState());
  return { ...app, isSignedIn, sent: () => app.sandbox.carriedOut('DELETE /com/api/users/').length };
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
  await until(() => expect([app.isSignedIn(), app.sent()]).toEqual(told === closed ? [false, 1] : [true, 0]));
});
