import { expect, test } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { coinOf } from '../../track/coinWatches/testing.ts';
import { clearSearchResults, getCoinsByOffset, loadMoreResults, searchCoins } from './actions.ts';
import { selectCoinSearchMarkets, selectCoinSearchMarketsResults, selectIsLoading } from './selectors.ts';
import { getUpdatedSearchCoinsSortParam } from './sort.ts';

const pageOf = (next: string | undefined, ...ids: string[]) => ({
  results: ids.map((id) => coinOf(id)),
  cursor: next ? { next, hasMore: true } : undefined,
});

test.each([
  [undefined, undefined],
  ['NAME:DESC', 'NAME:DESC'],
  ['RANK:ASC', 'RANK:ASC,NAME:ASC'],
])('the sort %s is sent as %s', (sort, sent) => {
  expect(getUpdatedSearchCoinsSortParam(sort)).toBe(sent);
});

test('a search replaces its place, and pages follow with its own term', async () => {
  const queries: object[] = [];
  const pages = [pageOf('p2', 'btc', 'bch'), pageOf(undefined, 'bsv')];
  const { dispatch, getState } = startApp(async (address) => {
    queries.push(Object.fromEntries(new URL(address).searchParams));
    return answer(pages.shift());
  });
  await dispatch(searchCoins({ location: 'markets', searchTerm: 'b', minVolume24h: null, sort: 'RANK:ASC' }));
  await dispatch(loadMoreResults({ location: 'markets', minVolume24h: 50000 }));
  expect(queries).toEqual([
    { minVolume24h: '', searchTerm: 'b', sort: 'RANK:ASC,NAME:ASC' },
    { cursor: 'p2', minVolume24h: '50000', searchTerm: 'b' },
  ]);
  expect(selectCoinSearchMarkets(getState())).toMatchObject({
    searchTerm: 'b',
    cursor: {},
    results: [{ id: 'btc' }, { id: 'bch' }, { id: 'bsv' }],
  });
});

test.each([
  ['searched anew', () => searchCoins({ location: 'markets', searchTerm: 'b' }), ['btc']],
  ['cleared', () => clearSearchResults('markets'), []],
])('a page is dropped when its list was %s meanwhile, its coins are kept', async (_name, meanwhile, expected) => {
  let deliver = (_: Response) => {};
  const { dispatch, getState } = startApp((address) =>
    address.includes('cursor=')
      ? new Promise((resolve) => {
          deliver = resolve;
        })
      : Promise.resolve(answer(pageOf('p2', 'btc'))),
  );
  await dispatch(searchCoins({ location: 'markets', searchTerm: 'b' }));
  const page = dispatch(loadMoreResults({ location: 'markets' }));
  await new Promise((resolve) => setTimeout(resolve));
  await dispatch(meanwhile() as ReturnType<typeof searchCoins>);
  deliver(answer(pageOf('p3', 'late')));
  await page;
  expect(selectCoinSearchMarketsResults(getState()).map(({ id }) => id)).toEqual(expected);
  expect(selectIsLoading(getState())).toBe(false);
  expect(getState().coins.coinsMap.late).toBeDefined();
});

test('pages by offset count on', async () => {
  const { dispatch, getState } = startApp(async (address) => {
    const count = address.includes('start=100') ? 20 : 50;
    return answer({ results: Array.from({ length: count }, (_, index) => coinOf(`c${index}`)), totalCount: 120 });
  });
  await dispatch(getCoinsByOffset({}));
  expect(getState().coinSearch.generic.cursor).toEqual({ next: 50, hasMore: true, totalCount: 120 });
  await dispatch(getCoinsByOffset({ start: 100 }));
  expect(getState().coinSearch.generic.cursor).toEqual({ next: 120, hasMore: false, totalCount: 120 });
  expect(getState().coinSearch.generic.results).toHaveLength(70);
});
