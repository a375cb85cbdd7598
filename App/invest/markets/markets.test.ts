/*
 * Sends market requests through a started app with prepared answers and reads the state back
 * through selectors, so that actions, reducer and selectors are tested together. The tests of what
 * is offered share `load`, which fills in coins, depositable currencies and the user, fetches the
 * summaries and returns the state. The later tests prepare their own answers for single markets
 * and candles.
 */
import { expect, test } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import type { Changes } from '../../core/tovraUser/testing.ts';
import { selectPriceInUSDWithMarketInUSD } from '../../wallet/prices/selectors.ts';
import type { TovraCoin } from '../coins/types.ts';
import { isMarket } from '../lists.ts';
import { getMarketCandles, getMarketSummaries, getMarketSummary } from './actions.ts';
import { augmentTovraMarket } from './augment.ts';
import {
  selectCryptoMarkets,
  selectFiatMarkets,
  selectMarketCandlesThunk,
  selectMarketsList,
  selectWhitelistedMarkets,
} from './selectors.ts';

const summary = (name: string, quoteVolume24h = 0) => {
  const [baseCurrency = '', quoteCurrency = ''] = name.split('/');
  return { name, baseCurrency, quoteCurrency, price: 150, change1h: 0, change24h: 0.5, changeBod: 1, quoteVolume24h };
};
const coin = (id: string, fields: Partial<TovraCoin> = {}) =>
  ({ id, vellarinWhitelisted: true, ...fields }) as TovraCoin;
/**
 * Each record stands for one rule: not whitelisted, hidden, a stock, or a currency. XRP has a
 * market below but no record here.
 */
const coins = [
  coin('BTC'),
  coin('SOL', { vellarinWhitelisted: false }),
  coin('DOGE'),
  coin('ETH', { hidden: true }),
  coin('GBTC', { tokenizedEquity: true }),
  coin('EUR', { fiat: true }),
  coin('GBP', { fiat: true }),
  coin('BRL', { fiat: true }),
  coin('JPY', { fiat: true }),
];
const markets = ['BTC/USD', 'SOL/USD', 'DOGE/USD', 'ETH/USD', 'GBTC/USD', 'EUR/USD', 'JPY/USD', 'XRP/USD'];

async function load(depositable: string[], tovraUser: Changes['tovraUser'] = {}) {
  // The index serves as the volume: DOGE/USD gets 2 and BTC/USD 0, hence DOGE comes first among
  // the crypto markets.
  const volumes = markets.map((name, index) => summary(name, index));
  const { dispatch, getState } = startApp(async () => answer({ result: [...volumes, summary('ETH/BTC')] }), {
    tovraCoins: { tovraCoinsMapBySymbol: Object.fromEntries(coins.map((one) => [one.id, one])) },
    wire: { supportedDepositFiats: depositable },
    tovraUser,
  });
  await dispatch(getMarketSummaries());
  return getState();
}

test('a user sees the markets that the app offers, and the currencies that he can deposit', async () => {
  const state = await load(['EUR', 'GBP', 'BRL']);
  const names = (list: { name: string }[]) => list.map(({ name }) => name);
  // SOL is missing because it is not whitelisted, ETH because it is hidden, and XRP because it has
  // no coin record.
  expect(names(selectWhitelistedMarkets(state))).toEqual(['BTC/USD', 'DOGE/USD', 'GBTC/USD', 'EUR/USD', 'JPY/USD']);
  expect(names(selectCryptoMarkets(state))).toEqual(['DOGE/USD', 'BTC/USD']);
  const currencies = selectFiatMarkets(state).map((entry) => (isMarket(entry) ? entry.name : entry.coin));
  // EUR can be deposited but already has a market, so it is not listed twice. GBP has none and
  // follows as an empty balance; BRL is left out by its id.
  expect(currencies).toEqual(['EUR/USD', 'JPY/USD', 'GBP']);
});

test('on the Japanese exchange its own list of coins holds', async () => {
  const japanese = { user: { isTovraJp: true } };
  const state = await load(['JPY'], japanese);
  const names = selectWhitelistedMarkets(state).map(({ name }) => name);
  // Here SOL passes without being whitelisted and XRP without a record, as the Japanese list
  // decides. ETH is on that list too, but hidden.
  expect(names).toEqual(['BTC/USD', 'SOL/USD', 'JPY/USD', 'XRP/USD']);
  // JPY comes in only through being depositable; with none to deposit its market goes.
  expect(selectWhitelistedMarkets(await load([], japanese)).map(({ name }) => name)).not.toContain('JPY/USD');
});

test('a coin costs what its market says, and a currency without a value a dollar', async () => {
  const priceOf = selectPriceInUSDWithMarketInUSD(await load([]));
  expect(['BTC', 'ADA', 'EUR'].map(priceOf)).toEqual([150, 0, 1]);
});

// At a price of 150 a change of 0.5 gives 150 - 150 / 1.5 = 50, and a change of 1 gives 150 - 150
// / 2 = 75.
test('changes are worked out in dollars', () => {
  expect(augmentTovraMarket(summary('BTC/USD'))).toMatchObject({
    difference1h: 0,
    difference24h: 50,
    differenceBod: 75,
  });
});

test('one market joins the others when it is against the dollar, and a chart sees only its own candles', async () => {
  // Each request takes the next answer, so the requests have to keep this order.
  const results: unknown[] = [[summary('USD/BRZ')], summary('ETH/BTC'), summary('SOL/USD'), [{ time: 1 }]];
  const { dispatch, getState } = startApp(async () => answer({ result: results.shift() }));
  await dispatch(getMarketSummaries());
  await dispatch(getMarketSummary('ETH/BTC'));
  await dispatch(getMarketSummary('SOL/USD'));
  // The whole list keeps a market with the dollar on either side, but a single one joins only when
  // the dollar is its quote.
  expect(selectMarketsList(getState()).map(({ name }) => name)).toEqual(['USD/BRZ', 'SOL/USD']);

  await dispatch(getMarketCandles('BTC/USD', 3600, 24));
  const candles = selectMarketCandlesThunk(getState());
  // The second chart names no limit and so asks for 50 candles, not 24; the third differs by name.
  expect([candles('BTC/USD', 3600, 24), candles('BTC/USD', 3600), candles('SOL/USD', 3600, 24)]).toEqual([
    [{ time: 1 }],
    [],
    [],
  ]);
});

test('the chart of a stock begins with its time frame, however many days the exchange was closed', async () => {
  const day = 86_400;
  // A week and the Monday after it.
  const candles = [0, 1, 2, 3, 4, 7].map((date) => ({ time: date * day * 1000 }));
  const { dispatch, getState } = startApp(async () => answer({ result: candles }));
  await dispatch(getMarketCandles('ACME/USD', day, 6));
  // The frame starts six days before the last candle: 7 - 6 = 1. Candles at or before that moment
  // go, so days 0 and 1 drop out and four remain.
  expect(selectMarketCandlesThunk(getState())('ACME/USD', day, 6)).toEqual(candles.slice(2));
});
