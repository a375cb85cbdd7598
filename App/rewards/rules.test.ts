/*
 * Checks the rules behind the rewards pages by calling them directly with plain values, without a
 * store or a rendered page. Most tests are tables whose rows hold the input first and the expected
 * result last, and the title is filled in from the row. The fixtures between the tests are read
 * and not changed. Rows stand alone, whereas the sorting test carries its state from one tap to
 * the next.
 */
import { expect, test } from 'vitest';
import { types as tovraUserTypes } from '../core/tovraUser/types.ts';
import type { TovraCoin } from '../invest/coins/types.ts';
import type { WalletTransaction } from '../wallet/wallets/records.ts';
import { type BannerFacts, getBanners, getFirstBanner } from './banners/eligible.ts';
import { getClaimText, getPrizeKind, getProgress } from './claims/claim.ts';
import { getDeed, getEntryKind } from './claims/history.ts';
import { chooseFeature } from './modals/feature.ts';
import { getRedemption, getRefusal, isFestivalCode } from './promo/redemption.ts';
import { findCodeProblem } from './referral/customCode.ts';
import type { RewardTier } from './rewards/types.ts';
import { findRewardTier } from './useRewardTier.ts';
import { getBlendedRate, getHighestRate } from './yield/rates.ts';
import { reducer as yieldReducer } from './yield/reducer.ts';
import { sortInitialState, reducer as sortReducer } from './yieldSummary/reducer.ts';
import { nextSort, sortYieldRecords } from './yieldSummary/sort.ts';
import { SortType, type YieldSummarySort } from './yieldSummary/types.ts';

/**
 * Gives level 1 at 100 points, level 2 at 250 and level 3 at 500.
 */
const tiers: RewardTier[] = [100, 250, 500].map((threshold, place) => ({
  tier: place + 1,
  threshold,
  rewards: [{ coin: 'BTC' }],
}));

// Progress counts from the level reached, not from zero: 150 points are 50 of the 150 between 100
// and 250, so 33 %. Past the last level there is no next one, and progress stays at 100.
test.each([
  [0, undefined, 1, 0],
  [99, undefined, 1, 99],
  [100, 1, 2, 0],
  [150, 1, 2, 33],
  [499, 2, 3, 99],
  [500, 3, undefined, 100],
  [9000, 3, undefined, 100],
])('%d points reach level %s on the way to %s', (points, reached, next, progress) => {
  // A pair, the level reached and the next one, which is spread into `getProgress` in that order.
  const found = findRewardTier(points, tiers);
  expect(found.map((level) => level?.tier)).toEqual([reached, next]);
  // Rounded down: 499 points are 249 of 250 steps, 99.6 %, and must not read as 100.
  expect(Math.floor(getProgress(points, ...found))).toBe(progress);
});
test('without levels there is no way to go', () => {
  // With no level at all progress is 0, unlike beyond the last level, where it is 100.
  expect(findRewardTier(50, [])).toEqual([undefined, undefined]);
  expect(getProgress(50)).toBe(0);
});

// Two things decide: one coin or several, and whether a multiplier fixes the amount. Without a
// multiplier the amount is random.
test.each([
  [1, undefined, /RandomAmountOfCoinForN/, 'rewards.randomAmountOf'],
  [1, 2, /receiveCoinForN/, 'rewards.oneCoin'],
  [3, undefined, /RandomAmountOfCoinFromList/, 'rewards.randomAmountOf'],
  [3, 1, /RandomCoinFromList/, 'rewards.oneRandomCoin'],
])('a level with %d coins and multiplier %s says so', (count, multiplier, text, kind) => {
  const level = {
    tier: 1,
    threshold: 100,
    rewards: Array.from({ length: count }, () => ({ coin: 'BTC' })),
    multiplier,
  };
  expect(getClaimText(level)).toMatch(text);
  expect(getPrizeKind(level)).toBe(kind);
});

// The type alone is not enough: a conversion counts when it sells, a transfer when its coin is the
// points. Other entries give `undefined`.
test.each([
  ['convert', { side: 'sell' }, 'claimed'],
  ['convert', { side: 'buy' }, undefined],
  ['incomingTransfer', { coin: 'VL_POINT' }, 'gained'],
  ['incomingTransfer', { coin: 'BTC' }, undefined],
])('of the history, %s with %o is shown as %s', (type, data, kind) => {
  expect(getEntryKind({ type, data } as WalletTransaction)).toBe(kind);
});
test('a friend who traded is told from one who did anything else', () => {
  expect(getDeed('Referee trade volume').icon).toBe('Trade');
  expect(getDeed('Something new').key).toBe('rewards.friendVerified');
});

