// What a price tick costs a portfolio page: 10 portfolios of 200 coins each, the selected one sorted by worth.
import { combineReducers, legacy_createStore } from 'redux';
import { reducer as settings } from '../App/core/settings/reducer.ts';
import { reducer as coins } from '../App/markets/coins/reducer.ts';
import { types as feed } from '../App/markets/feed/types.ts';
import { reducer as prices } from '../App/markets/prices/reducer.ts';
import { reducer as coinWatches } from '../App/track/coinWatches/reducer.ts';
import { selectUnhiddenSortedCoinWatchesThunk } from '../App/track/coinWatches/selectors.ts';
import {
  portfolioOf,
  portfoliosArrived,
  pricesArrived,
  watchesArrived,
  watchOf,
} from '../App/track/coinWatches/testing.ts';
import { reducer as portfolios } from '../App/track/portfolios/reducer.ts';
import { selectTotalValueThunk } from '../App/track/portfolios/value.ts';

const store = legacy_createStore(combineReducers({ coins, coinWatches, portfolios, prices, settings }));
type State = Parameters<typeof selectTotalValueThunk>[0];
const getState = () => store.getState() as unknown as State;

const ids = Array.from({ length: 10 }, (_, index) => `p${index}`);
const coinIds = Array.from({ length: 200 }, (_, index) => `coin${index}`);
const portfolioSettings = { sort: 'HOLDINGS:DESCENDING', hideSmallBalances: true };
store.dispatch(portfoliosArrived(...ids.map((id) => portfolioOf(id, { portfolioSettings }))));
for (const id of ids) {
  const watches = coinIds.map((coinId, order) => watchOf(coinId, { id: `${id}${coinId}`, order, quantity: order + 1 }));
  store.dispatch(watchesArrived(id, ...watches));
}
const matrix = Object.fromEntries(coinIds.map((id, index) => [`${id}-usd`, ((index * 7919) % 997) + 1]));
store.dispatch(pricesArrived(matrix, matrix));

const median = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0;
const rowsOf = (portfolioId: string) => selectUnhiddenSortedCoinWatchesThunk(getState())({ portfolioId });

/** Each round moves the price of one coin, then asks. */
function measure(ask: () => unknown) {
  const times: number[] = [];
  for (let round = 0; round < 300; round += 1) {
    const payload = { type: 'burp', coinPairId: `coin${round % 200}-usd`, price: round + 0.5, quantity: 1, time: '' };
    store.dispatch({ type: feed.EVENT_MESSAGE, payload });
    const start = performance.now();
    ask();
    times.push(performance.now() - start);
  }
  return median(times);
}

const rows = measure(() => rowsOf('p0'));
const totals = measure(() => ids.map((id) => selectTotalValueThunk(getState())(id)));

const before = new Set(rowsOf('p0'));
store.dispatch(pricesArrived({ 'coin7-usd': 123.5 }));
const changed = rowsOf('p0').filter((row) => !before.has(row)).length;

console.log(`200 sorted rows after a price tick: ${rows.toFixed(2)} ms (at most 5), ${changed} row redrawn (1)`);
console.log(`the worth of all 10 portfolios after a price tick: ${totals.toFixed(2)} ms`);
if (rows > 5 || changed !== 1) process.exitCode = 1;
