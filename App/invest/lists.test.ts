/*
 * Checks the order and the choice of entries in the lists of wallets and of markets, with each
 * entry written as a short string to compare.
 */
import { expect, test } from 'vitest';
import { zeroBalanceOf } from '../wallet/wallets/zeroBalance.ts';
import { type InvestListEntry, isMarket, listMarkets, listWallets } from './lists.ts';
import { augmentTovraMarket } from './markets/augment.ts';

const held = (coin: string, usdValue: number, total = 1) => ({ ...zeroBalanceOf(coin), total, usdValue });
const market = (baseCurrency: string, quoteVolume24h: number) =>
  augmentTovraMarket({
    name: `${baseCurrency}/USD`,
    baseCurrency,
    quoteCurrency: 'USD',
    price: 0,
    change1h: 0,
    change24h: 0,
    changeBod: 0,
    quoteVolume24h,
  });
const write = (entry: InvestListEntry) => (isMarket(entry) ? entry.name : `${entry.coin} ${entry.usdValue}`);

/**
 * ETH and SOL are worth the same and differ only in amount: 9e-9 is dust and drops out, 1e-8 just
 * stays.
 */
const wallets = [held('USD', 0.5), held('BTC', 3000), held('ETH', 1, 9e-9), held('SOL', 1, 1e-8), held('BRL', 2)];

test.each([
  ['USD', ['USD 0.5', 'BTC 3000', 'BRL 2', 'SOL 1']],
  ['EUR', ['EUR 0', 'BTC 3000', 'BRL 2', 'SOL 1', 'USD 0.5']],
  ['BRL', ['BTC 3000', 'BRL 2', 'SOL 1', 'USD 0.5']],
  [undefined, ['BTC 3000', 'BRL 2', 'SOL 1', 'USD 0.5']],
])('the wallets of somebody whose currency is %s', (currency, expected) => {
  // EUR is not held, so an empty balance of it leads. BRL is held but keeps its place by value
  // even as the own currency.
  expect(listWallets(wallets, currency).map(write)).toEqual(expected);
  // Without any holdings not even the own currency is added.
  expect(listWallets([], currency)).toEqual([]);
});

test('markets come by volume, then what can be deposited, is not held and has no market', () => {
  const markets = [market('SOL', 5), market('BTC', 100), market('EUR', 50)];
  const listed = listMarkets(markets, ['USD', 'EUR', 'GBP', 'BRL'], [held('USD', 1)]);
  expect(listed.map(write)).toEqual(['BTC/USD', 'EUR/USD', 'SOL/USD', 'GBP 0']);
});