/**
 * An upper bound of 0 on the last band means that it has no end.
 */
const bands = [
  { lowerBound: 0, upperBound: 100, rate: 0.08 },
  { lowerBound: 100, upperBound: 0, rate: 0.05 },
];
test.each([
  [bands, 125, 7.4],
  [bands, 0, 0],
  [bands, -5, 0],
  [[], 125, 0],
  [[{ lowerBound: 1000, rate: 0.08 }], 125, 0],
  // 102.5 * 0.08 / 102.5 is a little less than 0.08.
  [[{ lowerBound: 0, rate: 0.08 }], 102.5, 8],
  [[{ lowerBound: 0, rate: 0.0749 }], 50, 7.4],
])('bands %# give %d dollars %d %%', (rates, value, rate) => {
  expect(getBlendedRate(rates, value)).toBe(rate);
});
test('the best rate is written as people write it', () => {
  // In floating point 0.07 * 100 is slightly more than 7, so a bare product would fail here.
  expect([0.07, 0.08, 0.125].map((rate) => getHighestRate([{ lowerBound: 0, rate }]))).toEqual([7, 8, 12.5]);
  expect(getHighestRate([])).toBeUndefined();
});

test('who signs in finds the rates, and nothing of whoever earned here before', () => {
  // Both user-bound fields are filled, so the test notices if signing in leaves either behind.
  const before = { userEnabled: true, rateTiers: bands, accrued: { BTC: { coin: 'BTC', size: 1, sizeUsd: 20 } } };
  const after = yieldReducer(before, { type: tovraUserTypes.LOGIN_WITH_TOVRA_SUCCESS });
  expect(after).toEqual({ userEnabled: null, rateTiers: bands, accrued: null });
});

const earned = [
  { coin: 'SOL', size: 1, sizeUsd: 30 },
  { coin: 'NIX', size: 1, sizeUsd: 0 },
  { coin: 'BTC', size: 1, sizeUsd: 20 },
];
/**
 * NIX is left out on purpose of the order: a coin without a name comes before the named ones going
 * up and after them going down.
 */
const names = { SOL: { name: 'Solana' }, BTC: { name: 'Bitcoin' } } as unknown as Record<string, TovraCoin>;
// `nextSort` picks the action type from the present sort and the tapped column, and the reducer
// turns it into the next sort. `sort` lives on between taps, so the order of the expectations
// matters.
test('each tap on a column sorts the list by it, or turns it round', () => {
  let sort: YieldSummarySort = sortInitialState;
  const look = () => sortYieldRecords(earned, names, sort).map(({ coin }) => coin);
  const tap = (column: SortType) => {
    sort = sortReducer(sort, { type: nextSort(sort, column) });
    return look();
  };
  expect(look()).toEqual(['NIX', 'BTC', 'SOL']);
  expect(tap(SortType.COIN)).toEqual(['SOL', 'BTC', 'NIX']);
  // Coming from the other column, the earnings begin with the largest; further taps turn them
  // round.
  expect(tap(SortType.EARNED)).toEqual(['SOL', 'BTC', 'NIX']);
  expect(tap(SortType.EARNED)).toEqual(['NIX', 'BTC', 'SOL']);
  expect(tap(SortType.EARNED)).toEqual(['SOL', 'BTC', 'NIX']);
  expect(tap(SortType.COIN)).toEqual(['NIX', 'BTC', 'SOL']);
});

// The first broken rule wins: "a-b" is also too short, but its hyphen is told first. An empty code
// passes the character rule and fails on length.
test.each([
  ['', 'rewards.codeMustBeAtLeastFour'],
  ['abc', 'rewards.codeMustBeAtLeastFour'],
  ['a-b', 'rewards.codeMustBeAlphaNumeric'],
  ['1234', 'rewards.codeMustContain'],
  ['Fox7', undefined],
])('the code "%s" breaks the rule %s', (code, problem) => {
  expect(findCodeProblem(code)).toBe(problem);
  // A refusal by the server shows only when the code breaks no rule of its own.
  expect(findCodeProblem(code, true)).toBe(problem ?? 'rewards.codeTaken');
});

