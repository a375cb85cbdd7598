import { screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, test, vi } from 'vitest';
import { depositAddress } from '../../sandbox/exchange/coins.ts';
import { WithdrawalAddressesStack } from './addressBook/WithdrawalAddressesStack.tsx';
import { WithdrawCryptoStack } from './crypto/WithdrawCryptoStack.tsx';
import { Modal_WithdrawFiatStack } from './fiat/WithdrawFiatStack.tsx';
import { SendAmount } from './send/SendAmount.tsx';
import { SendFundsSelection } from './send/SendFundsSelection.tsx';
import { banners, openFlow, press } from './testing.tsx';
import { DomesticUSDWireTransferStack } from './wire/WireStacks.tsx';

vi.mock('../ui/pages/QRScannerView.tsx', () => ({ QRScannerView: () => null }));

const book = [
  { id: 1, coin: 'BTC', name: 'Cold wallet', address: depositAddress('shop', 'BTC', 'btc'), wallet: 'btc' },
  { id: 2, coin: 'USD', name: 'Pier account', address: { 'bank-account-number': '12345678' } },
];
const banks = [{ id: 3, bankName: 'Mizuho', accountNumber: '7654321', approvalStatus: 'approved' }];
const account = {
  balances: { BTC: 0.5, USD: 900, JPY: 90_000 },
  data: { '/api/wallet/saved_addresses': book, '/api/wallet/japan_bank_accounts': banks },
  user: { isTovraJp: true },
};
const toSaved = { size: '0.1', whitelistAddressFlow: true };

test.each<[string, Record<string, ComponentType>, object, { read: string; none: RegExp; has: RegExp }]>([
  ['what can be sent', { SendFundsSelection }, {}, { read: 'balances', none: /No results/, has: /Bitcoin/ }],
  [
    'saved addresses of a coin',
    { WithdrawCryptoStack },
    { assetSymbol: 'BTC', ...toSaved },
    { read: 'saved_addresses', none: /No Bitcoin address/, has: /Cold wallet/ },
  ],
  [
    'saved accounts of a currency',
    { DomesticUSDWireTransferStack },
    toSaved,
    { read: 'saved_addresses', none: /No US Dollar address/, has: /Pier account/ },
  ],
  [
    'the address book',
    { WithdrawalAddressesStack },
    {},
    { read: 'saved_addresses', none: /Tap the button below/, has: /Cold wallet/ },
  ],
  [
    'Japanese bank accounts',
    { SendAmount },
    { assetSymbol: 'JPY' },
    { read: 'japan_bank_accounts', none: /Add bank account/, has: /Mizuho/ },
  ],
])('nobody reads that there are none when the answer got lost: %s', async (_, screens, params, { read, none, has }) => {
  const faults = [{ match: `GET /com/api/wallet/${read}`, kind: 'fail', status: 502 } as const];
  const app = await openFlow(Object.keys(screens)[0] ?? '', screens, { account, params, faults });
  await screen.findByRole('button', { name: /Retry/ });
  expect(screen.queryByText(none)).toBeNull();
  app.sandbox.faults.length = 0;
  await press(/Retry/);
  await screen.findByText(has);
});

test.each<[string, Record<string, ComponentType>, object]>([
  ['asks how much', { SendAmount }, { assetSymbol: 'USD' }],
  ['shows what goes to a bank', { Modal_WithdrawFiatStack }, { assetSymbol: 'USD', size: '5', achAccountId: 7 }],
  [
    'shows what goes to an address',
    { WithdrawCryptoStack },
    { assetSymbol: 'BTC', size: '0.1', destinationAddress: 'x' },
  ],
])('no banner answers what nobody has pressed: the page that %s', async (_, screens, params) => {
  const faults = [{ match: 'GET /com/api/wallet', kind: 'fail', status: 502 } as const];
  const app = await openFlow(Object.keys(screens)[0] ?? '', screens, { account, params, faults });
  const count = (end: string) => app.actions.filter(({ type }) => type.endsWith(end)).length;
  await vi.waitFor(() => expect(count('_FAILURE') + count('_SUCCESS')).toBe(count('_REQUEST')));
  expect(banners).toEqual([]);
});
