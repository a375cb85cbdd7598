import { act, fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { press, until } from '../../account/testing.ts';
import { combinedLogout } from '../../account/useCombinedLogout.ts';
import { dropRefusedUser, login } from '../../core/auth/actions.ts';
import { Deferred } from '../../core/Deferred.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getLoginStatus, loginWithTovra } from '../../core/tovraUser/actions.ts';
import { tokenOf } from '../../core/tovraUser/testing.ts';
import { types } from '../../settings/support/types.ts';
import { LocaleProvider } from '../../ui/locale/LocaleProvider.tsx';
import { PortalProvider } from '../../ui/utils/Portal.tsx';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { signIn } from '../development/signIn.ts';
import { isRouteOpen, mainNavRef } from '../open/mainNav.ts';
import type { SettingsPages } from '../open/settingsPages.ts';
import { SettingsStack } from '../settings/SettingsStack.tsx';

const Modal_SettingsStack = () => (
  <LocaleProvider>
    <PortalProvider>
      <SettingsStack />
    </PortalProvider>
  </LocaleProvider>
);
const LoginStack = () => null;

const phone: Partial<SettingsPages> = { SecurityStack: { screen: 'SMS2faPhoneNumber' } };
const password: Partial<SettingsPages> = { ChangePasswordStack: undefined };
const reply: Partial<SettingsPages> = { SupportTicketReply: { id: 1 } };
/** The exchange tells who it is only when it is asked. */
const arrive =
  (name: string): Thunk<unknown> =>
  async (dispatch) => {
    await dispatch(signIn(name));
    await dispatch(getLoginStatus());
  };
const mistype: Thunk<unknown> = (dispatch) => dispatch(login({ username: 'mara@example.com', password: 'Wrong-1' }));

const owe: Thunk<unknown> = (dispatch) =>
  dispatch(loginWithTovra({ email: 'juno@example.com', password: 'Sandbox-1', region: 'TOVRA_US' }));

type App = Awaited<ReturnType<typeof startWithSandbox>>;
async function typeIn(app: App, page: Partial<SettingsPages>) {
  const [[name = '', params] = []] = Object.entries(page);
  const screens = { Modal_SettingsStack, LoginStack };
  await showScreen(app, 'Modal_SettingsStack', screens, { screen: name, params, initial: false });
  const field = await until(() => document.querySelector('input, textarea') ?? Promise.reject());
  fireEvent.change(field, { target: { value: '2025550100' } });
}
/** Whether what was typed is still there for who comes back from signing in, or out. */
async function isLeftAfter(app: App, happen: Thunk<unknown>) {
  await act(async () => mainNavRef.navigate('LoginStack'));
  await act(async () => void (await app.dispatch(happen)));
  // What lies on top stays: it is the page on which they sign in.
  expect(mainNavRef.getCurrentRoute()?.name).toBe('LoginStack');
  await act(async () => mainNavRef.goBack());
  const field = screen.queryByDisplayValue('2025550100');
  return !!field && !field.closest('[style*="display: none"]');
}

test.each<[what: string, who: string, event: string, Partial<SettingsPages>, Thunk<unknown>, isShown: boolean]>([
  ['phone number', 'nora', 'Mara signs in', phone, arrive('mara'), false],
  ['phone number', 'nora', 'somebody signs in of whom the exchange has not told yet', phone, signIn('mara'), false],
  ['phone number', 'nora', 'she signs in anew', phone, arrive('nora'), true],
  ['phone number', 'nora', 'she signs out', phone, combinedLogout(), false],
  ['reply to support', 'mara', 'she signs in anew', reply, arrive('mara'), true],
  ['reply to support', 'mara', 'Nora signs in', reply, arrive('nora'), false],
  ['password', 'otto', 'Mara signs in', password, arrive('mara'), false],
  ['password', 'otto', 'he signs in anew', password, arrive('otto'), true],
  ['password', 'otto', 'he signs out', password, combinedLogout(), false],
  ['password', 'otto', 'somebody mistypes a password', password, mistype, true],
  ['password', 'otto', 'the tracker refuses his session', password, (dispatch) => dispatch(dropRefusedUser()), true],
])('the %s that %s types in the settings, once %s over them', async (_what, who, _event, page, happen, isShown) => {
  const app = await startWithSandbox({ person: who });
  await typeIn(app, page);
  expect(await isLeftAfter(app, happen)).toBe(isShown);
});

test.each<[string, Thunk<unknown>, boolean]>([
  ['Mara signs in', arrive('mara'), false],
  ['a sign-in still owes its second factor', owe, true],
  ['they sign out', combinedLogout(), false],
])('a reply to support by somebody who has only proven an address, once %s', async (_event, happen, isShown) => {
  const app = await startWithSandbox();
  app.dispatch({ type: types.GET_SUPPORT_ONLY_TOKEN_SUCCESS, payload: { result: tokenOf({ exp: 4e9 }) } });
  await typeIn(app, reply);
  expect(await isLeftAfter(app, happen)).toBe(isShown);
});

const sent = new Deferred<void>();
function Sending() {
  const { run } = useStayingTask();
  return <Text onPress={() => void run(() => sent.promise)}>Send</Text>;
}

test('a page that cannot be left while it sends is closed right after, when its user has signed out', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  await showScreen(app, 'SendAmount', { SendAmount: Sending });
  await press('Send');
  await act(async () => void (await app.dispatch(combinedLogout())));
  expect(mainNavRef.getCurrentRoute()?.name).toBe('SendAmount');
  await act(async () => sent.resolve());
  expect(mainNavRef.getCurrentRoute()?.name).toBe('Home');
});

test('whom the exchange never named is taken for another than who signs in next', async () => {
  const app = await startWithSandbox();
  await app.dispatch(signIn('nora'));
  await showScreen(app, 'SendAmount', { SendAmount: () => null });
  await act(async () => void (await app.dispatch(signIn('mara'))));
  expect(mainNavRef.getCurrentRoute()?.name).toBe('Home');
});

test('a page closes when the sign-in over it is left before its code is typed', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  await showScreen(app, 'SendAmount', { SendAmount: () => null, LoginStack });
  await act(async () => mainNavRef.navigate('LoginStack'));
  await act(async () => void (await app.dispatch(owe)));
  expect(isRouteOpen('SendAmount')).toBe(true);
  await act(async () => mainNavRef.goBack());
  expect(mainNavRef.getCurrentRoute()?.name).toBe('Home');
});
