/*
 * Pins down how a trade reads from each coin's page, and the amounts computed for it. Both tables
 * start from one purchase and change only the fields that matter to a case, so an expected number
 * can be worked out from the base trade. The rates are passed in by hand, without a store or a
 * server.
 */
import { expect, test } from 'vitest';
import { coinOf } from '../coinWatches/testing.ts';
import type { Transaction } from '../portfolios/types.ts';
import { getTradeFigures, readTrade } from './trade.ts';

/** Two bitcoins at 100 dollars, with a fee of one dollar. */
const tradeOf = (fields: Partial<Transaction> = {}): Transaction => ({
  id: 't',
  dateTransacted: '2026-01-01T00:00:00',
  transactionType: 'BUY',
  coin: coinOf('btc'),
  baseCoin: coinOf('usd'),
  quantity: 2,
  price: 100,
  fee: 1,
  feeCoin: coinOf('usd'),
  netCostExchangeCurrency: 200,
  netProceedsExchangeCurrency: 0,
  netFeesExchangeCurrency: 1,
  ...fields,
});
/**
 * A sale has a negative quantity and its sum in the proceeds. With the cost at 0, getTradeFigures
 * takes the 200 from there.
 */
const sale = tradeOf({ quantity: -2, netCostExchangeCurrency: 0, netProceedsExchangeCurrency: 200 });

// Columns: name, trade, coin in view, expected order type, whether it is only the fee's coin. For
// the sale seen from usd, the quantity is not positive and the view is not about the coin; the two
// agree, which gives BUY.
test.each([
  ['a purchase, on its coin’s page', tradeOf(), 'btc', 'BUY', false],
  ['a purchase, on the page of what was paid', tradeOf(), 'usd', 'SELL', false],
  ['a sale, on its coin’s page', sale, 'btc', 'SELL', false],
  ['a sale, on the page of what was received', sale, 'usd', 'BUY', false],
  ['a purchase whose fee was paid in the coin in view', tradeOf({ feeCoin: coinOf('bnb') }), 'bnb', 'BUY', true],
  ['a sale whose fee was paid in the coin in view', { ...sale, feeCoin: coinOf('bnb') }, 'bnb', 'SELL', true],
  ['no base and no fee', tradeOf({ baseCoin: null, feeCoin: null }), 'btc', 'BUY', false],
])('%s', (_name, transaction, coinId, orderType, isFeeType) => {
  expect(readTrade(transaction, coinId)).toMatchObject({ orderType, isFeeType });
});

const eur = coinOf('eur');
// Today a euro is worth two dollars, and a bitcoin 150.
const inEuros = { lastPrice: 150, fiatCoin: eur, fiatRate: 2, baseRate: 1 };
/**
 * toEqual counts NaN as equal to NaN, so a figure that cannot be known can stand in the table.
 */
const unknown = Number.NaN;

// In euros the price is 200 / 2 / 2 = 50 and the fee 1 / 2 = 0.5, hence a cost of 2 × 50 + 0.5 =
// 100.5 and a value of 150 × 2 × 1 / 2 = 150. With the fee in bnb, the cost takes its worth of 4
// dollars, while the fee itself stays 0.01.
test.each<[string, Transaction, Parameters<typeof getTradeFigures>[1], number[]]>([
  //                                                     price  cost  proceeds  value  fee
  ['as it was paid', tradeOf(), { lastPrice: 150 }, [100, 201, 199, 300, 1]],
  ['a sale', sale, { lastPrice: 150 }, [100, 201, 199, 300, 1]],
  ['in the portfolio’s own coin', tradeOf(), inEuros, [50, 100.5, 99.5, 150, 0.5]],
  [
    'in dollars, when they are also the portfolio’s',
    tradeOf(),
    { ...inEuros, fiatCoin: coinOf('usd'), fiatRate: 1 },
    [100, 201, 199, 300, 1],
  ],
  [
    'in dollars that have lost since: what was paid in them stays',
    tradeOf(),
    { ...inEuros, fiatCoin: coinOf('usd'), fiatRate: 0.8 },
    [100, 201, 199, 300, 1],
  ],
  [
    'the fee in a third coin',
    tradeOf({ fee: 0.01, feeCoin: coinOf('bnb'), netFeesExchangeCurrency: 4 }),
    { lastPrice: 150 },
    [100, 204, 196, 300, 0.01],
  ],
  ['no fee', tradeOf({ fee: null, netFeesExchangeCurrency: 0 }), { lastPrice: 150 }, [100, 200, 200, 300, 0]],
  [
    'had for nothing but the fee',
    tradeOf({ price: 0, netCostExchangeCurrency: 0 }),
    { lastPrice: 150 },
    [0, 1, -1, 300, 1],
  ],
  ['no price today', tradeOf(), {}, [100, 201, 199, unknown, 1]],
])('the figures of a trade: %s', (_name, transaction, rates, expected) => {
  const { price, cost, proceeds, currentValue, fee } = getTradeFigures(transaction, rates);
  expect([price, cost, proceeds, currentValue, fee]).toEqual(expected);
});
