import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { sendTwice } from '../../core/store/sendTwice.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getLoginStatus, sendMFAEmail } from '../../core/tovraUser/actions.ts';
import { selectTovraMfa } from '../../core/tovraUser/selectors.ts';
import { types } from '../../core/tovraUser/types.ts';
import { getAlerts } from '../../device/alert.web.ts';
import { getRouteFromNavigation, mainNavRef } from '../../shell/open/mainNav.ts';
import { PortalProvider } from '../../ui/utils/Portal.tsx';
import { getPage, press, type, until, waitForPage } from '../testing.ts';
import { SecurityStack } from './SecurityStack.tsx';

const Stack = () => (
  <PortalProvider>
    <SecurityStack />
  </PortalProvider>
);

type App = Awaited<ReturnType<typeof startWithSandbox>>;

async function open(person: string, params?: object) {
  const app = await startWithSandbox({ person });
  await showScreen(app, 'SecurityStack', { SecurityStack: Stack }, params);
  return app;
}
async function choose(method: 'SMS' | 'Authenticator app') {
  await press('Two-factor authentication');
  await press(method);
  await press('I Understand');
  await until(() => expect(getPage()).not.toBe('Security'));
}

/** Does what the page in front says, as a user who has only that to go by. */
async function obey({ sandbox }: App) {
  const here = getPage();
  const sent = (isMail: boolean) =>
    until(() => sandbox.db.all('code').find(({ to }) => to.includes('@') === isMail)?.code ?? Promise.reject());
  if (here === 'SMS2faPhoneNumber') {
    type('2025550100');
    await press('Next');
  } else if (here === 'ChangeMFATypeCheckEmail') await press('Enter the code manually');
  else if (here === 'EnableAuthenticator') {
    await until(() => expect(document.querySelector('[aria-label^="Scan QR"] svg')).toBeTruthy());
    await press('Next');
  } else {
    const asked = screen.getAllByText(/^Enter the /).at(-1)?.textContent ?? '';
    type(/authenticator/.test(asked) ? '123456' : await sent(/email/.test(asked)));
    if (here === 'AuthenticatorCodeEntry') await press('Submit');
  }
  await until(() => expect(getPage()).not.toBe(here));
  return getPage();
}

test.each([
  ['juno', 'email', 'sms', ['ChangeMFATypeEnterAuthCode', 'SMS2faPhoneNumber', 'AuthenticatorCodeEntry']],
  ['juno', 'email', 'totp', ['ChangeMFATypeEnterAuthCode', 'EnableAuthenticator', 'AuthenticatorCodeEntry']],
  ['kai', 'sms', 'totp', ['ChangeMFATypeEnterAuthCode', 'AuthenticatorCodeEntry']],
  ['lin', 'totp', 'sms', ['SMSEnterAuthCode', 'AuthenticatorCodeEntry']],
  ['nora', null, 'sms', ['SMSEnterAuthCode']],
  ['mara', null, 'sms', ['SMSEnterAuthCode', 'ChangeMFATypeCheckEmail', 'ChangeMFATypeEnterAuthCode']],
  ['nora', null, 'totp', ['AuthenticatorCodeEntry']],
  ['mara', null, 'totp', ['EnableAuthenticator', 'AuthenticatorCodeEntry']],
])('%s gets from %s to %s by doing what the pages say', async (person, before, after, way) => {
  const app = await open(person);
  expect(selectTovraMfa(app.getState())).toBe(before);
  await choose(after === 'sms' ? 'SMS' : 'Authenticator app');
  const pages: unknown[] = [];
  while (getPage() !== 'Security') pages.push(await obey(app));
  expect(pages).toEqual([...way, 'Security']);
  expect([selectTovraMfa(app.getState()), app.sandbox.db.get('account', person)?.mfa]).toEqual([after, after]);
  expect((await app.dispatch(getLoginStatus())).payload).toMatchObject({ result: { loggedIn: true } });
});

/** As the link in the mail does, wherever the user is by then. */
const followLink = (sandbox: App['sandbox']) => {
  const code = sandbox.db.all('code').at(-1)?.code;
  const params = { screen: 'EnableAuthenticator', params: { code, secret: 'JBSWY3DPEHPK3PXP' } };
  return act(async () => mainNavRef.dispatch(CommonActions.navigate('SecurityStack', params)));
};
const getPages = () =>
  getRouteFromNavigation(mainNavRef.getRootState(), 'SecurityStack')?.state?.routes.map((route) => route.name);

test('a link that comes while a phone is being set up proves the address, and the phone goes on', async () => {
  const app = await open('juno');
  await choose('SMS');
  await followLink(app.sandbox);
  await waitForPage('SMS2faPhoneNumber');
  while (getPage() !== 'Security') await obey(app);
  expect(selectTovraMfa(app.getState())).toBe('sms');
});

test('the phone goes on, too, when the app was ended while its user read the mail', async () => {
  const app = await startWithSandbox({ person: 'juno' });
  const start = () => showScreen(app, 'SecurityStack', { SecurityStack: Stack });
  const before = await start();
  await choose('SMS');
  before.unmount();
  await start();
  await followLink(app.sandbox);
  await waitForPage('SMS2faPhoneNumber');
});

test('a link from the mail sets up an authenticator, and pressed again does not replace its key', async () => {
  const app = await startWithSandbox({ person: 'juno' });
  await app.dispatch(sendMFAEmail());
  await showScreen(app, 'SecurityStack', { SecurityStack: Stack });
  await followLink(app.sandbox);
  while (getPage() !== 'Security') await obey(app);
  expect([selectTovraMfa(app.getState()), getPages()]).toEqual(['totp', ['Security']]);
  await followLink(app.sandbox);
  await until(() => expect(getPages()).toEqual(['Security']));
  expect(app.sandbox.carriedOut('POST /us/api/mfa/set_totp_mfa')).toHaveLength(1);
});

