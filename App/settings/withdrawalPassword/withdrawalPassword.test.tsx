/*
 * Runs the withdrawal password pages against a sandboxed exchange, mostly by pressing and typing
 * as a person would. Faults queued in the sandbox lose, delay or refuse answers, and the tests
 * then compare three things: what the exchange carried out, what the store believes, and what the
 * person is told. The helper below prepares the account and the store before the screen is shown,
 * an order the stack depends on.
 */
import { act, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { getPage, press, type, until, waitForPage } from '../../account/testing.ts';
import { sendTwice } from '../../core/store/sendTwice.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp, startWithSandbox } from '../../core/store/startApp.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { selectTovraUserWithdrawalPasswordEnabled } from '../../core/tovraUser/selectors.ts';
import { tokenOf } from '../../core/tovraUser/testing.ts';
import { getAlerts } from '../../device/alert.web.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { WithdrawalPasswordStack } from './WithdrawalPasswordStack.tsx';

const path = '/api/wallet/withdrawal_password';

/**
 * Shows the stack for kai, with a password already set if one is given. The login status has to be
 * read before the screen is shown, since the stack picks its first page once, from the store.
 */
async function open(withdrawalPassword?: string, params?: object) {
  const app = await startWithSandbox({ person: 'kai' });
  const { sandbox, getState } = app;
  if (withdrawalPassword) {
    sandbox.setAccount('kai@example.com', { withdrawalPassword });
    await app.dispatch(getLoginStatus());
  }
  await showScreen(app, 'WithdrawalPasswordStack', { WithdrawalPasswordStack }, params);
  return { ...app, hasPassword: () => selectTovraUserWithdrawalPasswordEnabled(getState()) };
}

test('a first password is sent once, and counts although its answer was lost', async () => {
  const { sandbox, hasPassword } = await open();
  await press('Set password');
  // The request reaches the exchange but its answer does not come back. The hook then reads the
  // login status: no password before, one now, so the change counts as made and the flow goes on
  // to Home.
  sandbox.faults.push({ match: `POST /com${path}`, kind: 'lose' });
  type('abc');
  await press('Set password', 2);
  await waitForPage('Home');
  expect(hasPassword()).toBe(true);
  expect(sandbox.carriedOut(path)).toHaveLength(1);
});

test('nobody sets a first password before the exchange has told whether there is one', async () => {
  // The token signs somebody in while the empty answers bring no user, which keeps the stack on
  // its loading screen.
  const app = startApp(async () => answer({}), { tovraUser: { tovraAccessToken: tokenOf({ mid: 1 }) } });
  await showScreen(app, 'WithdrawalPasswordStack', { WithdrawalPasswordStack });
  expect(screen.queryByText('Set password')).toBeNull();
  const result = { loggedIn: true, user: { requireWithdrawalPassword: true } };
  // Puts a user with a password into the store by hand. Only now do the pages mount, and they
  // start at the status page rather than at the one for a first password.
  await act(async () => void app.dispatch({ type: 'tovraUser/GET_LOGIN_STATUS_SUCCESS', payload: { result } }));
  expect(await screen.findByText('Change password')).toBeTruthy();
});

test('a wrong password changes nothing, and of a lost change nobody claims to know', async () => {
  const { sandbox } = await open('Secret-1');
  await press('Change password');
  await waitForPage('ChangeWithdrawalPassword');
  type('Secret-2');
  await press('Change password');
  await until(() => expect(screen.getByText('Password creation failed').getAttribute('role')).toBe('alert'));

  // Counted after the refused change, so that the last check sees only what the second half adds.
  const told = getAlerts().length;
  await act(async () => mainNavRef.goBack());
  await press('Disable password');
  await waitForPage('WithdrawalPasswordDisable');
  type('Secret-1');
  // Both ways of knowing are cut off: the removal answers with a 500, and the login status that
  // could settle it is lost. The person must hear that the outcome is open, neither success nor
  // failure.
  sandbox.faults.push(
    { match: `DELETE /com${path}`, kind: 'fail', status: 500 },
    { match: 'login_status', kind: 'lose' },
  );
  await press('Disable password');
  await waitForPage('Home');
  await until(() => expect(getAlerts()).toHaveLength(told + 1));
  expect(getAlerts().at(-1)?.message).toContain('The change may have been made');
});

// The last column tells whether the login status can prove the change. A password that is gone was
// removed, so nothing more is said; one that is there after a refusal may have been set on another
// phone, so one alert is due.
test.each([
  ['Set password', undefined, false],
  ['Disable password', 'Secret-1', true],
])('after a refused "%s" that was carried out nobody is told that it failed', async (button, before, isSure) => {
  const app = await open(before);
  if (before) {
    await press(button);
    await waitForPage('WithdrawalPasswordDisable');
  }
  type(before ?? 'abc');
  const told = getAlerts().length;
  sendTwice(app, path);
  // Used up by the first request, so the repeated one meets the 400 queued next. The app hears a
  // refusal of something that has been carried out.
  app.sandbox.faults.push({ match: path, kind: 'late', ms: 0, times: 1 });
  app.sandbox.faults.push({ match: path, kind: 'fail', status: 400, body: 'Incorrect password' });
  await press(button);
  await waitForPage('Home');
  expect(app.hasPassword()).toBe(!before);
  // Number(!isSure) adds 1 for the first row and 0 for the second.
  expect(getAlerts()).toHaveLength(told + Number(!isSure));
});

test('who has forgotten it takes it off by the mailed link, also after a restart', async () => {
  const { sandbox } = await open('Secret-1');
  await press('Reset via email', 2);
  await press('Okay');
  const mails = sandbox.db.all('mail').filter(({ link }) => link?.includes('reset-withdrawal-password'));
  expect(mails).toHaveLength(1);
  // The code is the last segment of the link's path.
  const reset_token = mails[0]?.link?.split('/').at(-1);
  // Builds the navigation state afresh, as a restart from the link would: the reset page is the
  // stack's only route, so its usual first page plays no part, and Home lies beneath for the final
  // button to return to.
  await act(async () =>
    mainNavRef.reset({
      routes: [
        { name: 'Home' },
        {
          name: 'WithdrawalPasswordStack',
          state: { routes: [{ name: 'WithdrawalPasswordResetPage', params: { reset_token } }] },
        },
      ],
    } as never),
  );
  await screen.findByText(/Please confirm/);
  await press('Disable password');
  await waitForPage('WithdrawalPasswordResetConfirmation');
  // Looks into the sandbox's own account, not the app's store, so the removal is proven where it
  // counts.
  expect(sandbox.db.get('account', 'kai')?.withdrawalPassword).toBeUndefined();
  await press('Done');
  await until(() => expect(getPage()).toBe('Home'));
});

test.each([
  ['Set password', undefined],
  ['Disable password', { screen: 'WithdrawalPasswordResetPage', params: { reset_token: '1' } }],
])('who only tracks is led to an account on the exchange by "%s"', async (button, params) => {
  const app = await startWithSandbox({ person: 'otto' });
  // EnableTradingStack renders nothing; it is registered so that the sign-in gate has somewhere to
  // navigate. The second row opens the reset page through the nested screen param.
  await showScreen(app, 'WithdrawalPasswordStack', { WithdrawalPasswordStack, EnableTradingStack: () => null }, params);
  await press(button);
  await waitForPage('EnableTradingStack');
  // Being led away must not send the change as well.
  expect(app.sandbox.carriedOut(path)).toHaveLength(0);
});
