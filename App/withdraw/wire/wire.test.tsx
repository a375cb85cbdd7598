import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { authenticatorCode } from '../../../sandbox/mail.ts';
import type { AccountState } from '../../../sandbox/people.ts';
import { closeAlert, getAlerts } from '../../device/alert.web.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { selectArgentinianCbuCvu } from '../../wallet/wallets/selectors.ts';
import { types } from '../../wallet/wallets/types.ts';
import { arriveAt, banners, enterCode, getPage, goBack, openFlow, press, showMFAPrompt, type } from '../testing.tsx';
import type { WireStackName } from './stacks.ts';
import { SaveWireWithdrawEnterPassword, WireWithdrawEnterPassword } from './WirePasswordPages.tsx';
import * as stacks from './WireStacks.tsx';

afterEach(() => {
  for (const alert of getAlerts()) closeAlert(alert, undefined);
});

const SendAmount = () => null;
/** From the page that has asked for the amount. Lin has an authenticator. */
async function open(name: WireStackName, params: object, account: AccountState = {}, person = 'lin') {
  const screens = { SendAmount, ...stacks, SaveWireWithdrawEnterPassword, WireWithdrawEnterPassword };
  const app = await openFlow('SendAmount', screens, { person, account });
  await act(async () => mainNavRef.navigate(name, params));
  return app;
}
type App = Awaited<ReturnType<typeof open>>;
const sent = ({ sandbox }: App, path = '/fiat_withdrawals') => sandbox.carriedOut(path).map(({ fields }) => fields);

const next = (times?: number) => press('Next', times);
const agree = async () => {
  fireEvent.click(await screen.findByRole('checkbox'));
};

const saved = {
  id: 5,
  coin: 'AUD',
  name: 'My savings',
  whitelisted: true,
  address: { 'bank-account-number': '99 88 77' },
};
const book = { '/api/wallet/saved_addresses': [saved] };
const withPassword = { withdrawalPassword: 'Secret-1', user: { requireWithdrawalPassword: true } };

test('the money goes where the review says, however often its sender changes his mind', async () => {
  const app = await open(
    'DomesticAUDWireWithdrawStack',
    { size: '250', whitelistAddressFlow: true },
    { balances: { AUD: 900 }, data: book },
  );
  await next();
  expect(screen.getByRole('alert').textContent).toBe('Please select withdrawal address');
  fireEvent.click(screen.getByRole('radio'));
  await next();
  await agree();
  await next();
  await arriveAt('DomesticAUDWireWithdrawReview');
  expect(screen.getByLabelText('My savings')).toBeTruthy();
  // In the list, and here.
  expect(screen.getAllByText('***8877')).toHaveLength(2);

  goBack();
  goBack();
  await press('Enter the address manually');
  await arriveAt('DomesticAUDWireWithdrawBankInfo');
  await next();
  expect(screen.getByRole('alert').textContent).toBe('All required fields must have valid input');
  await type('Account number', '12345678');
  await type('BSB number', '082-001');
  await type('Beneficiary name', 'Lin Moore');
  await next(2);
  await arriveAt('DomesticAUDWireWithdrawBeneficiaryAddress');
  await press(/^Country/);
  await type('Search', 'Austra');
  fireEvent.click(await screen.findByText('Australia'));
  await type('Address line 1', '1 Pier Street');
  await type('City', 'Perth');
  await type(/region/i, 'WA');
  await next();
  await arriveAt('DomesticAUDWireWithdrawFurtherCreditInfo');
  await next();
  await next();
  await arriveAt('DomesticAUDWireInfoName');
  await type('Wire name', 'Pay');
  await next();
  expect(screen.getByRole('alert').textContent).toMatch(/longer than 3/);
  await type('Wire name', 'Pier');
  await next();
  await agree();
  await next();
  await arriveAt('DomesticAUDWireWithdrawReview');
  expect(screen.getByLabelText('Lin Moore')).toBeTruthy();
  await press(/slide to/i, 2);
  await arriveAt('DomesticAUDWireWithdrawMFAEntry');
  await enterCode('000000');
  await vi.waitFor(() => expect(screen.getByRole('alert').textContent).toBe('Invalid code'));
  await enterCode(authenticatorCode);
  await arriveAt('Home');
  expect(banners.at(-1)).toBe('Withdrawal initiated');
  expect(sent(app)).toMatchObject([
    {
      coin: 'AUD',
      size: 250,
      address: { 'bsb-number': '082-001', 'beneficiary-address': { country: 'AU', 'street-1': '1 Pier Street' } },
    },
  ]);
  expect(sent(app)[0]).not.toHaveProperty('savedAddressId');
});

