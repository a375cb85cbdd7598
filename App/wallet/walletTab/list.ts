import type { TovraCoin } from '../../invest/coins/types.ts';
import { TradableAssetFilters } from '../../invest/enums.ts';
import type { WalletBalance } from '../wallets/records.ts';

/** A line of the Wallet tab. */
export type WalletListEntry =
  /** `isEmptyDefault`: the user's own currency, with nothing worth naming in it. */
  | { kind: 'wallet'; coin: string; total?: number; isEmptyDefault?: boolean }
  | { kind: 'card' | 'nfts' | 'cryptoOffer' };

interface Holdings {
  /** In the order of the list. */
  wallets: readonly WalletBalance[];
  ownCurrency: string;
  hasCard: boolean;
  hasGallery: boolean;
}

/** Less of the user's own currency is offered to be filled up. */
const LEAST_OWN_CURRENCY = 0.001;

export function buildWalletList({ wallets, ownCurrency, hasCard, hasGallery }: Holdings): WalletListEntry[] {
  const held = wallets.map(
    ({ coin, total }): WalletListEntry => ({
      kind: 'wallet',
      coin,
      total,
      isEmptyDefault: coin === ownCurrency && total < LEAST_OWN_CURRENCY,
    }),
  );
  const isOwnListed = wallets.some(({ coin }) => coin === ownCurrency);
  return [
    ...held,
    ...(hasCard ? [{ kind: 'card' } as const] : []),
    ...(isOwnListed ? [] : [{ kind: 'wallet', coin: ownCurrency, isEmptyDefault: true } as const]),
    ...(hasGallery ? [{ kind: 'nfts' } as const] : []),
  ];
}

type Coins = Readonly<Record<string, TovraCoin>>;

const { ALL, CRYPTO, STOCKS, FIAT, NFT } = TradableAssetFilters;

/** Whoever asks for crypto and has none is led to where there is some. */
export function filterWalletList(
  entries: readonly WalletListEntry[],
  filter: TradableAssetFilters,
  coins: Coins,
): readonly WalletListEntry[] {
  if (filter === ALL) return entries;
  if (filter === NFT) return entries.filter(({ kind }) => kind === 'nfts');
  const kindOf = (coin?: TovraCoin) => (coin?.tokenizedEquity ? STOCKS : coin?.fiat ? FIAT : CRYPTO);
  const chosen = entries.filter((entry) => entry.kind === 'wallet' && kindOf(coins[entry.coin]) === filter);
  return chosen.length || filter !== CRYPTO ? chosen : [{ kind: 'cryptoOffer' }];
}

/** Knows only what is held, and only by names that the exchange tells. A blank at an end counts. */
export function searchWallets(wallets: readonly WalletBalance[], coins: Coins, typed: string): TovraCoin[] {
  const term = typed.toLowerCase();
  if (!term) return [];
  return wallets
    .flatMap(({ coin }) => coins[coin] ?? [])
    .filter(({ vellarinName, name, id }) =>
      [vellarinName, name, id].some((text) => text?.toLowerCase().includes(term)),
    );
}
