import { expect, test } from 'vitest';
import { coinOf } from '../../track/coinWatches/testing.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import type { Alert } from '../alerts/types.ts';
import { getAlertLabel, getPriceChangeText } from './alertTexts.ts';

test.each([
  [900, '5% in the last 15 minutes'],
  [3600, '5% in the last hour'],
  [86_400, '5% in the last day'],
  [7200, '5% in the last 2 hours'],
])('a change within %i seconds', (changeDurationInSeconds, text) => {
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
