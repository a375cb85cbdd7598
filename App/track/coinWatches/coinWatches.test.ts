import { expect, test } from 'vitest';
import { updatePortfolioDisplayCurrency } from '../../core/settings/actions.ts';
import { answer, startApp } from '../../core/store/startApp.ts';
import {
  selectTotalAccountValue,
  selectTotalValue24HoursAgoThunk,
  selectTotalValueThunk,
} from '../portfolios/value.ts';
import { createCoinWatch, getCoinWatches, updateCoinWatchesSortOrder } from './actions.ts';
import {
  selectAreCoinWatchesKnownThunk,
  selectCoinWatchByCoinIdThunk,
  selectCoinWatchByCoinPairIdThunk,
  selectProfitAndLossArrayByCoinThunk,
  selectSortedCoinWatches,
  selectUnhiddenSortedCoinWatchesThunk,
} from './selectors.ts';
import {
  coinOf,
  portfolioOf,
  portfoliosArrived,
  positionOf,
  pricesArrived,
  watchesArrived,
  watchOf,
} from './testing.ts';
import { types } from './types.ts';

const offline = () => Promise.reject(new Error('offline'));
const ids = (rows: { id: string }[]) => rows.map(({ id }) => id.replace('watch-', ''));
const shown = (state: Parameters<typeof selectUnhiddenSortedCoinWatchesThunk>[0]) =>
  selectUnhiddenSortedCoinWatchesThunk(state)({ portfolioId: 'p' });

function storeWith(settings = {}, transport: Parameters<typeof startApp>[0] = offline) {
  const store = startApp(transport);
  const portfolio = portfolioOf('p', { defaultBaseCoins: [coinOf('btc')], portfolioSettings: settings });
  store.dispatch(portfoliosArrived(portfolio, portfolioOf('q')));
  return store;
}

test('a row shows price, change and worth in the currency of the portfolio', () => {
  const { dispatch, getState } = storeWith();
  const pair = watchOf('eth', { id: 'pair', base: coinOf('btc'), quantity: 7, order: 1 });
  dispatch(watchesArrived('p', pair, watchOf('btc', { quantity: 2 })));
  dispatch(pricesArrived({ 'btc-usd': 50000, 'eth-btc': 0.06 }, { 'btc-usd': 40000 }));
  expect(selectSortedCoinWatches(getState())).toMatchObject([
    { _displayPriceCurrent: 50000, _displayPriceDeltaPercentage: 0.25, _displayHoldingsCurrent: 100000 },
    { id: 'pair', _displayPriceCurrent: 3000, _displayPrice24h: 0, _quantity: 0 },
  ]);

  dispatch(updatePortfolioDisplayCurrency({ portfolioId: 'p', index: 0 }));
  expect(selectSortedCoinWatches(getState())).toMatchObject([
    { _displayCoin: { id: 'usd' }, _displayPriceCurrent: 50000, _forcedDisplayPriceCurrent: 1 },
    { _displayCoin: { id: 'btc' }, _displayPriceCurrent: 0.06 },
  ]);
});

test('a price tick changes only the rows that it moves', () => {
  const { dispatch, getState } = storeWith();
  dispatch(watchesArrived('p', watchOf('btc', { quantity: 1 }), watchOf('eth', { order: 1 })));
  dispatch(pricesArrived({ 'btc-usd': 50000, 'eth-usd': 2500 }));
  const [btc, eth] = shown(getState());
  dispatch(pricesArrived({ 'btc-usd': 50001 }));
  expect(shown(getState())[0]).not.toBe(btc);
  expect(shown(getState())[1]).toBe(eth);
  const before = shown(getState());
  dispatch(pricesArrived({ 'sol-usd': 150 }));
  expect(shown(getState())).toBe(before);
});

test.each([
  [{}, 'many exact small empty debt watched'],
  [{ hideSmallBalances: true }, 'many exact empty watched'],
  [{ hideZeroBalances: true }, 'many exact small watched'],
  [{ hideSmallBalances: true, hideZeroBalances: true }, 'many exact watched'],
])('with %o the page lists %s', (settings, expected) => {
  const { dispatch, getState } = storeWith(settings);
  const quantities = { many: 20, exact: 4, small: 2, empty: 0, debt: -50, watched: undefined };
  const watches = Object.entries(quantities).map(([id, quantity], order) => watchOf(id, { quantity, order }));
  dispatch(watchesArrived('p', ...watches));
  dispatch(pricesArrived(Object.fromEntries(Object.keys(quantities).map((id) => [`${id}-usd`, 0.25]))));
  expect(ids(shown(getState())).join(' ')).toBe(expected);
});

