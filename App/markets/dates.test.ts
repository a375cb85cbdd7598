import { expect, test } from 'vitest';
import { normalizeIsoDate } from './dates.ts';

test.each([
  ['', ''],
  [undefined, undefined],
  ['2021-03-04T10:20:30Z', '2021-03-04T10:20:30Z'],
  ['2021-03-04', '2021-03-04T00:00:00.000Z'],
  ['2021-03-04T10', '2021-03-04T10:00:00.000Z'],
  ['2021-03-04T10:20', '2021-03-04T10:20:00.000Z'],
  ['2021-03-04T10:20:30', '2021-03-04T10:20:30.000Z'],
  ['2021-03-04T10:20:30.5', '2021-03-04T10:20:30.5Z'],
])('%s is %s in full', (date, full) => {
  expect(normalizeIsoDate(date)).toBe(full);
});
