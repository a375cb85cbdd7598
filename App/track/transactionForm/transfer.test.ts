import { expect, it } from 'vitest';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { coinOf } from '../coinWatches/testing.ts';
import type { Transaction } from '../portfolios/types.ts';
import { getInitialTransfer, getTransferFields, isTransferValid, type TransferValues } from './transfer.ts';

const manager = new LocaleManager();
const numbersOf = (deviceLanguage: string, deviceCountry: string) => {
  manager.setDeviceLocale({ deviceLanguage, deviceCountry });
  return manager.getLocaleState();
};

const wallet = { id: 'WALLET', source: 'WALLET' } as const;
const outside = { id: 'EXTERNAL', source: 'EXTERNAL' } as const;
const average = { id: '', source: 'EXCHANGE' } as const;
const kraken = { id: 'kraken', source: 'EXCHANGE' } as const;

const transferOf = (fields: Partial<TransferValues> = {}): TransferValues => ({
  from: wallet,
  to: kraken,
  quantity: '2',
  fee: '',
  note: '',
  dateTransacted: new Date(0),
  ...fields,
});

it.each([
  ['both ends and a quantity', {}, true],
  ['the global average', { from: average }, true],
  ['no origin', { from: undefined }, false],
  ['no quantity', { quantity: '' }, false],
  ['a quantity that is no number', { quantity: '2x' }, false],
  ['a fee that is no number', { fee: '1.2.3' }, false],
  ['two places outside', { from: outside, to: outside }, false],
])('can save with %s: %j %s', (_name, fields, expected) =>
  expect(isTransferValid(transferOf(fields), numbersOf('en', 'US'))).toBe(expected),
);

it.each([
  [{}, { originSource: 'WALLET', fromExchangeId: undefined, destinationSource: 'EXCHANGE', exchangeId: 'kraken' }],
  [
    { from: average, to: outside },
    { originSource: 'EXCHANGE', fromExchangeId: '', exchangeId: undefined },
  ],
])('sends %j', (fields, expected) =>
  expect(getTransferFields(transferOf(fields), { coinId: 'sol' }, numbersOf('en', 'US'))).toMatchObject({
    ...expected,
    quantity: 2,
    fee: 0,
    transactionType: 'TRANSFER',
  }),
);

it.each([
  ['en', 'US', '1234.5'],
  ['de', 'DE', '1234,5'],
])('shows a stored fee in %s-%s as %s, and sends the same amount back', (language, country, fee) => {
  const stored: Transaction = {
    id: 't1',
    transactionType: 'TRANSFER',
    coin: coinOf('sol'),
    dateTransacted: '2026-03-05T10:20:30',
    originSource: 'EXCHANGE',
    fromExchange: { id: 'kraken' },
    destinationSource: 'WALLET',
    quantity: -1000.5,
    fee: 1234.5,
  };
  const numbers = numbersOf(language, country);
  const transfer = getInitialTransfer(stored, numbers);
  expect(transfer).toMatchObject({ from: kraken, to: wallet, fee });
  expect(getTransferFields(transfer, { coinId: 'sol' }, numbers)).toMatchObject({ quantity: -1000.5, fee: 1234.5 });
});
