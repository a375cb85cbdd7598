import { describe, expect, it } from 'vitest';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { coinOf } from '../coinWatches/testing.ts';
import type { Transaction } from '../portfolios/types.ts';
import {
  changeExchange,
  getInitialTrade,
  getSellAllText,
  getShownPrice,
  getTradeFields,
  isTradeValid,
  type TradeForm,
} from './trade.ts';
import { MODE_TYPES, PRICE_MODES, TAB_TYPES } from './types.ts';

const numbersOf = (deviceLanguage: string, deviceCountry: string) => {
  const manager = new LocaleManager();
  manager.setDeviceLocale({ deviceLanguage, deviceCountry });
  return manager.getLocaleState();
};
const english = numbersOf('en', 'US');
const german = numbersOf('de', 'DE');

const { PER_COIN, IN_TOTAL } = PRICE_MODES;
const { BUY, SELL } = TAB_TYPES;

const tradeOf = (fields: Partial<TradeForm> = {}): TradeForm => ({
  baseCoinId: 'usd',
  feeCoinId: 'usd',
  dateTransacted: new Date('2026-03-05T10:20:30.400Z'),
  deductFromBase: false,
  fee: '',
  note: '',
  priceMode: PER_COIN,
  quantity: '',
  ...fields,
});
const transactionOf = (fields: Partial<Transaction> = {}): Transaction => ({
  id: 't1',
  dateTransacted: '2026-03-05T10:20:30.400',
  transactionType: 'BUY',
  coin: coinOf('sol'),
  baseCoin: coinOf('eur'),
  quantity: 1234.5,
  price: 0.000012345,
  fee: 0,
  ...fields,
});

describe('what is sent', () => {
  const send = (
    fields: Partial<TradeForm>,
    tab: typeof BUY | typeof SELL = BUY,
    marketPrice?: number,
    numbers = english,
  ) => getTradeFields(tradeOf(fields), { coinId: 'sol', tab, marketPrice }, numbers);

  it.each([
    ['a buy', { price: '152.74', quantity: '12.5' }, BUY, { price: 152.74, quantity: 12.5, transactionType: 'BUY' }],
    ['a sale', { price: '3', quantity: '2' }, SELL, { price: 3, quantity: -2, transactionType: 'SELL' }],
    ['a sale of nothing', { price: '3', quantity: '0' }, SELL, { quantity: 0, transactionType: 'BUY' }],
    ['a total', { price: '100', quantity: '4', priceMode: IN_TOTAL }, BUY, { price: 25, quantity: 4 }],
    ['an emptied price', { price: '', quantity: '4' }, BUY, { price: 0 }],
    ['an untyped price', { quantity: '4' }, BUY, { price: 152.74 }],
    ['an untyped total', { quantity: '4', priceMode: IN_TOTAL }, BUY, { price: 152.74, quantity: 4 }],
    ['the global average', { exchangeId: '', note: ' hi \n' }, BUY, { exchangeId: '', note: 'hi', fee: 0 }],
  ] as const)('%s', (_name, fields, tab, expected) => expect(send(fields, tab, 152.74)).toMatchObject(expected));

  it('reads the amounts of a German region', () =>
    expect(send({ price: '1.234,5', quantity: '0,25', fee: '1,91' }, BUY, undefined, german)).toMatchObject({
      price: 1234.5,
      quantity: 0.25,
      fee: 1.91,
      dateTransacted: '2026-03-05T10:20:30.400Z',
    }));

  it.each([
    ['FEE', 'FEE'],
    ['AIRDROP', 'AIRDROP'],
    ['BUY', 'SELL'],
    ['TRANSFER', 'SELL'],
  ])('makes of a %s a %s', (type, expected) => {
    const transaction = transactionOf({ transactionType: type as 'FEE' });
    const context = { coinId: 'sol', tab: SELL, marketPrice: undefined, transaction };
    expect(getTradeFields(tradeOf({ quantity: '1' }), context, english).transactionType).toBe(expected);
  });
});

it.each([
  ['nothing typed', {}, true],
  ['a fee without a quantity', { fee: '0.5' }, false],
  ['a fee with the quantity 0', { fee: '0.5', quantity: '0' }, true],
  ['a quantity that is no number', { quantity: '1.2.3' }, false],
  ['a price that is no number', { price: 'abc' }, false],
  ['a total of nothing', { price: '100', priceMode: IN_TOTAL }, false],
  ['a total of something', { price: '100', quantity: '4', priceMode: IN_TOTAL }, true],
])('saves %s: %s %s', (_name, fields, expected) => expect(isTradeValid(tradeOf(fields), english)).toBe(expected));

it.each([
  [{}, 152.74, '152.74'],
  [{}, undefined, ''],
  [{}, 0.0000123456789, '0.0000123456789'],
  [{ priceMode: IN_TOTAL, quantity: '10' }, 152.74, '1527.4'],
  [{ price: '150', priceMode: IN_TOTAL, quantity: '10' }, 152.74, '150'],
  [{ price: '' }, 152.74, ''],
])('shows the price of %j at a market price of %s as %s', (fields, marketPrice, expected) =>
  expect(getShownPrice(tradeOf(fields), marketPrice, english)).toBe(expected),
);

it.each([
  [0.5, '0.50000000', '0,50000000'],
  [1234.123456, '1234.1235', '1234,1235'],
  [5e-9, '5e-9', '5e-9'],
  [0, '0', '0'],
  [-3, '0', '0'],
])('sells all of %s', (held, inEnglish, inGerman) => {
  expect(getSellAllText(held, english)).toBe(inEnglish);
  expect(getSellAllText(held, german)).toBe(inGerman);
});

it.each([
  ['', 'binance', 'btc', 'btc'],
  ['', 'binance', undefined, 'usd'],
  ['binance', 'kraken', 'btc', 'btc'],
  ['binance', '', 'btc', 'usd'],
])('from exchange "%s" to "%s" the base %s becomes %s', (from, to, baseCoinId, expected) =>
  expect(changeExchange({ exchangeId: from, baseCoinId }, to, 'usd')).toEqual({ exchangeId: to, baseCoinId: expected }),
);

it('opens a stored sale with its amounts as they were, and sends them back unchanged', () => {
  const transaction = transactionOf({ quantity: -1234.5, fee: 1000.5, transactionType: 'SELL' });
  const params = { coinId: 'btc', mode: MODE_TYPES.EDIT, transaction };
  const trade = getInitialTrade(params, 'usd', german);
  expect(trade).toMatchObject({ quantity: '1234,5', price: '0,000012345', fee: '1000,5', baseCoinId: 'eur' });
  expect(getTradeFields(trade, { coinId: 'sol', tab: SELL, marketPrice: 7, transaction }, german)).toMatchObject({
    quantity: -1234.5,
    price: 0.000012345,
    fee: 1000.5,
    dateTransacted: '2026-03-05T10:20:30.400Z',
  });
});

it('keeps a quantity that came as a text', () => {
  const transaction = transactionOf({ quantity: '-2.5' as never });
  expect(getInitialTrade({ coinId: 'sol', mode: MODE_TYPES.EDIT, transaction }, 'usd', english).quantity).toBe('2.5');
});

it.each([
  ['btc', 'btc'],
  ['sol', 'usd'],
  [undefined, 'usd'],
])('a new trade of SOL for which %s is proposed begins with %s', (baseCoinId, expected) =>
  expect(getInitialTrade({ coinId: 'sol', baseCoinId, mode: MODE_TYPES.CREATE }, 'usd', english)).toMatchObject({
    baseCoinId: expected,
    feeCoinId: expected,
  }),
);
