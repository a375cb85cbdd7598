import { describe, expect, test } from 'vitest';
import { REHYDRATE } from '../../core/store/persistence.ts';
import { answer, startApp } from '../../core/store/startApp.ts';
import { coinOf, portfolioOf, portfoliosArrived } from '../coinWatches/testing.ts';
import { types as coinWatches } from '../coinWatches/types.ts';
import {
  cycleSelectedPortfolioDisplayCurrency,
  deletePortfolio,
  getHistoricalPortfolioValues,
  getPortfolio,
  patchPortfolio,
  setSelectedPortfolioId,
  updatePortfolioCoinWatchSort,
  updatePortfoliosSortOrder,
} from './actions.ts';
import { getValueSeries } from './history.ts';
import {
  selectEarliestPortfolioValueForTimeFrameThunk,
  selectPortfolioDisplayCurrencyThunk,
  selectPortfolioIds,
  selectPortfolioSortByIdThunk,
  selectSelectedPortfolioId,
  selectTransactionsByCoinIdThunk,
} from './selectors.ts';
import { getNextSort } from './sort.ts';
import { type sortTypes, types } from './types.ts';

const offline = () => Promise.reject(new Error('offline'));

test.each<[string | undefined, sortTypes, string]>([
  ['NAME:ASCENDING', 'NAME', 'NAME:DESCENDING'],
  ['NAME:DESCENDING', 'NAME', 'NAME:CUSTOM_SORT'],
  ['NAME:CUSTOM_SORT', 'NAME', 'NAME:ASCENDING'],
  ['HOLDINGS:DESCENDING', 'NAME', 'NAME:ASCENDING'],
  ['NAME:CUSTOM_SORT', 'HOLDINGS', 'HOLDINGS:DESCENDING'],
  ['HOLDINGS:DESCENDING', 'HOLDINGS', 'HOLDINGS:ASCENDING'],
  ['HOLDINGS:ASCENDING', 'HOLDINGS', 'HOLDINGS:DESCENDING'],
  ['HOLDINGS:ASCENDING', 'PRICE_CHANGE', 'PRICE_CHANGE:DESCENDING'],
  ['PRICE_CHANGE:CUSTOM_SORT', 'PRICE_CHANGE', 'PRICE_CHANGE:ASCENDING'],
  [undefined, 'PRICE_CHANGE', 'NAME:CUSTOM_SORT'],
])('%s, then a tap on %s, is %s', (sort, nextType, next) => {
  expect(getNextSort({ nextType, sort })).toBe(next);
});

describe('the list of portfolios', () => {
  const later = { order: 1, dateCreated: '2020-02-01' };
  const earlier = { order: 1, dateCreated: '2020-01-01' };

  test('comes in the order of the user, and the first of the answer is selected, once', () => {
    const { dispatch, getState } = startApp(offline);
    dispatch(portfoliosArrived(portfolioOf('c', { order: 2 }), portfolioOf('b', later), portfolioOf('a', earlier)));
    expect(selectPortfolioIds(getState())).toEqual(['a', 'b', 'c']);
    expect(selectSelectedPortfolioId(getState())).toBe('c');
    dispatch(portfoliosArrived(portfolioOf('a')));
    expect(selectSelectedPortfolioId(getState())).toBe('c');
  });

  // Ids that look like numbers: an object alone would put 3 before 20.
  const known = ['20', '3', '100'].map((id) => portfolioOf(id));

  test.each([
    ['the selected one is deleted', '20', '3'],
    ['another one is deleted', '3', '20'],
  ])('when %s', async (_name, id, selected) => {
    const { dispatch, getState } = startApp(async () => answer(undefined, 204));
    dispatch(portfoliosArrived(...known));
    await dispatch(deletePortfolio({ id }));
    expect(selectSelectedPortfolioId(getState())).toBe(selected);
    expect(selectPortfolioIds(getState())).toHaveLength(2);
  });

  test.each([
    ['a deletion', { type: types.DELETE_PORTFOLIO_FAILURE, meta: { id: '3' } }, '20'],
    [
      'a watch request, which moves the selection',
      { type: coinWatches.GET_WATCHES_FAILURE, meta: { portfolioId: '3' } },
      '100',
    ],
    [
      'a look at all of them',
      { type: coinWatches.GET_WATCHES_FAILURE, meta: { portfolioId: '3', isOneOfMany: true } },
      '20',
    ],
  ])('one that %s does not find leaves the map', (_name, failure, selected) => {
    const { dispatch, getState } = startApp(offline);
    dispatch(portfoliosArrived(portfolioOf('100'), portfolioOf('20'), portfolioOf('3')));
    dispatch(setSelectedPortfolioId('20'));
    dispatch({ ...failure, payload: { status: 500 }, error: true });
    expect(Object.keys(getState().portfolios.portfoliosMap)).toHaveLength(3);
    dispatch({ ...failure, payload: { status: 404 }, error: true });
    expect(Object.keys(getState().portfolios.portfoliosMap)).toEqual(['20', '100']);
    expect(selectSelectedPortfolioId(getState())).toBe(selected);
  });

  test('a new order shows at once and stays when the server refuses it', async () => {
    const addresses: string[] = [];
    const { dispatch, getState } = startApp(async (address) => {
      addresses.push(address);
      return answer({}, 500);
    });
    dispatch(portfoliosArrived(...['a', 'b', 'c', 'd'].map((id, order) => portfolioOf(id, { order }))));
    const saved = dispatch(updatePortfoliosSortOrder({ fromIndex: 0, toIndex: 2 }));
    expect(selectPortfolioIds(getState())).toEqual(['b', 'c', 'a', 'd']);
    await saved;
    expect(addresses[0]).toMatch(/\?ids=b%2Cc%2Ca%2Cd$/);
    expect(selectPortfolioIds(getState())).toEqual(['b', 'c', 'a', 'd']);
  });
});

