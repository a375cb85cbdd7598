/*
 * Checks `scaleFontSize` at its limits and for empty input.
 */
import { expect, test } from 'vitest';
import { scaleFontSize } from './scaleFontSize.ts';

// Ten letters in 30 by 10 give √30, about 5.5, which the minimum raises to 10.
test.each<[Parameters<typeof scaleFontSize>, number]>([
  [[100, 20, 'four'], 20],
  [[30, 10, '10 letters', 10, 12], 10],
  [[40, 10, 'four'], 10],
  [[100, 20, ''], 20],
  [[0, 0, 'four'], 20],
])('text in %j is %d points high', (box, size) => {
  expect(scaleFontSize(...box)).toBe(size);
});
