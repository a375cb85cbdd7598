import { act, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import type { AccountState } from '../../../sandbox/people.ts';
import { type BadDay, isAskedToSignIn, spoil } from '../../core/store/spoil.ts';
import { requestSmsCode } from '../../core/tovraUser/actions.ts';
import { loadAchAccounts } from '../../deposit/ach/accounts.ts';
import { loadJapanAccounts } from '../../deposit/options/accountLoaders.ts';
import { closeAlert, getAlerts } from '../../device/alert.web.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { selectJapanBankAccounts } from '../../wallet/wallets/selectors.ts';
import { types } from '../../wallet/wallets/types.ts';
import { arriveAt, banners, enterCode, getPage, goBack, openFlow, press, type } from '../testing.tsx';
import { startFiatForm } from './form.ts';
import { Modal_WithdrawFiatStack } from './WithdrawFiatStack.tsx';

afterEach(() => {
  for (const alert of getAlerts()) closeAlert(alert, undefined);
});

type Params = RootRoutes['Modal_WithdrawFiatStack'];

const bank = { name: 'Checking', status: 'approved', identity: { name: 'Kai' }, billingInfo: { name: 'Kai Berg' } };
const banks = [
  { ...bank, id: 7, data: { institutionName: 'First Harbor Bank', mask: '6789' } },
  { ...bank, id: 8, data: { institutionName: 'Pier Savings', mask: '4402' } },
];
const japanese = [
  { id: 3, bankName: 'Mizuho', accountNumber: '7654321', approvalStatus: 'requested' },
  { id: 4, bankName: 'Resona', accountNumber: '1234567', approvalStatus: 'approved' },
];

const SendAmount = () => null;
/** From the page that has asked for the amount. */
async function open(params: Params, account: AccountState = {}, person?: string) {
  const data = { '/api/ach/accounts': banks, '/api/wallet/japan_bank_accounts': japanese, ...account.data };
  const balances = { USD: 2500, JPY: 90_000 };
  const app = await openFlow(
    'SendAmount',
    { SendAmount, Modal_WithdrawFiatStack },
    {
      account: { balances, ...account, data },
      person,
    },
  );
  await app.dispatch(loadAchAccounts());
  await app.dispatch(loadJapanAccounts());
  await act(async () => mainNavRef.navigate('Modal_WithdrawFiatStack', params));
  return app;
}
type App = Awaited<ReturnType<typeof open>>;

const slide = (times?: number) => press(/slide to/i, times);
const sent = ({ sandbox }: App, path = '/circle_ach_withdrawals') =>
  sandbox.carriedOut(path).map(({ fields }) => fields);
/** Slides, and takes the code from the phone. */
async function prove({ sandbox }: App, prepare?: () => void) {
  await slide(2);
  await arriveAt('WithdrawFiatEnterAuthCode');
  const code = await sandbox.codeFor('kai@example.com');
  prepare?.();
  await enterCode(code);
}
const toHarbor: Params = { assetSymbol: 'USD', size: '1,250.50', achAccountId: '7' };

test.each<
  [string, BadDay | undefined, { ends: string; sent: number; dialog?: string; banner?: RegExp; line?: string }]
>([
  ['at once', undefined, { ends: 'WithdrawFiatConfirmation', sent: 1, banner: /initiated/ }],
  ['with an answer that gets lost', { kind: 'lose' }, { ends: 'Home', sent: 1, dialog: 'No answer' }],
  ['with a fault of the server', { kind: 'fail', status: 502 }, { ends: 'Home', sent: 0, dialog: 'No answer' }],
  ['after the network has repeated it', 'twice', { ends: 'Home', sent: 1, dialog: 'No answer' }],
  ['with a refusal that nobody can check', 'doubtful', { ends: 'Home', sent: 0, dialog: 'No answer' }],
  ['with the end of the session', 'signed out', { ends: 'WithdrawFiatEnterAuthCode', sent: 0 }],
  [
    'with a refusal',
    { kind: 'fail', status: 400, body: 'Account does not have enough balances' },
    {
      ends: 'WithdrawFiatEnterAuthCode',
      sent: 0,
      banner: /enough balances/,
      line: 'Account does not have enough balances',
    },
  ],
])('a withdrawal that ends %s is sent once, and the app says what is true', async (_, fault, expected) => {
  const app = await open(toHarbor);
  await prove(app, () => fault && spoil(app, 'POST /com/api/wallet/circle_ach_withdrawals', fault));
  // Who leaves now could send it again.
  goBack();
  await arriveAt(expected.ends);
  await vi.waitFor(() => {
    expect(getAlerts().map(({ title }) => title)).toEqual(expected.dialog ? [expected.dialog] : []);
    expect(banners).toEqual(expected.banner ? [expect.stringMatching(expected.banner)] : []);
    expect(screen.queryByRole('alert')?.textContent).toBe(expected.line);
    expect(isAskedToSignIn(app)).toBe(fault === 'signed out');
  });
  expect(sent(app)).toHaveLength(expected.sent);
  if (expected.ends !== 'WithdrawFiatConfirmation') return;
  expect(sent(app)).toMatchObject([{ achAccountId: '7', coin: 'USD', size: 1250.5 }]);
  // Neither the slide nor the amount comes again.
  goBack();
  expect(getPage()).toBe('Home');
});

test('a code that runs out while the password is typed makes room for a new one', async () => {
  const app = await open(toHarbor, { withdrawalPassword: 'Secret-1', user: { requireWithdrawalPassword: true } });
  await prove(app);
  await arriveAt('WithdrawFiatEnterPassword');
  await type('Withdrawal password', 'Secret-2');
  await press('Submit');
  await vi.waitFor(() => expect(banners).toEqual([expect.stringMatching(/Incorrect/)]));
  // What was typed stays, to be corrected.
  await type('Withdrawal password', 'Secret-1');
  // A new one ends the older.
  await app.dispatch(requestSmsCode());
  await press('Submit');
  await vi.waitFor(() => expect(banners[1]).toMatch(/Invalid code/));
  expect(screen.getByPlaceholderText('Withdrawal password')).toHaveProperty('value', 'Secret-1');

  await press('Back');
  await arriveAt('WithdrawFiatEnterAuthCode');
  await enterCode(await app.sandbox.codeFor('kai@example.com'));
  await arriveAt('WithdrawFiatEnterPassword');
  expect(screen.getByPlaceholderText('Withdrawal password')).toHaveProperty('value', '');
  await type('Withdrawal password', 'Secret-1');
  await press('Submit', 2);
  await arriveAt('WithdrawFiatConfirmation');
  expect(sent(app)).toHaveLength(1);
});

test('the review names the account that is paid, whatever the one before called it', async () => {
  const route: Params = {
    assetSymbol: 'JPY',
    size: '5000',
    selectedBankName: 'Mizuho',
    selectedBankMask: '7654321',
    withdrawalType: 'japan_transfer',
  };
  const app = await open(route, { mfa: 'email' });
  expect(screen.getByText('Resona')).toBeTruthy();
  expect(screen.getByText('***4567')).toBeTruthy();
  expect(screen.getByText('Instant')).toBeTruthy();
  // The mailed link pays nobody in Japan: its code is asked for at once.
  await prove(app);
  await arriveAt('WithdrawFiatConfirmation');
  expect(sent(app, '/jpy_withdrawals')).toMatchObject([{ accountId: 4, size: 5000 }]);
});

const openAgain = async () => {
  goBack();
  await act(async () => mainNavRef.navigate('Modal_WithdrawFiatStack', { assetSymbol: 'JPY', size: '5000' }));
};
/** Back from the mail that tells of the approval. */
const returnToApp = async () => {
  const visibility = vi.spyOn(document, 'visibilityState', 'get');
  for (const state of ['hidden', 'visible'] as const) {
    visibility.mockReturnValue(state);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  }
  visibility.mockRestore();
};

test.each([
  ['opens the page again', openAgain],
  ['returns to the app', returnToApp],
])('a bank account has yet to be approved, until its owner %s', async (_, comeBack) => {
  const [waiting, later] = [
    { id: 3, bankName: 'Mizuho', accountNumber: '7654321', approvalStatus: 'requested' },
    japanese[1],
  ];
  const app = await open(
    { assetSymbol: 'JPY', size: '5000' },
    { data: { '/api/wallet/japan_bank_accounts': [waiting] } },
  );
  expect(await screen.findByText(/once it has been approved/)).toBeTruthy();
  await slide();
  expect(getPage()).toBe('WithdrawFiatReview');
  // The page's own read comes after the one that opened it.
  const reads = () => app.actions.filter(({ type }) => type === types.GET_JAPAN_BANK_ACCOUNTS_SUCCESS);
  await vi.waitFor(() => expect(reads()).toHaveLength(2));
  await act(async () => {});

  // Approved while the phone knew nothing of it. The account that may be paid takes the place of the one that may not.
  app.sandbox.setAccount('kai@example.com', { data: { '/api/wallet/japan_bank_accounts': [waiting, later] } });
  await comeBack();
  await screen.findByText('Resona');
  expect(screen.queryByText(/once it has been approved/)).toBeNull();
  await prove(app);
  await arriveAt('WithdrawFiatConfirmation');
  expect(sent(app, '/jpy_withdrawals')).toMatchObject([{ accountId: 4, size: 5000 }]);
});

test('who sends to an account that the exchange has turned down is not told to wait for its approval', async () => {
  const [rejected, waiting] = [
    { id: 3, bankName: 'Mizuho', accountNumber: '7654321', approvalStatus: 'rejected' },
    { id: 4, bankName: 'Resona', accountNumber: '1234567', approvalStatus: 'requested' },
  ];
  const accounts = (list: object[]) => ({ data: { '/api/wallet/japan_bank_accounts': list } });
  const app = await open({ assetSymbol: 'JPY', size: '5000' }, accounts([rejected]));
  expect(await screen.findByText('The bank you added has been rejected')).toBeTruthy();
  expect(screen.queryByText(/once it has been approved/)).toBeNull();

  // The one that has been registered since may still be paid.
  app.sandbox.setAccount('kai@example.com', accounts([rejected, waiting]));
  await openAgain();
  await screen.findByText('Resona');
  expect(screen.getByText(/once it has been approved/)).toBeTruthy();
});

test.each(['sms', 'email'] as const)(
  'yen go to the account that stood there at the slide, or nowhere, whatever comes late (%s)',
  async (mfa) => {
    const accounts = (mizuho: string, resona: string) => ({
      data: {
        '/api/wallet/japan_bank_accounts': [
          { id: 3, bankName: 'Mizuho', accountNumber: '7654321', approvalStatus: mizuho },
          { id: 4, bankName: 'Resona', accountNumber: '1234567', approvalStatus: resona },
        ],
      },
    });
    const app = await open({ assetSymbol: 'USD', size: '5' }, { mfa, ...accounts('approved', 'requested') });
    goBack();
    app.sandbox.setAccount('kai@example.com', accounts('rejected', 'approved'));
    app.sandbox.faults.push(
      { match: 'GET /com/api/wallet/japan_bank_accounts', kind: 'late', ms: 300 },
      { match: 'POST /com/api/mfa/email', kind: 'late', ms: 600 },
    );
    await act(async () => mainNavRef.navigate('Modal_WithdrawFiatStack', { assetSymbol: 'JPY', size: '5000' }));
    await screen.findByText('Mizuho');
    await slide();
    await arriveAt('WithdrawFiatEnterAuthCode');
    await vi.waitFor(() => expect(selectJapanBankAccounts(app.getState())[0]?.approvalStatus).toBe('rejected'));
    await enterCode(await app.sandbox.codeFor('kai@example.com'));
    await vi.waitFor(() => expect(banners).toEqual([expect.stringMatching(/not approved/)]));
    expect(sent(app, '/jpy_withdrawals')).toEqual([]);
  },
);

test('a linked bank that needs something of its owner is left to the exchange to judge', async () => {
  const bank = {
    id: 7,
    name: 'Checking',
    status: 'needsAction',
    data: { institutionName: 'First Harbor', mask: '6789' },
    identity: {},
  };
  await open(toHarbor, { data: { '/api/ach/accounts': [bank] } });
  await screen.findByText('First Harbor');
  await slide();
  await arriveAt('WithdrawFiatEnterAuthCode');
});

test('what somebody wanted to withdraw is not offered to whoever signs in next', async () => {
  const app = await open(toHarbor);
  await slide();
  await arriveAt('WithdrawFiatEnterAuthCode');
  act(() => void app.dispatch({ type: 'auth/AUTH_LOGOUT_SUCCESS' }));
  await arriveAt('Home');
});

test('without an amount nothing can be sent, and the way leads to where it is asked for', async () => {
  await open({ assetSymbol: 'USD' });
  expect(screen.queryByRole('button', { name: /slide/i })).toBeNull();
  await press('Enter amount');
  expect(mainNavRef.getCurrentRoute()).toMatchObject({ name: 'SendAmount', params: { assetSymbol: 'USD' } });
});

test.each<[string, Params, object]>([
  ['dollars', { assetSymbol: 'USD' }, { withdrawalType: 'ach_transfer', achAccountId: 'linked', size: Number.NaN }],
  ['yen', { assetSymbol: 'JPY' }, { withdrawalType: 'japan_transfer', jpAccountId: 'registered' }],
  [
    'a mailed link',
    { assetSymbol: 'USD', size: 1.5, achAccountId: '8', deeplinkAuth: '123456' },
    { withdrawalType: 'ach_transfer', achAccountId: '8', size: 1.5, authCode: '123456' },
  ],
])('%s: what the form starts with', (_, params, expected) => {
  const accounts = { circleAchAccount: { id: 'linked' }, japanBankAccount: { id: 'registered' } };
  expect(startFiatForm(params, accounts)).toMatchObject(expected);
});
