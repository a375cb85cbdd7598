import { act, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import type { Fault } from '../../../sandbox/faults.ts';
import type { AccountState } from '../../../sandbox/people.ts';
import { injectCustomFetch } from '../../core/config/actions.ts';
import { Deferred } from '../../core/Deferred.ts';
import { unasked } from '../../core/requests/exchange.ts';
import type { Transport } from '../../core/requests/types.ts';
import { loadJapanAccounts } from '../../deposit/options/accountLoaders.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { getCoinValuesInUSD } from '../../wallet/prices/actions.ts';
import { selectJapanBankAccounts } from '../../wallet/wallets/selectors.ts';
import { types } from '../../wallet/wallets/types.ts';
import { arriveAt, banners, getPage, goBack, openFlow, press, showMFAPrompt } from '../testing.tsx';
import { SendAmount } from './SendAmount.tsx';

afterEach(() => LocaleManager.singleton.setDeviceLocale({ deviceLanguage: 'en', deviceCountry: 'US' }));

const Flow = () => null;
const getLimit = () => screen.getByText(/^M(ax|in):/).textContent;
async function open(
  assetSymbol: string,
  account: AccountState,
  { person, faults }: { person?: string; faults?: Fault[] } = {},
) {
  const screens = {
    SendAmount,
    WithdrawCryptoStack: Flow,
    DomesticUSDWireTransferStack: Flow,
    DomesticBRLWireWithdrawStack: Flow,
    JapanBankAccountsStack: Flow,
    Modal_WithdrawFiatStack: Flow,
  };
  const app = await openFlow('SendAmount', screens, { person, account, faults, params: { assetSymbol } });
  await act(async () => void (await app.dispatch(unasked(getCoinValuesInUSD()))));
  if (!faults) await vi.waitFor(() => expect(getLimit()).toMatch(/[1-9]/));
  return app;
}
const keys = async (text: string) => {
  for (const key of text) await press(key);
};

test('what is shown of a limit passes when it is typed, also with a comma', async () => {
  LocaleManager.singleton.setDeviceLocale({ deviceLanguage: 'de', deviceCountry: 'DE' });
  await open('BTC', { balances: { BTC: 1234.5 } });
  await press('Review');
  const least = (await screen.findByText(/Min:/)).textContent?.match(/[\d,]+/)?.[0] ?? '';
  await keys(least);
  await press('Review');
  expect(mainNavRef.getCurrentRoute()?.params).toEqual({
    assetSymbol: 'BTC',
    size: least,
    whitelistAddressFlow: false,
  });
});

test('all of it can be sent, and less after a correction, but never more', async () => {
  await open('BTC', { balances: { BTC: 1234.5 } });
  await press('Send all');
  expect(screen.getByText('1234.5 BTC')).toBeTruthy();
  await keys('1');
  await press('Review');
  expect(getPage()).toBe('SendAmount');
  await press('Send all');
  await press('Review');
  expect(mainNavRef.getCurrentRoute()?.params).toMatchObject({ size: '1234.5' });
});

test('all of what was added up a little too low can be sent', async () => {
  const app = await open('BTC', { balances: { BTC: 1 } });
  const answer = { result: [{ coin: 'BTC', total: 0.3 - 0.1, free: 0.3 - 0.1, usdValue: 9000 }] };
  await act(async () => app.dispatch({ type: types.GET_BALANCES_SUCCESS, payload: answer }));
  await press('Send all');
  await press('Review');
  expect(mainNavRef.getCurrentRoute()?.params).toMatchObject({ size: '0.2' });
});

const lose = (...reads: string[]) =>
  reads.map((match): Fault => ({ match: `GET /com/api/wallet/${match}`, kind: 'fail', status: 502 }));

test('limits and values that do not come hold nobody up: the balance alone is the limit then', async () => {
  const faults = lose('withdrawal_limits', 'coins_with_approx_usd_value');
  await open('BTC', { balances: { BTC: 0.5 } }, { faults });
  expect(getLimit()).toBe('Max: —');
  await keys('.6');
  await press('Review');
  await vi.waitFor(() => expect(getLimit()).toBe('Max: 0.5 BTC'));
  expect(getPage()).toBe('SendAmount');
  await press('Send all');
  await press('Review');
  expect(mainNavRef.getCurrentRoute()?.params).toMatchObject({ size: '0.5' });
  expect(banners).toEqual([]);
});

test('what had not come when the page opened is read before "Send all" fills in an amount, or one is refused', async () => {
  const data = { '/api/wallet/withdrawal_limits': { threshold: 1000, maxSingleAchWithdrawalSize: 400 } };
  const app = await open('USD', { balances: { USD: 900 }, data }, { faults: lose('withdrawal_limits', 'balances') });
  expect(getLimit()).toBe('Max: —');
  app.sandbox.faults.length = 0;
  await press('Send all');
  await screen.findByText('$400');
  expect(getLimit()).toBe('Max: $900.00');
  // A deposit has come in since.
  app.sandbox.setAccount('kai@example.com', { balances: { USD: 5000 } });
  await keys('0');
  await press('Review');
  await arriveAt('DomesticUSDWireTransferStack');
  expect(mainNavRef.getCurrentRoute()?.params).toMatchObject({ size: '4000' });
});

test('limits that the exchange writes as texts are amounts', async () => {
  const limits = { threshold: '500', highVolumeThreshold: '50', volume: '9', transferVolume: '10' };
  await open('USDC', { balances: { USDC: 900 }, data: { '/api/wallet/withdrawal_limits': limits } });
  await vi.waitFor(() => expect(getLimit()).toBe('Max: 500 USDC'));
});

test('dollars leave by wire, or as a coin to an address of that coin', async () => {
  const address = { id: 1, coin: 'USDC', name: 'Cold wallet', address: 'x' };
  const bank = { id: 3, bankName: 'Mizuho', accountNumber: '7654321', approvalStatus: 'approved' };
  const data = { '/api/wallet/saved_addresses': [address], '/api/wallet/japan_bank_accounts': [bank] };
  const app = await open('USD', { balances: { USD: 500 }, data });
  await keys('50');
  await press('Review');
  // A wire has a minimum of its own.
  expect(await screen.findByText(/Min:/)).toHaveProperty('textContent', 'Min: $100.00');
  await vi.waitFor(() => expect(selectJapanBankAccounts(app.getState())).toHaveLength(1));
  await press('Domestic wire transfer');
  // It takes yen alone.
  expect(screen.queryByText('Mizuho')).toBeNull();
  await press('USDC');
  await press('Review');
  expect(mainNavRef.getCurrentRoute()).toMatchObject({
    name: 'WithdrawCryptoStack',
    params: { assetSymbol: 'USDC', size: '50', whitelistAddressFlow: true },
  });
});

test('where the money goes can be changed while "Review" still reads the limits', async () => {
  const account = { balances: { USD: 500 } };
  const app = await open('USD', account, { faults: lose('withdrawal_limits', 'balances') });
  app.sandbox.faults.length = 0;
  app.sandbox.faults.push({ match: 'withdrawal_limits', kind: 'late', ms: 1500 });
  await keys('700');
  app.sandbox.setAccount('kai@example.com', { balances: { USD: 900 } });
  await press('Review');
  await press('Domestic wire transfer');
  await press('USDC');
  await vi.waitFor(() => expect([getPage(), screen.queryAllByText('Review').length]).toEqual(['SendAmount', 1]));
  await press('Review');
  await arriveAt('WithdrawCryptoStack');
});

test('the sheet of destinations makes room for the page that sets up a second factor, and waits there', async () => {
  await open('USD', { balances: { USD: 500 } }, { person: 'mara' });
  await press('Domestic wire transfer');
  await press('USDC');
  expect(showMFAPrompt).toHaveBeenCalledWith(true);
  const sheet = { name: 'Change destination' };
  expect(screen.getByRole('dialog', sheet)).toBeTruthy();
  await act(async () => mainNavRef.navigate('WithdrawCryptoStack', { assetSymbol: 'USDC' }));
  await vi.waitFor(() => expect(screen.queryByRole('dialog', sheet)).toBeNull());
  goBack();
  await screen.findByRole('dialog', sheet);
});

test('an American whose linked bank account did not come asks for it again, and need not link it once more', async () => {
  const bank = { id: 7, name: 'Checking', status: 'approved', data: { institutionName: 'Pier Savings', mask: '6789' } };
  const account = { balances: { USD: 500 }, data: { '/api/ach/accounts': [bank] } };
  const faults: Fault[] = [{ match: 'GET /us/api/ach/accounts', kind: 'fail', status: 502, times: 1 }];
  await open('USD', account, { person: 'juno', faults });
  await press('Domestic wire transfer');
  await press(/Retry/);
  expect(await screen.findAllByText('Pier Savings')).toHaveLength(2);
});

test('yen leave for a bank account: "Review" leads to add one where there is none', async () => {
  const app = await open('JPY', { balances: { JPY: 90_000 }, user: { isTovraJp: true } });
  await keys('5000');
  app.sandbox.faults.push(...lose('japan_bank_accounts'));
  await press('Review');
  await vi.waitFor(() => expect(banners).toHaveLength(1));
  expect(getPage()).toBe('SendAmount');
  app.sandbox.faults.length = 0;
  await press('Review');
  await arriveAt('JapanBankAccountsStack');
});

test('"Review" tells that the bank account is still to come, and goes on as soon as it stands there', async () => {
  const bank = { id: 3, bankName: 'Mizuho', accountNumber: '7654321', approvalStatus: 'approved' };
  const account = { balances: { JPY: 90_000 }, data: { '/api/wallet/japan_bank_accounts': [bank] } };
  const faults: Fault[] = [{ match: 'japan_bank_accounts', kind: 'hang' }];
  const app = await open('JPY', { ...account, user: { isTovraJp: true } }, { faults });
  await keys('5000');
  const send = app.getState().config.customFetch as Transport;
  const line = new Deferred<Response>();
  app.dispatch(injectCustomFetch(() => line.promise));
  await press('Review');
  screen.getByText(/Validating/);

  app.dispatch(injectCustomFetch(send));
  app.sandbox.faults.length = 0;
  await act(async () => void (await app.dispatch(loadJapanAccounts())));
  await press('Review');
  await arriveAt('Modal_WithdrawFiatStack');
  // Whoever may have paid by now does not read that it went wrong.
  line.reject(new TypeError('Failed to fetch'));
  await vi.waitFor(() => expect(app.actions.at(-1)?.type).toBe(types.GET_JAPAN_BANK_ACCOUNTS_FAILURE));
  expect(banners).toEqual([]);
});

test('whoever has saved a Brazilian bank account may send the coin of the real there', async () => {
  const address = { id: 1, coin: 'BRL', name: 'Casa', address: { 'bank-account-number': '77' } };
  await open('BRZ', { balances: { BRZ: 900 }, data: { '/api/wallet/saved_addresses': [address] } });
  await keys('800');
  await press('Review');
  expect(mainNavRef.getCurrentRoute()).toMatchObject({
    name: 'DomesticBRLWireWithdrawStack',
    params: { size: '800', whitelistAddressFlow: true },
  });
});
