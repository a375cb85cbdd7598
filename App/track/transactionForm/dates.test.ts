import { expect, it } from 'vitest';
import { DATE_TIME_MODES, mergePicked, toServerDate, toTime } from './dates.ts';

const { DATE, TIME } = DATE_TIME_MODES;

it.each([
  ['a day, and not the time', new Date(2026, 0, 31, 22, 15, 30, 5), DATE, new Date(2026, 1, 28, 22, 15, 30, 5)],
  ['a leap day', new Date(2025, 2, 31, 1, 2, 3), DATE, new Date(2026, 1, 28, 1, 2, 3)],
  ['a time, and not the day', new Date(2026, 0, 31, 22, 15, 30, 5), TIME, new Date(2026, 0, 31, 9, 40, 30, 5)],
])('takes over %s', (_name, held, mode, expected) =>
  expect(mergePicked(held, new Date(2026, 1, 28, 9, 40, 59, 999), mode)).toEqual(expected),
);

it('reads the times of the server as UTC, whether it says so or not', () => {
  for (const date of ['2026-03-05T10:20:30.400', '2026-03-05T10:20:30.400Z'])
    expect(toServerDate(toTime(date))).toBe('2026-03-05T10:20:30.400Z');
});
