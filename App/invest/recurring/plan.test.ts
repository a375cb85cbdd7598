/*
 * Checks the pure functions behind a recurring plan: when it buys next, what a new form starts
 * with, what is sent for it, and whether a plan with a lost answer was made. The current time is
 * passed in, so nothing here depends on the clock.
 */
import { describe, expect, test } from 'vitest';
import { zeroBalanceOf } from '../../wallet/wallets/zeroBalance.ts';
import { getNextPurchase, isMade, startPlanForm, toPlan } from './plan.ts';
import type { RecurringPlan } from './types.ts';

const day = 86_400_000;
const now = Date.parse('2026-03-10T12:00:00Z');
/**
 * Has no name, which the cases of `isMade` below rely on.
 */
const weekly: RecurringPlan = {
  id: 7,
  status: 'enabled',
  convert_to_coin: 'BTC',
  coin: 'USD',
  size: 50,
  period: 604_800,
  // The exchange writes UTC, and does not say so.
  time: '2026-03-07T12:00:00',
};

// Counted from noon on 10 March: made on 7 March plus seven days is 14 March, four days ahead.
// Bought today at 11:00 plus one day is 23 hours ahead. 1 March plus seven days is 8 March, which
// has passed, so the answer is now.
test.each([
  ['a period after it was made', weekly, undefined, 4 * day],
  ['a period after its latest purchase', { ...weekly, period: 86_400 }, '2026-03-10T11:00:00+00:00', day - 3_600_000],
  ['today, when that has passed', weekly, '2026-03-01T12:00:00', 0],
])('a plan buys next %s', (_, plan, latest, ahead) => {
  expect(getNextPurchase(plan, latest, now) - now).toBe(ahead);
});

describe('a new plan', () => {
  const form = startPlanForm('BTC', 'EUR', [], (coin) => `${coin} wallet`);

  test('is paid weekly from the wallet, or in dollars by a bank account', () => {
    expect(toPlan(form, 50, 1)).toEqual({
      name: 'BTC-604800-TovraBalance-1',
      convertToCoin: 'BTC',
      size: 50,
      period: 604_800,
      coin: 'EUR',
    });
    const byBank = { ...form, recurringSourceType: 'CircleAchAccount', recurringSourceId: '71' } as const;
    expect(toPlan(byBank, 50, 1)).toMatchObject({ coin: 'USD', achAccountId: '71' });
  });

  test('for the own currency is paid with other money', () => {
    const held = (coin: string, availableWithoutBorrow: number) => ({ ...zeroBalanceOf(coin), availableWithoutBorrow });
    // EUR is out because it is being bought, CHF because nothing is held. Of 900 USD and 20 GBP
    // the smaller number wins; amounts are compared without conversion.
    const money = [held('USD', 900), held('GBP', 20), held('EUR', 5), held('CHF', 0)];
    expect(startPlanForm('EUR', 'EUR', money, String)).toMatchObject({ quoteSymbol: 'GBP', recurringSourceId: 'GBP' });
    expect(startPlanForm('EUR', 'EUR', [held('EUR', 5)], String).quoteSymbol).toBe('EUR');
  });

  const sent = { name: 'mine', convertToCoin: 'BTC', coin: 'USD', size: 50, period: 604_800 };
  // Once a listed plan has a name, names alone decide, so "other" fails although it buys the same.
  // Otherwise an equal plan counts unless its id was known before, and ids are compared as
  // strings: 7 against "7".
  test.each([
    ['its name is listed', [{ ...weekly, name: 'mine' }], [], true],
    ['another name is listed', [{ ...weekly, name: 'other' }], [], false],
    ['names are not told, and one like it is new', [weekly], [], true],
    ['names are not told, and one like it was there before', [weekly], ['7'], false],
    ['nothing is listed', [], [], false],
  ])('whose answer was lost is made when %s', (_, listed, known, expected) => {
    expect(isMade(sent, listed, new Set(known))).toBe(expected);
  });
});
