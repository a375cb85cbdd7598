/*
 * Checks that round times stay right on the two days when New York changes its clocks, where
 * calendar and elapsed hours disagree.
 */
import { expect, test } from 'vitest';
import { roundTimes } from './scales.ts';

const clock = (time: number) => new Date(time).toTimeString().slice(0, 5);

// In spring 02:00 does not exist and resolves to 03:00, so the duplicate must be dropped.
test.each([
  ['in spring', '2026-03-08T05:10Z', 24, '04:00 08:00 12:00 16:00 20:00 00:00'],
  ['in spring, hour by hour', '2026-03-08T05:30Z', 5, '01:00 03:00 04:00 05:00 06:00'],
  ['in autumn', '2026-11-01T04:30Z', 24, '04:00 08:00 12:00 16:00 20:00'],
  ['in autumn, in the hour that comes twice', '2026-11-01T06:05Z', 0.5, '01:05 01:10 01:15 01:20 01:25 01:30 01:35'],
])('on the day when clocks change %s, a chart names full hours', (_name, start, hours, labels) => {
  process.env.TZ = 'America/New_York';
  const from = Date.parse(start);
  const times = roundTimes(from, from + hours * 3_600_000, 6, clock);
  expect(times.map(clock).join(' ')).toBe(labels);
});
