import { expect, test } from 'vitest';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { ACHAccountStatus, JapanBankStatus } from '../../wallet/enums.ts';
import { checkMinimum, roundLimit } from './amounts.ts';
import { findDefaultDestination } from './destinations.ts';

const { TOVRA_COM, TOVRA_US } = TOVRA_REGIONS;
const achAccounts = ['a', 'b'].map((id) => ({
  id,
  name: 'Checking',
  status: ACHAccountStatus.PENDING,
  identity: {},
  data: { institutionName: 'First Bank', mask: '1234' },
}));
const japaneseAccounts = [
  { id: 1, approvalStatus: JapanBankStatus.REQUESTED, bankName: 'Mizu', accountNumber: '7654321' },
];

test.each([
  ['USD', { achAccounts }, { nextStack: 'Modal_WithdrawFiatStack', achAccountId: 'a', selectedBankMask: '1234' }],
  ['USD', {}, { nextStack: 'DomesticUSDWireTransferStack' }],
  ['AUD', {}, { nextStack: 'DomesticAUDWireWithdrawStack' }],
  ['AUD', { region: TOVRA_US }, { nextStack: 'IntlAUDWireWithdrawStack', methodType: 'international_wire' }],
  ['BRZ', {}, { nextStack: 'DomesticBRLWireWithdrawStack', assetSymbol: 'BRL' }],
  ['CHF', {}, { nextStack: 'IntlFiatWireWithdrawStack', assetSymbol: 'CHF' }],
  ['JPY', { japaneseAccounts }, { method: 'Mizu', selectedBankMask: '4321', jpAccountId: undefined }],
  ['JPY', {}, undefined],
  ['SGD', { achAccounts }, undefined],
  ['BTC', { achAccounts }, undefined],
])('%s with %o goes to %o', (asset, known, expected) => {
  const found = findDefaultDestination(asset, { region: TOVRA_COM, achAccounts: [], japaneseAccounts: [], ...known });
  if (expected) expect(found).toMatchObject(expected);
  else expect(found).toBeUndefined();
});

test.each([
  ['BTC', 0.00004, 50_000, [true, 0.00004]],
  ['BTC', 0.000039, 50_000, [false, 0.00004]],
  ['ETH', 0.001, 4000, [true, 0.001]],
  ['USD', 0.4, 1, [false, 0.5]],
  ['NIX', 100, 0, [false, 0]],
  ['SOL', Number.NaN, 100, [false, 0.005]],
] as const)('%s: is %d, at $%d each, worth sending?', (asset, amount, price, expected) => {
  expect(checkMinimum(asset, amount, price)).toEqual(expected);
});

test.each([
  [0.0000074168, 'min', 8, 0.00000742],
  [0.29, 'max', 2, 0.29],
  [1234.567, 'max', 2, 1234.56],
  [14.123456789, 'max', 8, 14.12345678],
  [334, 'min', 2, 334],
  [789_223_411.9176326, 'max', 8, 789_223_411.9176326],
  ['900.505', 'max', 2, 900.5],
] as const)('%s as a %s is shown as one that passes', (limit, towards, decimals, shown) => {
  expect(roundLimit(limit, towards, decimals)).toBe(shown);
});
