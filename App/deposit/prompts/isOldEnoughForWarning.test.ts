import { expect, test } from 'vitest';
import { isOldEnoughForWarning } from './isOldEnoughForWarning.ts';

test.each([
  ['1970-06-15', true],
  ['1970-06-16', false],
  ['1969-12-31', true],
  [undefined, false],
  ['unknown', false],
])('born on %s, warned on 15 June 2025: %s', (dateOfBirth, isWarned) => {
  expect(isOldEnoughForWarning(dateOfBirth, new Date(2025, 5, 15))).toBe(isWarned);
});
