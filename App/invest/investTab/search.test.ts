/*
 * Checks which coins a search term finds in one small offer, and that their order follows the
 * volume of their markets and not their place in the list.
 */
import { expect, test } from 'vitest';
import { zeroBalanceOf } from '../../wallet/wallets/zeroBalance.ts';
import type { TovraCoin } from '../coins/types.ts';
import { augmentTovraMarket } from '../markets/augment.ts';
import { searchAssets } from './search.ts';

const names = { BTC: 'Bitcoin', BCH: 'Bitcoin Cash', ETH: 'Ethereum', USDT: 'Tether', GHS: 'Cedi', EUR: 'Euro' };
const coins = Object.fromEntries(Object.entries(names).map(([id, name]) => [id, { id, name } as TovraCoin]));
const market = (baseCurrency: string, quoteVolume24h: number) =>
  augmentTovraMarket({
    name: `${baseCurrency}/USD`,
    baseCurrency,
    quoteCurrency: 'USD',
    price: 1,
    change1h: 0,
    change24h: 0,
    changeBod: 0,
    quoteVolume24h,
  });
// One market has no coin record yet.
const markets = [market('BCH', 1), market('BTC', 9), market('USDT', 20), market('ETH', 5), market('NEW', 99)];
const offer = {
  coins,
  markets,
  // It exists, but the app does not offer it.
  marketsMap: { 'EUR/USD': market('EUR', 3) },
  fiatMarkets: ['GHS', 'EUR'].map(zeroBalanceOf),
};

// "e" is in Tether, Ethereum and Cedi: USDT with a volume of 20 comes before ETH with 5, and GHS,
// which has no market, comes last. "euro" finds nothing, because EUR/USD is in `marketsMap` but
// not in `markets`.
test.each([
  ['eth', ['USDT', 'ETH']],
  ['BITC', ['BTC', 'BCH']],
  ['e', ['USDT', 'ETH', 'GHS']],
  ['euro', []],
  ['new', []],
])('"%s" finds by name and symbol, the most traded first', (term, expected) => {
  expect(searchAssets(term, offer).map(({ id }) => id)).toEqual(expected);
});