test('a sort is taken over at once, and no answer changes it back', async () => {
  const addresses: string[] = [];
  const { dispatch, getState } = startApp(async (address) => {
    addresses.push(address);
    return answer({ portfolio: portfolioOf('p', { name: 'New', portfolioSettings: { sort: 'NAME:ASCENDING' } }) });
  });
  dispatch(portfoliosArrived(portfolioOf('p', { portfolioSettings: { colorArray: ['#fff'] } })));
  await dispatch(updatePortfolioCoinWatchSort({ portfolioId: 'p', sortType: 'HOLDINGS' }));
  expect(addresses[0]).toMatch(/\/portfolios\/p\?sort=HOLDINGS%3ADESCENDING$/);
  await dispatch(patchPortfolio({ portfolioId: 'p', name: 'New' }));
  expect(selectPortfolioSortByIdThunk(getState())({ portfolioId: 'p' })).toBe('HOLDINGS:DESCENDING');
  expect(getState().portfolios.portfoliosMap.p?.name).toBe('New');
});

test('nothing is sent for a portfolio that is not there or that names another path', async () => {
  let sent = 0;
  const { dispatch } = startApp(async () => {
    sent += 1;
    return answer({});
  });
  for (const portfolioId of ['', '..']) expect((await dispatch(getPortfolio({ portfolioId }))).error).toBe(true);
  expect(sent).toBe(0);
});

test('the display currency goes from the fiat coin through the base coins, in each portfolio for itself', () => {
  const { dispatch, getState } = startApp(offline);
  const defaultBaseCoins = [coinOf('eth'), coinOf('btc')];
  dispatch(portfoliosArrived(portfolioOf('p', { defaultBaseCoins }), portfolioOf('q', { defaultBaseCoins })));
  const shown: (string | undefined)[] = [];
  for (let tap = 0; tap < 4; tap += 1) {
    shown.push(selectPortfolioDisplayCurrencyThunk(getState())()?.id);
    dispatch(cycleSelectedPortfolioDisplayCurrency());
  }
  expect(shown).toEqual(['usd', 'eth', 'btc', 'usd']);
  expect(selectPortfolioDisplayCurrencyThunk(getState())('q')?.id).toBe('usd');
  // A base coin was removed since it was chosen.
  dispatch(portfoliosArrived(portfolioOf('p')));
  expect(selectPortfolioDisplayCurrencyThunk(getState())('p')?.id).toBe('usd');
});

