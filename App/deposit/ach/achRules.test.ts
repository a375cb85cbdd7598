/*
 * Pins down which obstacle findAchObstacle names when several apply, and when isInstant lets a
 * deposit come at once. The rows change an approved account and expect the obstacle that ranks
 * first, so a new order of the checks in achRules.ts shows up here.
 */
import { expect, test } from 'vitest';
import { ACHAccountStatus } from '../../wallet/enums.ts';
import type { CircleAchAccountRecord } from '../../wallet/wallets/records.ts';
import { findAchObstacle, isInstant } from './achRules.ts';

const account = (changes: Partial<CircleAchAccountRecord> = {}): CircleAchAccountRecord => ({
  id: '1',
  name: 'Checking',
  status: ACHAccountStatus.APPROVED,
  identity: {},
  ...changes,
});
const { REJECTED } = ACHAccountStatus;

// An amount of 600 is over the maximum of 500 below, yet a pending Plaid update or a rejection is
// named before the limit. Null in place of the changes means no account at all.
test.each<[number, Partial<CircleAchAccountRecord> | null, string | null]>([
  [Number.NaN, {}, 'amount'],
  [1.49, {}, 'amount'],
  [1.5, {}, null],
  [500, {}, null],
  [500.01, {}, 'limit'],
  [5, null, 'account'],
  [600, { needsPlaidUpdate: true, status: REJECTED }, 'plaidUpdate'],
  [600, { status: REJECTED, needsBillingInfo: true }, 'rejected'],
  [5, { needsBillingInfo: true, requiresKyc2: true }, 'billingInfo'],
  [5, { requiresKyc2: true }, 'verification'],
])('%d from %o meets %s first', (amount, changes, obstacle) => {
  expect(findAchObstacle(amount, 500, changes ? account(changes) : undefined, false)).toBe(obstacle);
});

test('a verified user may use any account', () => {
  expect(findAchObstacle(5, 500, account({ requiresKyc2: true }), true)).toBeNull();
});

test.each([
  [99.99, true, true],
  [100, true, false],
  [50, false, false],
])('%d from an account that may be credited early (%s) comes at once: %s', (amount, earlyCreditEligible, instant) => {
  // 150 less 50 leaves 100: 99.99 stays below it, while 100 does not.
  const limits = { achEarlyCreditLimit: 150, achEarlyCredited: 50 };
  expect(isInstant(amount, { earlyCreditEligible }, limits)).toBe(instant);
});
