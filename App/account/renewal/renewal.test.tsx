import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { type BadDay, spoil } from '../../core/store/spoil.ts';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getLoginStatus, logoutTovra } from '../../core/tovraUser/actions.ts';
import { selectTovraUserNeedsMFAReset } from '../../core/tovraUser/selectors.ts';
import { getAlerts } from '../../device/alert.web.ts';
import { ForceUpdateAuthenticatorMFAStack } from './ForceUpdateAuthenticatorMFAStack.tsx';

const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));

async function openRenewal() {
  const app = await startWithSandbox({ person: 'mara' });
  app.sandbox.setAccount('mara@example.com', { mfa: 'totp', data: { needsMfaReset: true } });
  await app.dispatch(getLoginStatus());
  const open = () =>
    showScreen(app, 'ForceUpdateAuthenticatorStack', {
      ForceUpdateAuthenticatorStack: ForceUpdateAuthenticatorMFAStack,
    });
  return { app, open };
}
const hasKey = async () => {
  const copy = await screen.findByRole('button', { name: 'Copy secret key' });
  await waitFor(() => expect(copy.hasAttribute('disabled')).toBe(false));
};
const fillIn = async () => {
  await press('Continue');
  await hasKey();
  enterCodes();
};
const enterCodes = () => {
  for (const name of ['Existing authentication code', 'New authentication code'])
    fireEvent.change(screen.getByLabelText(name), { target: { value: '123456' } });
};

test('a new authenticator: nothing is sent without its key, and a lost answer is found out', async () => {
  const { app, open } = await openRenewal();
  app.sandbox.faults.push({ match: 'generate_totp_seed', kind: 'fail', times: 1 });
  await open();
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  await press('Continue');
  await waitFor(() => expect(app.actions.at(-1)?.type).toBe('tovraUser/GENERATE_TOTP_SEED_FAILURE'));
  enterCodes();
  await press('Next');
  await hasKey();
  expect(app.sandbox.carriedOut('set_totp_mfa')).toHaveLength(0);

  app.sandbox.faults.push({ match: 'set_totp_mfa', kind: 'lose', times: 1 });
  await press('Next');
  await screen.findByText('Authenticator app updated');
  expect(app.sandbox.carriedOut('set_totp_mfa')).toHaveLength(1);
  expect(getAlerts()).toHaveLength(0);
});

test('once the new key is in place, the phone asks for no other', async () => {
  const { app, open } = await openRenewal();
  await open();
  await fillIn();
  await press('Next');
  await screen.findByText('Authenticator app updated');
  await waitFor(() => expect(selectTovraUserNeedsMFAReset(app.getState())).toBe(false));
});

test.each<[string, BadDay, says: string]>([
  ['after the network has repeated it', 'twice', 'Authenticator app updated'],
  ['with a wrong code', { kind: 'fail', status: 400, body: 'Invalid code' }, 'Invalid code'],
])('a new authenticator that ends %s says what is true', async (_, day, says) => {
  const { app, open } = await openRenewal();
  await open();
  await fillIn();
  const told = getAlerts().length;
  spoil(app, 'POST /com/api/mfa/set_totp_mfa', day);
  await press('Next');
  await screen.findAllByText(says);
  expect(getAlerts()).toHaveLength(told);
});

test('a session that ends under a new authenticator does not make it count', async () => {
  const { app, open } = await openRenewal();
  await open();
  await fillIn();
  for (const { id } of app.sandbox.db.all('session')) app.sandbox.db.drop('session', id);
  app.sandbox.faults.push({ match: 'set_totp_mfa', kind: 'fail', status: 502, times: 1 });
  await press('Next');
  await waitFor(() => expect(getAlerts().at(-1)?.title).toBe('No answer'));
  expect(screen.queryByText('Authenticator app updated')).toBeNull();
});

test('who has signed out meanwhile is not held', async () => {
  const { app, open } = await openRenewal();
  await app.dispatch(logoutTovra());
  await open();
  await press('Close');
});