test.each([
  ['the change is found out', [], 'sms', 0],
  ['nobody can tell', ['/login_status'], null, 1],
])('after a lost answer %s', async (_, alsoLost, known, dialogs) => {
  const app = await open('nora');
  const told = getAlerts().length;
  await choose('SMS');
  await obey(app);
  for (const match of ['/sms/setup/verify', ...alsoLost]) app.sandbox.faults.push({ match, kind: 'lose' });
  await obey(app);
  expect([getPage(), selectTovraMfa(app.getState())]).toEqual(['Security', known]);
  await until(() => expect(getAlerts()).toHaveLength(told + dialogs));
  expect(screen.queryByText('Invalid code')).toBeNull();
});

test('a factor that was changed though nobody could tell is not set up a second time', async () => {
  const app = await open('nora');
  const told = getAlerts().length;
  await choose('Authenticator app');
  await obey(app);
  app.sandbox.faults.push({ match: '/set_totp_mfa', kind: 'lose', times: 1 });
  // When the page opens, before the change, and after it.
  app.sandbox.faults.push({ match: '/login_status', kind: 'lose', times: 3 });
  await obey(app);
  await until(() => expect(getAlerts()).toHaveLength(told + 1));
  expect(selectTovraMfa(app.getState())).toBeNull();
  await press('Two-factor authentication');
  await press('Authenticator app');
  await press('I Understand');
  await until(() => expect(selectTovraMfa(app.getState())).toBe('totp'));
  expect(getPage()).toBe('Security');
  expect(app.sandbox.carriedOut('generate_totp_seed')).toHaveLength(1);
});

test('a change that the network sends twice is no failure', async () => {
  const app = await open('lin');
  await choose('SMS');
  await obey(app);
  await obey(app);
  sendTwice(app, '/mfa/sms/setup/verify');
  expect(await obey(app)).toBe('Security');
  expect(selectTovraMfa(app.getState())).toBe('sms');
});

test('a code that is missing is asked for at once, not refused at the end of the road', async () => {
  const app = await open('kai');
  await choose('Authenticator app');
  await obey(app);
  await press('Continue');
  expect((await screen.findByRole('alert')).textContent).toBe('Invalid code');
  expect(getPage()).toBe('ChangeMFATypeEnterAuthCode');
  await obey(app);
  await press('Submit');
  expect((await screen.findByRole('alert')).textContent).toBe('Invalid code');
  expect(await obey(app)).toBe('Security');
});

test('an authenticator whose code has run out while a text was on its way is asked again, and the text still counts', async () => {
  const app = await open('kai');
  const getTexts = () => app.sandbox.carriedOut('/mfa/sms/request').length;
  const atSignIn = getTexts();
  await choose('Authenticator app');
  await obey(app);
  type('654321');
  await waitForPage('AuthenticatorCodeEntry');
  await obey(app);
  expect(getPage()).toBe('ChangeMFATypeEnterAuthCode');
  expect((await screen.findByRole('alert')).textContent).toBe('Invalid code');
  await obey(app);
  expect(await obey(app)).toBe('Security');
  expect(selectTovraMfa(app.getState())).toBe('totp');
  expect(getTexts() - atSignIn).toBe(1);
});

test('who is sent here to choose a method finds the choice open, also from a page further on', async () => {
  await open('nora');
  for (const name of ['ApiKeys', 'SMS2faPhoneNumber']) {
    await act(async () => mainNavRef.dispatch(CommonActions.navigate('SecurityStack', { screen: name })));
    const params = { screen: 'Security', pop: true, params: { mfaTypeVisible: true } };
    await act(async () => mainNavRef.dispatch(CommonActions.navigate('SecurityStack', params)));
    expect(getPages()).toEqual(['Security']);
    await press('Authenticator app');
    await press('I Understand');
    await waitForPage('EnableAuthenticator');
    await act(async () => mainNavRef.goBack());
  }
});

test('who only tracks is led to an account on the exchange', async () => {
  const app = await startWithSandbox({ person: 'otto' });
  await showScreen(app, 'SecurityStack', { SecurityStack: Stack, EnableTradingStack: () => null });
  await press('Two-factor authentication');
  await waitForPage('EnableTradingStack');
});

test('a late text message does not lead back whoever has left the page of the phone number', async () => {
  const app = await open('nora');
  await choose('SMS');
  app.sandbox.faults.push({ match: '/mfa/sms/setup', kind: 'late', ms: 200 });
  type('2025550100');
  await press('Next');
  act(() => mainNavRef.goBack());
  await waitForPage('Security');
  await until(() => expect(app.actions.map((action) => action.type)).toContain(types.SETUP_SMS_SUCCESS));
  await act(async () => {});
  expect(getPages()).toEqual(['Security']);
});

test('an Argentine phone that is typed as at home becomes the second factor, and its number is named', async () => {
  const app = await open('nora');
  await choose('SMS');
  fireEvent.change(screen.getByLabelText('Country code'), { target: { value: '+54' } });
  // Where the phone is by now takes no code away that was typed.
  app.sandbox.setAccount('nora@example.com', { data: { country: 'FR' } });
  await act(async () => void (await app.dispatch(getLoginStatus())));
  type('011 15-2345-6789');
  await press('Next');
  await screen.findByText(/\+54 91123456789/);
  await waitForPage('SMSEnterAuthCode');
  expect(await obey(app)).toBe('Security');
  expect(app.sandbox.db.get('account', 'nora')).toMatchObject({ mfa: 'sms', phone: '+5491123456789' });
});