test.each([
  ['an answer that gets lost', { kind: 'lose' }, { ends: 'Home', sent: 1, dialogs: ['No answer'] }],
  [
    'a refusal',
    { kind: 'fail', status: 400, body: 'Invalid code' },
    { ends: 'WireWithdrawEnterPassword', sent: 0, dialogs: [] },
  ],
] as const)('behind the withdrawal password, %s is told as what it is', async (_, fault, expected) => {
  const app = await open(
    'IntlEURWireWithdrawStack',
    { size: '250', whitelistAddressFlow: true },
    {
      balances: { EUR: 900 },
      ...withPassword,
      data: { '/api/wallet/saved_addresses': [{ ...saved, coin: 'EUR' }] },
    },
  );
  fireEvent.click(await screen.findByRole('radio'));
  await next();
  await agree();
  await next();
  await press(/slide to/i);
  await enterCode(authenticatorCode);
  await arriveAt('WireWithdrawEnterPassword');
  await press('Submit wire');
  expect(screen.getByRole('alert').textContent).toBe('Withdrawal password required');
  app.sandbox.faults.push({ match: 'POST /com/api/wallet/fiat_withdrawals', ...fault });
  await type('Withdrawal password', 'Secret-1');
  await press('Submit wire', 2);
  await arriveAt(expected.ends);
  await vi.waitFor(() => expect(getAlerts().map(({ title }) => title)).toEqual(expected.dialogs));
  expect(sent(app)).toHaveLength(expected.sent);
  if (expected.sent) return;
  await vi.waitFor(() => expect(banners).toEqual([expect.stringMatching(/^Invalid code/)]));
  await vi.waitFor(() => expect(screen.getByRole('alert').textContent).toBe('Invalid code'));
  // The flow lies beneath: another code can be had there.
  await press('Back');
  await arriveAt('IntlEURWireWithdrawMFAEntry');
  await enterCode(authenticatorCode);
  await arriveAt('WireWithdrawEnterPassword');
  await press('Close');
  await arriveAt('SendAmount');
});

test('who signs out leaves no bank account behind, to which the next one would send money', async () => {
  const app = await open('DomesticAUDWireWithdrawStack', { size: '250' }, withPassword);
  await type('Account number', '12345678');
  const params = { authCode: authenticatorCode, assetSymbol: 'AUD', formDataParam: { size: '250' } };
  await act(async () => mainNavRef.navigate('WireWithdrawEnterPassword', params));
  act(() => void app.dispatch({ type: 'auth/AUTH_LOGOUT_SUCCESS' }));
  await arriveAt('Home');
});

test('who has no second factor is offered one, and not asked for a code that never comes', async () => {
  const atTerms = { toWhitelist: true, screen: 'IntlEURWireWithdrawTerms' };
  await open('IntlEURWireWithdrawStack', atTerms, {}, 'mara');
  await agree();
  await press('Save address');
  await vi.waitFor(() => expect(showMFAPrompt).toHaveBeenCalledWith(true));
  expect(getPage()).toBe('IntlEURWireWithdrawTerms');
});

