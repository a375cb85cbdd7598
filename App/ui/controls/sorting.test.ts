/*
 * Checks the index arithmetic behind the sortable list with plain numbers and letters, without
 * drawing anything.
 */
import { expect, test } from 'vitest';
import { landingIndex, placeMove, shiftFor } from './sorting.ts';

test('a carried row lands where it covers more than half of a place, and never outside the list', () => {
  // At a pitch of 60, 29 rounds to place 0 and 31 to place 1; -80 and 900 are held to the ends.
  expect([-80, 0, 29, 31, 95, 900].map((top) => landingIndex(top, 60, 4))).toEqual([0, 0, 0, 1, 2, 3]);
});

test.each([
  ['downwards, the rows in between move up', 1, 3, [0, 0, -60, -60, 0]],
  ['upwards, they move down', 3, 1, [0, 60, 60, 0, 0]],
  ['at rest nothing moves', -1, -1, [0, 0, 0, 0, 0]],
])('%s', (_name, from, to, expected) => {
  expect([0, 1, 2, 3, 4].map((index) => shiftFor(index, from, to, 60) + 0)).toEqual(expected);
});

test.each([
  ['abcd', { fromIndex: 0, toIndex: 2 }],
  ['cabd', { fromIndex: 1, toIndex: 0 }],
  ['bcd', undefined],
  ['abd', undefined],
])('"a" was put on the place of "c" in "abcd", which is "%s" by now', (now, move) => {
  // In "cabd" the keys "a" and "c" stand at 1 and 0, hence that move.
  expect(placeMove({ fromIndex: 0, toIndex: 2 }, [...'abcd'], [...now], String)).toEqual(move);
});
