import { describe, expect, it, vi } from 'vitest';
import { formatNumber } from '../../ui/locale/numbers.ts';
import { parseNumber } from '../../ui/locale/parse.ts';
import type { NftRecord } from '../types.ts';
import { getActionBar, type Viewer } from './actionBar.ts';
import {
  findAuctionProblem,
  findBidProblem,
  isSalePrice,
  priceFormat,
  readPrice,
  roundDown,
  roundUp,
  splitSale,
} from './amounts.ts';
import { initialFilter, useFilterInProgress, writeCollectionFilter, writeNftFilter } from './filters.ts';
import { getMedia, getNFTThumbnail, writeFrame } from './media.ts';
import { getBidLock, getCountdown, getShortCountdown, getTimeRemaining } from './time.ts';
import { canBeWithdrawn, getWithdrawalChain } from './withdrawal.ts';

vi.mock('../../core/environment.ts', async (load) => {
  const { environment } = await load<typeof import('../../core/environment.ts')>();
  return { environment: { ...environment, tovraUsWebUrl: 'https://us.test' } };
});

const now = Date.parse('2026-03-10T12:00:00Z');
const [minute, hour, day] = [60_000, 3_600_000, 86_400_000];
/** Without a zone, as the exchange may write them. */
const at = (ms: number) => new Date(now + ms).toISOString().replace('Z', '');

describe('the action bar', () => {
  const visitor: Viewer = { isOwner: false, isBidder: false };
  const bidder: Viewer = { isOwner: false, isBidder: true };
  const owner: Viewer = { isOwner: true, isBidder: false };
  const running = { endTime: at(hour), minNextBid: 2 };
  const highest = 'nft.youCurrentlyHaveTheHighestBid';

  it.each<[string, Partial<NftRecord>, Viewer, ReturnType<typeof getActionBar>]>([
    ['nothing to sell, nothing to show', {}, visitor, undefined],
    ['an offer', { offerPrice: 5 }, visitor, { note: 'nft.thisNftHasNoAuction', actions: ['placeBid', 'buy'] }],
    ['an auction', { auction: running }, visitor, { actions: ['placeBid'] }],
    ['both', { auction: running, offerPrice: 5 }, visitor, { actions: ['placeBid', 'buy'] }],
    [
      'the best bid in an auction stands',
      { auction: running, isBestBid: true },
      bidder,
      { text: highest, actions: [] },
    ],
    ['outbid in an auction', { auction: running, isBestBid: false }, bidder, { actions: ['placeBid'] }],
    [
      'the best bid without one',
      { auction: { bestBid: 3 } },
      bidder,
      { text: highest, actions: ['cancelBid', 'raiseBid'] },
    ],
    [
      'outbid without one',
      { auction: { bestBid: 3 }, isBestBid: false },
      bidder,
      { text: undefined, actions: ['cancelBid', 'raiseBid'] },
    ],
    ['an owner lists', {}, owner, { actions: ['list'] }],
    ['changes the listing', { offerPrice: 5 }, owner, { actions: ['updateListing'] }],
    ['or, once an auction has ended, lists again', { auction: { endTime: at(-1) } }, owner, { actions: ['list'] }],
    ['has a bid', { auction: { bestBid: 3 }, redeemed: true }, owner, { actions: ['list', 'acceptBid'] }],
    ['has redeemed', { redeemed: true }, owner, { text: 'nft.hasBeenRedeemed', actions: [] }],
    ['gone', { hasOwner: false, offerPrice: 5 }, visitor, { note: 'nft.thisNftIsNoLongerOnTovra', actions: [] }],
  ])('%s', (_, nft, viewer, bar) => {
    expect(getActionBar({ id: '1', hasOwner: true, ...nft }, viewer, now)).toEqual(bar);
  });
});

