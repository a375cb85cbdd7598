/*
 * Runs the flows for adding, removing and whitelisting addresses, and for approving the card,
 * against a sandbox exchange. Most tests open a stack through openFlow, act on it as a user would,
 * and then compare the page, banners and alerts with what the sandbox carried out. Faults are set
 * just before the request they concern, so the steps leading up to it run normally. Shared helpers
 * fill in the address page and count saved addresses.
 */
import { act, fireEvent, screen, waitForElementToBeRemoved, within } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { depositAddress } from '../../../sandbox/exchange/coins.ts';
import { authenticatorCode } from '../../../sandbox/mail.ts';
import type { AccountState } from '../../../sandbox/people.ts';
import { types } from '../../core/remoteConfig/types.ts';
import { type BadDay, isAskedToSignIn, spoil } from '../../core/store/spoil.ts';
import { requestSmsCode } from '../../core/tovraUser/actions.ts';
import { selectTovraUserWhitelistEnabled } from '../../core/tovraUser/selectors.ts';
import { closeAlert, getAlerts } from '../../device/alert.web.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { selectSavedAddresses } from '../../wallet/wallets/selectors.ts';
import { WithdrawalAddressesStack } from '../addressBook/WithdrawalAddressesStack.tsx';
import { arriveAt, banners, enterCode, getPage, openFlow, press, showMFAPrompt, type } from '../testing.tsx';
import { AddWithdrawalAddressStack } from './AddWithdrawalAddressStack.tsx';
import { EnableWhitelistingStack } from './EnableWhitelistingStack.tsx';

// The scanner's view is replaced by one that renders nothing, so these tests need no camera.
vi.mock('../../ui/pages/QRScannerView.tsx', () => ({ QRScannerView: () => null }));

// Alerts are not part of the rendered tree and would stay open after a test. Closing them keeps
// the next test's getAlerts from finding old ones.
afterEach(() => {
  for (const alert of getAlerts()) closeAlert(alert, undefined);
});

/**
 * A USDT address on the TRX network. It serves as the address being added in some tests and as an
 * existing entry in others.
 */
const cold = depositAddress('shop', 'USDT', 'trx');
const open = (account: AccountState = {}, person = 'kai') =>
  openFlow('WithdrawalAddressesStack', { WithdrawalAddressesStack }, { account, person });
type App = Awaited<ReturnType<typeof open>>;

/** Past the page that asks for the address. */
async function addAddress(app: App) {
  // Walks through the page's checks in their order: the address comes first, then the name, then
  // the exchange's opinion of address and network. The name Tin has 3 characters and is refused,
  // while Tin box has 7 and passes.
  await act(async () => mainNavRef.navigate('AddWithdrawalAddressStack', { assetSymbol: 'USDT' }));
  await press('Save address');
  expect(screen.getByRole('alert').textContent).toMatch(/valid Tether/);
  await type(/Enter Tether/, cold);
  await type('Enter address name', 'Tin');
  await press('Save address');
  expect(screen.getByRole('alert').textContent).toMatch(/more than 3/);
  await type('Enter address name', 'Tin box');
  // By the first of its networks it cannot be reached.
  await press('Save address');
  // The alert still says something about the name when the button is pressed, so the test waits
  // for the exchange's answer to replace it.
  await vi.waitFor(() => expect(screen.getByRole('alert').textContent).toMatch(/valid Tether/));
  await press(/^via/i);
  await press(/^TRX/);
  await press('Save address', 2);
  await arriveAt('AddWithdrawalAddressEnterAuthCode');
  // The code is handed back instead of entered, so a test can set up a fault or try a wrong code
  // first.
  return app.sandbox.codeFor('kai@example.com');
}
/**
 * Counts what the sandbox carried out, not what the app was told. A save whose answer is lost
 * still appears here.
 */
const saved = ({ sandbox }: App) => sandbox.carriedOut('POST /com/api/wallet/saved_addresses');