test('a bank account is saved once, also when the answer gets lost', async () => {
  const app = await open(
    'DomesticBRLWireWithdrawStack',
    { toWhitelist: true, whitelistAddressFlow: true },
    { data: { '/api/wallet/tax_id': '123.456.789-00' } },
  );
  await arriveAt('DomesticBRLWireWithdrawBankInfo');
  await type('Bank code', '260');
  await type('Account number', '77');
  await type('Bank branch number', '0001');
  await type('Beneficiary name', 'Lin Moore');
  await next();
  await arriveAt('DomesticBRLWireWithdrawTaxForm');
  await vi.waitFor(() => expect(screen.getByDisplayValue('123.456.789-00')).toBeTruthy());
  for (const page of ['FurtherCreditInfo', 'Reference']) {
    await next();
    await arriveAt(`DomesticBRLWireWithdraw${page}`);
  }
  await next();
  await type('Wire name', 'Casa');
  await next();
  await press('Save address');
  expect(screen.getByRole('alert').textContent).toBe('Please confirm to proceed');
  await agree();
  await press('Save address', 2);
  await arriveAt('DomesticBRLWireWithdrawMFAEntry');
  app.sandbox.faults.push({ match: 'POST /com/api/wallet/saved_addresses', kind: 'lose' });
  await enterCode(authenticatorCode);
  await arriveAt('Home');
  expect(banners.at(-1)).toBe('Address added successfully');
  expect(sent(app, 'POST /com/api/wallet/saved_addresses')).toMatchObject([
    { addressName: 'Casa', address: { 'funds-transfer-type': 'wire', 'swift-code': '123.456.789-00' } },
  ]);
});

test('francs are wired to an IBAN, and each mail does what its flow is about', async () => {
  const francs = { assetSymbol: 'CHF', size: '250' };
  const app = await open('IntlFiatWireWithdrawStack', { ...francs, toWhitelist: true }, { mfa: 'email' }, 'kai');
  const links = () => app.sandbox.db.all('mail').flatMap(({ link }) => (link?.includes('/trading/') ? [link] : []));
  const fillIn = async () => {
    // A digit is missing.
    await type('IBAN', 'CH93 0076 2011 6238 5295');
    await type('Bank address', 'Bern');
    await type('SWIFT/BIC code', 'PIERCHZZ');
    await type('Beneficiary name', 'Kai Berg');
    await next();
    expect(screen.getByRole('alert').textContent).toBe('All required fields must have valid input');
    await type('IBAN', 'CH93 0076 2011 6238 5295 7');
    await next();
    await press(/^Country/);
    await type('Search', 'Switzer');
    fireEvent.click(await screen.findByText('Switzerland'));
    await type('Address line 1', 'Aare 1');
    await type('City', 'Bern');
    await type(/region/i, 'BE');
    for (const _ of ['address', 'bank', 'its address', 'credit', 'reference']) await next();
    await type('Wire name', 'Bern');
    await next();
    await agree();
  };
  await fillIn();
  // The page that follows can ask for the mail again.
  app.sandbox.faults.push({ match: 'POST /com/api/mfa/email/request', kind: 'fail', times: 1 });
  await press('Save address');
  await arriveAt('IntlFiatWireWithdrawCheckEmail');
  // Nobody withdraws anything here.
  expect(screen.getByText(/^We sent you a confirmation email/)).toBeTruthy();
  expect(links()).toEqual([]);
  await press('Resend email');
  await vi.waitFor(() => expect(banners.at(-1)).toBe('Email sent'));
  expect(links()).toEqual([expect.stringMatching(/add_address.*coin=CHF&remove=IntlFiatWireWithdrawStack/)]);

  await press('Close');
  await act(async () => mainNavRef.navigate('IntlFiatWireWithdrawStack', francs));
  await fillIn();
  await next();
  await press(/slide to/i, 2);
  await arriveAt('IntlFiatWireWithdrawCheckEmail');
  expect(screen.getByText(/^We sent a one-time link to verify your withdrawal/)).toBeTruthy();
  expect(links().slice(1)).toEqual([expect.stringMatching(/withdraw_fiat_wire\?coin=CHF&size=250&.*swift-code/)]);
});

