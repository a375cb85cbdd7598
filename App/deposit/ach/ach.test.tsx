import { request } from 'node:http';
import { json } from 'node:stream/consumers';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, onTestFinished, test } from 'vitest';
import type { Running } from '../../../sandbox/app.ts';
import { getPage, press, until, waitForPage } from '../../account/testing.ts';
import { selectGlobalDialogsVisibilityMap } from '../../core/globalDialogs/selectors.ts';
import { setOnboardingKey } from '../../core/onboarding/actions.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { type BadDay, isAskedToSignIn, spoil } from '../../core/store/spoil.ts';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { closeAlert, getAlerts } from '../../device/alert.web.ts';
import { createRecurringPlan } from '../../invest/recurring/actions.ts';
import { mainNav, mainNavRef } from '../../shell/open/mainNav.ts';
import { type PlaidEnd, type PlaidVisit, plaidVisits, readPlaidEnd } from '../../vendors/plaid.ts';
import { circleAchDeposit, confirmCircleDeposit } from '../../wallet/rails/ach.ts';
import { getBalances, getDepositLimits } from '../../wallet/wallets/actions.ts';
import { selectBalancesMap, selectCircleAchAccountsList } from '../../wallet/wallets/selectors.ts';
import { DepositConfirmationSuccess } from '../options/DepositConfirmationSuccess.tsx';
import { loadAchAccounts } from './accounts.ts';
import { CircleBillingDetailsStack } from './CircleBillingDetailsStack.tsx';
import { DepositFiatACHStack } from './DepositFiatACHStack.tsx';
import { LinkedAccounts } from './LinkedAccounts.tsx';

let visits: PlaidVisit[] = [];
beforeEach(() => {
  visits = [];
  onTestFinished(plaidVisits.on((visit) => visits.push(visit)));
});
afterEach(() => {
  for (const alert of getAlerts()) closeAlert(alert, undefined);
});

const screens = { CircleBillingDetailsStack, DepositFiatACHStack, 'Linked Accounts': LinkedAccounts };

async function open(route: keyof typeof screens) {
  const app = await startWithSandbox({ person: 'juno' });
  await Promise.all([app.dispatch(loadAchAccounts()), app.dispatch(getDepositLimits())]);
  for (const key of ['dontShowInstateDepositACHPrompt', 'dontShowDepositACHPromptForLargeAmt'] as const)
    app.dispatch(setOnboardingKey(key, true));
  await showScreen(app, route, screens);
  return app;
}
type App = Awaited<ReturnType<typeof open>>;
const historyRead = 'tovraWallets/GET_TRANSACTIONS_SUCCESS';
const deposits = ({ sandbox }: App) => sandbox.carriedOut('circle_ach_deposit').length;

test.each<[string, string, BadDay | undefined, { page: string; says?: RegExp; count: number; dialog?: string }]>([
  ['at once', '20', undefined, { page: 'DepositFiatACHConfirmation', says: /now/, count: 1 }],
  ['at the third look', '20.01', undefined, { page: 'DepositFiatACHConfirmation', says: /now/, count: 1 }],
  ['in a few days', '600', undefined, { page: 'DepositFiatACHConfirmation', says: /4-5 business days/, count: 1 }],
  ['after a mailed link', '20.03', undefined, { page: 'DepositFiatACHConfirmNeeded', count: 1 }],
  ['with a refusal', '20.04', undefined, { page: 'DepositFiatACHReview', says: /Your bank has refused/, count: 0 }],
  ['with a lost answer', '20', { kind: 'lose' }, { page: 'DepositFiatACHConfirmation', says: /now/, count: 1 }],
  ['by mail, with a lost answer', '20.03', { kind: 'lose' }, { page: 'DepositFiatACHConfirmNeeded', count: 1 }],
  ['with a fault of the server', '20', { kind: 'fail', status: 502 }, { page: 'Home', count: 0, dialog: 'No answer' }],
  ['after a repetition', '20', 'twice', { page: 'DepositFiatACHConfirmation', says: /now/, count: 1 }],
  ['with a doubtful refusal', '20', 'doubtful', { page: 'Home', count: 0, dialog: 'No answer' }],
  ['with the session', '20', 'signed out', { page: 'DepositFiatACHReview', count: 0 }],
  ['with an empty yes', '20', { kind: 'fail', status: 200, body: {} }, { page: 'Home', count: 0, dialog: 'No answer' }],
])('a deposit that ends %s is asked for once, and the app says what is true', async (_, amount, fault, expected) => {
  const app = await open('DepositFiatACHStack');
  for (const key of amount) await press(key);
  await press('Next');
  await waitForPage('DepositFiatACHReview');
  // What came before is known by the time that somebody slides.
  await until(() => expect(app.actions).toContainEqual(expect.objectContaining({ type: historyRead })));
  if (fault) spoil(app, 'POST /us/api/wallet/circle_ach_deposit', fault);
  const knob = screen.getByRole('button', { name: /slide to submit/i });
  fireEvent.click(knob);
  fireEvent.click(knob);
  act(() => mainNavRef.goBack());
  await until(() => {
    expect(getPage()).toBe(expected.page);
    if (expected.says) screen.getByText(expected.says);
    expect(getAlerts().map(({ title }) => title)).toEqual(expected.dialog ? [expected.dialog] : []);
    expect(isAskedToSignIn(app)).toBe(fault === 'signed out');
  });
  expect(deposits(app)).toBe(expected.count);
  if (expected.page === 'DepositFiatACHReview') return;
  act(() => mainNavRef.goBack());
  await waitForPage('Home');
});

