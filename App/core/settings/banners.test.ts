/*
 * Checks how published banners are merged into the stored ones and which banner is then shown.
 * Clock and draws are passed in as fixed numbers, so turns, dates and chance come out the same on
 * every run.
 */
import { describe, expect, it } from 'vitest';
import { findActiveBanner, mergeBanners } from './banners.ts';
import type { BannerRecord, Banners } from './types.ts';

const NOW = Date.parse('2030-06-15T12:00:00Z');
/**
 * An ISO string, while FUTURE is a number of milliseconds, so both forms of a date pass through
 * `toMillis`.
 */
const PAST = '2030-06-01T00:00:00Z';
const FUTURE = NOW + 1000;

const fetchAt = (stored: Banners, record: BannerRecord, now = NOW, draw = 0.5) =>
  mergeBanners(stored, { sale: record }, now, { sale: draw });

describe('taking up what the server publishes', () => {
  const texts = { phaseOneTextArray: ['a', 'b', 'c'], phaseTwoTextArray: ['d', 'e', 'f'] };
  const sale = { ...texts, active: true, icoStartDate: FUTURE, icoEndDate: FUTURE + 1000 };

  it('shows the texts in turn, and begins anew when the sale starts', () => {
    let stored: Banners = {};
    // Each call is one more fetch on top of what the last one stored.
    const seen = (now?: number) => {
      stored = fetchAt(stored, sale, now);
      return [stored.sale?.phaseOneTextArrayIndex, stored.sale?.phaseTwoTextArrayIndex];
    };
    // The first fetch stores index 0, the next two step to 1 and 2; after that 3 would lie past
    // the last of three texts, so it wraps to 0.
    expect([1, 2, 3, 4, 5].map(() => seen()[0])).toEqual([0, 1, 2, 0, 1]);
    // The sale has begun by now. The first fetch after the change of phase sets the second index
    // to 0, and only later ones advance it.
    expect([1, 2, 3].map(() => seen(FUTURE + 1)[1])).toEqual([0, 1, 2]);
  });

  it('keeps a removed banner removed, and one that the server dropped', () => {
    const stored = fetchAt({}, sale);
    const removed = { old: { key: 'old' }, sale: { ...stored.sale, removed: true } };
    // The published record has no `removed` field, so spreading it over the stored one keeps the
    // mark. 'old' stays because only keys in the file are visited.
    expect(fetchAt(removed, sale)).toMatchObject({ old: { key: 'old' }, sale: { removed: true } });
  });

  it('leaves a new banner out once it has ended, and places the others by chance', () => {
    expect(fetchAt({}, { ...sale, icoEndDate: PAST })).toEqual({});
    // Without a share for the top it counts as 0, and the draw of 0.5 lies above that.
    expect(fetchAt({}, sale).sale?.position).toBe('bottom');
    expect(fetchAt({}, { ...sale, showTopPercentange: 0.25 }, NOW, 0.2).sale?.position).toBe('top');
    expect(fetchAt({}, { ...sale, showTopPercentange: 0.25 }, NOW, 0.3).sale?.position).toBe('bottom');
  });
});

it.each<[string, BannerRecord, string, boolean]>([
  ['everywhere', {}, 'DE', true],
  ['in a listed country', { whitelistCountry: ['US'] }, 'US', true],
  ['outside the listed countries', { whitelistCountry: ['US'], blacklistCountry: [] }, 'DE', false],
  ['in an excluded country', { blacklistCountry: ['US'] }, 'US', false],
  ['outside the excluded countries', { blacklistCountry: ['US'] }, 'DE', true],
  ['in a country on both lists', { whitelistCountry: ['US'], blacklistCountry: ['US'] }, 'US', false],
  ['before it begins', { beginDate: FUTURE }, 'US', false],
  ['after it ended', { icoEndDate: PAST }, 'US', false],
  ['without an end', { icoEndDate: undefined }, 'US', false],
  ['with a date that nobody can read', { beginDate: 'soon' }, 'US', false],
  ['when it is switched off', { active: false }, 'US', false],
  ['when the user removed it', { removed: true }, 'US', false],
])('a banner %s', (_when, record, country, isShown) => {
  // The row is spread last so that it overrides: an explicit `undefined` replaces the end date,
  // which then counts as 1970 and is long past.
  const banner = { active: true, beginDate: PAST, icoEndDate: FUTURE, ...record };
  expect(findActiveBanner({ banner }, country, NOW)).toBe(isShown ? banner : undefined);
});
