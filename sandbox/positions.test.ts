import { expect, test } from 'vitest';
import { positions } from './positions.ts';
import type { Transaction } from './records.ts';

const trade = (given: Partial<Transaction>): Transaction => ({
  id: 't',
  portfolioId: 'p',
  transactionType: 'BUY',
  coinId: 'btc',
  quantity: 1,
  baseId: 'usd',
  price: 100,
  fee: 0,
  feeCoinId: given.baseId ?? 'usd',
  deductFromBase: false,
  leverage: 0,
  note: '',
  time: 0,
  updated: 0,
  baseRate: 1,
  feeRate: 1,
  ...given,
});
const sell = (quantity: number, price: number, more: Partial<Transaction> = {}) =>
  trade({ transactionType: 'SELL', quantity: -quantity, price, ...more });
const transfer = (from: string, to: string, quantity: number, fee = 0) =>
  trade({
    transactionType: 'TRANSFER',
    baseId: undefined,
    originSource: from,
    destinationSource: to,
    quantity,
    fee,
    feeCoinId: 'btc',
  });

test.each<[string, Transaction[], object]>([
  [
    'a buy with a fee: apart in the pair, part of the cost in dollars',
    [trade({ quantity: 2, fee: 1 })],
    {
      quantity: 2,
      netCostExchangeCurrency: 201,
      netProceedsExchangeCurrency: 0,
      profitsAndLosses: [{ coinId: 'usd', quantity: 2, netCost: 200, netProceeds: 0, fees: 1 }],
    },
  ],
  [
    'bought and partly sold',
    [trade({ quantity: 2 }), sell(0.5, 180)],
    { quantity: 1.5, netCostExchangeCurrency: 200, netProceedsExchangeCurrency: 90 },
  ],
  [
    'three buys of a tenth, sold at once, leave exactly nothing',
    [...Array(3).fill(trade({ quantity: 0.1 })), sell(0.3, 1)],
    { quantity: 0 },
  ],
  [
    'two counter coins stand apart, each in its own money and together in dollars of the day',
    [trade({ price: 100 }), trade({ baseId: 'eur', price: 90, baseRate: 1.1, feeRate: 1.1, fee: 2 })],
    {
      quantity: 2,
      netCostExchangeCurrency: 201.2,
      profitsAndLosses: [
        { coinId: 'usd', quantity: 1, netCost: 100, netProceeds: 0, fees: 0 },
        { coinId: 'eur', quantity: 1, netCost: 90, netProceeds: 0, fees: 2 },
      ],
    },
  ],
  [
    'a fee in a third coin is counted in the pair’s money',
    [trade({ feeCoinId: 'bnb', fee: 0.01, feeRate: 500 })],
    { profitsAndLosses: [{ fees: 5 }] },
  ],
  [
    'coins that come in cost nothing',
    [transfer('EXTERNAL', 'WALLET', 3)],
    { quantity: 3, netCostExchangeCurrency: 0, profitsAndLosses: [] },
  ],
  [
    'coins that go out are gone, whichever sign was typed',
    [transfer('EXTERNAL', 'WALLET', 3), transfer('WALLET', 'EXTERNAL', -1)],
    { quantity: 2 },
  ],
  [
    'between two places of one’s own only the fee is lost',
    [trade({ quantity: 1 }), transfer('EXCHANGE', 'WALLET', 1, 0.001)],
    { quantity: 0.999 },
  ],
])('%s', (_, transactions, expected) => {
  expect(positions(transactions).get('btc')).toMatchObject(expected);
});

test('a trade moves what is held of the base and the fee coin only when asked to', () => {
  const buy = {
    coinId: 'eth',
    baseId: 'btc',
    quantity: 10,
    price: 0.05,
    baseRate: 60000,
    fee: 0.2,
    feeCoinId: 'bnb',
    feeRate: 500,
  };
  expect([...positions([trade(buy)]).keys()]).toEqual(['eth']);
  const held = positions([trade({ ...buy, deductFromBase: true })]);
  expect(held.get('bnb')?.quantity).toBe(-0.2);
  expect(held.get('btc')).toMatchObject({
    quantity: -0.5,
    netProceedsExchangeCurrency: 30000,
    profitsAndLosses: [{ coinId: 'eth', quantity: -0.5, netCost: 0, netProceeds: 10 }],
  });
});

// A bitcoin is worth 60,000 dollars, an ether 3,000 and a BNB 500.
test.each([
  ['the coin', 'eth', 0.01, 3000],
  ['the base', 'btc', 0.001, 60000],
  ['a third coin', 'bnb', 0.2, 500],
])('a trade at the market price loses its fee, once, also when %s pays it', (_, feeCoinId, fee, feeRate) => {
  const worth: Record<string, number> = { eth: 3000, btc: 60000, bnb: 500 };
  const given = { coinId: 'eth', baseId: 'btc', price: 0.05, baseRate: 60000, feeCoinId, fee, feeRate };
  for (const one of [trade({ ...given, quantity: 10 }), sell(10, 0.05, given)]) {
    const held = [...positions([{ ...one, deductFromBase: true }])];
    const won = held.map(
      ([coinId, { quantity, netCostExchangeCurrency: cost, netProceedsExchangeCurrency: proceeds }]) =>
        quantity * (worth[coinId] ?? 0) + proceeds - cost,
    );
    expect(won.reduce((sum, one) => sum + one, 0)).toBeCloseTo(-fee * feeRate, 8);
  }
});
