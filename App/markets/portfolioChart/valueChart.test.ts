import { expect, test } from 'vitest';
import { dateLabelFormat, findExtremes, valueRange } from './valueChart.ts';

const now = Date.parse('2026-03-05T12:00:00Z');
const daysAgo = (days: number, value = 1) => ({ date: new Date(now - days * 86_400_000).toISOString(), value });

test.each([
  ['ALL', 2, 'HH:mm'],
  ['ALL', 100, 'MMM DD'],
  ['ALL', 400, 'MMM YYYY'],
  ['1W', 400, 'MMM DD'],
] as const)('%s with a history of %i days is labelled %s', (timeFrame, days, format) => {
  expect(dateLabelFormat(timeFrame, daysAgo(days), now)).toBe(format);
});
test('an empty history is labelled by month', () => expect(dateLabelFormat('ALL', undefined, now)).toBe('MMM YYYY'));

test('of equal values the newer one is marked', () => {
  const points = [daysAgo(0, 3), daysAgo(1, 5), daysAgo(2, 5), daysAgo(3, 3)];
  expect(findExtremes(points)).toEqual({ highest: points[1], lowest: points[0] });
});

test.each([
  [500, 0, 510, -50],
  [100, 50, 102, 45],
  [-10, -20, -9.8, -22],
  [0, 0, 0, -0],
])('values up to %i and down to %i', (highest, lowest, yMax, yMin) => {
  expect(valueRange(highest, lowest)).toEqual({ yMax, yMin });
});
