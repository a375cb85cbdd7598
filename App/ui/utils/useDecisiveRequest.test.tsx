import { CommonActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { Deferred } from '../../core/Deferred.ts';
import { createTovraRSAA } from '../../core/requests/exchange.ts';
import { type Ask, decisive, type Finding, settle } from '../../core/requests/outcome.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import * as alert from '../../device/alert';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { showOutcomeUnknown } from '../../shell/open/outcomeUnknown.ts';
import { bannerEvent } from '../banners/banner.ts';
import { DismissContext } from './DismissContext.ts';
import { useDecisiveRequest } from './useDecisiveRequest.ts';
import { useLeaveScreen } from './useLeaveScreen.ts';

const dialogs = vi.spyOn(alert, 'showAlert').mockImplementation(() => undefined);
const banners: string[] = [];
bannerEvent.on(({ message }) => banners.push(message));
afterEach(() => {
  dialogs.mockClear();
  banners.length = 0;
});

const pay = () =>
  createTovraRSAA({
    endpoint: '/api/pay',
    method: 'POST',
    types: ['x/PAY_REQUEST', 'x/PAY_SUCCESS', { type: 'x/PAY_FAILURE', meta: decisive }],
  });

let found: Finding;
const outcomes: string[] = [];
function PayPage() {
  const { send } = useDecisiveRequest();
  const close = useLeaveScreen();
  const press = async () => {
    const { outcome } = await send(pay(), {
      subject: { kind: 'trade', coin: 'BTC' },
      watch: () => async () => found,
      close,
    });
    outcomes.push(outcome);
    if (outcome === 'accepted') close();
  };
  return <Text onPress={press}>Pay</Text>;
}

const failedRead = (status: number): Finding => ({
  type: 'x/READ_FAILURE',
  payload: { name: 'ApiError', status, message: '', response: {} },
  meta: { request: { endpoint: '' } },
  error: true,
});
test.each<[string, () => Response, Finding, { outcome: string; open: string; dialog: number; banner: string[] }]>([
  ['a yes', () => answer({ result: 1 }), false, { outcome: 'accepted', open: 'Home', dialog: 0, banner: [] }],
  ['an empty yes', () => answer(undefined), false, { outcome: 'accepted', open: 'Home', dialog: 0, banner: [] }],
  [
    'a refusal',
    () => answer({ error: 'Not enough balances' }, 400),
    false,
    { outcome: 'refused', open: 'Pay', dialog: 0, banner: ['Not enough balances\nTap for more info.'] },
  ],
  [
    'a fault of the server',
    () => answer({ error: 'Bad gateway' }, 502),
    false,
    { outcome: 'unknown', open: 'Home', dialog: 1, banner: [] },
  ],
  [
    'an answer that cannot be read',
    () => new Response('<html>'),
    false,
    { outcome: 'unknown', open: 'Home', dialog: 1, banner: [] },
  ],
  [
    'no answer, though the server has carried it out',
    () => {
      throw new Error('Network request failed');
    },
    true,
    { outcome: 'accepted', open: 'Home', dialog: 0, banner: [] },
  ],
  [
    'a refusal, though the server has carried it out',
    () => answer({ error: 'Invalid code' }, 400),
    true,
    { outcome: 'accepted', open: 'Home', dialog: 0, banner: [] },
  ],
  [
    'a refusal of which nobody can tell',
    () => answer({ error: 'Invalid code' }, 400),
    failedRead(502),
    { outcome: 'unknown', open: 'Home', dialog: 1, banner: [] },
  ],
  [
    'the end of the session, which refuses the question as well',
    () => answer({ error: 'Not logged in' }, 401),
    failedRead(401),
    { outcome: 'unsent', open: 'Pay', dialog: 0, banner: [] },
  ],
])('a payment that ends with %s is sent once, and says what is true', async (_name, respond, isFound, expected) => {
  found = isFound;
  outcomes.length = 0;
  const sent: (() => void)[] = [];
  const app = startApp((address) => {
    if (!address.endsWith('/api/pay')) return Promise.resolve(answer({ result: [] }));
    return new Promise((resolve, reject) => {
      sent.push(() => {
        try {
          resolve(respond());
        } catch (error) {
          reject(error);
        }
      });
    });
  });
  await showScreen(app, 'Pay', { Pay: PayPage });
  fireEvent.click(screen.getByText('Pay'));
  fireEvent.click(screen.getByText('Pay'));
  await waitFor(() => expect(sent).toHaveLength(1));
  // Nobody gets away, to type the next code, while it runs.
  act(() => mainNavRef.goBack());
  expect(mainNavRef.getCurrentRoute()?.name).toBe('Pay');
  await act(async () => sent[0]?.());
  await waitFor(() => expect(outcomes).toContain(expected.outcome));
  expect(sent).toHaveLength(1);
  await waitFor(() => expect(mainNavRef.getCurrentRoute()?.name).toBe(expected.open));
  expect(dialogs).toHaveBeenCalledTimes(expected.dialog);
  expect(banners).toEqual(expected.banner);
});

const Stack = createNativeStackNavigator();
const Empty = () => null;
const Flow = () => (
  <DismissContext value={useLeaveScreen()}>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Amount" component={Empty} />
      <Stack.Screen name="Pay" component={PayInFlow} />
    </Stack.Navigator>
  </DismissContext>
);
function PayInFlow() {
  const { send } = useDecisiveRequest();
  return <Text onPress={() => send(pay(), { subject: { kind: 'trade', coin: 'BTC' } })}>Pay</Text>;
}

test('a flow of several pages closes whole when nobody knows the outcome', async () => {
  const app = startApp(async (address) => (address.endsWith('/api/pay') ? answer({}, 502) : answer({ result: [] })));
  await showScreen(app, 'Flow', { Flow });
  await act(async () => mainNavRef.dispatch(CommonActions.navigate('Pay')));
  fireEvent.click(screen.getByText('Pay'));
  await waitFor(() => expect(dialogs).toHaveBeenCalled());
  expect(mainNavRef.getCurrentRoute()?.name).toBe('Home');
});

test.each([
  ['USDC', 'USD'],
  ['BRL', 'BRZ'],
  ['BTC', 'BTC'],
])('of %s that was paid without an answer, the page of %s tells', async (coin, assetSymbol) => {
  const app = startApp(async () => answer({ result: [] }));
  await showScreen(app, 'Flow', { Flow, WalletDetails: Empty });
  act(() => app.dispatch(showOutcomeUnknown({ kind: 'withdrawal', coin })));
  await act(async () => dialogs.mock.lastCall?.[2]?.find(({ text }) => text === 'Wallet')?.onPress?.());
  expect(mainNavRef.getCurrentRoute()).toMatchObject({ name: 'WalletDetails', params: { assetSymbol } });
});

test('whoever signs in while the app still looks how things stand has ordered nothing', async () => {
  const app = startApp(async () => answer({ result: 1 }));
  const watch = async () => {
    app.dispatch({ type: 'tovraUser/LOGIN_WITH_TOVRA_SUCCESS', payload: { result: { token: 'another' } } });
    return async () => true;
  };
  expect(await settle(app.dispatch, pay(), watch)).toEqual({ outcome: 'unsent' });
  expect(app.actions.map(({ type }) => type)).not.toContain('x/PAY_REQUEST');
});

test.each([
  ['a yes', 200, 'accepted'],
  ['a refusal, though nothing has changed since', 400, 'unknown'],
])('who still does not know how things stand after three seconds pays all the same: %s', async (_, status, outcome) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const isRead = new Deferred<Ask>();
  const app = startApp(async () => {
    // May have been read after the payment.
    isRead.resolve(async () => false);
    return answer({ result: 1 }, status);
  });
  const paid = settle(app.dispatch, pay(), () => isRead.promise);
  await vi.advanceTimersByTimeAsync(3000);
  expect(await paid).toMatchObject({ outcome });
});
