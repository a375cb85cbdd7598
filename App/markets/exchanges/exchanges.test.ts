import { expect, test } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { coinOf } from '../../track/coinWatches/testing.ts';
import { fetchAllExchangeCoinPairs, getExchangeIntegrationDetails, getExchanges, searchCoinPairs } from './actions.ts';
import {
  selectDoesExchangeHaveCoinPairThunk,
  selectExchangeSelectorResults,
  selectThunkGetExchangePairBaseIds,
  selectTradeEnabledExchangeIds,
} from './selectors.ts';
import type { ExchangesQuery } from './types.ts';

const pairOf = (coinId: string, baseCoinId: string, exchangeId: string) => ({
  id: `${coinId}${baseCoinId}${exchangeId}`,
  coin: coinOf(coinId),
  baseCoin: coinOf(baseCoinId),
  exchange: { id: exchangeId },
});

test.each<[string, ExchangesQuery, string[]]>([
  ['the next page is added', { searchTerm: 'a', cursor: 'p2' }, ['e0', 'e1']],
  ['a refresh replaces', { searchTerm: 'a' }, ['e1']],
  ['another term replaces', { searchTerm: 'b', cursor: 'p2' }, ['e1']],
  ['another coin replaces', { searchTerm: 'a', coinId: 'btc', cursor: 'p2' }, ['e1']],
])('exchange picker: %s', async (_name, query, expected) => {
  let count = 0;
  const { dispatch, getState } = startApp(async () =>
    answer({ results: [{ id: `e${count++}` }], cursor: { next: 'p2', hasMore: true } }),
  );
  await dispatch(getExchanges({ searchTerm: 'a' }));
  await dispatch(getExchanges(query));
  expect(selectExchangeSelectorResults(getState()).map(({ id }) => id)).toEqual(expected);
});

test('every exchange is asked for without the coin, and says nothing about it', async () => {
  const addresses: string[] = [];
  const { dispatch, getState } = startApp(async (address) => {
    addresses.push(address);
    return answer({ results: [{ id: 'x' }] });
  });
  await dispatch(getExchanges({ coinId: 'btc', allExchanges: true }));
  expect(getState().exchanges.exchangeIdsByCoinId).toEqual({});
  await dispatch(getExchanges({ coinId: 'btc', baseCoinId: 'usd' }));
  expect(addresses.map((address) => address.includes('coinIds'))).toEqual([false, true]);
  expect(getState().exchanges.exchangeIdsByCoinId).toEqual({ btc: ['x'], 'btc-usd': ['x'] });
  expect(selectThunkGetExchangePairBaseIds(getState())({ coinId: 'btc', exchangeId: 'x' })).toEqual(['usd']);
  expect(selectThunkGetExchangePairBaseIds(getState())({ coinId: 'btc' })).toEqual([]);
});

test('all pairs of an exchange come page by page, until one fails', async () => {
  const cursors: (string | null)[] = [];
  const { dispatch, getState } = startApp(async (address) => {
    const cursor = new URL(address).searchParams.get('cursor');
    cursors.push(cursor);
    if (cursor === 'p3') return answer({}, 500);
    const pair = cursor ? pairOf('btc', 'eur', 'x') : pairOf('btc', 'usd', 'x');
    const gone = { ...pairOf('btc', 'gone', 'x'), baseCoin: null };
    return answer({ results: [gone, pair], cursor: { next: cursor ? 'p3' : 'p2', hasMore: true } });
  });
  const outcome = await dispatch(fetchAllExchangeCoinPairs({ coinId: 'btc', exchangeId: 'x' }));
  expect(outcome.error).toBe(true);
  expect(cursors).toEqual([null, 'p2', 'p3']);
  expect(selectThunkGetExchangePairBaseIds(getState())({ coinId: 'btc', exchangeId: 'x' })).toEqual(['usd', 'eur']);
  expect(getState().exchanges.exchangeIdsByCoinId).toEqual({ btc: ['x'], usd: ['x'], eur: ['x'] });
});

test('a search tells which exchanges have a pair', async () => {
  const { dispatch, getState } = startApp(async () =>
    answer({ results: [{ ...pairOf('btc', 'usd', 'gone'), exchange: null }, pairOf('btc', 'usd', 'y')] }),
  );
  await dispatch(searchCoinPairs({ coinId: 'btc', baseCoinId: 'usd' }));
  const has = selectDoesExchangeHaveCoinPairThunk(getState());
  expect(has({ coinId: 'btc', baseCoinId: 'usd', exchangeId: 'y' })).toBe(true);
  expect(has({ coinId: 'btc', baseCoinId: 'eur', exchangeId: 'y' })).toBe(false);
  expect(getState().exchanges.exchangeIdsByCoinId.btc).toBeUndefined();
});

test('orders can be placed where a connection offers order types and the exchange has trading on', async () => {
  const integration = (id: string, tradingEnabled: boolean, ...orderTypes: string[]) => ({
    exchange: { id, tradingEnabled },
    exchangeIntegration: { credentialParameters: [], orderTypes },
  });
  const closed = { ...integration('closed', true, 'MARKET'), exchange: null };
  const results = [closed, integration('yes', true, 'MARKET'), integration('noTypes', true)];
  const { dispatch, getState } = startApp(async () =>
    answer({ results: [...results, integration('off', false, 'LIMIT')], cursor: { next: 'p2' } }),
  );
  await dispatch(getExchangeIntegrationDetails());
  expect(selectTradeEnabledExchangeIds(getState())).toEqual(['yes']);
  await dispatch(getExchangeIntegrationDetails({ coinId: 'btc' }));
  expect(getState().exchanges.supportedExchangeIdsByCoinId.btc).toHaveLength(3);
});