test('money that a mailed link has let in is in the wallet at once', async () => {
  const app = await startWithSandbox({ person: 'juno' });
  const dollars = () => selectBalancesMap(app.getState()).USD?.total;
  await app.dispatch(getBalances());
  expect(dollars()).toBe(2500);
  await app.dispatch(circleAchDeposit('71', 'USD', 20.03));
  await app.dispatch(confirmCircleDeposit((await app.sandbox.codeFor('juno@example.com')) ?? ''));
  await showScreen(app, 'DepositConfirmationSuccess', { DepositConfirmationSuccess });
  await until(() => expect(dollars()).toBe(2520.03));
});

test('a linked bank alone is not all that there is while the cards could not be loaded', async () => {
  const app = await startWithSandbox({ person: 'juno' });
  app.sandbox.faults.push({ match: 'GET /us/api/cards', kind: 'fail' });
  await showScreen(app, 'Linked Accounts', screens);
  await screen.findByText(/First Harbor/);
  const retry = await screen.findByText('Retry');
  app.sandbox.faults.length = 0;
  fireEvent.click(retry);
  await until(() => expect(screen.queryByText('Retry')).toBeNull());
  screen.getByText(/First Harbor/);
});

const Nested = createNativeStackNavigator();
const Options = () => (
  <Nested.Navigator>
    <Nested.Screen name="DepositPage">{() => null}</Nested.Screen>
  </Nested.Navigator>
);
const IdentityCheck = () => (
  <Nested.Navigator>
    <Nested.Screen name="DepositStack" component={Options} />
  </Nested.Navigator>
);

test.each([
  ['DepositStack', Options],
  ['Modal_KycStack', IdentityCheck],
] as const)('who has just deposited is not asked to deposit by %s beneath', async (beneath, component) => {
  const app = await startWithSandbox({ person: 'juno' });
  await app.dispatch(loadAchAccounts());
  await showScreen(app, beneath, { [beneath]: component, ...screens });
  act(() => mainNav.navigate('DepositFiatACHStack'));
  for (const key of '600') await press(key);
  await press('Next');
  fireEvent.click(await screen.findByRole('button', { name: /slide to submit/i }));
  await waitForPage('DepositFiatACHConfirmation');
  await press('Done');
  await waitForPage('Home');
});

test('what somebody has typed is not taken from the bank of whoever signs in next', async () => {
  const app = await open('DepositFiatACHStack');
  await press('2');
  await press('Next');
  await waitForPage('DepositFiatACHReview');
  act(() => void app.dispatch({ type: 'auth/AUTH_LOGOUT_SUCCESS' }));
  await waitForPage('Home');
});

test('who counts in euros pays dollars, from the first bank that can, also when the banks did not load at once', async () => {
  const app = await startWithSandbox({ person: 'juno' });
  const [refused, good] = ['rejected', 'approved'].map((status, id) => ({ id, name: `Bank ${id}`, status, data: {} }));
  app.sandbox.setAccount('juno@example.com', {
    user: { defaultFiat: 'EUR' },
    data: { '/api/ach/accounts': [refused, good] },
  });
  app.sandbox.faults.push({ match: 'GET /us/api/ach/accounts', kind: 'fail' });
  await app.dispatch(getLoginStatus());
  await showScreen(app, 'DepositFiatACHStack', screens);
  for (const key of '20') await press(key);
  await press('Next');
  expect(getPage()).toBe('DepositFiatACHFormView');
  app.sandbox.faults.length = 0;
  await press('Next');
  await waitForPage('DepositFiatACHReview');
  fireEvent.click(await screen.findByRole('button', { name: /slide to submit/i }));
  await waitForPage('DepositFiatACHConfirmation');
  expect(app.sandbox.carriedOut('circle_ach_deposit')).toMatchObject([{ fields: { coin: 'USD', achAccountId: 1 } }]);
});

test('a bank that was unlinked elsewhere pays nothing, nor does another one in its place', async () => {
  const app = await open('DepositFiatACHStack');
  const [linked] = selectCircleAchAccountsList(app.getState());
  const other = { ...linked, id: 8, data: { institutionName: 'Pier Savings', mask: '4402' } };
  await press('2');
  await press('Next');
  await waitForPage('DepositFiatACHReview');
  app.sandbox.setAccount('juno@example.com', { data: { '/api/ach/accounts': [other] } });
  await act(async () => void (await app.dispatch(loadAchAccounts())));
  fireEvent.click(await screen.findByRole('button', { name: /slide to submit/i }));
  await screen.findByText('Account not found');
  expect(deposits(app)).toBe(0);
  await press('Okay');
  await waitForPage('DepositFiatACHFormView');
  await screen.findByText(/Pier Savings/);
});

