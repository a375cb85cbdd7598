/*
 * These tests pin the arithmetic behind the chart axes: scaling values to pixels, writing axis
 * values, picking round times, mapping those to candles, and thinning out labels. Each calls the
 * pure functions directly, with no rendering. The small label helpers read the machine's local
 * clock, just as the code under test does.
 */
import { expect, test } from 'vitest';
import { axisFormat, keepApart, roundPlaces, roundTimes, slotAt, valueScale } from './scales.ts';

const formatNumber = (value: number, options?: Intl.NumberFormatOptions) => value.toLocaleString('en-US', options);
const clock = (time: number) => new Date(time).toTimeString().slice(0, 5);
const date = (time: number) => new Date(time).toDateString().slice(4, 10);
const month = (time: number) => new Date(time).toDateString().slice(4, 7);
/**
 * A date-time text without an offset is parsed as local time, so these moments agree with what
 * clock, date and month read back.
 */
const at = (text: string) => new Date(text).getTime();

test.each([
  ['a coin that never moves', [2.5, 2.5]],
  ['nothing at all', []],
  ['a worthless coin', [0, 0]],
])('%s still has a height', (_name, values) => {
  // Without values, extent finds nothing and the range falls back to 0 to 1, so y is 200, the
  // bottom pixel. For 2.5 twice the range becomes 2.475 to 2.525 and y is 100.
  const y = valueScale(values, [200, 0])(values[0] ?? 0);
  expect(y).toBeGreaterThan(0);
  expect(y).toBeLessThanOrEqual(200);
});

test.each([
  [[65_500, 66_000, 66_500], '66,000'],
  [[0.37, 0.38, 0.39], '0.38'],
  [[0.0000173, 0.0000174], '0.0000174'],
  [[10_500_000, 11_000_000], '11.0MM'],
  [[2e-9, 4e-9], '4.00e-9'],
])('the values %j are told apart', (ticks, text) => {
  // The gap between ticks sets the decimals: 500 needs none, 0.01 needs two.
  expect(axisFormat(ticks, formatNumber)(ticks[1] as number)).toBe(text);
});

test.each([
  [
    'a day by the clock',
    '2026-03-04T09:47',
    '2026-03-05T09:47',
    clock,
    ['12:00', '16:00', '20:00', '00:00', '04:00', '08:00'],
  ],
  ['three days by their date', '2026-03-04T09:47', '2026-03-07T09:47', date, ['Mar 05', 'Mar 06', 'Mar 07']],
  [
    'half a year by its months',
    '2026-03-04T09:47',
    '2026-09-01T00:00',
    month,
    ['Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep'],
  ],
])('%s', (_name, from, to, labelOf, labels) => {
  expect(roundTimes(at(from), at(to), 6, labelOf).map(labelOf)).toEqual(labels);
});

test('a label stands at the first candle of its time', () => {
  const newest = at('2026-03-05T09:30');
  const times = Array.from({ length: 48 }, (_, index) => newest - index * 1_800_000);
  expect(roundPlaces(times, 6, clock).map((place) => clock(times[place] as number))).toEqual([
    '12:00',
    '16:00',
    '20:00',
    '00:00',
    '04:00',
    '08:00',
  ]);
});

test('a finger beyond a side points at the last item there', () => {
  // At x 196 of 390 the share from the right is 194 / 390, times 48 is 23.9, hence item 24.
  expect([395, 390, 196, 0, -20].map((x) => slotAt(x, 390, 49))).toEqual([0, 0, 24, 48, 48]);
});

test('a label that would lie over another is left out', () => {
  const labels = [
    { x: 10, text: '02:00' },
    { x: 70, text: '04:00' },
    { x: 70, text: '06:00' },
    { x: 95, text: '08:00' },
    { x: 130, text: '10:00' },
  ];
  const textsOf = (found: typeof labels) => found.map(({ text }) => text);
  expect(textsOf(keepApart(labels, () => 30))).toEqual(['02:00', '08:00', '10:00']);
  expect(textsOf(keepApart(labels, () => 20))).toEqual(['02:00', '06:00', '08:00', '10:00']);
});
