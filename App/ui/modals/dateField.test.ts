/*
 * Checks both directions between a `Date` and a field's text, with one fixed local date.
 */
import { expect, test } from 'vitest';
import { fromField, toField } from './dateField.ts';

/**
 * Months count from 0, so this is 29 February 2024, 18:05, a leap day.
 */
const before = new Date(2024, 1, 29, 18, 5);

test('a date field shows local time, and leaves alone what it does not ask for', () => {
  expect((['date', 'time', 'datetime'] as const).map((mode) => toField(before, mode))).toEqual([
    '2024-02-29',
    '18:05',
    '2024-02-29T18:05',
  ]);
  // The field gives only the day; 18:05 comes from `before`.
  expect(fromField('2025-03-01', 'date', before)).toEqual(new Date(2025, 2, 1, 18, 5));
  expect(fromField('07:30', 'time', before)).toEqual(new Date(2024, 1, 29, 7, 30));
  expect(fromField('', 'date', before)).toBeUndefined();
});