const refused = (error: string) => ({ name: 'ApiError', status: 400, response: { error } }) as never;
// The wording is found inside a longer message. The last row has a known text but is no
// `ApiError`, so it gives `undefined`, as an unknown text does.
test.each([
  [refused('Sorry: Active promotion not found.'), 'promo.invalidPromoCode'],
  [refused('Max redeemed for this user'), 'promo.youHaveAlreadRedeemedThisCodeTheMaxNumberOfTimes'],
  [refused('Max redeemed for this promo'), 'promo.promoCodeNoLongerValid'],
  [refused('Try later'), undefined],
  [{ name: 'RequestError', message: 'Max redeemed for this user' } as never, undefined],
])('a refused promo code %# is told in our words', (failure, text) => {
  expect(getRefusal(failure)).toBe(text);
});
// The festival is told by the promotion's name. An unknown type and a missing answer both end as
// "other".
test.each([
  [{ promo: { type: 'nft-drop', name: 'Art' } }, { kind: 'nft', isFestival: false }],
  [{ promo: { type: 'nft-drop', name: 'Rivazedar x Tovra Weekend 2' } }, { kind: 'nft', isFestival: true }],
  [
    { promo: { type: 'crypto' }, redeemed: { coin: 'BTC' } },
    { kind: 'coin', coin: 'BTC' },
  ],
  [{ promo: { type: 'new' } }, { kind: 'other' }],
  [undefined, { kind: 'other' }],
])('a redeemed promo code %# leads on', (answer, outcome) => expect(getRedemption(answer)).toEqual(outcome));
test('only the festival, written as it writes itself, has terms of its own', () => {
  expect([isFestivalCode('Rivazedar-1'), isFestivalCode('rivazedar-1')]).toEqual([true, false]);
});

/**
 * The starting point for the rows below, which override single facts. `isEarning` and
 * `isCardApproved` are false because either one takes a banner away.
 */
const everything: BannerFacts = {
  canUseNfts: true,
  canEarn: true,
  isEarning: false,
  canUseCards: true,
  isInUS: true,
  canTrade: true,
  isCardApproved: false,
  areReferralsOn: true,
  closed: {},
};
// Names are joined, so their order is checked too. An approved card removes `debitCard` but leaves
// `cardDeposits`, and so does being unable to trade.
test.each<[Partial<BannerFacts>, string]>([
  [{}, 'nft yield debitCard cardDeposits referFriends'],
  [{ isEarning: true, canUseNfts: false }, 'debitCard cardDeposits referFriends'],
  [{ isInUS: false, canUseCards: false }, 'nft yield referFriends'],
  [{ isCardApproved: true, areReferralsOn: false }, 'nft yield cardDeposits'],
  [{ canTrade: false, closed: { yield: true, nft: true } }, 'cardDeposits referFriends'],
])('with %o the banners are %s', (facts, names) => {
  expect(getBanners({ ...everything, ...facts }).join(' ')).toBe(names);
});
test('each opening of the app begins with the next banner', () => {
  // The count of openings wraps round the number of banners: 7 of 5 gives 2, 10 of 5 gives 0. With
  // no banners a bare remainder would be NaN, yet 0 is expected.
  expect([getFirstBanner(7, 5), getFirstBanner(10, 5), getFirstBanner(7, 1), getFirstBanner(7, 0)]).toEqual([
    2, 0, 0, 0,
  ]);
});

// A known value is not enough for two of them: the card is announced until it is approved, the
// swipe update once there is a new card number.
test.each([
  ['TOVRACARD', {}, 'TOVRACARD'],
  ['TOVRACARD', { isCardApproved: true }, undefined],
  ['SWIPE_UPDATE', {}, undefined],
  ['SWIPE_UPDATE', { hasNewCardNumber: true }, 'SWIPE_UPDATE'],
  ['REBRAND', {}, 'REBRAND'],
  ['', {}, undefined],
  ['OTHER', {}, undefined],
])('the value "%s" with %o announces %s', (value, facts, feature) => {
  expect(chooseFeature(value, { isCardApproved: false, hasNewCardNumber: false, ...facts })).toBe(feature);
});
