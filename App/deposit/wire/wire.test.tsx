import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import type { Fault } from '../../../sandbox/faults.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { closeAlert, getAlerts } from '../../device/alert.web.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { LocaleProvider } from '../../ui/locale/LocaleProvider.tsx';
import { PortalProvider } from '../../ui/utils/Portal.tsx';
import { depositFiatV2 } from '../../wallet/rails/wires.ts';
import { createAnnouncer } from '../newDeposits.ts';
import { getWireInstructions } from './actions.ts';
import { DepositWireStack } from './DepositWireStack.tsx';
import { readDetails, returnFee } from './form.ts';
import type { WireInstructions } from './types.ts';

test.each<[object | undefined, Partial<WireInstructions>, object | undefined]>([
  [{ disabled: false }, { memo: 'M', shortMemo: 'S' }, { memo: 'M', shortMemo: 'S' }],
  [{ disabled: false }, {}, { memo: '', shortMemo: '' }],
  [{ disabled: false, memoOverride: '' }, { memo: 'M' }, { memo: '' }],
  [{ disabled: false, memoOverride: 'O' }, { memo: 'M' }, { memo: 'O' }],
  [{ disabled: true }, {}, undefined],
  [{}, {}, undefined],
  [undefined, {}, undefined],
])('a method with %j and the texts %j reads %j', (transferInfo, texts, expected) => {
  const details = readDetails({ ...texts, instructions: { Wire: { transferInfo } } }, 'Wire');
  if (expected) expect(details).toMatchObject(expected);
  else expect(details).toBeUndefined();
});

test.each([
  [{}, { wireFees: 30, asset: 'USD' }],
  [{ EUR: 45 }, { wireFees: 45, asset: 'EUR' }],
  [{ EUR: 0 }, { wireFees: 0, asset: 'USD' }],
])('with the fees %j a wire comes back for %j', (fees, expected) => {
  expect(returnFee(fees, 'EUR')).toEqual(expected);
});

const until = (check: () => void) => vi.waitFor(check);

const banners: string[] = [];
bannerEvent.on(({ message }) => banners.push(message));
afterEach(() => {
  for (const alert of getAlerts()) closeAlert(alert, undefined);
  vi.restoreAllMocks();
});

const Stack = () => (
  <LocaleProvider>
    <PortalProvider>
      <DepositWireStack />
    </PortalProvider>
  </LocaleProvider>
);
const page = () => mainNavRef.getCurrentRoute()?.name as string | undefined;
/** Covered pages still hold theirs. */
const button = (name: string | RegExp) => screen.getAllByRole('button', { name }).at(-1) as HTMLElement;
const press = (name: string | RegExp) => fireEvent.click(button(name));
const spoil = ({ sandbox }: App, match: string, fault: Omit<Fault, 'match'>) =>
  sandbox.faults.push({ match, ...fault });

async function open(methodName = 'Wire transfer', assetSymbol = 'USD') {
  const app = await startWithSandbox({ person: 'kai' });
  const { payload } = await app.dispatch(getWireInstructions(assetSymbol));
  const { memo, shortMemo, instructions } = (payload as { result: Required<WireInstructions> }).result;
  await showScreen(
    app,
    'Modal_DepositWireStack',
    { DepositStack: () => null, Modal_DepositWireStack: Stack },
    { assetSymbol, methodName, memo, shortMemo, wireInstructionsByFiatMethod: instructions?.[methodName] },
  );
  // What was there before is known.
  await until(() => expect(app.actions.map(({ type }) => type)).toContain('tovraWallets/GET_TRANSACTIONS_SUCCESS'));
  banners.length = 0;
  return app;
}
type App = Awaited<ReturnType<typeof open>>;

async function typeAmount(amount: string) {
  press("Let's Go");
  await until(() => expect(page()).toBe('DepositWireBankingJustAmountForm'));
  fireEvent.change(screen.getByPlaceholderText(/^Amount/), { target: { value: amount } });
  press('Continue');
  await until(() => expect(page()).toBe('DepositWireBankingInstructions'));
}
const tick = () => fireEvent.click(screen.getByRole('checkbox'));
const isTicked = () => screen.getByRole('checkbox').getAttribute('aria-checked') === 'true';
const announced = ({ sandbox }: App) =>
  sandbox.carriedOut('/fiat_deposits_formdata').map(({ fields: { size, currency } }) => `${size} ${currency}`);

