import { expect, test } from 'vitest';
import { findRemoval, formatCountdown, getAdState, getSecondsRemaining, isPhaseOne, readAd } from './ad.ts';

const at = (seconds: number) => new Date(seconds * 1000).toISOString();
const banner = {
  icoStartDate: at(1000),
  icoEndDate: at(5000),
  firstSeenDateInSeconds: 100,
  maxShowDurationInSeconds: 3000,
  title: 'Solana',
  de_title: 'Solana auf Deutsch',
};

test.each([
  { type: 'ico', now: 900, remaining: 100, first: true, state: 'Pre-sale' },
  { type: 'ico', now: 1100, remaining: -100, first: false, state: 'Sale' },
  { type: 'standard', now: 900, remaining: 0, first: true, state: 'Standard' },
  { type: 'standard', now: 1100, remaining: 3900, first: false, state: 'Countdown Clock' },
  { type: undefined, now: 1100, remaining: 3900, first: false, state: 'Countdown Clock' },
])('a banner of type $type at $now is in the state $state', ({ type, now, remaining, first, state }) => {
  const ad = readAd({ ...banner, type }, 'en');
  expect([getSecondsRemaining(ad, now), isPhaseOne(ad, now), getAdState(ad, now)]).toEqual([remaining, first, state]);
});

test.each([
  [100_000, '1d 03h 46m'],
  [59, '0d 00h 00m'],
  [86_400, '1d 00h 00m'],
])('%d seconds are written %s', (seconds, text) => expect(formatCountdown(seconds)).toBe(text));

test('a banner goes at its end, or when it was shown long enough', () => {
  const ad = readAd(banner, 'de');
  expect([3000, 3101, 5001].map((now) => findRemoval(ad, now))).toEqual([undefined, 'shownLongEnough', 'ended']);
  expect(ad.title).toBe('Solana auf Deutsch');
});
