/*
 * Checks the wording of a poll's remaining time, singular and plural, and after its end.
 */
import { expect, test } from 'vitest';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { getTimeLeft } from './timeLeft.ts';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

// Minutes beyond whole hours are dropped: 2 days and 30 minutes have no hours to name.
test.each([
  [2 * DAY + 30 * MINUTE, '2 days left'],
  [DAY + 5 * HOUR, '1 day, 5 hours left'],
  [3 * DAY + HOUR, '3 days, 1 hour left'],
  [5 * HOUR, '5 hours left'],
  [-1, 'Final results'],
])('%d ms before its end, a poll says "%s"', (left, text) => {
  const now = Date.now();
  expect(getTimeLeft(now + left, now, LocaleManager.getLocaleState())).toBe(text);
});