test.each<[string, Fault[], { ends: string; announced: number; banner: RegExp }]>([
  ['at once', [], { ends: 'DepositStack', announced: 1, banner: /registered/ }],
  [
    'with an answer that gets lost',
    [{ match: 'formdata', kind: 'lose' }],
    { ends: 'DepositStack', announced: 1, banner: /registered/ },
  ],
  [
    'with a fault of the server',
    [{ match: 'formdata', kind: 'fail', status: 502 }],
    { ends: 'DepositWireBankingInstructions', announced: 0, banner: /./ },
  ],
  [
    'with a refusal',
    [{ match: 'formdata', kind: 'fail', status: 400, body: 'Not in your country' }],
    { ends: 'DepositWireBankingInstructions', announced: 0, banner: /Not in your country/ },
  ],
])('a wire whose registration ends %s is registered once, or stays as it was typed', async (_, faults, expected) => {
  const app = await open();
  await typeAmount('250.5');
  tick();
  app.sandbox.faults.push(...faults);
  press('Register deposit');
  press(/Register deposit|Submitting/);
  act(() => mainNavRef.goBack());
  await until(() => {
    expect(banners).toEqual([expect.stringMatching(expected.banner)]);
    expect(page()).toBe(expected.ends);
  });
  expect(announced(app)).toEqual(Array(expected.announced).fill('250.5 USD'));
  if (expected.ends === 'DepositStack') {
    act(() => mainNavRef.goBack());
    return expect(page()).toBe('Home');
  }
  app.sandbox.faults.length = 0;
  expect(isTicked()).toBe(true);
  await until(() => button('Register deposit'));
  press('Register deposit');
  await until(() => expect(announced(app)).toEqual(['250.5 USD']));
});

// The phone's own decimal key is a point here, as on Android.
test.each([
  ['de', '1.500,25', '1500.25 EUR'],
  // The region itself writes 1500.
  ['it', '1.500', '1500 EUR'],
])('in %s, what somebody types with a point is registered as he meant it', async (region, meant, registered) => {
  LocaleManager.singleton.setDeviceLocale({ deviceLanguage: region, deviceCountry: region.toUpperCase() });
  onTestFinished(() => LocaleManager.singleton.setDeviceLocale({ deviceLanguage: 'en', deviceCountry: 'US' }));
  const app = await open('SEPA Transfer', 'EUR');
  press("Let's Go");
  const field = (await screen.findByPlaceholderText(/^Amount/)) as HTMLInputElement;
  const type = (text: string) => {
    fireEvent.change(field, { target: { value: '' } });
    for (const key of text) fireEvent.change(field, { target: { value: field.value + key } });
    press('Continue');
  };
  for (const unclear of ['1,500', '12.50,']) {
    type(unclear);
    expect(screen.getByRole('alert').textContent).toMatch(/not valid/);
  }
  type(meant);
  await until(() => expect(page()).toBe('DepositWireBankingInstructions'));
  tick();
  press('Register deposit');
  await until(() => expect(announced(app)).toEqual([registered]));
});

test('a wire that was registered while nothing could be read is found before the next try', async () => {
  const app = await open();
  await typeAmount('80');
  tick();
  spoil(app, 'formdata', { kind: 'lose', times: 1 });
  spoil(app, 'GET /com/api/wallet/transactions', { kind: 'fail', status: 503, times: 1 });
  press('Register deposit');
  await until(() => expect(banners.length).toBeGreaterThan(0));
  expect(page()).toBe('DepositWireBankingInstructions');
  await until(() => button('Register deposit'));
  press('Register deposit');
  await until(() => expect(page()).toBe('DepositStack'));
  expect(announced(app)).toEqual(['80 USD']);
});

test('a lost answer is made out also when the history could not be read at first', async () => {
  const app = await startWithSandbox({ person: 'kai' });
  spoil(app, 'GET /com/api/wallet/transactions', { kind: 'fail', status: 503, times: 1 });
  const announce = createAnnouncer(app, 'USD');
  await until(() => expect(app.sandbox.faults).toEqual([]));
  spoil(app, 'formdata', { kind: 'lose', times: 1 });
  expect(await announce(80, depositFiatV2({ currency: 'USD', size: 80 }))).toBe(true);
});

test('the bank details are those that hold now, and a new text has to be confirmed anew', async () => {
  const app = await open();
  await typeAmount('80');
  expect(await screen.findByText('000123456789')).toBeTruthy();
  tick();
  app.sandbox.setAccount('kai@example.com', { data: { wireAccount: '000999' } });
  await act(async () => void (await app.dispatch(getWireInstructions('USD'))));
  expect(screen.queryByText('000123456789')).toBeNull();
  expect(screen.getByText('000999')).toBeTruthy();
  expect(isTicked()).toBe(true);

  press(/short memo/);
  expect(isTicked()).toBe(false);
  press('Register deposit');
  expect(screen.getByRole('alert').textContent).toMatch(/required fields/);
  expect(announced(app)).toEqual([]);
});

test('a method that is no longer offered closes the flow', async () => {
  const app = await open('International wire');
  await typeAmount('80');
  spoil(app, 'fiat_deposit_instructions', { kind: 'fail', status: 200, body: { result: { instructions: {} } } });
  await act(async () => void (await app.dispatch(getWireInstructions('USD'))));
  await until(() => expect(page()).toBe('Home'));
  expect(banners).toEqual([expect.stringMatching(/try again/)]);
});

test('whoever signs in next does not find the text of somebody else', async () => {
  const app = await open();
  await typeAmount('80');
  app.sandbox.setAccount('kai@example.com', {});
  await act(async () => void app.dispatch({ type: 'auth/AUTH_LOGOUT_SUCCESS' }));
  await until(() => expect(page()).toBe('Home'));
});
