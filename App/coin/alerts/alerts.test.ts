import { expect, test } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { coinOf, portfolioOf, portfoliosArrived, pricesArrived } from '../../track/coinWatches/testing.ts';
import {
  clearAlertsByCoin,
  createAlert,
  deleteAlert,
  getAlertsByCoin,
  getCurrentPrice,
  getPortfolioAlerts,
  pauseAlert,
} from './actions.ts';
import { isActiveAlert } from './rules.ts';
import {
  selectAlertIdsByCoinAndBaseThunk,
  selectAlertIdsThunk,
  selectCustomAlertsByCoinAndBaseThunk,
  selectHasActiveAlertByCoinAndBaseThunk,
  selectPercentageAlertsByCoinAndBaseThunk,
} from './selectors.ts';
import type { Alert, AlertConditionType } from './types.ts';

const alertOf = (id: string, coinId: string, baseId = 'usd', fields: Partial<Alert> = {}): Alert => ({
  id,
  coin: coinOf(coinId),
  base: coinOf(baseId),
  portfolioId: 'p',
  persistent: false,
  paused: false,
  triggered: false,
  dateCreated: '2024-05-01T12:00:00',
  triggerCondition: { type: 'GreaterThanAlertCondition', thresholdPrice: 5 },
  ...fields,
});

test.each([
  [{ persistent: true, triggered: true }, true],
  [{ persistent: false, triggered: true }, false],
  [{ persistent: false, triggered: false }, true],
  [{ persistent: true, paused: true }, false],
])('whether an alert with %o can fire', (fields, active) => {
  expect(isActiveAlert({ alert: alertOf('a', 'btc', 'usd', fields) })).toBe(active);
});

test('the alerts of a coin are merged, follow their pair, and go with the coin alone', async () => {
  let results: Alert[] = [];
  const { dispatch, getState } = startApp(async () => answer({ results, cursor: { next: 'p2' } }));
  dispatch(portfoliosArrived(portfolioOf('p')));
  const idsOf = (coinId: string, baseCoinId?: string) =>
    selectAlertIdsByCoinAndBaseThunk(getState())({ coinId, baseCoinId });

  results = [
    alertOf('a', '1'),
    alertOf('b', '1', 'eur'),
    alertOf('c', '10'),
    alertOf('d', '1', 'usd', { exchange: { id: 'x' } }),
  ];
  await dispatch(getPortfolioAlerts({ portfolioId: 'p' }));
  expect(idsOf('1', 'usd')).toEqual(['a', 'd']);
  expect(idsOf('1')).toEqual(['a', 'd', 'b']);

  results = [alertOf('a', '1', 'eur'), alertOf('e', '1', 'eur')];
  for (let time = 0; time < 2; time += 1) {
    await dispatch(getAlertsByCoin({ portfolioId: 'p', coinId: '1' }));
    expect(idsOf('1', 'usd')).toEqual(['d']);
    expect(idsOf('1', 'eur')).toEqual(['b', 'a', 'e']);
    expect(selectAlertIdsThunk(getState())()).toEqual(['a', 'b', 'c', 'd', 'e']);
  }

  // The others went with their watch.
  results = [alertOf('c', '10'), alertOf('b', '1', 'eur')];
  await dispatch(getPortfolioAlerts({ portfolioId: 'p' }));
  expect(selectAlertIdsThunk(getState())()).toEqual(['c', 'b']);

  dispatch(clearAlertsByCoin({ portfolioId: 'p', coinId: '1' }));
  expect(getState().alerts.byPortfolioId.p).toEqual({
    alertIds: ['c'],
    alertsMap: { c: alertOf('c', '10') },
    alertIdsByCoinPair: { '10-usd': ['c'] },
    cursor: {},
    isKnown: true,
  });
});

test('an alert is made, paused and deleted', async () => {
  const asked: string[] = [];
  const { dispatch, getState } = startApp(async (address, { method }) => {
    asked.push(`${method} ${address.slice(address.indexOf('/portfolios'))}`);
    const paused = address.includes('/pause');
    return method === 'DELETE' ? answer(undefined, 204) : answer({ alert: alertOf('a', 'btc', 'usd', { paused }) });
  });
  dispatch(portfoliosArrived(portfolioOf('p')));
  const pair = { coinId: 'btc', baseCoinId: 'usd' };
  const hasActive = () => selectHasActiveAlertByCoinAndBaseThunk(getState())(pair);
  await dispatch(
    createAlert({ ...pair, portfolioId: 'p', exchangeId: '', frequency: 'ONE_TIME', target: 5, type: 'PRICE_CHANGE' }),
  );
  expect(hasActive()).toBe(true);
  await dispatch(pauseAlert({ alertId: 'a', portfolioId: 'p', status: true }));
  expect(hasActive()).toBe(false);
  await dispatch(deleteAlert({ alertId: 'a', portfolioId: 'p' }));
  expect(getState().alerts.byPortfolioId.p).toMatchObject({
    alertIds: [],
    alertsMap: {},
    alertIdsByCoinPair: { 'btc-usd': [] },
  });
  expect(asked).toEqual([
    'POST /portfolios/p/alerts?baseCoinId=usd&coinId=btc&exchangeId=&frequency=ONE_TIME&target=5&type=PRICE_CHANGE',
    'PUT /portfolios/p/alerts/a/pause?status=true',
    'DELETE /portfolios/p/alerts/a',
  ]);
});

test('whether an alert waits for a rise is told by the price of now, or else by the one that is held', async () => {
  const server = { status: 200, price: 60000 };
  const { dispatch } = startApp(async () => answer(pricesArrived({ 'btc-usd': server.price }).payload, server.status));
  dispatch(pricesArrived({ 'btc-usd': 50000 }));
  const ask = () => dispatch(getCurrentPrice({ coinId: 'btc', baseCoinId: 'usd' }));
  expect(await ask()).toBe(60000);
  server.status = 500;
  expect(await ask()).toBe(60000);
});

test('target alerts and price-change alerts are told apart; others are in neither list', async () => {
  const ofType = (id: string, type: AlertConditionType) => alertOf(id, 'btc', 'usd', { triggerCondition: { type } });
  const results = [
    ofType('up', 'GreaterThanAlertCondition'),
    ofType('down', 'LessThanAlertCondition'),
    ofType('change', 'PriceChangeAlertCondition'),
    ofType('worth', 'ValueChangeAlertCondition'),
    { ...ofType('gone', 'GreaterThanAlertCondition'), coin: null },
    { ...ofType('unpriced', 'GreaterThanAlertCondition'), base: null },
  ];
  const { dispatch, getState } = startApp(async () => answer({ results }));
  dispatch(portfoliosArrived(portfolioOf('p')));
  await dispatch(getPortfolioAlerts({ portfolioId: 'p' }));
  const ids = (alerts: Alert[]) => alerts.map(({ id }) => id);
  expect(ids(selectCustomAlertsByCoinAndBaseThunk(getState())({ coinId: 'btc' }))).toEqual(['up', 'down']);
  expect(ids(selectPercentageAlertsByCoinAndBaseThunk(getState())({ coinId: 'btc' }))).toEqual(['change']);

  dispatch(portfoliosArrived(portfolioOf('q')));
  expect(getState().alerts.byPortfolioId).toEqual({
    q: { alertIds: [], alertsMap: {}, alertIdsByCoinPair: {}, cursor: {} },
  });
});
