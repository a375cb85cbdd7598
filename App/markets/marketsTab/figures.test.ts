/*
 * Checks the figures behind the rows of the markets list: which 24-hour change is shown, and how
 * prices and rates come out in the display coin. The change is tested as a pure function, while
 * the conversions go through a real store that is filled by dispatching prices and portfolios.
 */
import { expect, test } from 'vitest';
import { startApp } from '../../core/store/startApp.ts';
import { coinOf, portfolioOf, portfoliosArrived, pricesArrived } from '../../track/coinWatches/testing.ts';
import { getDisplayCoin, getHeaderRate, getRowFigures, getShownChange, selectMarkets } from './figures.ts';

const byChange = 'PERCENT_CHANGE_24H:DESC';
/**
 * The server's figures are percentages in descending order; as fractions they read 0.09, 0.06 and
 * 0.03.
 */
const coins = [9, 6, 3].map((percentChange24hr, index) => coinOf(`coin${index}`, { percentChange24hr }));

// Each case gives name, sort, row index, own change and expected change. The middle row's
// neighbours span 0.03 to 0.09, so 0.05 stays and 0.1 gives way to 0.06. NaN fails both
// comparisons and gives way too.
test.each<[string, string, number, number, number]>([
  ['by rank, every row shows our own change', 'RANK:ASC', 0, 0.2, 0.2],
  ["by change, the first row shows the server's", byChange, 0, 0.2, 0.09],
  ["by change, the last row shows the server's", byChange, 2, 0.2, 0.03],
  ['by change, ours where it keeps the order', byChange, 1, 0.05, 0.05],
  ["by change, the server's where ours would break the order", byChange, 1, 0.1, 0.06],
  ["by change, the server's where we know none", byChange, 1, Number.NaN, 0.06],
])('%s', (_name, sort, index, own, shown) => {
  expect(getShownChange(coins, index, own, sort)).toBe(shown);
});

const euro = coinOf('eur', { currencySign: '€' });
// With the euro at 2 dollars, 4000 dollars make 2000 euros and the row rate is 1 / 2. In bitcoin
// the price is 4000 / 80000 = 0.05, and one bitcoin is 40000 euros, hence the header rate of 1 /
// 40000.
test.each([
  [
    'in the own fiat currency',
    { defaultFiatCoin: euro, defaultBaseCoins: [coinOf('btc')] },
    false,
    'eur',
    2000,
    0.5,
    1,
  ],
  ['in bitcoin', { defaultFiatCoin: euro, defaultBaseCoins: [coinOf('btc')] }, true, 'btc', 0.05, 1 / 80000, 1 / 40000],
  ['in fiat for want of a base coin', { defaultFiatCoin: euro }, true, 'eur', 2000, 0.5, 1],
  ['in dollars without a portfolio', undefined, false, 'usd', 4000, 1, 1],
])('prices %s', (_name, portfolio, showBitcoinPrices, displayCoinId, coinPrice, rowRate, headerRate) => {
  const { dispatch, getState } = startApp(async () => new Response());
  dispatch(pricesArrived({ 'eth-usd': 4000, 'btc-usd': 80000, 'eur-usd': 2 }));
  if (portfolio) dispatch(portfoliosArrived(portfolioOf('mine', portfolio)));
  const markets = { ...selectMarkets(getState()), coins: [coinOf('eth')] };
  const displayCoin = getDisplayCoin(markets, showBitcoinPrices);
  expect(displayCoin?.id).toBe(displayCoinId);
  expect(getRowFigures(markets, 0, displayCoin)).toMatchObject({ coinPrice, fiatToExchangeCurrencyRate: rowRate });
  expect(getHeaderRate(markets, displayCoin)).toBe(headerRate);
});

// The header rate falls back to 1 for a null or undefined price, so the lookup has to report this
// missing price as NaN.
test('an amount is never shown in a coin whose price is not known', () => {
  const { dispatch, getState } = startApp(async () => new Response());
  dispatch(portfoliosArrived(portfolioOf('mine', { defaultFiatCoin: euro, defaultBaseCoins: [coinOf('btc')] })));
  const markets = selectMarkets(getState());
  expect(getHeaderRate(markets, getDisplayCoin(markets, true))).toBeNaN();
});
