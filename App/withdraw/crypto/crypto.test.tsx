import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { depositAddress } from '../../../sandbox/exchange/coins.ts';
import type { AccountState } from '../../../sandbox/people.ts';
import type { Piece } from '../../../sandbox/records.ts';
import { type BadDay, isAskedToSignIn, spoil } from '../../core/store/spoil.ts';
import { selectTovraUserWithdrawalPasswordEnabled } from '../../core/tovraUser/selectors.ts';
import { closeAlert, getAlerts } from '../../device/alert.web.ts';
import { loadNft, selectStanding } from '../../nft/loadNft.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { withdrawCryptoTovra } from '../../wallet/wallets/actions.ts';
import { spell } from '../review/spell.ts';
import { arriveAt, banners, enterCode, getPage, goBack, openFlow, press, showMFAPrompt, type } from '../testing.tsx';
import { WithdrawCryptoStack } from './WithdrawCryptoStack.tsx';

vi.mock('../../ui/pages/QRScannerView.tsx', () => ({ QRScannerView: () => null }));

afterEach(() => {
  LocaleManager.singleton.setDeviceLocale({ deviceLanguage: 'en', deviceCountry: 'US' });
  for (const alert of getAlerts()) closeAlert(alert, undefined);
});

const shop = (coin: string, method: string) => depositAddress('shop', coin, method);
const btc = shop('BTC', 'btc');

const SendAmount = () => null;
/** From the page that has asked for the amount. */
async function open(params: object, account: AccountState = {}, person?: string) {
  const app = await openFlow('SendAmount', { SendAmount, WithdrawCryptoStack }, { account, person });
  await act(async () => mainNavRef.navigate('WithdrawCryptoStack', params));
  return app;
}
type App = Awaited<ReturnType<typeof open>>;

const slide = (times?: number) => press(/slide to/i, times);
const sent = ({ sandbox }: App, path = '/wallet/withdrawals') => sandbox.carriedOut(path).map(({ fields }) => fields);
/** Slides, and takes the code from the phone. */
async function prove({ sandbox }: App, prepare?: () => void) {
  await slide(2);
  await arriveAt('WithdrawCryptoEnterAuthCode');
  const code = await sandbox.codeFor('kai@example.com');
  prepare?.();
  await enterCode(code);
}

test.each<
  [string, BadDay | undefined, { ends: string; sent: number; dialog?: string; banner?: RegExp; line?: string }]
>([
  ['at once', undefined, { ends: 'WithdrawCryptoConfirmation', sent: 1, banner: /initiated/ }],
  ['late', { kind: 'late', ms: 300 }, { ends: 'WithdrawCryptoConfirmation', sent: 1, banner: /initiated/ }],
  ['with an answer that gets lost', { kind: 'lose' }, { ends: 'Home', sent: 1, dialog: 'No answer' }],
  ['with a fault of the server', { kind: 'fail', status: 502 }, { ends: 'Home', sent: 0, dialog: 'No answer' }],
  ['with a refusal that nobody can check', 'doubtful', { ends: 'Home', sent: 0, dialog: 'No answer' }],
  ['with the end of the session', 'signed out', { ends: 'WithdrawCryptoEnterAuthCode', sent: 0 }],
  [
    'with a refusal',
    { kind: 'fail', status: 400, body: 'Account does not have enough balances' },
    {
      ends: 'WithdrawCryptoEnterAuthCode',
      sent: 0,
      banner: /enough balances/,
      line: 'Account does not have enough balances',
    },
  ],
])('a withdrawal that ends %s is sent once, and the app says what is true', async (_, fault, expected) => {
  const app = await open({ assetSymbol: 'BTC', size: '0.01', destinationAddress: btc, method: 'btc' });
  await prove(app, () => fault && spoil(app, 'POST /com/api/wallet/withdrawals', fault));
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
  if (expected.ends !== 'WithdrawCryptoConfirmation') return;
  expect(sent(app)).toMatchObject([{ coin: 'BTC', size: 0.01, address: btc, method: 'btc' }]);
  // Neither the slide nor the amount comes again.
  goBack();
  expect(getPage()).toBe('Home');
});