test('after five looks the app stops waiting, and promises to tell', async () => {
  const app = await open('DepositFiatACHStack');
  for (const key of '20.02') await press(key);
  await press('Next');
  fireEvent.click(await screen.findByRole('button', { name: /slide to submit/i }));
  await screen.findByText('Deposit still being processed');
  const reads = app.actions.filter(({ type }) => type === 'tovraWallets/GET_CIRCLE_ACH_DEPOSIT_SUCCESS');
  expect(reads).toHaveLength(5);
});

/** What the page says after this button. */
const choose = ({ url }: Running, { token }: PlaidVisit, ending: string) =>
  new Promise<PlaidEnd | undefined>((resolve) => {
    const headers = { accept: 'application/json', 'content-type': 'application/x-www-form-urlencoded' };
    const call = request(`${url}/us/vendors/plaid?token=${token}`, { method: 'POST', headers }, (answer) =>
      json(answer).then((said) => resolve(readPlaidEnd((said as { goTo: string }).goTo))),
    );
    call.end(new URLSearchParams({ ending }).toString());
  });

async function link(app: App, ending: string, fault?: BadDay) {
  await press('Add new account');
  await press('Bank account', 2);
  const visit = await until(() => {
    expect(visits).toHaveLength(1);
    return visits[0] as PlaidVisit;
  });
  const end = await choose(app.sandbox, visit, ending);
  if (fault) spoil(app, 'POST /us/api/ach/accounts', fault);
  await act(async () => {
    if (end && 'success' in end) visit.onSuccess(end.success);
    else if (end) visit.onExit?.(end.exit);
  });
}
const banks = (app: App) => selectCircleAchAccountsList(app.getState()).map(({ data }) => data?.mask);
const hasFailed = (app: App) => selectGlobalDialogsVisibilityMap(app.getState()).plaidLinkingGeneralErrorDialog;

test.each<[string, BadDay | undefined, string[], boolean]>([
  ['Checking and savings', undefined, ['6789', '4402'], false],
  ['An account to be verified by test payments', undefined, ['6789', '1177'], false],
  ["Somebody else's account", undefined, ['6789'], true],
  // Taken by the exchange, which could not say so.
  ['An account to be verified by test payments', { kind: 'lose' }, ['6789', '1177'], false],
  ['An account to be verified by test payments', { kind: 'fail', status: 502 }, ['6789'], true],
  ['Checking and savings', 'signed out', ['6789'], false],
  ['Too many tries', undefined, ['6789'], true],
  ['Leave', undefined, ['6789'], false],
])('%s, with %o: the accounts are %o', async (ending, fault, expected, failed) => {
  const app = await open('Linked Accounts');
  await link(app, ending, fault);
  await until(() => {
    expect(banks(app)).toEqual(expected);
    expect(hasFailed(app)).toBe(failed);
    expect(isAskedToSignIn(app)).toBe(fault === 'signed out');
  });
});

test('a bank is found when it is linked anew, after its answer and the list got lost', async () => {
  const app = await open('Linked Accounts');
  spoil(app, 'GET /us/api/ach/accounts', { kind: 'fail', status: 502 });
  await link(app, 'Checking and savings', { kind: 'lose' });
  await until(() => expect(hasFailed(app)).toBe(true));
  app.sandbox.faults.length = 0;
  visits = [];
  await link(app, 'Checking and savings');
  await until(() => expect(banks(app)).toEqual(['6789', '4402']));
});

test('who removes a bank that pays for a plan is warned first, and removes it once', async () => {
  const app = await open('Linked Accounts');
  const [bank] = selectCircleAchAccountsList(app.getState());
  const plan = {
    coin: 'USD',
    size: 20,
    period: 604_800,
    convertToCoin: 'BTC',
    name: 'Savings',
    achAccountId: bank?.id,
  };
  await act(async () => {
    await app.dispatch(createRecurringPlan(plan));
  });
  const removals = () => app.sandbox.carriedOut('DELETE /us/api/ach/accounts').length;
  await press('First Harbor Bank ****6789');
  await press('Remove account');
  await press('I Understand');
  expect(removals()).toBe(0);
  await press('First Harbor Bank ****6789');
  // The exchange removes it, and cannot say so.
  spoil(app, 'DELETE /us/api/ach/accounts', { kind: 'lose' });
  await press('Remove account', 2);
  await until(() => expect(banks(app)).toEqual([]));
  await until(() => expect(screen.queryByText('Remove account')).toBeNull());
  expect(removals()).toBe(1);
});
