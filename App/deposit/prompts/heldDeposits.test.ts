import { expect, test } from 'vitest';
import type { CirclePaymentRecord } from '../../wallet/wallets/records.ts';
import { countDaysLeft, isHeld } from './heldDeposits.ts';

const now = Date.UTC(2026, 5, 15, 12);
const daysAgo = (days: number) => new Date(now - days * 86_400_000).toISOString();
const noHold = { ach: 0, card: 7 };

test.each<[CirclePaymentRecord, number, boolean]>([
  [{ id: 'bank, credited now', type: 'ach', status: 'complete', creditedAt: daysAgo(0) }, 0, true],
  [{ id: 'bank, credited yesterday', type: 'ach', status: 'complete', creditedAt: daysAgo(1) }, -1, false],
  [{ id: 'bank, under way for two days', type: 'ach', status: 'pending', time: daysAgo(2) }, 3, false],
  [{ id: 'card, credited three days ago', type: 'card', status: 'earlyCredited', creditedAt: daysAgo(3) }, 4, true],
  [{ id: 'card, credited 7.9 days ago', type: 'card', status: 'complete', creditedAt: daysAgo(7.9) }, 0, true],
  [{ id: 'card, never credited', type: 'card', status: 'complete', time: daysAgo(10) }, -3, true],
  [{ id: 'card, failed', type: 'card', status: 'failed', creditedAt: daysAgo(0) }, 7, false],
])('$id', (payment, days, held) => {
  expect(countDaysLeft(payment, noHold, now)).toBe(days);
  expect(isHeld(payment, noHold, now)).toBe(held);
});
