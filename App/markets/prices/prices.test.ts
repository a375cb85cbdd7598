import { expect, test } from 'vitest';
import { types as coinWatches } from '../../track/coinWatches/types.ts';
import { types as feed } from '../feed/types.ts';
import { getPriceDeltas, getPricingFromMatrix, type PriceQuery } from './pricing.ts';
import { initialState, reducer } from './reducer.ts';
import type { PriceMap } from './types.ts';

const b = { coinId: 'btc', baseCoinId: 'usd' };

test.each<[string, PriceMap, PriceQuery, number | undefined]>([
  ['a coin in itself', {}, { coinId: 'btc', baseCoinId: 'btc' }, 1],
  ['no base', { 'btc-usd': 1 }, { coinId: 'btc', baseCoinId: '' }, undefined],
  ['the pair itself', { 'btc-usd': 40000, 'usd-btc': 1 }, b, 40000],
  ['a price of 0 counts as missing: the inverse', { 'btc-usd': 0, 'usd-btc': 0.5 }, b, 2],
  ['without fallback only the pair counts', { 'usd-btc': 0.5 }, { ...b, fallback: false }, undefined],
  ['without fallback a price of 0 stays', { 'btc-usd': 0, 'usd-btc': 0.5 }, { ...b, fallback: false }, 0],
  ['the exchange before the average', { 'btc-usd-x': 41000, 'btc-usd': 40000 }, { ...b, exchangeId: 'x' }, 41000],
  ['the exchange inverse before the average', { 'usd-btc-x': 0.5, 'btc-usd': 40000 }, { ...b, exchangeId: 'x' }, 2],
  ['the average for an exchange without a price', { 'btc-usd': 40000 }, { ...b, exchangeId: 'x' }, 40000],
  ['the inverse average', { 'usd-btc': 0.5 }, { ...b, exchangeId: 'x' }, 2],
  ['across the exchange currency', { 'btc-usd': 40000, 'eth-usd': 2500 }, { coinId: 'eth', baseCoinId: 'btc' }, 0.0625],
  ['nothing leads there', { 'btc-usd': 40000 }, { coinId: 'eth', baseCoinId: 'btc' }, Number.NaN],
])('price of %s', (_name, matrix, query, price) => {
  expect(getPricingFromMatrix(matrix, 'usd')(query)).toBe(price);
});

test('the change of 24 hours is 0 for a pair without an earlier price', () => {
  expect(getPriceDeltas({ 'a-u': 12, 'b-u': 5, 'c-u': 7 }, { 'a-u': 10, 'b-u': 0, 'd-u': 1 })).toEqual({
    'a-u': 2,
    'b-u': 0,
    'c-u': 0,
  });
});

test('answers add to the prices held, ticks too, and an answer without prices changes nothing', () => {
  const matrix = { exchangeCurrencyCoinId: 'usd', exchangeCurrencySymbol: 'USD', prices: { 'btc-usd': 10 } };
  const watched = (payload: object) => ({ type: coinWatches.GET_WATCHES_SUCCESS, payload });
  const first = reducer(
    initialState,
    watched({ coinPriceMatrix: matrix, coinPriceMatrix24: { prices: { 'btc-usd': 8 } } }),
  );
  expect(first).toEqual({ ...matrix, pricesByOffset: { P1D: { 'btc-usd': 8 } } });

  const tick = (type: string) => ({
    type: feed.EVENT_MESSAGE,
    payload: { type, coinPairId: 'eth-usd-x', price: 3, quantity: 1, time: '' },
  });
  const second = reducer(first, tick('burp'));
  expect(second.prices).toEqual({ 'btc-usd': 10, 'eth-usd-x': 3 });
  expect(reducer(second, tick('hello'))).toBe(second);
  expect(reducer(second, watched({ coinWatches: [] }))).toBe(second);
});