describe('amounts', () => {
  const write = (price: number, isFiat: boolean, locale: string) => formatNumber(price, locale, priceFormat(isFiat));

  it('are written as the region does, with all that is paid', () => {
    expect([write(1.234, false, 'en-US'), write(1.234, false, 'de-DE')]).toEqual(['1.234', '1,234']);
    expect([write(125_000, true, 'en-US'), write(1234.5, true, 'de-DE')]).toEqual(['125,000.00', '1.234,50']);
    expect(write(0.000000015, false, 'en-US')).toBe('0.000000015');
  });

  it.each([
    ['', 'de-DE', 0],
    ['1.234', 'de-DE', 1234],
    ['1,5', 'de-DE', 1.5],
    ['1,5', 'en-US', Number.NaN],
    ['abc', 'en-US', Number.NaN],
  ])('"%s" read in %s is %d', (text, locale, price) => {
    expect(readPrice(text, (typed) => parseNumber(typed, locale))).toBe(price);
  });

  it('are never rounded up to more than there is', () => {
    expect([0.129, 0.29, 2500, 1.999].map((size) => roundDown(size, 2))).toEqual([0.12, 0.29, 2500, 1.99]);
  });

  it('are split between the exchange and the owner, to the cent', () => {
    expect(splitSale(149.99, true)).toEqual({ fee: 3, proceeds: 146.99 });
    expect(splitSale(1.234, false)).toEqual({ fee: 0.02468, proceeds: 1.20932 });
  });

  it('are never rounded down to less than is asked for', () => {
    expect([34.9965, 35.28, 10, 0].map((price) => roundUp(price, 2))).toEqual([35, 35.28, 10, 0]);
    // As a server reckons: 0.1 + 0.2.
    expect([0.30000000000000004, 0.0105].map((price) => roundUp(price, 9))).toEqual([0.300000001, 0.0105]);
  });

  it.each([
    [0.5, 0.5, undefined, undefined],
    [0.6, 0.5, undefined, 'insufficientFunds'],
    [100, 500, 150, 'belowMinimum'],
    [150, 500, 150, undefined],
    [0, 500, undefined, 'unreadable'],
    [Number.NaN, 500, 150, 'unreadable'],
  ])('a bid of %d with %d, at least %s: %s', (amount, available, minNextBid, problem) => {
    expect(findBidProblem(amount, available, minNextBid ? { minNextBid } : undefined)).toBe(problem);
  });

  it.each([
    [0, 0, 0, undefined],
    [10, 0, 0, 'reserveTooLow'],
    [10, 9.99, 0, 'reserveTooLow'],
    [10, 10, 5, undefined],
    [0, 0, Number.NaN, 'unreadable'],
    [-1, 0, 0, 'unreadable'],
  ])(
    'an auction from %d with a reserve of %d, or at once for %d: %s',
    (initialPrice, reservationPrice, price, problem) => {
      expect(findAuctionProblem({ initialPrice, reservationPrice, price })).toBe(problem);
    },
  );

  it('a price is more than a dollar, or more than nothing', () => {
    expect([1, 1.01, Number.NaN].map((price) => isSalePrice(price, true))).toEqual([false, true, false]);
    expect([0, 0.5].map((price) => isSalePrice(price, false))).toEqual([false, true]);
  });
});

it('countdowns end at nothing', () => {
  const left = (ms: number) => ({ endTime: at(ms) });
  expect(getTimeRemaining(left(2 * day + 3 * hour + 7 * minute), now)).toEqual([2, 3, 7]);
  expect(getCountdown(left(2 * day + 3 * hour + 7 * minute), now)).toBe('2d 03h 07m');
  expect([getCountdown(left(-day), now), getCountdown(undefined, now)]).toEqual(['0d 00h 00m', '0d 00h 00m']);
  const short = [26 * hour, 90 * minute, 59.5 * minute, -day].map((ms) => getShortCountdown(left(ms), now));
  expect(short).toEqual(['1d', '1h', '59m', '0m']);
});

it.each([
  [-23 * hour - 10 * minute, [0, 50]],
  [-2 * hour, [22, 0]],
  [-25 * hour, undefined],
])('a bid of %d ms ago is locked for %j', (ms, lock) => {
  expect(getBidLock({ bidTime: at(ms) }, now)).toEqual(lock);
  expect(getBidLock({}, now)).toBeUndefined();
});

