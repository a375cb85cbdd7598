import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { Fault } from '../../../sandbox/faults.ts';
import { getPage, press, until, waitForPage } from '../../account/testing.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { type BadDay, isAskedToSignIn, spoil } from '../../core/store/spoil.ts';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { stateOf } from '../../core/tovraUser/testing.ts';
import { closeAlert, getAlerts } from '../../device/alert.web.ts';
import { getUserKycFields } from '../../kyc/actions.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { getCircleCards } from '../../wallet/rails/cards.ts';
import { getDepositLimits } from '../../wallet/wallets/actions.ts';
import { CreditDebitCardDepositStack } from './CreditDebitCardDepositStack.tsx';
import { Modal_CreditDebitCardStack } from './Modal_CreditDebitCardStack.tsx';

// The real lock is tried in the browser: the tests' own cannot run it.
vi.mock('../../vendors/openpgp.ts', () => ({
  encrypt: async (_key: string, secret: object) => btoa(JSON.stringify(secret)),
}));
vi.mock('../../../sandbox/exchange/cardLock.ts', () => ({
  createCardLock: () => ({
    keyId: 'key',
    publicKey: async () => 'public',
    open: async ({ encryptedData }: { encryptedData: string }) => JSON.parse(atob(encryptedData)),
  }),
}));

const banners: string[] = [];
bannerEvent.on(({ message }) => banners.push(message));
beforeEach(() => {
  banners.length = 0;
});
afterEach(() => {
  for (const alert of getAlerts()) closeAlert(alert, undefined);
});

const fill = (fields: Record<string, string>) => {
  for (const [label, value] of Object.entries(fields))
    fireEvent.change(screen.getAllByLabelText(label).at(-1) as HTMLElement, { target: { value } });
};

type App = Awaited<ReturnType<typeof openAddress>>;

/** Types a card and its address, and stands before "Add card". */
async function openAddress(number: string, ...faults: Fault[]) {
  const values = { ...stateOf().firebase.remoteConfigValues, card3dsEnabled: 'true' };
  const app = await startWithSandbox({ person: 'juno', changes: { firebase: { remoteConfigValues: values } } });
  app.sandbox.setAccount('juno@example.com', {
    data: {
      '/api/kyc/fields': {
        fullLegalName: 'Juno Park',
        jurisdiction: 'USA',
        stateProvinceRegion: 'MA',
        parsedAddress: { postalCode: '02110' },
      },
    },
  });
  await Promise.all([app.dispatch(getUserKycFields()), app.dispatch(getDepositLimits())]);
  app.sandbox.faults.push(...faults);
  await showScreen(app, 'Modal_CreditDebitCardStack', { Modal_CreditDebitCardStack }, { deposit: true });
  fill({ 'Card number': number, 'mm/yy': '1239', CVC: '987' });
  await press('Next');
  await press('Manually enter address instead');
  fill({ 'Address line 1': '7 Pier Road', City: 'Boston' });
  return app;
}

const cards = (app: App) => app.sandbox.carriedOut('/us/api/cards').filter(({ call }) => call.endsWith('/cards'));
const deposits = (app: App) => app.sandbox.carriedOut('/cards/deposit').length;
const dialogs = () => getAlerts().map(({ title }) => title);

test.each<[string, string, BadDay | undefined, string, number]>([
  ['is taken twice, and refused the second time', '4111111111111111', 'twice', 'CardAmountForm', 1],
  ['is taken', '4111111111111111', undefined, 'CardAmountForm', 1],
  ['is refused by its processor', '4111111111111112', undefined, 'CardRejected', 1],
  ['has to be looked at', '4111111111111113', undefined, 'CardAdded', 1],
  ['is to be verified', '4111111111111114', undefined, 'VerifyCard', 1],
  ['is taken, and nobody hears of it', '4111111111111111', { kind: 'lose' }, 'CardAmountForm', 1],
  ['never arrives', '4111111111111111', { kind: 'fail', status: 502 }, 'CardRejected', 0],
])('a card that %s is linked once at most, however often one taps', async (_, number, fault, page, count) => {
  const app = await openAddress(number);
  if (fault) spoil(app, 'POST /us/api/cards', fault);
  await press('Add card', 2);
  // Nobody gets away while it runs.
  act(() => mainNavRef.goBack());
  await waitForPage(page);
  expect(cards(app)).toHaveLength(count);
  // Back leads to the card's details after a refusal, and out of the flow otherwise.
  act(() => mainNavRef.goBack());
  await waitForPage(page === 'CardRejected' ? 'CardAddressForm' : 'Home');
});

