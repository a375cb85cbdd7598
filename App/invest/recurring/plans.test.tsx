/*
 * Runs the recurring buy screens and actions against a sandbox exchange whose answers can be lost,
 * refused or repeated. Each test starts an app for a person, sets a fault, presses buttons or
 * dispatches actions, and then compares the page, alerts and banners with the plans that the
 * sandbox really holds. Banners and alerts outlive a single test, so they have to be cleared
 * between tests.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { sendTwice } from '../../core/store/sendTwice.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { type BadDay, isAskedToSignIn, spoil } from '../../core/store/spoil.ts';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { closeAlert, getAlerts } from '../../device/alert.web.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { PortalProvider } from '../../ui/utils/Portal.tsx';
import { getCircleACHAccounts } from '../../wallet/rails/ach.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { getCoinsAndStonks } from '../coins/actions.ts';
import { createRecurringPlan, getRecurringPlans } from './actions.ts';
import { Modal_RecurringBuysStack } from './Modal_RecurringBuysStack.tsx';
import { RecurringPlanDetails } from './RecurringPlanDetails.tsx';
import { selectRecurringPlansById } from './selectors.ts';

const banners: string[] = [];
// Listens once for the whole run, so it must keep pushing into this one array.
bannerEvent.on(({ message }) => banners.push(message));
afterEach(() => {
  for (const alert of getAlerts()) closeAlert(alert, undefined);
});

const screens = {
  Modal_RecurringBuysStack: () => (
    <PortalProvider>
      <Modal_RecurringBuysStack />
    </PortalProvider>
  ),
  RecurringPlanDetails: () => (
    <PortalProvider>
      <RecurringPlanDetails />
    </PortalProvider>
  ),
};
const page = () => mainNavRef.getCurrentRoute()?.name as string | undefined;
/**
 * Waits for the button to appear. A string has to match the whole name, so "2" finds that key and
 * not a button that merely contains a 2.
 */
const press = async (name: string | RegExp) => fireEvent.click(await screen.findByRole('button', { name }));

async function start(person = 'kai') {
  const app = await startWithSandbox({ person });
  // Coins' logos.
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  await Promise.all([app.dispatch(getCoinsAndStonks()), app.dispatch(getBalances())]);
  // Drops whatever was shown while loading. Setting the length empties the array that the listener
  // holds; a new array would no longer receive banners.
  banners.length = 0;
  return app;
}

// Each case names its fault and then what must be true at the end: the page, the number of enabled
// plans, and the dialog or banner. A dialog or banner that is left out must not appear.
test.each<[string, BadDay | 'made twice', { ends: string; plans: number; dialog?: string; banner?: RegExp }]>([
  ['with an answer that gets lost', { kind: 'lose' }, { ends: 'Recurring Order Complete', plans: 1 }],
  ['after the network has repeated it', 'made twice', { ends: 'Recurring Order Complete', plans: 1 }],
  ['with a refusal of what the network has repeated', 'twice', { ends: 'Recurring Order Complete', plans: 1 }],
  ['with a fault of the server', { kind: 'fail', status: 502 }, { ends: 'Home', plans: 0, dialog: 'No answer' }],
  ['with a refusal that nobody can check', 'doubtful', { ends: 'Home', plans: 0, dialog: 'No answer' }],
  ['with the end of the session', 'signed out', { ends: 'Recurring Buy Entry', plans: 0 }],
  [
    'with a refusal',
    { kind: 'fail', status: 400, body: 'Invalid size' },
    { ends: 'Recurring Buy Entry', plans: 0, banner: /Invalid size/ },
  ],
])('a new plan that ends %s is made once, and the app says what is true', async (_, fault, expected) => {
  const app = await start();
  await showScreen(app, 'Modal_RecurringBuysStack', screens, { assetSymbol: 'BTC' });
  // Nothing to buy for: nothing is sent.
  await press(/slide to submit/i);
  // The amount is typed key by key, "2" and then "5", which makes 25.
  for (const key of '25') await press(key);
  if (fault === 'made twice') sendTwice(app, '/recurring_plans');
  else spoil(app, 'POST /com/api/ach/recurring_plans', fault);
  // The first slide leaves the entry page for the review, the second one sends the plan.
  await press(/slide to submit/i);
  await press(/slide to submit/i);
  await vi.waitFor(() => {
    expect(page()).toBe(expected.ends);
    expect(getAlerts().map(({ title }) => title)).toEqual(expected.dialog ? [expected.dialog] : []);
    expect(banners).toEqual(expected.banner ? [expect.stringMatching(expected.banner)] : []);
    expect(isAskedToSignIn(app)).toBe(fault === 'signed out');
  });
  const plans = () => app.sandbox.db.all('plan').filter(({ status }) => status === 'enabled');
  // The whole list is compared, so a second enabled plan fails the test even if it buys the same.
  await vi.waitFor(() =>
    expect(plans().map(({ coin, size }) => [coin, size])).toEqual(expected.plans ? [['USD', 25]] : []),
  );
});

