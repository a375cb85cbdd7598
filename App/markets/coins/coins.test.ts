import { expect, test } from 'vitest';
import { REHYDRATE } from '../../core/store/persistence.ts';
import { answer, startApp } from '../../core/store/startApp.ts';
import { coinOf, watchOf } from '../../track/coinWatches/testing.ts';
import {
  getCoinById,
  getCoinRelationships,
  getCoinsBySymbols,
  getMessariCoinProfile,
  getNextCoinRelationships,
  subscribeToNotifications,
} from './actions.ts';
import {
  selectCoinBySymbolThunk,
  selectCoinBySymbolUsingMapThunk,
  selectCoinProfileBySymbolThunk,
  selectCoinRelationshipsAsArray,
} from './selectors.ts';

const offline = () => Promise.reject(new Error('offline'));

test('the catalogue keeps the newest record of a coin, whole, and finds either of two with one symbol', async () => {
  const answers = [{ coin: coinOf('1', { symbol: 'GAS', rank: 5 }) }, { coin: coinOf('2', { symbol: 'GAS' }) }];
  const { dispatch, getState } = startApp(async () => answer(answers.shift()));
  await dispatch(getCoinById({ coinId: '1' }));
  await dispatch(getCoinById({ coinId: '2' }));
  expect(selectCoinBySymbolThunk(getState())({ symbol: 'GAS' })?.id).toBe('1');
  expect(selectCoinBySymbolUsingMapThunk(getState())('GAS')?.id).toBe('2');
  expect(selectCoinBySymbolUsingMapThunk(getState())('')).toBeNull();

  answers.push({ coin: { id: '1', symbol: 'GAS' } });
  await dispatch(getCoinById({ coinId: '1' }));
  expect(getState().coins.coinsMap['1']).toEqual({ id: '1', symbol: 'GAS' });
  expect(getState().coins.coinIds).toEqual(['1', '2']);
});

test('after a restart the watched coins and exchanges are known', () => {
  const { dispatch, getState } = startApp(offline);
  const pair = watchOf('eth', { base: coinOf('btc'), exchange: { id: 'x', name: 'X' } });
  const coinWatches = {
    byPortfolioId: { p: { coinWatchIds: [pair.id], coinWatchMap: { [pair.id]: pair }, positions: {} } },
  };
  dispatch({ type: REHYDRATE, key: 'secureRoot', payload: { connections: {} } });
  expect(getState().coins.coinIds).toEqual([]);
  dispatch({ type: REHYDRATE, key: 'root', payload: { coinWatches } });
  expect(getState().coins.coinIds).toEqual(['eth', 'btc']);
  expect(getState().exchanges.exchangeIds).toEqual(['x']);
});

test.each([
  [['BTC', 'ETH'], true],
  [['BTC', 'eth'], false],
  ['BTC', true],
  [[], true],
])('whether %s were all found', async (symbols, found) => {
  const { dispatch } = startApp(async () => answer({ results: [coinOf('btc'), coinOf('eth')] }));
  expect((await dispatch(getCoinsBySymbols({ symbols }))).meta.found).toBe(found);
});

test('the research profile is asked for in lower case, without our token, and found as it was asked for', async () => {
  const asked: [string, RequestInit][] = [];
  const { dispatch, getState } = startApp(async (address, options) => {
    asked.push([address, options]);
    return answer({ data: { name: 'Bitcoin' } });
  });
  await dispatch(getMessariCoinProfile({ messariSymbol: 'BTC' }));
  expect(asked[0]?.[0]).toMatch(/\/api\/v1\/assets\/btc\/profile\?as-plaintext$/);
  expect(asked[0]?.[1].headers).toBeUndefined();
  expect(selectCoinProfileBySymbolThunk(getState())({ messariSymbol: 'BTC' })).toEqual({ name: 'Bitcoin' });
});

test('notification preferences: pages add up, and a toggle changes only a coin that is listed', async () => {
  const relationship = (id: string, pushEnabled: boolean) => ({ coin: coinOf(id), pushEnabled });
  const pages = [
    { results: [relationship('btc', false)], cursor: { next: 'p2', hasMore: true } },
    { results: [relationship('eth', false)], cursor: { hasMore: false } },
  ];
  let sent = 0;
  const { dispatch, getState } = startApp(async (_address, { method }) => {
    sent += 1;
    return answer(method === 'PUT' ? relationship(sent === 3 ? 'btc' : 'sol', true) : pages.shift());
  });
  await dispatch(getNextCoinRelationships());
  expect(sent).toBe(0);
  await dispatch(getCoinRelationships());
  await dispatch(getNextCoinRelationships());
  await dispatch(getNextCoinRelationships());
  expect(sent).toBe(2);
  await dispatch(subscribeToNotifications('btc'));
  await dispatch(subscribeToNotifications('sol'));
  expect(selectCoinRelationshipsAsArray(getState())).toEqual([relationship('btc', true), relationship('eth', false)]);
  expect(Object.keys(getState().coins.singleCoinRelationship)).toEqual(['btc', 'sol']);
});

test('whoever signs in next sees nothing of which posts another follows', async () => {
  const relationship = { coin: coinOf('btc'), pushEnabled: true };
  const { dispatch, getState } = startApp(async () =>
    answer({ ...relationship, results: [relationship], cursor: { next: 'p2', hasMore: true } }),
  );
  await dispatch(getCoinRelationships());
  await dispatch(subscribeToNotifications('btc'));
  dispatch({ type: 'auth/AUTH_LOGIN_SUCCESS', payload: { accessToken: 'next', user: { id: 'next' } } });
  const { coinRelationships, coinRelationshipsCursor, singleCoinRelationship } = getState().coins;
  expect([coinRelationships, coinRelationshipsCursor, singleCoinRelationship]).toEqual([{}, {}, {}]);
});
