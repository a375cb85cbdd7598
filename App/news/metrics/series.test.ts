import { expect, test } from 'vitest';
import { convertPeriodicCountsToRunningTotal, HOUR_IN_MS, padSparseDataArray } from './series.ts';

const day = (date: number, count: number) => ({ count, date: `2024-03-0${date}T00:00:00` });
const counts = (points: { count: number }[]) => points.map(({ count }) => count);

test('fills the days in which nothing happened, forwards and backwards', () => {
  expect(counts(padSparseDataArray([day(1, 5), day(4, 8)]))).toEqual([5, 5, 5, 8]);
  expect(counts(padSparseDataArray([day(4, 8), day(1, 5)]))).toEqual([8, 5, 5, 5]);
  expect(counts(padSparseDataArray([day(1, 5), day(4, 8)], { padWithOldestValue: false }))).toEqual([5, 0, 0, 8]);
});

test('puts missing hours in front', () => {
  const padded = padSparseDataArray([day(1, 5)], {
    isSortedAscending: true,
    padInterval: HOUR_IN_MS,
    padToMinLength: 3,
    padWithOldestValue: false,
  });
  expect(padded.map(({ count, timestamp }) => [count, new Date(timestamp ?? 0).toISOString()])).toEqual([
    [0, '2024-02-29T22:00:00.000Z'],
    [0, '2024-02-29T23:00:00.000Z'],
    [5, '2024-03-01T00:00:00.000Z'],
  ]);
});

test('running totals end at the known value', () => {
  expect(counts(convertPeriodicCountsToRunningTotal([day(1, 1), day(2, 2), day(3, 3)], { endingValue: 10 }))).toEqual([
    5, 7, 10,
  ]);
});