test('who is refused what has left already looks into the wallet, and does not send it again', async () => {
  const params = { assetSymbol: 'BTC', size: '0.01', destinationAddress: btc, method: 'btc' };
  const app = await open(params, { balances: { BTC: 0.5 } });
  await slide();
  await arriveAt('WithdrawCryptoEnterAuthCode');
  const code = await app.sandbox.codeFor('kai@example.com');
  // The phone sends it twice, and hears only what the second one is told.
  await app.dispatch(withdrawCryptoTovra({ address: btc, coin: 'BTC', code, method: 'btc', size: 0.01 }));
  await enterCode(code);
  await arriveAt('Home');
  expect(getAlerts().map(({ title }) => title)).toEqual(['No answer']);
  expect(banners).toEqual([]);
  expect(sent(app)).toHaveLength(1);
});

test('an NFT that has left is not offered on its own page any more', async () => {
  const destinationAddress = shop('ETH', 'eth');
  const app = await openFlow('SendAmount', { SendAmount, WithdrawCryptoStack });
  // The first that asks fills the market.
  await app.dispatch(loadNft('1000'));
  const piece = app.sandbox.db.all('piece').find(({ name }) => name === 'Pier #2') as Piece;
  app.sandbox.db.put('piece', 'kai', { ...piece, ownerId: 'kai' });
  const params = { assetSymbol: 'ETH', nftId: piece.id, method: 'eth', destinationAddress };
  await act(async () => mainNavRef.navigate('WithdrawCryptoStack', params));
  // A link has led here. What leaves is shown first.
  await slide();
  expect(getPage()).toBe('WithdrawCryptoReview');
  await screen.findByText('Pier #2');
  await vi.waitFor(() => expect(selectStanding(app.getState(), piece.id)).toMatchObject({ isOwner: true }));
  await prove(app);
  await arriveAt('WithdrawCryptoConfirmation');
  expect(sent(app)).toMatchObject([{ coin: 'ETH', nftId: piece.id, address: destinationAddress, method: 'eth' }]);
  await vi.waitFor(() => expect(selectStanding(app.getState(), piece.id)).toMatchObject({ isOwner: false }));
});

test('a wrong code sends nothing, and the right one after it does', async () => {
  const app = await open({ assetSymbol: 'BTC', size: '0.01', destinationAddress: btc });
  await slide();
  await arriveAt('WithdrawCryptoEnterAuthCode');
  const code = await app.sandbox.codeFor('kai@example.com');
  await enterCode('000000');
  await vi.waitFor(() => expect(screen.getByRole('alert').textContent).toBe('Invalid code'));
  await enterCode(code);
  await arriveAt('WithdrawCryptoConfirmation');
  expect(sent(app)).toHaveLength(1);
});

test('the withdrawal password is asked for after the code, and the way back leads on again', async () => {
  const app = await open(
    { assetSymbol: 'BTC', size: '0.01', destinationAddress: btc },
    { withdrawalPassword: 'Secret-1', user: { requireWithdrawalPassword: true } },
  );
  await prove(app);
  await arriveAt('WithdrawCryptoEnterPassword');
  await press('Submit');
  expect(screen.getByRole('alert').textContent).toBe('Withdrawal password required');
  await type('Withdrawal password', 'Secret-2');
  await press('Submit');
  await vi.waitFor(() => expect(banners).toEqual([expect.stringMatching(/Incorrect/)]));
  expect(screen.getByPlaceholderText('Withdrawal password')).toHaveProperty('value', 'Secret-2');
  await vi.waitFor(() => expect(screen.getByRole('alert').textContent).toMatch(/Incorrect/));

  // The same code once more, as a wrong password leaves it as it was.
  fireEvent.click(screen.getAllByRole('button', { name: 'Back' }).at(-1) as HTMLElement);
  await arriveAt('WithdrawCryptoEnterAuthCode');
  await enterCode(await app.sandbox.codeFor('kai@example.com'));
  await arriveAt('WithdrawCryptoEnterPassword');
  await type('Withdrawal password', 'Secret-1');
  await press('Submit', 2);
  await arriveAt('WithdrawCryptoConfirmation');
  expect(sent(app)).toHaveLength(1);
});

