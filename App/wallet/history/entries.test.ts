import { expect, test } from 'vitest';
import type { WalletTransaction, WalletTransactionData, WithdrawalLimitsRecord } from '../wallets/records.ts';
import { holderOf, mergeHistories } from './family.ts';
import { getRowKind } from './rowKind.ts';
import { describeTrade } from './trade.ts';
import { canCancelDeposit, getDepositState, getWithdrawalState } from './transferState.ts';

const entry = (type: string, data: Partial<WalletTransactionData> = {}, time = '2024-03-10T00:00:00') =>
  ({ type, time, data: { id: 1, ...data } }) as WalletTransaction;

test.each([
  ['convert', {}, 'trade'],
  ['convert', { baseCurrency: 'VL_POINT' }, 'reward'],
  ['collateralConversion', {}, 'collateralConversion'],
  ['nuveiDeposit', {}, 'deposit'],
  ['circleAchWithdrawal', {}, 'withdrawal'],
  ['order', {}, undefined],
  ['somethingNew', {}, undefined],
])('an entry "%s" %j is drawn as %s', (type, data, kind) => {
  expect(getRowKind(entry(type, data))).toBe(kind);
});

const isFiat = (coin: string) => ['USD', 'EUR'].includes(coin);
const write = (data: Partial<WalletTransactionData>, viewed: string) => {
  const { text, asset = '', main, other, preposition = '' } = describeTrade({ id: 1, ...data }, viewed, isFiat);
  return [`${text} ${asset}`.trim(), `${main.size} ${main.coin}`, `${preposition} ${other.size} ${other.coin}`.trim()];
};
const bought = { side: 'buy', baseCurrency: 'BTC', quoteCurrency: 'USD', size: 2, price: 100 } as const;
const sold = { ...bought, side: 'sell' } as const;

test.each([
  [bought, 'BTC', ['history.purchase', '2 BTC', 'With 200 USD']],
  [bought, 'USD', ['history.purchaseOf BTC', '-200 USD', '2 BTC']],
  [sold, 'BTC', ['history.sale', '-2 BTC', 'For 200 USD']],
  [sold, 'USD', ['history.saleOf BTC', '200 USD', '2 BTC']],
  // Between two coins, or two currencies, both sides are called what they are.
  [{ ...bought, quoteCurrency: 'ETH' }, 'ETH', ['history.sale', '-200 ETH', 'For 2 BTC']],
  [{ ...sold, baseCurrency: 'EUR' }, 'USD', ['history.purchase', '200 USD', 'With 2 EUR']],
  // On the page of dollars, of which another kind has paid.
  [{ ...bought, quoteCurrency: 'USDC' }, 'USD', ['history.purchase', '2 BTC', 'With 200 USDC']],
  // The exchange has rounded the price: 84 USDC have paid.
  [
    { ...bought, quoteCurrency: 'USDC', size: 0.00124357, price: 67_547.46416 },
    'BTC',
    ['history.purchase', '0.00124357 BTC', 'With 84 USDC'],
  ],
])('the trade %j reads on the page of %s: %j', (data, viewed, expected) => {
  expect(write(data, viewed)).toEqual(expected);
});

const now = Date.parse('2024-03-20T00:00:00Z');
const ago = (days: number) => new Date(now - days * 86_400_000).toISOString();
const complete = { status: 'complete', credited: true };
const limits = { achWithdrawableAfterCreditedDays: 3, cardsWithdrawableAfterCreditedDays: 4 };

test.each<[string, Partial<WalletTransactionData>, number, string | undefined, WithdrawalLimitsRecord?]>([
  ['deposit', { status: 'unconfirmed' }, 0, 'pending'],
  ['deposit', { status: 'pending_review' }, 0, undefined],
  ['deposit', { status: 'confirmed' }, 0, undefined],
  ['deposit', { status: 'cancelled' }, 0, 'Canceled'],
  ['fiatDeposit', { status: 'processing' }, 0, 'pending'],
  ['fiatDeposit', { status: 'earlyCredited' }, 0, undefined],
  ['fiatDeposit', { status: 'reversed' }, 0, 'reversed!'],
  ['paypalDeposit', { status: 'credited' }, 0, undefined],
  ['paypalDeposit', { status: 'refunded' }, 0, 'refunded'],
  ['circleAchDeposit', { status: 'failed' }, 0, 'failed!'],
  ['circleAchDeposit', { status: 'complete' }, 0, undefined, limits],

  // From the day of the credit: the last day counts, and its hours until the next one begins.
  ['circleAchDeposit', { ...complete, creditedAt: ago(0.5) }, 9, 'deposit.approxNDays 2', limits],
  ['circleAchDeposit', { ...complete, creditedAt: ago(1.5) }, 9, 'deposit.approx1Day', limits],
  ['circleAchDeposit', { ...complete, creditedAt: ago(3.9) }, 9, 'deposit.approx1Day', limits],
  ['circleAchDeposit', { ...complete, creditedAt: ago(4) }, 9, undefined, limits],
  ['circleCardDeposit', { ...complete, creditedAt: ago(1) }, 9, 'deposit.approxNDays 3', limits],
  // From the day of the deposit, with the days that it takes to land.
  ['circleAchDeposit', complete, 3, 'deposit.approxNDays 5', limits],
  ['circleAchDeposit', complete, 3, 'deposit.approxNDays 2'],
  ['circleCardDeposit', complete, 3, 'deposit.approxNDays 4'],
  ['circleCardDeposit', complete, 6.5, undefined],
])('%s %j, %d days old, reads %s', (type, data, days, expected, known) => {
  const state = getDepositState(entry(type, data, ago(days)), known ?? null, now);
  expect(state && [`${state.text}${state.isBad ? '!' : ''}`, state.values?.n].filter(Boolean).join(' ')).toBe(expected);
});

test('a withdrawal that did not leave says so', () => {
  const states = ['requested', 'complete', 'cancelled', 'failed'].map((status) =>
    getWithdrawalState(entry('withdrawal', { status })),
  );
  expect(states).toEqual([undefined, undefined, { text: 'Canceled' }, { text: 'failed', isBad: true }]);
});

test.each([
  ['fiatDeposit', 'initiated', true],
  ['fiatDeposit', 'pending_review', true],
  ['fiatDeposit', 'needsConfirmation', false],
  ['circleCardDeposit', 'needsConfirmation', true],
  ['circleAchDeposit', 'initiated', false],
  ['deposit', 'unconfirmed', false],
])('%s that is %s can be cancelled: %s', (type, status, expected) => {
  expect(canCancelDeposit(entry(type, { status }))).toBe(expected);
});

test('a family shows one history, in which a trade between its coins stands once', () => {
  const at = (day: number, id: number) => entry('convert', { id }, `2024-03-0${day}T00:00:00`);
  const histories = {
    USD: { convert_1: at(1, 1), convert_3: at(3, 3) },
    USDC: { convert_3: at(3, 3), convert_2: at(2, 2) },
    TUSD: { convert_4: at(4, 4) },
    BRL: { convert_5: at(5, 5) },
  };
  const idsOf = (coin: string) => mergeHistories(histories, coin).map(({ data }) => data.id);
  expect([idsOf('USD'), idsOf('USDC'), idsOf('BRZ')]).toEqual([[4, 3, 2, 1], [3, 2], [5]]);
  expect([holderOf(histories, 'USD', 'convert_2'), holderOf(histories, 'USD', 'convert_3')]).toEqual(['USDC', 'USD']);
});
