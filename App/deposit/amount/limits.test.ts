/*
 * Checks how much a card or a bank account may still deposit, and which text gives the reason.
 * toMatchObject compares just the fields that a row names, so the others can be left out.
 */
import { expect, test } from 'vitest';
import type { DepositLimitsRecord } from '../../wallet/wallets/records.ts';
import { getAchLimit, getCardLimit } from './limits.ts';

const card = { cardDepositLimit: 5000, cardRecentlyDeposited: 1200, cardRecentPeriodDays: 7 };
const ach = { achDepositLimit: 1000, achRecentlyDeposited: 0, achRecentPeriodDays: 10 };
const perPeriod = 'ach.depositLimitPerPeriodAlreadyDepositedAmount';

// 5000 less 1200 leaves 3800, and a single limit of 1000 is lower, so it wins. With the period's
// limit lowered to 1000 the rest would be -200, which becomes 0.
test.each<[string, DepositLimitsRecord, object]>([
  ['what is left of the period', card, { maximum: 3800, text: perPeriod, limit: 5000, period: 7, exhausted: 1200 }],
  ['the last cent of it', { cardDepositLimit: 3000, cardRecentlyDeposited: 256.22 }, { maximum: 2743.78 }],
  ['a lower limit of one deposit', { ...card, cardSingleDepositLimit: 1000 }, { maximum: 1000, limit: 1000 }],
  ['nothing, once the limit was lowered', { ...card, cardDepositLimit: 1000 }, { maximum: 0, text: perPeriod }],
])('a card: %s', (_, limits, expected) => {
  expect(getCardLimit(limits)).toMatchObject(expected);
});

// Here 1000 remain, so a single limit of 500 counts and one of 2000 does not. Reversed deposits
// change the text but not the maximum.
test.each<[string, DepositLimitsRecord, object]>([
  ['a lower limit of one deposit', { ...ach, achSingleDepositLimit: 500 }, { maximum: 500, limit: 500 }],
  ['a higher one', { ...ach, achSingleDepositLimit: 2000 }, { maximum: 1000, text: perPeriod }],
  [
    'an earlier deposit that was taken back',
    { ...ach, haveReversedDeposits: true },
    { maximum: 1000, text: 'deposit.unforgivenReversedACH' },
  ],
])('a bank: %s', (_, limits, expected) => {
  expect(getAchLimit(limits)).toMatchObject(expected);
});