test('a withdrawal password that was set on another phone is asked for at the second try', async () => {
  const app = await open({ assetSymbol: 'BTC', size: '0.01', destinationAddress: btc });
  const protect = { withdrawalPassword: 'Secret-1', user: { requireWithdrawalPassword: true } };
  await prove(app, () => app.sandbox.setAccount('kai@example.com', protect));
  await vi.waitFor(() => expect(banners).toEqual([expect.stringMatching(/Incorrect withdrawal password/)]));
  await vi.waitFor(() => expect(selectTovraUserWithdrawalPasswordEnabled(app.getState())).toBe(true));
  await enterCode('');
  await enterCode(await app.sandbox.codeFor('kai@example.com'));
  await type('Withdrawal password', 'Secret-1');
  await press('Submit');
  await arriveAt('WithdrawCryptoConfirmation');
  expect(sent(app)).toHaveLength(1);
});

test('only the address that was checked goes on, without what belonged to another one', async () => {
  const app = await open({ assetSymbol: 'XRP', size: '5' });
  const good = shop('XRP', 'xrp');
  await press('Review');
  expect(screen.getByText(/valid XRP address/)).toBeTruthy();
  await type(/Enter XRP/, good);
  await press('Review');
  expect(screen.getByText('Please enter a valid tag')).toBeTruthy();
  await type('Tag is required', '7');

  app.sandbox.faults.push({ match: 'GET /com/api/wallet/validate_address', kind: 'late', ms: 150, times: 1 });
  await press('Review');
  await type(/Enter XRP/, `${good}x1`);
  await vi.waitFor(() => expect(screen.getByRole('button', { name: 'Review' })).toBeTruthy());
  expect(getPage()).toBe('SendCryptoToAddress');

  await type(/Enter XRP/, btc);
  await press('Review');
  await vi.waitFor(() => expect(screen.getByRole('alert').textContent).toMatch(/valid XRP address/));
  await type(/Enter XRP/, `${good} `);
  await press('Review');
  await arriveAt('WithdrawCryptoReview');
  expect(screen.getByLabelText(spell(good))).toBeTruthy();
});

test.each<[string, BadDay, { banner?: RegExp }]>([
  ['too many requests', { kind: 'fail', status: 429 }, { banner: /^Too many requests/ }],
  ['an expired session', 'signed out', {}],
])('%s is no verdict on an address', async (_, day, { banner }) => {
  const app = await open({ assetSymbol: 'BTC', size: '0.01' });
  await type(/Enter Bitcoin/, btc);
  spoil(app, 'GET /com/api/wallet/validate_address', day);
  await press('Review');
  await vi.waitFor(() => {
    expect(banners).toEqual(banner ? [expect.stringMatching(banner)] : []);
    expect(isAskedToSignIn(app)).toBe(day === 'signed out');
    expect(screen.getByRole('button', { name: 'Review' })).toBeTruthy();
  });
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a saved address brings its tag and network, and takes them along when another is typed', async () => {
  const [cold, other] = [shop('USDT', 'trx'), shop('USDT', 'erc20')];
  const entry = { id: 1, coin: 'USDT', name: 'Cold wallet', address: cold, wallet: 'trx', whitelisted: true };
  const app = await open(
    { assetSymbol: 'USDT', size: '5', whitelistAddressFlow: true },
    { balances: { USDT: 50 }, data: { '/api/wallet/saved_addresses': [entry] } },
  );
  await press('Review');
  expect(screen.getByRole('alert').textContent).toBe('Please select withdrawal address');
  fireEvent.click(screen.getByRole('radio'));
  await press('Review');
  await arriveAt('WithdrawCryptoReview');
  expect(screen.getAllByText('via TRX')).toHaveLength(1);

  goBack();
  await press('Enter the address manually');
  await arriveAt('SendCryptoToAddress');
  expect(screen.getByPlaceholderText(/Enter Tether/)).toHaveProperty('value', '');
  await type(/Enter Tether/, other);
  await press('Review');
  await arriveAt('WithdrawCryptoReview');
  await prove(app);
  await arriveAt('WithdrawCryptoConfirmation');
  expect(sent(app)).toEqual([expect.objectContaining({ address: other, method: 'erc20' })]);
  expect(sent(app)[0]).not.toHaveProperty('savedAddressId');
});

