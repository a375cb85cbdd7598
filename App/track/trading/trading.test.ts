/*
 * Runs the trading actions against an app store whose requests are answered by a stub, then checks
 * the result through selectors and state. The first test follows orders over two pages and a
 * refresh; the second follows a search for pairs and an order preview. Each test starts its own
 * app, so nothing carries over between them.
 */
import { expect, test } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { coinOf } from '../coinWatches/testing.ts';
import { syncExchangeTransactions } from '../connections/actions.ts';
import { getOrderPreview, getOrders, getTradingCoinPairs } from './actions.ts';
import { selectOrdersByConnectionPairIdThunk, selectOrderTypeSupportedByCoinPairThunk } from './selectors.ts';

const pair = { coinId: 'btc', baseCoinId: 'usd' };
const trade = { coin: coinOf('btc'), baseCoin: coinOf('usd'), exchange: { id: 'x' } };

test('orders come with the stored keys, page by page', async () => {
  const addresses: string[] = [];
  // Numbers the orders, so that the pages can be told apart.
  let count = 0;
  const { dispatch, getState } = startApp(async (address) => {
    addresses.push(address);
    return answer({ results: [{ ...trade, id: `o${count++}`, state: 'OPEN' }], cursor: { next: 'p2' } });
  });
  const connection = { connectionId: '7', connectionName: 'Mine', credentials: { KEY: 'k' }, exchangeId: 'x' };
  // The connection hasn't been synced yet, so there are no keys to ask with and the action ends in
  // an error.
  expect((await dispatch(getOrders({ ...pair, connectionId: '7' }))).error).toBe(true);
  await dispatch(syncExchangeTransactions({ ...connection, portfolioId: 'p' }));
  // The sync is answered by the same stub and may have used up numbers; from here the first page
  // is o0 again.
  count = 0;
  await dispatch(getOrders({ ...pair, connectionId: '7' }));
  await dispatch(getOrders({ ...pair, connectionId: '7', cursor: { next: 'p2' } }));
  // Neither call to getOrders passed the exchange or KEY: both come from the synced connection.
  expect(addresses.at(-1)).toMatch(/\/trading\/btc-usd-x\/orders\?cursor=p2&KEY=k$/);
  const orders = () => selectOrdersByConnectionPairIdThunk(getState())({ ...pair, connectionId: '7' });
  expect(orders()).toEqual([
    { id: 'o0', coinId: 'btc', baseCoinId: 'usd', exchangeId: 'x', state: 'OPEN' },
    { id: 'o1', coinId: 'btc', baseCoinId: 'usd', exchangeId: 'x', state: 'OPEN' },
  ]);
  // Without a cursor the answer replaces the list, so the two orders become one instead of three.
  await dispatch(getOrders({ ...pair, connectionId: '7' }));
  expect(orders()).toHaveLength(1);
});

test('a search adds its bases and leaves the pages alone; the prices of a preview go to the prices', async () => {
  const { dispatch, getState } = startApp(async (address) =>
    answer(
      address.includes('order-preview')
        ? { orderPreview: { total: 5, feeCoin: coinOf('bnb'), coinPriceMatrix: { prices: { 'btc-usd': 9 } } } }
        : { results: [{ ...trade, id: '1', supportedOrderTypes: ['LIMIT'] }], cursor: { next: 'p2' } },
    ),
  );
  await dispatch(getTradingCoinPairs({ coinId: 'btc', searchTerm: 'us' }));
  // The answer did carry a cursor, p2, but it came from a search and isn't kept.
  expect(getState().trading).toMatchObject({
    tradingPairsByCoinId: { btc: ['usd'] },
    tradingPairsCursor: {},
    tradingPairsSearchResults: ['usd'],
  });
  const supports = selectOrderTypeSupportedByCoinPairThunk(getState());
  expect(supports({ ...pair, exchangeId: 'x', orderType: 'MARKET' })).toBe(false);
  // Nothing is stored for exchange y, so MARKET passes there, while x lists LIMIT alone and
  // refuses it.
  expect(supports({ ...pair, exchangeId: 'y', orderType: 'MARKET' })).toBe(true);

  await dispatch(getOrderPreview({ ...pair, credentials: {}, exchangeId: 'x', quantity: 1, side: 'BUY' }));
  expect(getState().trading.orderPreview).toEqual({ total: 5, feeCoin: coinOf('bnb') });
  // The matrix that the slice leaves out must still arrive here, just as the fee coin must reach
  // the coins map.
  expect(getState().prices.prices).toEqual({ 'btc-usd': 9 });
  expect(getState().coins.coinsMap.bnb).toBeDefined();
});
