/*
 * Walks one user's path through a store started on a sandbox: actions are dispatched in place of
 * taps, and selectors read the outcome back. The steps build on one another, so their order
 * matters. The portfolio created first is the selected one that later selectors read, and the coin
 * found by the search feeds the watch, the trade, the alert and the candles. After that the price
 * is moved by hand, and the test ends by closing the feed's socket.
 */
import { expect, test, vi } from 'vitest';
import { createAlert, getPortfolioAlerts } from '../../coin/alerts/actions.ts';
import { selectHasActiveAlertByCoinAndBaseThunk } from '../../coin/alerts/selectors.ts';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getCandles } from '../../markets/candles/actions.ts';
import { candleCountMapV2, candleSizeMinutesMapV2 } from '../../markets/candles/constants.ts';
import { selectAggregatedCandleThunk, selectCandlesThunk } from '../../markets/candles/selectors.ts';
import { searchCoins } from '../../markets/coinSearch/actions.ts';
import { selectCoinSearchModalResults } from '../../markets/coinSearch/selectors.ts';
import { subscribeToCoinPairs } from '../../markets/feed/actions.ts';
import { selectSocket } from '../../markets/feed/selectors.ts';
import { createCoinWatch, getCoinWatches } from '../coinWatches/actions.ts';
import { selectSortedCoinWatches } from '../coinWatches/selectors.ts';
import { syncExchangeTransactions } from '../connections/actions.ts';
import { addTransaction, createPortfolio, getHistoricalPortfolioValues, getTransactions } from './actions.ts';
import {
  selectPortfolioValuesForTimeFrameThunk,
  selectSelectedPortfolioId,
  selectTransactionsByCoinIdThunk,
} from './selectors.ts';
import { selectTotalValueThunk } from './value.ts';

test('a first portfolio: a coin is found, watched and bought, and its worth follows the market', async () => {
  const { dispatch, getState, sandbox } = await startWithSandbox();

  await dispatch(createPortfolio({ name: 'Savings', defaultFiatCoinId: 'usd' }));
  const portfolioId = selectSelectedPortfolioId(getState());
  await dispatch(searchCoins({ location: 'modal', searchTerm: 'btc' }));
  // A search without results gives an empty id instead of throwing here, so the failure would
  // first show in the steps below.
  const coinId = selectCoinSearchModalResults(getState())[0]?.id ?? '';
  await dispatch(createCoinWatch({ coinId }));
  const trade = { coinId, baseCoinId: 'usd', quantity: 2, price: 60000, transactionType: 'BUY' };
  await dispatch(addTransaction({ portfolioId, ...trade, dateTransacted: '2024-01-01T00:00:00.000Z' }));
  await dispatch(getCoinWatches());
  await dispatch(getTransactions({ portfolioId, coinId }));
  expect(selectTransactionsByCoinIdThunk(getState())({ coinId }).transactions).toHaveLength(1);
  expect(selectSortedCoinWatches(getState())).toMatchObject([{ _quantity: 2, _displayPriceCurrent: 67412.38 }]);
  // Two coins at 67412.38 make 134824.76; the 60000 paid for each plays no part in the worth.
  expect(selectTotalValueThunk(getState())(portfolioId)).toBe(134824.76);

  await dispatch(getHistoricalPortfolioValues({ portfolioId, timeFrame: '1D' }));
  // The series comes newest first, so its first point is the latest. The selector takes no
  // portfolio id and reads the selected portfolio.
  const [latest] = selectPortfolioValuesForTimeFrameThunk(getState())({ timeFrame: '1D' });
  expect(latest?.value).toBeGreaterThan(120000);

  const pair = { coinId, baseCoinId: 'usd' };
  // The target lies far above both prices used in this test, 67412.38 and 70000.
  const fields = { exchangeId: '', frequency: 'ONE_TIME', target: 1e6, type: 'GREATER_THAN_THRESHOLD' } as const;
  await dispatch(createAlert({ ...pair, ...fields, portfolioId }));
  await dispatch(getPortfolioAlerts({ portfolioId }));
  expect(selectHasActiveAlertByCoinAndBaseThunk(getState())(pair)).toBe(true);

  const series = { ...pair, candleSizeMinutes: candleSizeMinutesMapV2['1D'] };
  await dispatch(getCandles({ ...series, limit: 100 }));
  expect(selectCandlesThunk(getState())(series)).toHaveLength(100);
  await dispatch(subscribeToCoinPairs(['btc-usd']));
  await vi.waitFor(() => {
    // Set inside the retried callback, the price is sent again until the total has followed: 2
    // coins at 70000 make 140000. Sent just once, it could come before the feed listens.
    sandbox.setPrice('btc', 70000);
    expect(selectTotalValueThunk(getState())(portfolioId)).toBe(140000);
  });
  const today = selectAggregatedCandleThunk(getState())({ ...series, end: candleCountMapV2['1D'] });
  expect(today).toMatchObject({ close: 70000, high: 70000 });

  const credentials = { API_KEY: 'key', API_SECRET: 'secret' };
  const [connectionId, connectionName] = ['5', 'Mine'];
  const sync = { connectionId, connectionName, credentials, exchangeId: 'kraken', portfolioId };
  await dispatch(syncExchangeTransactions({ ...sync, importPastTransactions: true }));
  expect(getState().exchangeIntegrations.connections['5']?.portfolioIds).toEqual([portfolioId]);
  // The state is polled until it holds no socket, so that the test does not end with the feed
  // still connected.
  (await selectSocket(getState()))?.close();
  await vi.waitFor(() => expect(selectSocket(getState())).toBeNull());
});
