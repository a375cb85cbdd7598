import { expect, test } from 'vitest';
import { changeCoinPairTimeFrame } from '../../core/settings/actions.ts';
import { createTestStore } from '../../core/store/createTestStore.ts';
import { type Candle, types as candles } from '../../markets/candles/types.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { types as coins } from '../../markets/coins/types.ts';
import { coinOf, portfolioOf, portfoliosArrived, pricesArrived } from '../../track/coinWatches/testing.ts';
import { type FigurePair, selectCoinStats, selectDisplayPrice, selectTimeFramePrices } from './figures.ts';

const candleOf = (fields: Partial<Candle> = {}): Candle => ({
  dateOpened: '2024-05-01T11:30:00.000Z',
  dateClosed: '2024-05-01T12:00:00.000Z',
  open: 1,
  high: 1,
  low: 1,
  close: 1,
  coinVolume: 0,
  tradeCount: 1,
  ...fields,
});

/** One ether is 3,000 dollars, or 0.05 bitcoin; a euro is 1.5 dollars now and was 1.25 yesterday. */
function startWith(ether: Partial<Coin> = {}, series: { exchangeId?: string; size: number; results: Candle[] }[] = []) {
  const { dispatch, getState } = createTestStore(async () => new Response());
  dispatch(portfoliosArrived(portfolioOf('mine', { defaultFiatCoin: coinOf('eur') })));
  dispatch(
    pricesArrived(
      { 'eth-usd': 3000, 'btc-usd': 60000, 'eur-usd': 1.5, 'eth-btc-binance': 0.04 },
      { 'eth-usd': 2500, 'btc-usd': 50000, 'eur-usd': 1.25, 'eth-btc': 0.04 },
    ),
  );
  const answer = { coins: [coinOf('eth', ether), coinOf('btc'), coinOf('eur')] };
  dispatch({ type: coins.COINS_GET_SUCCESS, payload: { ...answer, results: answer.coins } });
  for (const { exchangeId, size, results } of series) {
    const requestParams = { coinId: 'eth', baseCoinId: 'btc', exchangeId, candleSizeMinutes: size };
    dispatch({ type: candles.GET_CANDLES_SUCCESS, payload: { results, requestParams } });
  }
  return { dispatch, getState };
}

test.each<[string, Partial<FigurePair>, number]>([
  ['in its base', { baseCoinId: 'btc', exchangeId: 'binance' }, 0.04],
  ['in the own fiat currency', { baseCoinId: 'btc', exchangeId: 'binance', displayInFiat: true }, 1600],
  ['without a base', {}, 2000],
  ['nobody knows', { coinId: 'new', baseCoinId: 'btc' }, Number.NaN],
])('a price %s', (_name, pair, price) => {
  const { getState } = startWith();
  const shown = selectDisplayPrice(getState(), { coinId: 'eth', ...pair });
  expect(Number(shown.toFixed(8))).toBe(price);
});

const pair = { coinId: 'eth', baseCoinId: 'btc' };
const size = 180;
test.each<[string, '1D' | '1W', Partial<FigurePair>, number, number]>([
  ['a day compares the prices of both days', '1D', {}, 0.04, 0.05],
  ['each price is converted at the rate of its day', '1D', { displayInFiat: true }, 1600, 2000],
  ['a week goes from its first candle to the price now', '1W', {}, 0.02, 0.05],
  ['no candles, no change', '1W', { exchangeId: 'binance' }, 0, 0],
  ['no price, no change', '1D', { coinId: 'new' }, 0, 0],
])('%s', (_name, timeFrame, fields, previousPrice, price) => {
  const older = candleOf({ dateOpened: '2024-05-01T08:30:00.000Z', open: 0.02 });
  const { dispatch, getState } = startWith({}, [{ size, results: [candleOf({ open: 0.03 }), older] }]);
  dispatch(changeCoinPairTimeFrame(timeFrame));
  const change = selectTimeFramePrices(getState(), { ...pair, ...fields });
  expect(change.previousPrice).toBeCloseTo(previousPrice, 8);
  expect(change.price).toBeCloseTo(price, 8);
});

const known = { marketCapExc: 300e9, volume24hr: 15e9, circulatingSupply: 100e6 };
test.each<[string, Partial<Coin>, Partial<FigurePair>, { volume: number; marketCap: number }]>([
  ['in fiat, over all exchanges', known, { displayInFiat: true }, { volume: 10e9, marketCap: 200e9 }],
  ['in the base, over all exchanges', known, {}, { volume: 250e3, marketCap: 5e6 }],
  ['an exchange has a volume of its own', known, { exchangeId: 'binance' }, { volume: 8, marketCap: 5e6 }],
  ['that volume in fiat', known, { exchangeId: 'binance', displayInFiat: true }, { volume: 320e3, marketCap: 200e9 }],
  [
    'worked out from supply and trades',
    { circulatingSupply: 100e6 },
    { displayInFiat: true },
    { volume: 200e3, marketCap: 200e9 },
  ],
  ['nothing known', {}, { coinId: 'new' }, { volume: Number.NaN, marketCap: Number.NaN }],
])('statistics: %s', (_name, ether, fields, stats) => {
  const { getState } = startWith(ether, [
    { size: 30, results: [candleOf({ coinVolume: 60 }), candleOf({ coinVolume: 40 })] },
    { size: 30, exchangeId: 'binance', results: [candleOf({ coinVolume: 200 })] },
  ]);
  const { volume, marketCap } = selectCoinStats(getState(), { ...pair, ...fields });
  expect({ volume: Math.round(volume), marketCap: Math.round(marketCap) }).toEqual(stats);
});
