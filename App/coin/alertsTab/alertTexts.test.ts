import { afterEach, expect, test } from 'vitest';
import { coinOf } from '../../track/coinWatches/testing.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import type { Alert } from '../alerts/types.ts';
import { getAlertLabel, getPriceChangeText } from './alertTexts.ts';

afterEach(() => LocaleManager.setAppLanguage('en'));

test.each([
  ['en', 900, '5% in the last 15 minutes'],
  ['en', 3600, '5% in the last hour'],
  ['en', 86_400, '5% in the last day'],
  ['en', 7200, '5% in the last 2 hours'],
  ['de', 3600, '5\u00a0% innerhalb der letzten Stunde'],
  ['es', 3600, '5% en 1 hora'],
])('in "%s", a change within %i seconds', async (language, changeDurationInSeconds, text) => {
  await LocaleManager.setAppLanguage(language);
  const condition = { type: 'PriceChangeAlertCondition', changePercentage: 5, changeDurationInSeconds } as const;
  expect(getPriceChangeText(condition, LocaleManager.getLocaleState())).toBe(text);
});

test('alerts in won can be told apart', () => {
  const labelOf = (thresholdPrice: number) => {
    const alert = { coin: coinOf('btc'), base: coinOf('krw'), triggerCondition: { thresholdPrice } } as Alert;
    return getAlertLabel(alert, LocaleManager.getLocaleState());
  };
  expect(labelOf(91_005_000)).toContain('91,005,000');
});
