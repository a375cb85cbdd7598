import { expect, test } from 'vitest';
import { findSepaError, isAmountText, isOverRealTimeLimit, netOf } from './amount.ts';

test.each([
  [15_000, false],
  [15_000.01, true],
  [Number.NaN, false],
])('%d is too much at once: %s', (amount, expected) => expect(isOverRealTimeLimit(amount)).toBe(expected));

test.each([
  ['1'.repeat(50), true],
  ['1'.repeat(51), false],
  ['5€', false],
])('"%s" can be typed: %s', (text, expected) => expect(isAmountText(text)).toBe(expected));

test.each([
  [Number.NaN, true, 'pleaseEnterAValidAmount'],
  [500_000, true, undefined],
  [500_000.01, true, 'amountExceedsYourDepositLimits'],
  [5, false, 'ensureAllFieldsAreCorrect'],
])('%d, agreed %s: %s', (amount, hasAgreed, error) => {
  expect(findSepaError(amount, hasAgreed)).toBe(error);
});

test.each([
  [100, 99.82],
  [0.1, -0.08],
  [0, 0],
])('of %d there arrives %d', (amount, net) => expect(netOf(amount)).toBeCloseTo(net, 10));
