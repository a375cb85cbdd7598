import { describe, expect, test } from 'vitest';
import { SIDES } from '../enums.ts';
import { type AmountField, completeAmount, getShownAmount, getWish, isSameWish, typeAmount } from './amounts.ts';
import { changeAsset, changeCoins, startForm } from './form.ts';

const parse = (text: string) => (text ? Number(text.replace(',', '.')) : Number.NaN);
const buying = startForm({ assetSymbol: 'BTC' }, 'USD', String);
const selling = { ...buying, side: SIDES.SELL };

test.each([
  ['', '.', '0.'],
  ['', '0', '0.'],
  ['', '7', '7'],
  ['0.', '0', ''],
  ['0.', '0.5', '0.5'],
  ['10', '1', '1'],
  ['1', '', ''],
  ['', '', ''],
])('an amount "%s" that a key makes "%s" becomes "%s"', (current, next, text) => {
  expect(completeAmount(current, next, '.')).toBe(text);
  const german = (one: string) => one.replace('.', ',');
  expect(completeAmount(german(current), german(next), ',')).toBe(german(text));
});

test.each([
  ['10.99', '10.999', '10.99'],
  ['10', '10.', '10.'],
  ['10.9', '10.99', '10.99'],
])('of money, "%s" that a key makes "%s" becomes "%s"', (current, next, text) => {
  expect(completeAmount(current, next, '.', true)).toBe(text);
  expect(completeAmount(current, next, '.')).toBe(next);
});

describe('a price', () => {
  test.each([
    ['what is paid', { ...buying, ...typeAmount('fromCoinSize', '500', parse) }, ['USD', 'BTC', 500, null]],
    ['what is bought', { ...buying, ...typeAmount('toCoinSize', '0,5', parse) }, ['USD', 'BTC', null, 0.5]],
    ['what is sold', { ...selling, ...typeAmount('fromCoinSize', '2', parse) }, ['BTC', 'USD', 2, null]],
    ['what a sale brings', { ...selling, ...typeAmount('toCoinSize', '9', parse) }, ['BTC', 'USD', null, 9]],
  ])('is asked for %s', (_, form, [fromCoin, toCoin, size, proceedsSize]) => {
    expect(getWish(form)).toEqual({ fromCoin, toCoin, size, proceedsSize });
  });

  test.each(['', '0.', '0', '-'])('is not asked for "%s"', (text) => {
    expect(getWish({ ...buying, ...typeAmount('fromCoinSize', text, parse) })).toBeNull();
  });

  const wish = { fromCoin: 'USD', toCoin: 'BTC', size: 1, proceedsSize: null };
  test.each([
    [{}, true],
    [{ fromCoin: 'EUR' }, false],
    [{ toCoin: 'ETH' }, false],
    [{ size: 1.1 }, false],
    [{ size: null, proceedsSize: 1 }, false],
  ])('with %j is good for the same: %s', (change, isSame) => {
    expect(isSameWish(wish, { ...wish, ...change })).toBe(isSame);
    expect(isSameWish(wish, null)).toBe(false);
  });
});

describe('beside 500 that are paid, the other amount', () => {
  const form = { ...buying, ...typeAmount('fromCoinSize', '500', parse) };
  const none = { isWaiting: false, hasFailed: false };
  const german = (amount: number) => String(amount).replace('.', ',');
  test.each([
    ['waits', { ...none, isWaiting: true }, null],
    [
      'is what the exchange says, as the region writes it',
      { ...none, quote: { cost: 500, proceeds: 0.0074 } },
      '0,0074',
    ],
    ['is unknown without a price', { ...none, hasFailed: true }, '—'],
  ])('%s', (_, pricing, shown) => {
    expect(getShownAmount('toCoinSize', form, pricing, german)).toBe(shown);
    expect(getShownAmount('fromCoinSize', form, pricing, german)).toBe('500');
  });

  test('is whole cents of a currency', () => {
    const pricing = { ...none, quote: { cost: 500, proceeds: 249.21225472 } };
    expect(getShownAmount('toCoinSize', form, pricing, german, true)).toBe('249,21');
  });
});

test.each([
  ['BTC', 'USD', 'USD'],
  ['USD', 'USD', 'BTC'],
  ['EUR', 'EUR', 'USD'],
])('%s is traded by somebody with %s for %s: nothing is changed into itself', (asset, own, quote) => {
  const form = startForm({}, own, String);
  const changed = { ...form, ...changeAsset(form, asset) };
  expect(changed.quoteSymbol).toBe(quote);
  // What had to give way comes back.
  expect({ ...changed, ...changeAsset(changed, 'ETH') }.quoteSymbol).toBe(own);
});

describe('an amount goes with the coin in which it was typed:', () => {
  const typed = (form: typeof buying, field: AmountField) => ({ ...form, ...typeAmount(field, '10', parse) });
  const solana = { ...selling, assetSymbol: 'SOL' };
  const plan = { ...buying, recurringBuyFlow: true };
  test.each([
    ['dollars, of which nothing is paid any more', typed(buying, 'fromCoinSize'), { quoteSymbol: 'SOL' }, false],
    ['bitcoin, for another payer', typed(buying, 'toCoinSize'), { quoteSymbol: 'SOL' }, true],
    ['bitcoin, sold for something else', typed(selling, 'fromCoinSize'), { quoteSymbol: 'EUR' }, true],
    ['dollars that a sale was to bring', typed(selling, 'toCoinSize'), { quoteSymbol: 'EUR' }, false],
    ['solana, when bitcoin is sold instead', typed(solana, 'fromCoinSize'), changeAsset(solana, 'BTC'), false],
    ['dollars, for another asset', typed(buying, 'fromCoinSize'), changeAsset(buying, 'ETH'), true],
    ['dollars, when those are bought', typed(buying, 'fromCoinSize'), changeAsset(buying, 'USD'), false],
    ['dollars of a plan, that euros are to pay', typed(plan, 'toCoinSize'), { quoteSymbol: 'EUR' }, false],
    ['dollars of a plan, from a bank account', typed(plan, 'toCoinSize'), { recurringSourceId: '7' }, true],
  ])('%s', (_, form, change, stays) => {
    const { amount, fromCoinSize, toCoinSize } = { ...form, ...changeCoins(form, change) };
    expect([amount, fromCoinSize + toCoinSize]).toEqual(stays ? [10, '10'] : [Number.NaN, '']);
  });
});