test('an address is saved once the exchange has checked it, also when nobody hears of it', async () => {
  const app = await open();
  const code = await addAddress(app);
  // The exchange saves the address but its answer never arrives. The app has to find the new entry
  // in the address book and go on without a banner.
  app.sandbox.faults.push({ match: 'POST /com/api/wallet/saved_addresses', kind: 'lose' });
  await enterCode(code);
  await arriveAt('AddWithdrawalAddressConfirmation');
  expect(banners).toEqual([]);
  // Exactly one entry in the list also shows that the lost answer did not lead to a second save.
  expect(saved(app)).toMatchObject([{ fields: { address: cold, addressName: 'Tin box', wallet: 'trx' } }]);
  await press('Done');
  await arriveAt('WithdrawalAddresses');
  expect(await screen.findByText(/Tin box/)).toBeTruthy();
});

// Each row gives the title's ending, what goes wrong with the save, and where the user ends up:
// the page, the titles of open dialogs, and a banner if one is expected.
test.each<[string, BadDay, { ends: string; dialogs: string[]; banner?: RegExp }]>([
  ['after the network has repeated it', 'twice', { ends: 'AddWithdrawalAddressConfirmation', dialogs: [] }],
  ['with a refusal that nobody can check', 'doubtful', { ends: 'WithdrawalAddresses', dialogs: ['No answer'] }],
  ['with the end of the session', 'signed out', { ends: 'AddWithdrawalAddressEnterAuthCode', dialogs: [] }],
  [
    'with a refusal',
    { kind: 'fail', status: 400, body: 'Invalid code' },
    { ends: 'AddWithdrawalAddressEnterAuthCode', dialogs: [], banner: /Invalid code/ },
  ],
])('an old entry of the same name does not pass for an address that ends %s', async (_, day, expected) => {
  // Coin, name and network equal those of the new address and only the address differs. In the
  // doubtful case a comparison by name would end at the confirmation instead of the No answer
  // dialog.
  const old = { id: 1, coin: 'USDT', name: 'Tin box', address: depositAddress('mine', 'USDT', 'trx'), wallet: 'trx' };
  const app = await open();
  const code = await addAddress(app);
  // Saved on the web meanwhile.
  app.sandbox.setAccount('kai@example.com', { data: { '/api/wallet/saved_addresses': [old] } });
  spoil(app, 'POST /com/api/wallet/saved_addresses', day);
  await enterCode(code);
  // All four expectations sit in one wait, because page, dialog, banner and session state need not
  // settle at the same moment.
  await vi.waitFor(() => {
    expect(getPage()).toBe(expected.ends);
    expect(getAlerts().map(({ title }) => title)).toEqual(expected.dialogs);
    expect(banners).toEqual(expected.banner ? [expect.stringMatching(expected.banner)] : []);
    expect(isAskedToSignIn(app)).toBe(day === 'signed out');
  });
  // Number turns the comparison into the expected count: 1 when the network repeated the request,
  // 0 for the other three rows.
  expect(saved(app)).toHaveLength(Number(day === 'twice'));
});

test('a code that is refused can be followed by another, and by the withdrawal password', async () => {
  const app = await open({ withdrawalPassword: 'Secret-1', user: { requireWithdrawalPassword: true } });
  const code = await addAddress(app);
  // The wrong code still leads to the password page, since with a required password the code is
  // not sent until both are known. The refusal therefore shows up only after Submit.
  await enterCode('000000');
  await arriveAt('AddWithdrawalAddressEnterPassword');
  await type('Withdrawal password', 'Secret-1');
  await press('Submit');
  await vi.waitFor(() => expect(banners).toEqual([expect.stringMatching(/Invalid code/)]));
  expect(getPage()).toBe('AddWithdrawalAddressEnterPassword');
  // A refusal leaves the password in the form.
  expect(screen.getByPlaceholderText('Withdrawal password')).toHaveProperty('value', 'Secret-1');

  // Back on the code page the right code replaces the wrong one in the form. The password is still
  // there, so Submit is pressed without typing it again.
  act(() => mainNavRef.goBack());
  await enterCode(code);
  await arriveAt('AddWithdrawalAddressEnterPassword');
  await press('Submit');
  await arriveAt('AddWithdrawalAddressConfirmation');
  expect(saved(app)).toHaveLength(1);
});