test('pesos go to the account on file, which is the one that shows', async () => {
  const [old, young] = ['0170099220000067797100', '0720461088000035624586'];
  const onFile = {
    '/api/wallet/argentinian_cuit_cuil': { cuitCuil: '20-12345678-9' },
    '/api/wallet/argentinian_cbu_cvu': { cbuCvu: old },
  };
  const app = await open('DomesticARSWireWithdrawStack', { size: '90000' }, { data: onFile });
  await type('Beneficiary name', 'Lin Moore');
  await next();
  await arriveAt('DomesticARSWireWithdrawTaxForm');
  await screen.findByDisplayValue(old);
  await screen.findByRole('button', { name: 'Update tax info' });

  await type('CBU/CVU', young.slice(1));
  // The other number is told anew.
  const told = { result: { cuitCuil: '27-12345678-9' } };
  await act(async () => void app.dispatch({ type: types.GET_ARGENTINIAN_CUIT_CUIL_SUCCESS, payload: told }));
  expect(screen.getByDisplayValue('27-12345678-9')).toBeTruthy();
  await press('Update tax info');
  await next();
  expect(screen.getByText('Please submit tax info first').getAttribute('role')).toBe('alert');
  expect(sent(app, '/additional_kyc_info')).toEqual([]);
  await type('CBU/CVU', young);
  await press('Update tax info', 2);
  await screen.findByRole('button', { name: 'Submitted' });
  expect(sent(app, '/additional_kyc_info')).toEqual([{ argentinianCbuCvu: young }]);
  // What was on file is told late.
  const payload = { result: { cbuCvu: old } };
  await act(async () => void app.dispatch({ type: types.GET_ARGENTINIAN_CBU_CVU_SUCCESS, payload }));
  await vi.waitFor(() => expect(selectArgentinianCbuCvu(app.getState())).toBe(young));
  expect(screen.getByDisplayValue(young)).toBeTruthy();

  // Back to the old one, but only on the screen.
  await type('CBU/CVU', old);
  expect(screen.queryByRole('button', { name: 'Submitted' })).toBeNull();
  await next();
  expect(getPage()).toBe('DomesticARSWireWithdrawTaxForm');
  await type('CBU/CVU', young);
  await next();
  await arriveAt('DomesticARSWireWithdrawFurtherCreditInfo');

  // Another visit starts from what is on file now.
  goBack();
  goBack();
  await next();
  await screen.findByDisplayValue(young);
});

test('reais from abroad: not less than a wire is worth, nor more than there is', async () => {
  const app = await open(
    'IntlBRLWireWithdrawStack',
    { whitelistAddressFlow: true },
    { balances: { BRZ: 2000.5678 }, data: { '/api/wallet/saved_addresses': [{ ...saved, coin: 'BRL' }] } },
  );
  fireEvent.click(await screen.findByRole('radio'));
  await next();
  await arriveAt('IntlBRLWireWithdrawAmount');
  await press('9');
  await next();
  expect(screen.getByText(/^Min:/)).toBeTruthy();
  for (const key of '999') await press(key);
  await next();
  expect(getPage()).toBe('IntlBRLWireWithdrawAmount');
  await press('Withdraw max');
  expect(screen.getByText('R$2000.56')).toBeTruthy();
  await next();
  await arriveAt('IntlBRLWireWithdrawTaxForm');
  await next();
  expect(getPage()).toBe('IntlBRLWireWithdrawTaxForm');
  await type(/CNPJ or CPF/, '123.456.789-00');
  // What is on file is told late.
  await act(async () => void app.dispatch({ type: types.GET_TAX_ID_SUCCESS, payload: { result: '987.654.321-00' } }));
  expect(screen.getByDisplayValue('123.456.789-00')).toBeTruthy();
  await next();
  await arriveAt('IntlBRLWireWithdrawTerms');
});