test('a card whose answer got lost is not sent again before the list of cards can be read', async () => {
  // Each call meets the first fault that fits it: the key arrives.
  const app = await openAddress('4111111111111113', { match: '/cards/public_key', kind: 'late', ms: 0 });
  spoil(app, 'POST /us/api/cards', { kind: 'lose' });
  spoil(app, 'GET /us/api/cards', { kind: 'fail', status: 502 });
  await press('Add card');
  await waitForPage('CardRejected');
  await press('Okay');
  await waitForPage('CardAddressForm');
  banners.length = 0;
  await press('Add card');
  await until(() => expect(banners).not.toEqual([]));
  app.sandbox.faults.length = 0;
  await press('Add card');
  await waitForPage('CardAdded');
  expect(cards(app)).toHaveLength(1);
});

test('without the key of the processor nothing leaves; the next press fetches it and goes on', async () => {
  const app = await openAddress('5555555555554440', { match: '/cards/public_key', kind: 'fail', times: 2 });
  await press('Add card');
  await until(() => expect(banners).toHaveLength(2));
  expect(cards(app)).toEqual([]);
  await press('Add card');
  await waitForPage('CardAmountForm');
  expect(cards(app)).toMatchObject([{ fields: { name: 'Mastercard', expiryMonth: 12, expiryYear: '2039' } }]);
});

test('the amount of a test payment is read as the user writes it, and each attempt counts once', async () => {
  LocaleManager.singleton.setDeviceLocale({ deviceLanguage: 'de', deviceCountry: 'DE' });
  onTestFinished(() => LocaleManager.singleton.setDeviceLocale({ deviceLanguage: 'en', deviceCountry: 'US' }));
  const app = await openAddress('4111111111111114');
  await press('Add card');
  await waitForPage('VerifyCard');
  const mail = app.sandbox.db.all('mail', 'juno@example.com').at(-1)?.text;
  const charge = /\$(\d+\.\d+)/.exec(mail ?? '')?.[1] ?? '';
  const attempts = () => app.sandbox.carriedOut('deposit_verify_attempt').map(({ fields }) => fields);
  fill({ 'Transaction amount': '99' });
  await press('Verify', 2);
  await until(() => expect(banners.at(-1)).toMatch(/not the amount/));
  fill({ 'Transaction amount': charge.replace('.', ',') });
  await press('Verify', 2);
  await waitForPage('CardAmountForm');
  expect(attempts()).toEqual([{ size: Number(charge) }]);
});

test('who signs out leaves no number and code behind', async () => {
  const app = await openAddress('4111111111111111');
  act(() => void app.dispatch({ type: 'auth/AUTH_LOGOUT_SUCCESS' }));
  await waitForPage('Home');
});

const historyRead = 'tovraWallets/GET_TRANSACTIONS_SUCCESS';

/** From a linked card: types the amount, and slides. */
async function deposit(amount: string) {
  const app = await openAddress('4111111111111111');
  await press('Add card');
  await waitForPage('CardAmountForm');
  for (const key of amount) await press(key);
  await press('Next');
  await waitForPage('CardDepositReview');
  // What came before is known by the time that somebody slides.
  await until(() => expect(app.actions).toContainEqual(expect.objectContaining({ type: historyRead })));
  // Requests of the test before may have failed since its sandbox closed.
  banners.length = 0;
  return { app, slide: () => fireEvent.click(screen.getByRole('button', { name: /slide to submit/i })) };
}

test.each<[string, string, BadDay | undefined, { page: string; count: number; dialog?: string }]>([
  ['at once', '20', undefined, { page: 'CardDepositConfirmation', count: 1 }],
  ['later', '20.01', undefined, { page: 'CardDepositConfirmation', count: 1 }],
  ['after a mailed link', '20.03', undefined, { page: 'CardDepositConfirmNeeded', count: 1 }],
  ['with a lost answer', '20', { kind: 'lose' }, { page: 'CardDepositConfirmation', count: 1 }],
  ['at its issuer, unheard', '20.04', { kind: 'lose' }, { page: 'Home', count: 1, dialog: 'No answer' }],
  ['with a fault of the server', '20', { kind: 'fail', status: 502 }, { page: 'Home', count: 0, dialog: 'No answer' }],
  ['after a repetition', '20', 'twice', { page: 'CardDepositConfirmation', count: 1 }],
  ['at its issuer, after a repetition', '20.04', 'twice', { page: 'Home', count: 1, dialog: 'No answer' }],
  ['with a doubtful refusal', '20', 'doubtful', { page: 'Home', count: 0, dialog: 'No answer' }],
  ['with the session', '20', 'signed out', { page: 'CardDepositReview', count: 0 }],
  ['with an empty yes', '20', { kind: 'fail', status: 200, body: {} }, { page: 'Home', count: 0, dialog: 'No answer' }],
  ['with a refusal', '20', { kind: 'fail', status: 400, body: 'No' }, { page: 'CardDepositReview', count: 0 }],
])(
  'a deposit that ends %s charges the card once, and the app says what is true',
  async (_, amount, fault, expected) => {
    const { app, slide } = await deposit(amount);
    if (fault) spoil(app, 'POST /us/api/cards/deposit', fault);
    slide();
    slide();
    act(() => mainNavRef.goBack());
    await until(() => {
      expect(getPage()).toBe(expected.page);
      expect(dialogs()).toEqual(expected.dialog ? [expected.dialog] : []);
      expect(isAskedToSignIn(app)).toBe(fault === 'signed out');
      const isRefused = expected.page === 'CardDepositReview' && fault !== 'signed out';
      expect(banners).toEqual(isRefused ? [expect.stringContaining('No')] : []);
    });
    expect(deposits(app)).toBe(expected.count);
    if (expected.page === 'CardDepositReview') return;
    // Back leads out, not to the slide.
    act(() => mainNavRef.goBack());
    await waitForPage('Home');
  },
);