test('the memo of one address is not saved with another that has none', async () => {
  const app = await open();
  await act(async () => mainNavRef.navigate('AddWithdrawalAddressStack', { assetSymbol: 'BNB' }));
  // A BEP2 address brings up the memo field, which gets a value before the address is replaced by
  // one on BSC.
  await type(/^Enter BNB|^Enter Binance/, depositAddress('shop', 'BNB', 'bep2'));
  await type(/^Memo/, '77');
  const address = depositAddress('shop', 'BNB', 'bsc');
  await type(/^Enter BNB|^Enter Binance/, address);
  await type('Enter address name', 'Vault');
  await press('Save address');
  await arriveAt('AddWithdrawalAddressEnterAuthCode');
  await enterCode(await app.sandbox.codeFor('kai@example.com'));
  await arriveAt('AddWithdrawalAddressConfirmation');
  // No network was picked by hand, yet the request carries the one that fits the second address.
  expect(saved(app)).toMatchObject([{ fields: { address, wallet: 'bsc' } }]);
  // The field must be absent altogether; an empty tag would fail here too.
  expect(saved(app)[0]?.fields).not.toHaveProperty('tag');
});

test('whitelisting is switched on with a code, and off by support alone', async () => {
  const entry = { id: 1, coin: 'USDT', name: 'Tin box', address: cold, wallet: 'trx' };
  // With an authenticator app as second factor the flow goes straight to the code page, and no
  // mail has to be read.
  const account = { mfa: 'totp', data: { '/api/wallet/saved_addresses': [entry] } } as const;
  const app = await open(account);
  fireEvent.click(await screen.findByRole('switch'));
  await press('Enable');
  // A refused code leaves the user on the same page, so the right one can be entered next without
  // going back.
  await enterCode('000000');
  await vi.waitFor(() => expect(banners).toEqual([expect.stringMatching(/Issue enabling/)]));
  await enterCode(authenticatorCode);
  await arriveAt('WithdrawalAddresses');
  await vi.waitFor(() => expect(selectTovraUserWhitelistEnabled(app.getState())).toBe(true));
  // Once whitelisting is on, the entry that existed before shows a time from which it may be used.
  expect(await screen.findByText(/^Scheduled for/)).toBeTruthy();
  // The same switch now only explains that support has to turn whitelisting off.
  fireEvent.click(screen.getByRole('switch'));
  expect(await screen.findByText(/you need to contact support/)).toBeTruthy();
});

// Both stacks use a shared page for the mailed link, so each one's wording is checked by opening
// it directly at that page.
test.each([
  ['AddWithdrawalAddressStack', 'AddWithdrawalAddressCheckEmail'],
  ['EnableWhitelistingStack', 'EnableWhitelistCheckEmail'],
])('nobody reads in the %s that they withdraw something', async (stack, page) => {
  const screens = { EnableWhitelistingStack, AddWithdrawalAddressStack };
  await openFlow(stack, screens, { account: { mfa: 'email' }, params: { screen: page } });
  expect(await screen.findByText(/^We sent you a confirmation email/)).toBeTruthy();
});

test('accounts are saved in currencies that can be wired', async () => {
  const app = await open();
  await press('Add withdrawal address');
  // The search text occurs in both names, in Dollar and in Argentine, so it cannot be what hides
  // the peso.
  await type('Search all coins', 'ar');
  // Waiting for the dollar first proves that the list has loaded; otherwise the missing peso would
  // mean nothing.
  await screen.findByText('US Dollar');
  expect(screen.queryByText('Argentine Peso')).toBeNull();
  // The remote value is the string true, not a boolean. Once it arrives the peso joins the results
  // with the search text unchanged.
  const payload = { remoteData: { domesticWireTransferWithdrawsEnabled: 'true' } };
  act(() => void app.dispatch({ type: types.REMOTE_CONFIG_SUCCESS, payload }));
  await screen.findByText('Argentine Peso');
});

