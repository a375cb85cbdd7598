import { expect, test } from 'vitest';
import { coinOf } from '../../track/coinWatches/testing.ts';
import { MODE_TYPES } from '../../track/transactionForm/types.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import type { Alert } from '../alerts/types.ts';
import { type AlertValues, getAlertFields, getEditParams, getInitialAlert, writeTargetPrice } from './fields.ts';
import { ALERT_TABS } from './types.ts';

const inRegion = (deviceLanguage: string, deviceCountry: string) => {
  LocaleManager.singleton.setDeviceLocale({ deviceLanguage, deviceCountry });
  return LocaleManager.getLocaleState();
};
const values: AlertValues = {
  baseCoinId: 'usd',
  exchangeId: '',
  price: '70000.5',
  changePercentage: '2.5',
  frequency: 'ONE_TIME',
  timeRange: '6_HOURS',
};
const { TARGET_PRICE, PRICE_CHANGE } = ALERT_TABS;

test.each([
  ['above the current price', {}, TARGET_PRICE, 60000, { type: 'GREATER_THAN_THRESHOLD', target: 70000.5 }],
  ['at the current price', {}, TARGET_PRICE, 70000.5, { type: 'GREATER_THAN_THRESHOLD' }],
  ['below it', {}, TARGET_PRICE, 80000, { type: 'LESS_THAN_THRESHOLD', frequency: 'ONE_TIME' }],
  ['no price known', {}, TARGET_PRICE, undefined, { type: 'LESS_THAN_THRESHOLD' }],
  ['every time', { frequency: 'EVERY_TIME' }, TARGET_PRICE, 1, { frequency: 'PERSISTENT', exchangeId: '' }],
  [
    'a price change, whatever the other page says',
    {},
    PRICE_CHANGE,
    1,
    { type: 'PRICE_CHANGE', target: 2.5, frequency: 'PERSISTENT', changeDuration: 21600 },
  ],
] as const)('what is sent: %s', (_name, changes, tab, currentPrice, expected) => {
  const fields = getAlertFields({ ...values, ...changes }, { tab, currentPrice }, inRegion('en', 'US'));
  expect(fields).toMatchObject(expected);
  expect('changeDuration' in fields).toBe(tab === PRICE_CHANGE);
});

test('a stored alert comes back as it was, in a German region, too', () => {
  const german = inRegion('de', 'DE');
  const alertOf = (triggerCondition: Alert['triggerCondition']): Alert => ({
    id: 'a',
    coin: coinOf('btc'),
    base: coinOf('eur'),
    portfolioId: 'p',
    persistent: true,
    paused: true,
    triggered: false,
    dateCreated: '2026-01-01T00:00:00',
    triggerCondition,
  });
  const reopen = (triggerCondition: Alert['triggerCondition']) => {
    const params = getEditParams(alertOf(triggerCondition), german);
    const form = getInitialAlert(params, 'usd', german);
    return { form, fields: getAlertFields(form, { tab: params.initialTabIndex ?? 0, currentPrice: 1 }, german) };
  };

  const target = reopen({ type: 'GreaterThanAlertCondition', thresholdPrice: 1234.5 });
  expect(target.form.price).toBe('1234,5');
  expect(target.fields).toEqual({
    baseCoinId: 'eur',
    exchangeId: '',
    type: 'GREATER_THAN_THRESHOLD',
    target: 1234.5,
    frequency: 'PERSISTENT',
  });
  const change = reopen({ type: 'PriceChangeAlertCondition', changePercentage: 2.5, changeDurationInSeconds: 3600 });
  expect(change.form).toMatchObject({ price: undefined, changePercentage: '2,5', timeRange: '1_HOUR' });
  expect(change.fields).toMatchObject({ type: 'PRICE_CHANGE', target: 2.5, changeDuration: 3600 });
});

test('a new alert begins at 5% in 15 minutes, in the currency of the portfolio', () => {
  const form = getInitialAlert({ mode: MODE_TYPES.CREATE, coinId: 'btc', baseCoinId: '' }, 'eur', inRegion('en', 'US'));
  expect(form).toMatchObject({ baseCoinId: 'eur', price: undefined, changePercentage: '5', timeRange: '15_MINUTES' });
});

test.each([
  [67412.384, true, '67412.38'],
  [0.000000123456789, false, '0.000000123456789'],
  [undefined, true, ''],
])('a price of %s can be typed over', (price, isFiat, expected) => {
  expect(writeTargetPrice(price, isFiat, inRegion('en', 'US'))).toBe(expected);
});
