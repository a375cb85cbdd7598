import { expect, test } from 'vitest';
import type { PriceMap } from '../../markets/prices/types.ts';
import { computeCoinWatchDisplayPrice, getPriceThunk } from './prices.ts';
import { coinOf, watchOf } from './testing.ts';
import type { CoinWatch } from './types.ts';

test.each<[string, PriceMap, [string, string, string?], number | undefined]>([
  ['itself', {}, ['btc', 'btc'], 1],
  ['no base', { 'btc-usd': 5 }, ['btc', ''], undefined],
  ['the pair', { 'btc-usd': 5 }, ['btc', 'usd'], 5],
  ['the exchange', { 'btc-usd': 5, 'btc-usd-x': 6 }, ['btc', 'usd', 'x'], 6],
  ['an exchange price of 0: the average', { 'btc-usd': 5, 'btc-usd-x': 0 }, ['btc', 'usd', 'x'], 5],
  ['an average of 0 stands', { 'btc-usd': 0, 'btc-eur': 2, 'eur-usd': 2 }, ['btc', 'usd'], 0],
  ['a hop', { 'btc-usd': 50000, 'eth-btc': 0.06 }, ['eth', 'usd'], 3000],
  ['two hops', { 'a-b': 2, 'b-c': 3, 'c-d': 5, 'a-c-x': 1 }, ['a', 'd'], 30],
  ['no inverse pair', { 'usd-btc': 0.5 }, ['btc', 'usd'], Number.NaN],
  ['pairs that lead only to each other', { 'a-b-x': 1, 'b-a-x': 1, 'a-a-x': 1, 'b-b-x': 1 }, ['a', 'b'], Number.NaN],
])('price of %s', (_name, prices, pair, price) => {
  expect(getPriceThunk(prices)(...pair)).toBe(price);
});

const prices = { 'btc-usd': 50000, 'eth-usd': 2500, 'eth-btc': 0.06, 'eur-usd': 1.25, 'eth-usd-x': 2600 };
const [btc, eth, usd, eur] = ['btc', 'eth', 'usd', 'eur'].map((id) => coinOf(id));

test.each<[string, CoinWatch, ReturnType<typeof coinOf> | undefined, boolean, number | undefined]>([
  ['a coin in the exchange currency', watchOf('eth'), usd, false, 2500],
  ['on its exchange', watchOf('eth', { exchange: { id: 'x' } }), usd, false, 2600],
  ['in another fiat coin', watchOf('eth'), eur, false, 2000],
  ['through its preferred base', watchOf('eth', { preferredBase: btc }), usd, false, 3000],
  ['a pair in fiat', watchOf('eth', { base: btc }), usd, false, 3000],
  ['a pair in a crypto coin shows its own price', watchOf('eth', { base: btc }), btc, false, 0.06],
  ['a pair forced into a crypto coin', watchOf('eth', { base: btc }), btc, true, 0.06],
  ['a coin in another coin', watchOf('eth'), btc, false, 0.05],
  ['a coin in itself shows fiat', watchOf('btc'), btc, false, 50000],
  ['a coin forced into itself', watchOf('btc'), btc, true, 1],
  ['no display coin', watchOf('btc'), undefined, false, 0],
  ['no price', watchOf('odd'), eth, false, Number.NaN],
])('display price: %s', (_name, coinWatch, displayCoin, forceDisplayCoin, expected) => {
  const price = computeCoinWatchDisplayPrice({
    coinWatch,
    displayCoin,
    defaultFiatCoinId: 'usd',
    exchangeCurrencyCoinId: 'usd',
    prices,
    forceDisplayCoin,
  });
  expect(Number(price?.toFixed(9))).toBe(expected);
});
