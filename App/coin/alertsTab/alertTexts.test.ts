import { expect, test } from 'vitest';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { getPriceChangeText } from './alertTexts.ts';

test.each([
  [900, '5% in the last 15 minutes'],
  [3600, '5% in the last hour'],
  [86_400, '5% in the last day'],
  [7200, '5% in the last 2 hours'],
])('a change within %i seconds', (changeDurationInSeconds, text) => {
  const condition = { type: 'PriceChangeAlertCondition', changePercentage: 5, changeDurationInSeconds } as const;
  expect(getPriceChangeText(condition, LocaleManager.getLocaleState())).toBe(text);
});
