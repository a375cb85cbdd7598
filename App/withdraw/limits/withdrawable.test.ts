import { expect, test } from 'vitest';
import { getWithdrawable, type Withdrawable } from './withdrawable.ts';

type Question = Parameters<typeof getWithdrawable>[0];
const dollars = (limits: Question['limits'], more: Partial<Question> = {}): Question => ({
  limits,
  total: 1000,
  isFiat: true,
  price: 1,
  ...more,
});
const bitcoin = (limits: Question['limits']) => dollars(limits, { total: 2, isFiat: false, price: 50_000 });

test.each<[string, Question, Withdrawable]>([
  ['the limits are not known', dollars(null), [Number.NaN, 0, false, null]],
  ['the balance is not known', dollars({}, { total: Number.NaN }), [Number.NaN, 0, false, null]],
  ['there is nothing, whatever the limits', dollars(null, { total: 0 }), [0, 0, false, null]],
  ['the fee takes all there is', dollars({ notYetWithdrawable: 5 }, { total: 1.5, fee: 1.5 }), [0, 0, false, null]],
  ['nothing limits it', dollars({ notYetWithdrawable: 50 }, { fee: 25 }), [975, 50, true, null]],
  ['a coin whose value is not known', dollars({}, { price: 0, fee: 10 }), [990, 0, true, null]],
  ['a threshold of 0 means none', dollars({ threshold: 0 }), [1000, 0, true, null]],
  [
    'held deposits lower it further than the threshold',
    dollars({ threshold: 500, exhausted: 100, notYetWithdrawable: 50, thresholdGivenNotYetWithdrawable: 300 }),
    [300, 50, false, 'PENDING_DEPOSIT'],
  ],
  [
    'everything is still held',
    dollars({ threshold: 500, thresholdGivenNotYetWithdrawable: 0 }),
    [0, 0, false, 'PENDING_DEPOSIT'],
  ],
  [
    'a single withdrawal may not be larger',
    dollars({ threshold: 10, maxSingleAchWithdrawalSize: 200 }),
    [200, 0, false, 'MAX_SINGLE_WITHDRAW'],
  ],
  [
    'which holds for currencies alone',
    bitcoin({ threshold: 50_000, maxSingleAchWithdrawalSize: 1 }),
    [1, 0, false, 'THRESHOLD'],
  ],
  [
    'many transfers have a threshold of their own',
    dollars({ threshold: 500, highVolumeThreshold: 800, volume: 2, transferVolume: 1 }),
    [800, 0, false, 'THRESHOLD'],
  ],
  [
    'which begins above that volume',
    dollars({ threshold: 500, highVolumeThreshold: 800, volume: 1, transferVolume: 1 }),
    [500, 0, false, 'THRESHOLD'],
  ],
  ['it is used up', dollars({ threshold: 500, exhausted: 600 }), [0, 0, false, 'THRESHOLD']],
  ['the fee comes out of the threshold', dollars({ threshold: 500 }, { fee: 20 }), [480, 0, false, 'THRESHOLD']],
])('%s', (_, question, expected) => {
  expect(getWithdrawable(question)).toEqual(expected);
});