test("a check that was closed goes on with the next slide, which charges nothing; the issuer's no frees it", async () => {
  const { app, slide } = await deposit('20.04');
  const frame = () => document.querySelector('iframe') as HTMLIFrameElement;
  slide();
  const first = await until(() => frame().src);
  fireEvent.click(screen.getAllByRole('button', { name: 'Close' }).at(-1) as HTMLElement);
  await until(() => expect(frame()).toBeNull());
  slide();
  expect(await until(() => frame().src)).toBe(first);
  expect(deposits(app)).toBe(1);
});

test('a refused card does not follow its owner, and cards that did not load were not refused', async () => {
  const app = await startWithSandbox({ person: 'juno' });
  const [refused, good] = ['rejected', 'approved'].map((status, id) => ({ id, name: `Card ${id}`, status, data: {} }));
  app.sandbox.setAccount('juno@example.com', { data: { '/api/cards': [refused, good] } });
  app.sandbox.faults.push({ match: 'GET /us/api/cards', kind: 'fail' });
  await showScreen(app, 'CreditDebitCardDepositStack', { CreditDebitCardDepositStack });
  await press('5');
  await press('Next');
  await waitForPage('CardAmountForm');
  expect(screen.queryByText('Card not approved')).toBeNull();
  app.sandbox.faults.length = 0;
  await press('Next');
  await waitForPage('CardSecurityCode');
  expect(screen.getByText('Card 1')).toBeDefined();
});

test('a card that is linked over a deposit is to pay, and not one that was linked elsewhere and is told late', async () => {
  const app = await startWithSandbox({ person: 'juno' });
  const know = (count: number) => {
    const list = [1, 2, 3].map((id) => ({ id, name: `Card ${id}`, status: 'approved', data: {} }));
    app.sandbox.setAccount('juno@example.com', { data: { '/api/cards': list.slice(0, count) } });
  };
  know(1);
  await app.dispatch(getCircleCards());
  know(2);
  // Each call meets the first fault that fits it: the fees arrive.
  app.sandbox.faults.push({ match: '/cards/fees', kind: 'late', ms: 0 });
  app.sandbox.faults.push({ match: 'GET /us/api/cards', kind: 'late', ms: 1000, times: 1 });
  const screens = { CreditDebitCardDepositStack, Modal_CreditDebitCardStack: () => null };
  await showScreen(app, 'CreditDebitCardDepositStack', screens);
  await press('5');
  await press('Next');
  await waitForPage('CardSecurityCode');
  fill({ CVC: '123' });
  await until(() => expect(Object.keys(app.getState().tovraWallets.circleCards)).toHaveLength(2));
  await press('Review');
  await waitForPage('CardDepositReview');
  expect(screen.queryByText('Card 2')).toBeNull();

  know(3);
  act(() => mainNavRef.navigate('Modal_CreditDebitCardStack'));
  await act(async () => void (await app.dispatch(getCircleCards())));
  expect(screen.getAllByText('Card 3')).not.toEqual([]);
});

test('a code that the card does not have is asked for again', async () => {
  const { app, slide } = await deposit('20');
  const [card] = Object.values(app.getState().tovraWallets.circleCards);
  app.sandbox.setAccount('juno@example.com', { data: { 'secrets of cards': { [card?.id ?? '']: { cvv: '111' } } } });
  slide();
  await waitForPage('CardSecurityCode');
  fill({ CVC: '111' });
  await press('Review');
  await waitForPage('CardDepositReview');
  slide();
  await waitForPage('CardDepositConfirmation');
});
