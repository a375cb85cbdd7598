import { describe, expect, test } from 'vitest';
import type { Action } from '../../core/requests/types.ts';
import { changeCoinPairTimeFrame } from '../../core/settings/actions.ts';
import { type RootState, rootReducer } from '../../core/store/rootReducer.ts';
import { type Candle, types as candles } from '../../markets/candles/types.ts';
import { types as coins } from '../../markets/coins/types.ts';
import { coinOf, portfolioOf, portfoliosArrived, pricesArrived } from '../../track/coinWatches/testing.ts';
import { selectCoinStats, selectDisplayPrice, selectTimeFramePrices } from './figures.ts';

const candle = (fields: Partial<Candle>): Candle => ({
  dateOpened: '2026-01-01T00:00:00Z',
  dateClosed: '2026-01-01T00:30:00Z',
  open: 0,
  high: 0,
  low: 0,
  close: 0,
  coinVolume: 0,
  tradeCount: 1,
  ...fields,
});
const candlesArrived = (requestParams: object, ...results: Candle[]) => ({
  type: candles.GET_CANDLES_SUCCESS,
  payload: { requestParams, results, cursor: {} },
});

const pair = { coinId: 'btc', baseCoinId: 'eth' };
/** 1 BTC costs 20 ETH; 1 ETH costs 2,000 dollars now and cost 1,000 yesterday; 1 euro costs 1.25 dollars. */
const market: Action[] = [
  portfoliosArrived(portfolioOf('p', { defaultFiatCoin: coinOf('eur') })),
  pricesArrived(
    { 'btc-eth': 20, 'btc-eth-kraken': 22, 'btc-usd': 40000, 'eth-usd': 2000, 'eur-usd': 1.25 },
    { 'btc-eth': 10, 'eth-usd': 1000, 'eur-usd': 1.25 },
  ),
  candlesArrived({ ...pair, candleSizeMinutes: 30 }, candle({ coinVolume: 3 })),
  candlesArrived({ ...pair, exchangeId: 'kraken', candleSizeMinutes: 30 }, candle({ coinVolume: 2 })),
  candlesArrived({ ...pair, candleSizeMinutes: 180 }, candle({ open: 16, close: 19 })),
];
const coinArrived = (fields: object) => ({
  type: coins.COIN_GET_BY_ID_SUCCESS,
  payload: { coin: coinOf('btc', fields) },
});
const after = (...more: Action[]): RootState =>
  [...market, ...more].reduce<RootState>(
    (state, action) => rootReducer(state, action),
    rootReducer(undefined, { type: 'start' }),
  );

describe('volume and market capitalisation', () => {
  const known = coinArrived({ volume24hr: 5000, marketCapExc: 1e6, circulatingSupply: 10 });
  const worked = coinArrived({ circulatingSupply: 10 });
  test.each([
    ['as the server tells them, in euros', known, { displayInFiat: true }, [4000, 8e5]],
    ['as the server tells them, in the base', known, {}, [2.5, 500]],
    ['from trades and supply, in euros', worked, { displayInFiat: true }, [3 * 20 * 1600, 10 * 20 * 1600]],
    ['from trades and supply, in the base', worked, {}, [60, 200]],
    ['of one exchange, in euros', known, { exchangeId: 'kraken', displayInFiat: true }, [2 * 22 * 1600, 8e5]],
    ['of one exchange, in the base', known, { exchangeId: 'kraken' }, [44, 500]],
  ])('%s', (_, coin, shown, [volume, marketCap]) => {
    const stats = selectCoinStats(after(coin), { ...pair, ...shown });
    expect(stats.volume).toBeCloseTo(volume ?? 0);
    expect(stats.marketCap).toBeCloseTo(marketCap ?? 0);
  });
});

test('a price in the base coin, or in the currency of the portfolio', () => {
  const state = after();
  expect(selectDisplayPrice(state, pair)).toBe(20);
  expect(selectDisplayPrice(state, { ...pair, displayInFiat: true })).toBeCloseTo(20 * 1600);
  expect(selectDisplayPrice(state, { coinId: 'new', baseCoinId: 'eth' })).toBeNaN();
});

test('the change compares today with the start of the time frame, each at its own rate', () => {
  const day = after();
  expect(selectTimeFramePrices(day, pair)).toEqual({ price: 20, previousPrice: 10 });
  expect(selectTimeFramePrices(day, { ...pair, displayInFiat: true })).toEqual({ price: 32000, previousPrice: 8000 });
  const week = after(changeCoinPairTimeFrame('1W'));
  expect(selectTimeFramePrices(week, pair)).toEqual({ price: 20, previousPrice: 16 });
  expect(selectTimeFramePrices(week, { coinId: 'new', baseCoinId: 'eth' })).toEqual({ price: 0, previousPrice: 0 });
});