test("a drag makes the order on screen the user's own, around the hidden rows", async () => {
  const sent: string[] = [];
  const { dispatch, getState } = storeWith({ sort: 'NAME:DESCENDING', hideZeroBalances: true }, async (address) => {
    sent.push(address.slice(address.indexOf('/portfolios')));
    return answer({}, 500);
  });
  const hidden = watchOf('c', { quantity: 0 });
  dispatch(watchesArrived('p', watchOf('a'), watchOf('b'), hidden, watchOf('d')));
  expect(ids(shown(getState()))).toEqual(['d', 'b', 'a']);
  await dispatch(updateCoinWatchesSortOrder({ portfolioId: 'p', fromIndex: 0, toIndex: 1 }));
  expect(ids(selectSortedCoinWatches(getState()))).toEqual(['c', 'b', 'd', 'a']);
  expect(sent).toEqual([
    '/portfolios/p/watches?ids=watch-c%2Cwatch-b%2Cwatch-d%2Cwatch-a',
    '/portfolios/p?sort=NAME%3ACUSTOM_SORT',
  ]);
});

test('watches are found by coin and by pair', () => {
  const { dispatch, getState } = storeWith();
  const onExchange = watchOf('eth', { id: 'x', base: coinOf('btc'), exchange: { id: 'x' } });
  const average = watchOf('eth', { id: 'average', base: coinOf('btc') });
  dispatch(watchesArrived('p', onExchange, average, watchOf('eth', { id: 'free' })));
  expect(selectCoinWatchByCoinIdThunk(getState())({ coinId: 'eth' })?.id).toBe('free');
  const byPair = selectCoinWatchByCoinPairIdThunk(getState());
  expect(byPair({ coinPairId: 'eth-btc-x' })?.id).toBe('x');
  expect(byPair({ coinPairId: 'eth-btc' })?.id).toBe('x');
  expect(byPair({ coinPairId: 'eth-btc-y' })).toBeUndefined();
  expect(byPair({ coinPairId: 'eth-btc', portfolioId: 'q' })).toBeUndefined();
});

test('profit and loss lists what was traded, in either direction', () => {
  const { dispatch, getState } = storeWith();
  const entry = (id: string, netCost: number) => ({ coin: coinOf(id), quantity: 1, netCost, netProceeds: 0, fees: 0 });
  const position = { ...positionOf(3), profitsAndLosses: [entry('usd', 5), entry('eur', 5), entry('dai', 0)] };
  dispatch(watchesArrived('p', watchOf('btc', { position })));
  const list = () => selectProfitAndLossArrayByCoinThunk(getState())({ coinId: 'btc' }).map(({ coin }) => coin.id);
  expect(list()).toEqual(['eur', 'usd']);
  dispatch({ type: types.UPDATE_PNL_SORT_DIRECTION });
  expect(list()).toEqual(['usd', 'eur']);
});

test('a coin that the server has struck off its list takes no other along', () => {
  const { dispatch, getState } = storeWith();
  const traded = { quantity: 1, netCost: 5, netProceeds: 0, fees: 0 };
  const profitsAndLosses = [
    { ...traded, coin: null as never },
    { ...traded, coin: coinOf('usd') },
  ];
  const gone = watchOf('gone', { quantity: 9, coin: null as never });
  dispatch(watchesArrived('p', gone, watchOf('btc', { position: { ...positionOf(2), profitsAndLosses } })));
  dispatch(pricesArrived({ 'btc-usd': 50 }));
  expect(ids(selectSortedCoinWatches(getState()))).toEqual(['btc']);
  expect(selectTotalValueThunk(getState())('p')).toBe(100);
  expect(selectProfitAndLossArrayByCoinThunk(getState())({ coinId: 'btc' })).toEqual([profitsAndLosses[1]]);
});