test('dollars are bought regularly with other money, or not at all', async () => {
  // Has no other money, and a bank account that pays dollars.
  const app = await start('juno');
  await app.dispatch(getCircleACHAccounts());
  await showScreen(app, 'Modal_RecurringBuysStack', screens, { assetSymbol: 'USD' });
  // With no other money to choose, `startPlanForm` falls back to the dollars that are being
  // bought, so the slide has to lead to the choice of a source.
  await screen.findByText('USD wallet');
  for (const key of '50') await press(key);
  await press(/slide to submit/i);
  await vi.waitFor(() => expect(page()).toBe('Buy With Screen'));
  await screen.findByText('Please deposit to get started');
  // `toPlan` lets a bank account pay in USD only, which would buy dollars with dollars, so the
  // bank must not be offered.
  expect(screen.queryByText('First Harbor Bank')).toBeNull();
  expect(app.sandbox.db.all('plan')).toEqual([]);
});

test('a plan that the network has made twice is ended at the next look, if not at the first', async () => {
  const app = await start();
  const plan = { coin: 'USD', size: 5, period: 604_800, convertToCoin: 'BTC' };
  // Ends with a dash and 13 digits, the mark by which `getRecurringPlans` knows the app's own
  // names. "Savings" lacks it, so both of those plans must survive.
  const own = 'BTC-604800-TovraWallet-1798829063000';
  // On the web two plans may be called the same.
  for (const name of [own, own, 'Savings', 'Savings']) await app.dispatch(createRecurringPlan({ ...plan, name }));
  // The slash at the end makes this match the update of a single plan and not the reading of the
  // list.
  app.sandbox.faults.push({ match: 'recurring_plans/', kind: 'fail', times: 1 });
  const names = () => app.sandbox.db.all('plan').flatMap(({ name, status }) => (status === 'enabled' ? name : []));
  await app.dispatch(getRecurringPlans());
  await vi.waitFor(() => expect(app.sandbox.faults).toEqual([]));
  // The failed ending is followed by a plain reading that ends nothing, so all four plans are
  // still there until the next `getRecurringPlans`.
  expect(names()).toHaveLength(4);
  await app.dispatch(getRecurringPlans());
  await vi.waitFor(() => expect(names().sort()).toEqual([own, 'Savings', 'Savings']));

  // The network repeats the end of another one, too, and the app hears that there is no such plan.
  await app.dispatch(createRecurringPlan({ ...plan, name: own }));
  // The plan made last is the repeated one: the first of a name in the list is kept, later ones
  // are ended.
  spoil(app, `POST /com/api/ach/recurring_plans/${app.sandbox.db.all('plan').at(-1)?.id}`, 'twice');
  await app.dispatch(getRecurringPlans());
  // Looks at the app's state and not at the sandbox. After the refusal only another reading can
  // remove the ended plan from it, leaving one own plan and the two called "Savings".
  const shown = () =>
    Object.values(selectRecurringPlansById(app.getState())).filter(({ status }) => status === 'enabled');
  await vi.waitFor(() => expect(shown()).toHaveLength(3));
  // The endings are sent through `quietly`, so neither the failure nor the refusal may show a
  // banner.
  expect(banners).toEqual([]);
});

test('a plan is revived, and cancelled once, however often that is confirmed and whatever is answered', async () => {
  const app = await start();
  const plan = { name: 'a', coin: 'USD', size: 5, period: 604_800, convertToCoin: 'BTC' };
  await app.dispatch(createRecurringPlan(plan));
  // It has run out of money since.
  for (const made of app.sandbox.db.all('plan')) app.sandbox.db.put('plan', 'kai', { ...made, status: 'disabled' });
  await app.dispatch(getRecurringPlans());
  const [{ id: itemId = 0 } = {}] = Object.values(selectRecurringPlansById(app.getState()));
  // Reads the state anew on each call, so it can be used while waiting.
  const status = () => selectRecurringPlansById(app.getState())[itemId]?.status;

  await showScreen(app, 'RecurringPlanDetails', screens, { itemId, periodString: 'recurring.weekly' });
  await screen.findByText('Re-enable');
  expect(screen.queryByText('Next purchase')).toBeNull();
  await press('Re-enable');
  await vi.waitFor(() => expect(status()).toBe('enabled'));
  await screen.findByText('Next purchase');
  await vi.waitFor(() => expect(screen.queryByText('Re-enable')).toBeNull());

  // The answer gets lost.
  app.sandbox.faults.push({ match: `recurring_plans/${itemId}`, kind: 'lose', times: 1 });
  await press('Cancel Order');
  const confirm = await screen.findByRole('button', { name: 'Confirm' });
  // Both clicks come in one go, with no waiting between them, as in a hasty double tap.
  act(() => {
    fireEvent.click(confirm);
    fireEvent.click(confirm);
  });
  await vi.waitFor(() => expect(page()).toBe('Home'));
  expect(status()).toBe('deleted');
  expect(banners).toEqual([]);
  // One request revived the plan and one cancelled it. A third would mean that the second click,
  // or the lost answer, had sent the cancellation again.
  expect(app.sandbox.carriedOut(`recurring_plans/${itemId}`)).toHaveLength(2);
});

test("somebody's plan goes with them", async () => {
  const app = await start();
  const made = await app.dispatch(
    createRecurringPlan({ name: 'a', coin: 'USD', size: 5, period: 604_800, convertToCoin: 'BTC' }),
  );
  const itemId = made.error ? 0 : made.payload.result.id;
  await showScreen(app, 'RecurringPlanDetails', screens, { itemId, periodString: 'recurring.weekly' });
  await screen.findByText('$5.00');
  // `void` keeps the callback from returning the dispatch's result, so `act` has no promise to
  // wait for.
  act(() => void app.dispatch({ type: 'tovraUser/LOGOUT_TOVRA_SUCCESS' }));
  await vi.waitFor(() => expect(page()).toBe('Home'));
});
