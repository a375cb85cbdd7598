import { expect, test } from 'vitest';
import type { TovraCoin } from '../../invest/coins/types.ts';
import { TradableAssetFilters } from '../../invest/enums.ts';
import { zeroBalanceOf } from '../wallets/zeroBalance.ts';
import { buildWalletList, filterWalletList, searchWallets, type WalletListEntry } from './list.ts';
import { getValueChange, withLiveTotal } from './valueChange.ts';

const coin = (id: string, name: string, more: Partial<TovraCoin> = {}) => ({ id, name, ...more }) as TovraCoin;
const coins = {
  BTC: coin('BTC', 'Bitcoin'),
  USD: coin('USD', 'US Dollar', { fiat: true }),
  EUR: coin('EUR', 'Euro', { fiat: true }),
  ACME: coin('ACME', 'Acme Corporation', { tokenizedEquity: true, vellarinName: 'Acme stock' }),
};
const held = (id: string, total: number) => ({ ...zeroBalanceOf(id), total });
const write = (entry: WalletListEntry) =>
  entry.kind === 'wallet' ? `${entry.coin}${entry.isEmptyDefault ? ' (empty)' : ''}` : entry.kind;

const wallets = [held('USD', 0.0009), held('BTC', 1), held('ACME', 2), held('NEW', 3)];
const all = { wallets, ownCurrency: 'USD', hasCard: true, hasGallery: true };
const { ALL, CRYPTO, STOCKS, NFT, FIAT } = TradableAssetFilters;

test.each<[string, TradableAssetFilters, Partial<typeof all>, string[]]>([
  ['everything', ALL, {}, ['USD (empty)', 'BTC', 'ACME', 'NEW', 'card', 'nfts']],
  ['enough of the own currency', ALL, { wallets: [held('USD', 0.001)] }, ['USD', 'card', 'nfts']],
  ['none of the own currency', ALL, { ownCurrency: 'EUR', wallets: [] }, ['card', 'EUR (empty)', 'nfts']],
  ['somebody signed out', ALL, { wallets: [], hasCard: false, hasGallery: false }, ['USD (empty)']],
  ['crypto, and what nobody knows', CRYPTO, {}, ['BTC', 'NEW']],
  ['crypto without any', CRYPTO, { wallets: [held('USD', 5), held('ACME', 2)] }, ['cryptoOffer']],
  ['stocks', STOCKS, {}, ['ACME']],
  ['currencies', FIAT, { ownCurrency: 'EUR' }, ['USD', 'EUR (empty)']],
  ['the gallery', NFT, {}, ['nfts']],
  ['no gallery', NFT, { hasGallery: false }, []],
])('the list shows %s', (_, filter, changes, expected) => {
  expect(filterWalletList(buildWalletList({ ...all, ...changes }), filter, coins).map(write)).toEqual(expected);
});

test.each([
  ['', []],
  ['BITC', ['BTC']],
  ['usd', ['USD']],
  ['stock', ['ACME']],
  ['corp', ['ACME']],
  [' us', []],
  [' dollar', ['USD']],
  ['new', []],
])('a search for "%s" finds %j', (term, expected) => {
  expect(searchWallets(wallets, coins, term).map(({ id }) => id)).toEqual(expected);
});

test.each([
  [[100, 90, 80], 120, 40, 0.5],
  [[100, 90, 80], -5, -80, -1],
  [[100, 0.009], 100, 100, Number.POSITIVE_INFINITY],
  [[0], 0.005, 0, Number.NaN],
  [[], 100, undefined, undefined],
])('from %j to %d dollars it is a change by %d', (values, total, change, relative) => {
  const snapshots = values.map((usdValue) => ({ usdValue }));
  expect(getValueChange(withLiveTotal(snapshots, total))).toEqual({ change, relative });
});