test('an address can be removed, and who has no second factor can add none', async () => {
  const entry = { id: 1, coin: 'USDT', name: 'Tin box', address: cold, wallet: 'trx' };
  // This person has no second factor. Removing an entry works without one, while adding an address
  // at the end of the test does not.
  const app = await open({ data: { '/api/wallet/saved_addresses': [entry] } }, 'mara');
  await press(/Tin box/);
  await press('Remove from Address book');
  const prompt = await screen.findByRole('dialog', { name: 'Remove address' });
  // The search is limited to the dialog, so the press lands on its confirming button and not on
  // something behind it.
  fireEvent.click(within(prompt).getByRole('button', { name: 'Remove' }));
  await waitForElementToBeRemoved(() => screen.queryByRole('button', { name: /Tin box/ }));
  expect(selectSavedAddresses(app.getState())).toEqual([]);

  await act(async () => mainNavRef.navigate('AddWithdrawalAddressStack', { assetSymbol: 'BTC' }));
  await type(/Enter Bitcoin/, depositAddress('shop', 'BTC', 'btc'));
  await type('Enter address name', 'Vault');
  await press('Save address');
  // The address and name are fine this time, so what stops the user is the prompt to set up a
  // second factor.
  await vi.waitFor(() => expect(showMFAPrompt).toHaveBeenCalledWith(true));
});

// The two links deliver their code differently: whitelisting gets it as a param of the password
// page itself, the card as deeplinkCode of the stack, which then chooses that page.
test.each([
  [
    'the mail to limit withdrawals',
    'EnableWhitelistingStack',
    { screen: 'EnableWhitelistEnterPassword', params: { authCode: authenticatorCode } },
    '/whitelisted_withdrawal_settings',
  ],
  [
    'the mail to approve the card',
    'AddWithdrawalAddressStack',
    { cardWhitelistCallback: true, deeplinkCode: authenticatorCode },
    '/saved_addresses/card',
  ],
])('who taps the link of %s only adds the withdrawal password', async (_, stack, params, path) => {
  const account = { mfa: 'totp', withdrawalPassword: 'Secret-1', user: { requireWithdrawalPassword: true } } as const;
  const screens = { WithdrawalAddressesStack, EnableWhitelistingStack, AddWithdrawalAddressStack };
  const app = await openFlow(stack, screens, { account, params });
  await type('Withdrawal password', 'Secret-1');
  await press('Submit', 2);
  // The list must hold a single request containing both the code from the link and the typed
  // password.
  await vi.waitFor(() =>
    expect(app.sandbox.carriedOut(path).map(({ fields }) => fields)).toEqual([
      expect.objectContaining({ code: authenticatorCode, password: 'Secret-1' }),
    ]),
  );
  // Whitelisting has no confirmation page and returns to the address book, whereas the card ends
  // on the one shared with addresses.
  await arriveAt(stack === 'EnableWhitelistingStack' ? 'WithdrawalAddresses' : 'AddWithdrawalAddressConfirmation');
});

test('the card is approved from its settings by the code that was just sent', async () => {
  const params = { card: true, screen: 'AddWithdrawalAddressEnterAuthCode' };
  const app = await openFlow('AddWithdrawalAddressStack', { AddWithdrawalAddressStack }, { params });
  // The stack opens directly on the code page, so no earlier step has asked for a code and the
  // test requests one itself.
  await app.dispatch(requestSmsCode());
  await enterCode(await app.sandbox.codeFor('kai@example.com'));
  await arriveAt('AddWithdrawalAddressConfirmation');
  expect(app.sandbox.carriedOut('/saved_addresses/card')).toHaveLength(1);
});

test('an older entry does not pass for the card when nobody knows whether that was approved', async () => {
  const params = { card: true, screen: 'AddWithdrawalAddressEnterAuthCode' };
  const app = await openFlow('AddWithdrawalAddressStack', { AddWithdrawalAddressStack }, { params });
  const entry = { id: 1, coin: 'USDT', name: 'Tin box', address: cold, wallet: 'trx' };
  app.sandbox.setAccount('kai@example.com', { data: { '/api/wallet/saved_addresses': [entry] } });
  // A 502 does not tell whether the card was approved, unlike the 400 in the table above, which is
  // a plain refusal. The app therefore has to consult the address book.
  app.sandbox.faults.push({ match: 'POST /com/api/wallet/saved_addresses/card', kind: 'fail', status: 502 });
  await enterCode('123456');
  // The USDT entry must not be mistaken for the card, although the card's check does not look at
  // coin, name or address.
  await vi.waitFor(() => expect(getAlerts()).toMatchObject([{ title: 'No answer' }]));
  expect(getPage()).not.toBe('AddWithdrawalAddressConfirmation');
});
