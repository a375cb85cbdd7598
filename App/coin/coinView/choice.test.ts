import { describe, expect, test } from 'vitest';
import type { Action } from '../../core/requests/types.ts';
import { type RootState, rootReducer } from '../../core/store/rootReducer.ts';
import {
  coinOf,
  portfolioOf,
  portfoliosArrived,
  pricesArrived,
  watchesArrived,
  watchOf,
} from '../../track/coinWatches/testing.ts';
import { setSelectedPortfolioId } from '../../track/portfolios/actions.ts';
import { getBaseCoinMode, getOpeningChoice, getWatchFields } from './choice.ts';

const after = (...actions: Action[]): RootState =>
  actions.reduce<RootState>((state, action) => rootReducer(state, action), rootReducer(undefined, { type: 'start' }));

const kraken = { id: 'kraken', name: 'Kraken' };
const state = after(
  portfoliosArrived(portfolioOf('p', { defaultFiatCoin: coinOf('eur') }), portfolioOf('other')),
  setSelectedPortfolioId('p'),
  watchesArrived(
    'p',
    watchOf('btc', { preferredBase: coinOf('usd') }),
    watchOf('btc', { id: 'btc/eth', base: coinOf('eth'), exchange: kraken }),
    watchOf('sol'),
  ),
  watchesArrived('other', watchOf('ada')),
);

describe('a coin view opens on', () => {
  const open = (params: Parameters<typeof getOpeningChoice>[1]) => {
    const { coinWatchId, baseCoinId, exchangeId } = getOpeningChoice(state, params);
    return [coinWatchId, baseCoinId, exchangeId];
  };
  test.each([
    ['the watch of the coin itself', { coinId: 'btc' }, ['watch-btc', 'usd', '']],
    ['the watch that was tapped', { coinId: 'btc', coinWatchId: 'btc/eth' }, ['btc/eth', 'eth', 'kraken']],
    ['the watch of the pair', { coinId: 'btc', baseCoinId: 'eth' }, ['btc/eth', 'eth', 'kraken']],
    ['the coin, when the pair is not watched', { coinId: 'btc', baseCoinId: 'eur' }, ['watch-btc', 'usd', '']],
    [
      'the exchange of the watch',
      { coinId: 'btc', coinWatchId: 'btc/eth', exchangeId: 'x' },
      ['btc/eth', 'eth', 'kraken'],
    ],
    ['the exchange asked for, when the watch has none', { coinId: 'sol', exchangeId: 'x' }, ['watch-sol', 'eur', 'x']],
    ["the portfolio's currency, for a coin watched elsewhere", { coinId: 'ada' }, ['', 'eur', '']],
    ['the base that a link names', { coinId: 'ada', preferredBaseCoinId: 'usd' }, ['', 'usd', '']],
    ['no base by which only a watch is found', { coinId: 'ada', baseCoinId: 'usd' }, ['', 'eur', '']],
  ])('%s', (_, params, expected) => expect(open(params)).toEqual(expected));

  test('the currency of all prices, for who has no portfolio', () =>
    expect(getOpeningChoice(after(pricesArrived({})), { coinId: 'btc' }).baseCoinId).toBe('usd'));
});

test('only the watch of a pair keeps its base fixed', () => {
  const source = { baseCoinId: 'eth', exchangeId: '' };
  const saved = (fields?: Parameters<typeof watchOf>[1]) =>
    getWatchFields(getBaseCoinMode(fields && watchOf('btc', fields)), source);
  expect(saved({ base: coinOf('eth') })).toEqual({ baseCoinId: 'eth', exchangeId: '' });
  expect(saved({ preferredBase: coinOf('eth') })).toEqual({ preferredBaseCoinId: 'eth', exchangeId: '' });
  expect(saved({})).toEqual({ preferredBaseCoinId: 'eth', exchangeId: '' });
});