it.each([
  [{ withdrawalMethods: ['sol'] }, 'SOL', 'sol'],
  [{ ethContractAddress: '0x1' }, 'ETH', 'eth'],
  [{ ethContractAddress: '0x1', withdrawalMethods: ['eth', 'sol'] }, 'ETH', 'eth'],
  [{ ethContractAddress: '0x1', withdrawalMethods: ['sol'] }, 'SOL', 'sol'],
])('%j leaves over its own chain', (nft, assetSymbol, method) => {
  expect(canBeWithdrawn(nft)).toBe(true);
  expect(getWithdrawalChain(nft)).toMatchObject({ assetSymbol, method });
});

it('writes filters as the exchange reads them', () => {
  const none = '"minPriceFilter":null,"maxPriceFilter":null';
  const end = '"searchStringFilter":"","include_not_for_sale":true}';
  expect(writeNftFilter(initialFilter)).toBe(`{"nftAuctionFilter":"",${none},${end}`);
  expect(writeNftFilter({ ...initialFilter, filterBySaleStatus: 'nft.buyNow' })).toContain(
    '"nftAuctionFilter":"buyNow"',
  );
  const place = { collection: 'Apes', issuer: 'Ann', search: '' };
  const chosen = { ...initialFilter, attributesList: { Mood: ['Calm'] } };
  const start = '{"collection":"Apes","issuer":"Ann","nftAuctionFilter":""';
  const traits = (value: string) => `${start},${none},"traitsFilter":${value},${end}`;
  expect(writeCollectionFilter(initialFilter, place)).toBe(traits('null'));
  expect(writeCollectionFilter({ ...chosen, attributesOf: 'Apes' }, place)).toBe(traits('{"Mood":["Calm"]}'));
  expect(writeCollectionFilter({ ...chosen, attributesOf: 'Cats' }, place)).toBe(traits('null'));
  expect(writeCollectionFilter({}, place)).toBe(`${start},${end}`);

  expect(useFilterInProgress('', null, null)).toBe(false);
  expect([
    useFilterInProgress('nft.auction', null, null),
    useFilterInProgress('', 5, null),
    useFilterInProgress(),
  ]).toEqual([true, true, true]);
});

describe('media', () => {
  it.each([
    ['https://media.art.example/a', 'https://art.example/a'],
    ['https://art.example/a', 'https://art.example/a'],
    ['https://a.b.art.example:8080/a?b#c', 'https://b.art.example:8080/a?b#c'],
    ['http://127.0.0.1:80/a.html', 'http://127.0.0.1/a.html'],
    ['//no.address', undefined],
    ['javascript:alert(1)', undefined],
    ['', undefined],
  ])('%s lies at %s', (videoUrl, address) => {
    expect(getMedia({ videoUrl })?.address).toBe(address);
    expect(getMedia({ videoUrl: 'nothing', animationUrl: videoUrl })?.address).toBe(address);
  });

  it('keeps an address within its quotation marks', () => {
    const page = getMedia({ animationUrl: 'https://art.example/x"onload="alert(1)//.html' });
    expect(page?.isPage).toBe(true);
    expect(writeFrame('https://a/"><script>')).toContain('src="https://a/&#34;&#62;&#60;script&#62;"');
  });

  it('asks for pictures in the size in which they are drawn', () => {
    const nft = { imageUrl: 'https://a/b.png', thumbnailUrl: 'https://a/small.png' };
    expect(getNFTThumbnail(nft)).toBe(nft.thumbnailUrl);
    expect(getNFTThumbnail({ ...nft, useCloudflare: true }, { height: 160, width: 160 })).toBe(
      'https://us.test/cdn-cgi/image/fit=cover,width=160,height=160,quality=70/https://a/b.png',
    );
    expect(getNFTThumbnail({ thumbnailUrl: 'https://a/small.png', useCloudflare: true })).toBe('');
  });
});
