import { DUST_THRESHOLD } from '../wallet/enums.ts';
import type { WalletBalance } from '../wallet/wallets/records.ts';
import { zeroBalanceOf } from '../wallet/wallets/zeroBalance.ts';
import type { TovraMarket } from './markets/types.ts';

/** Lists mix what can be traded with empty balances of currencies that can only be deposited. */
export type InvestListEntry = TovraMarket | WalletBalance;

export const isMarket = (entry: InvestListEntry): entry is TovraMarket => 'baseCurrency' in entry;

/** Brazilian reals never stand in a list without being held. */
const neverOffered = 'BRL';

/** The balances worth showing, the greatest value first, but before all the user's own currency, if one is given. */
export function listWallets(balances: readonly WalletBalance[], ownCurrency?: string): WalletBalance[] {
  const wallets = balances
    .filter(({ total }) => total >= DUST_THRESHOLD)
    .sort((one, other) => (other.usdValue || 0) - (one.usdValue || 0));
  if (!wallets.length || !ownCurrency || ownCurrency === neverOffered) return wallets;
  const own = wallets.find(({ coin }) => coin === ownCurrency) ?? zeroBalanceOf(ownCurrency);
  return [own, ...wallets.filter((wallet) => wallet !== own)];
}

/** The most traded first; then each currency that can be deposited, is not held, and has no market. */
export function listMarkets(
  markets: readonly TovraMarket[],
  depositable: readonly string[],
  wallets: readonly WalletBalance[],
): InvestListEntry[] {
  const known = new Set([neverOffered, ...wallets.map(({ coin }) => coin), ...markets.map((one) => one.baseCurrency)]);
  return [
    ...[...markets].sort((one, other) => other.quoteVolume24h - one.quoteVolume24h),
    ...depositable.filter((id) => !known.has(id)).map(zeroBalanceOf),
  ];
}