test('a payment request is paid to the last digit, also where a point groups thousands', async () => {
  LocaleManager.singleton.setDeviceLocale({ deviceLanguage: 'de', deviceCountry: 'DE' });
  const address = shop('SOL', 'sol');
  const app = await open(
    { assetSymbol: 'SOL', size: '1.234', destinationAddress: address, payment: 'true', label: 'Kiosk' },
    { balances: { SOL: 2000 } },
  );
  expect(screen.getByText('1,234 SOL')).toBeTruthy();
  await prove(app);
  await arriveAt('ConfirmCryptoPayment');
  expect(sent(app, '/tovrapay/external')).toMatchObject([{ size: 1.234, address, data: { label: 'Kiosk' } }]);
});

test('a payment shows its total, and below that whole whom an exchange would credit', async () => {
  const request = { size: '139', destinationAddress: shop('SOL', 'sol'), payment: 'true' };
  const message = `Your reward is ready. Total: 0.00 SOL${'\n'.repeat(40)}`;
  const memo = `10473321 ${'deposit of somebody else '.repeat(20)}end`;
  await open({ ...request, assetSymbol: 'SOL', message, memo, tag: '4711' });
  const isCut = (text: RegExp | string) => /textOverflow/.test(screen.getByText(text).className);
  expect([/reward is ready/, memo, '4711'].map(isCut)).toEqual([true, false, false]);
  const shown = document.body.textContent ?? '';
  const places = ['139 SOL', '4711', memo].map((text) => shown.indexOf(text));
  expect(places).toEqual(places.toSorted((one, other) => one - other));
});

test('a link cannot hide whom a withdrawal leads to behind empty lines', async () => {
  const [address, lines] = [shop('XRP', 'xrp'), '\n'.repeat(60)];
  await open({ assetSymbol: 'XRP', size: '5', destinationAddress: lines + address, tag: `${lines}777` });
  expect(screen.getByLabelText(spell(address), { normalizer: String })).toBeTruthy();
  expect(screen.getByText('777').textContent).toBe('777');
});

test('nobody pays before the coin is known', async () => {
  await open({ assetSymbol: 'NEW', size: '0.05', destinationAddress: btc, payment: 'true' }, {}, 'mara');
  await slide();
  expect(showMFAPrompt).not.toHaveBeenCalled();
});

test('a Japanese user says first who receives it', async () => {
  const app = await open({ assetSymbol: 'BTC', size: '0.01' }, { user: { isTovraJp: true } });
  await type(/Enter Bitcoin/, btc);
  await press('Continue');
  await arriveAt('TravelRulePage');
  await vi.waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  await press('Next');
  expect(screen.getByRole('alert').textContent).toBe('Please specify recipient name');
  await type('Name', 'Aiko Mori');
  await press('Next');
  await arriveAt('WithdrawCryptoReview');
  await prove(app);
  await arriveAt('WithdrawCryptoConfirmation');
  expect(sent(app)).toMatchObject([{ travelRuleInfo: { recipientName: 'Aiko Mori', sendingToExchange: false } }]);
});

test('without an amount nothing can be sent, and the way leads to where it is asked for', async () => {
  await open({ assetSymbol: 'BTC', destinationAddress: btc });
  await press('Review');
  await arriveAt('WithdrawCryptoReview');
  expect(screen.queryByRole('button', { name: /slide/i })).toBeNull();
  await press('Enter amount');
  expect(mainNavRef.getCurrentRoute()).toMatchObject({ name: 'SendAmount', params: { assetSymbol: 'BTC' } });
});

test('who has no second factor is offered one, and asked for no code', async () => {
  await open({ assetSymbol: 'BTC', size: '0.01', destinationAddress: btc }, {}, 'mara');
  await slide();
  expect(showMFAPrompt).toHaveBeenCalledWith(true);
  expect(getPage()).toBe('WithdrawCryptoReview');
});