test('a portfolio is worth what its coins are worth, and an unpriced one adds nothing', () => {
  const { dispatch, getState } = storeWith();
  dispatch(
    watchesArrived(
      'p',
      watchOf('btc', { quantity: 2 }),
      watchOf('odd', { quantity: 5 }),
      watchOf('new', { quantity: 5 }),
    ),
  );
  dispatch(watchesArrived('q', watchOf('eth', { quantity: 4 })));
  expect(selectTotalValueThunk(getState())('p')).toBe(0);
  dispatch(pricesArrived({ 'btc-usd': 50000, 'eth-usd': 2500, 'new-usd': 1000 }, { 'btc-usd': 40000 }));
  expect(selectTotalValueThunk(getState())('p')).toBe(105000);
  // What had no price yesterday has not gained since.
  expect(selectTotalValue24HoursAgoThunk(getState())('p')).toBe(85000);
  expect(selectTotalAccountValue(getState())).toBe(115000);
  dispatch(updatePortfolioDisplayCurrency({ portfolioId: 'p', index: 0 }));
  expect(selectTotalValueThunk(getState())('p')).toBe(2.1);
  expect(selectTotalAccountValue(getState())).toBe(115000);
});

test('whoever holds all in euros has a worth in dollars, of which nothing else has told', () => {
  const { dispatch, getState } = startApp(offline);
  dispatch(portfoliosArrived(portfolioOf('p', { defaultFiatCoin: coinOf('eur') })));
  dispatch(watchesArrived('p', watchOf('btc', { quantity: 2 })));
  const { type, payload } = pricesArrived({ 'btc-usd': 50000, 'eur-usd': 1.25 });
  dispatch({ type, payload: { ...payload, coins: [] } });
  expect(selectTotalAccountValue(getState())).toBe(100000);
  expect(selectTotalValueThunk(getState())('p')).toBe(80000);
});

test('a portfolio is empty only once the server has said so', () => {
  const { dispatch, getState } = storeWith();
  const isKnown = () => selectAreCoinWatchesKnownThunk(getState())('p');
  expect(isKnown()).toBe(false);
  dispatch(watchesArrived('p'));
  expect(isKnown()).toBe(true);
  dispatch(portfoliosArrived(portfolioOf('p')));
  expect(isKnown()).toBe(true);
});

test('a portfolio that the server no longer has loses its watches, and no other', async () => {
  const { dispatch, getState } = storeWith({}, async () => answer({}, 404));
  dispatch(watchesArrived('p', watchOf('btc')));
  dispatch(watchesArrived('q', watchOf('btc')));
  await dispatch(getCoinWatches({ portfolioId: 'q' }));
  expect(Object.keys(getState().coinWatches.byPortfolioId)).toEqual(['p']);
  expect(Object.keys(getState().portfolios.portfoliosMap)).toEqual(['p']);
});

test('a new watch names only what was chosen', async () => {
  let asked = '';
  const { dispatch, actions } = storeWith({}, async (address) => {
    asked = address.slice(address.indexOf('?'));
    return answer({ coinWatches: [] });
  });
  await dispatch(createCoinWatch({ coinId: 'btc', baseCoinId: null, exchangeId: '', skipAnalytics: true }));
  expect(asked).toBe('?coinId=btc&exchangeId=');
  expect(actions.find(({ type }) => type === types.CREATE_WATCH_REQUEST)?.payload.skipAnalytics).toBe(true);
});

test('an answer that comes late takes nothing back, and after overlapping changes the list is read once more', async () => {
  const lists = [[], ['btc'], ['btc', 'eth']];
  const answers: (() => void)[] = [];
  const { dispatch, getState } = storeWith({}, async () => {
    const coinWatches = lists[answers.length]?.map((id, order) => watchOf(id, { order }));
    await new Promise<void>((resolve) => answers.push(resolve));
    return answer({ coinWatches });
  });
  const listed = () => ids(selectSortedCoinWatches(getState())).join();

  const reading = dispatch(getCoinWatches());
  const adding = dispatch(createCoinWatch({ coinId: 'btc' }));
  await expect.poll(() => answers.length).toBe(2);
  answers[1]?.();
  await adding;
  answers[0]?.();
  await reading;
  expect(listed()).toBe('btc');

  await expect.poll(() => answers.length).toBe(3);
  answers[2]?.();
  await expect.poll(listed).toBe('btc,eth');
});