test('transactions stay in order through additions, changes and deletions', () => {
  const { dispatch, getState } = startApp(offline);
  dispatch(portfoliosArrived(portfolioOf('p')));
  const requestParams = { portfolioId: 'p', coinId: 'btc' };
  const transaction = (id: string, date: string) => ({ id, coin: coinOf('btc'), dateTransacted: `2021-${date}` });
  const ids = () => selectTransactionsByCoinIdThunk(getState())({ coinId: 'btc' }).transactions?.map(({ id }) => id);
  const send = (type: string, payload: object) => dispatch({ type, payload: { requestParams, ...payload } });
  expect(ids()).toBeUndefined();

  // Of a coin that the server has struck off its list nothing can be shown.
  const gone = { ...transaction('gone', '02-15'), coin: null };
  const results = [transaction('a', '03-01'), gone, transaction('b', '02-01')];
  dispatch({ type: types.GET_TRANSACTIONS_SUCCESS, payload: { ...requestParams, results, cursor: { next: 'p2' } } });
  send(types.ADD_TRANSACTION_SUCCESS, { portfolioTransaction: transaction('same', '02-01') });
  send(types.ADD_TRANSACTION_SUCCESS, { portfolioTransaction: transaction('old', '01-01') });
  expect(ids()).toEqual(['a', 'same', 'b', 'old']);
  send(types.UPDATE_TRANSACTION_SUCCESS, { portfolioTransaction: transaction('a', '01-15') });
  expect(ids()).toEqual(['same', 'b', 'a', 'old']);
  send(types.DELETE_TRANSACTION_SUCCESS, { requestParams: { ...requestParams, transactionId: 'b' } });
  expect(ids()).toEqual(['same', 'a', 'old']);
  expect(selectTransactionsByCoinIdThunk(getState())({ coinId: 'btc' }).cursor).toEqual({ next: 'p2' });
});

describe('value history', () => {
  test('has one series a currency, newest first, without the newest date and without unpriced coins', () => {
    const held = [
      { coinId: 'btc', quantity: 2 },
      { coinId: 'odd', quantity: 9 },
    ];
    const prices = { 'btc-usd': 100 };
    const history = {
      positions: { '2024-05-01T10:00:00': held, '2024-05-01T12:00:00': held, '2024-05-01T11:00:00': held },
      prices: { '2024-05-01T10:00:00': { prices }, '2024-05-01T11:00:00': { prices: { 'btc-usd': 150 } } },
    };
    const series = getValueSeries(history, portfolioOf('p', { defaultBaseCoins: [coinOf('btc')] }), '1W');
    expect(series).toEqual({
      '1W-usd': [
        { date: '2024-05-01T11:00:00.000Z', value: 300 },
        { date: '2024-05-01T10:00:00.000Z', value: 200 },
      ],
      '1W-btc': [
        { date: '2024-05-01T11:00:00.000Z', value: 2 },
        { date: '2024-05-01T10:00:00.000Z', value: 2 },
      ],
    });
    expect(getValueSeries({ positions: {}, prices: {} }, portfolioOf('p'), '1W')).toBeUndefined();
    expect(getValueSeries({ positions: null, prices: null }, portfolioOf('p'), '1W')).toBeUndefined();
    const withoutBases = portfolioOf('p', { defaultBaseCoins: null as never });
    expect(Object.keys(getValueSeries(history, withoutBases, '1W') ?? {})).toEqual(['1W-usd']);
  });

  test.each([
    [{ timeFrame: '1W' }, '?resolutionSeconds=7200&limit=84'],
    [{ timeFrame: '3M' }, '?resolutionSeconds=86400&limit=90'],
    [{ timeFrame: 'ALL', allTime: true }, '?allTime=true'],
  ] as const)('of %o is asked for by %s', async (query, expected) => {
    let asked = '';
    const { dispatch, getState } = startApp(async (address) => {
      asked = address;
      const day = (date: string, quantity: number) => [date, [{ coinId: 'usd', quantity }]];
      const positions = Object.fromEntries([day('01', 0), day('02', 150), day('03', 170), day('04', 1)]);
      return answer({ positions, prices: { '01': {} } });
    });
    dispatch(portfoliosArrived(portfolioOf('p')));
    await dispatch(getHistoricalPortfolioValues({ portfolioId: 'p', ...query }));
    expect(asked.slice(asked.indexOf('?'))).toBe(expected);
    expect(selectEarliestPortfolioValueForTimeFrameThunk(getState())({ timeFrame: query.timeFrame })).toBe(150);
  });
});

test('what was loading when the app ended is not loading after the restart', () => {
  const { dispatch, getState } = startApp(offline);
  const portfolios = { ...getState().portfolios, isLoading: true, portfolioIds: ['p'] };
  dispatch({ type: REHYDRATE, key: 'root', payload: { portfolios } });
  expect(getState().portfolios).toMatchObject({ isLoading: false, portfolioIds: ['p'] });
});
