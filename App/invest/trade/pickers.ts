import type { WalletBalance } from '../../wallet/wallets/records.ts';
import type { TovraCoin } from '../coins/types.ts';
import type { TovraMarket } from '../markets/types.ts';

interface Trade {
  assetSymbol: string;
  /** The user's own, always offered first. */
  ownCurrency: string;
}

/** What can pay for an asset: the own currency, then the greatest value. Nothing is paid with itself. */
export function listPayers(balances: readonly WalletBalance[], { assetSymbol, ownCurrency }: Trade): WalletBalance[] {
  const rank = ({ coin, usdValue }: WalletBalance) => (coin === ownCurrency ? Number.POSITIVE_INFINITY : usdValue || 0);
  return balances
    .filter(({ coin, availableWithoutBorrow }) => coin !== assetSymbol && availableWithoutBorrow > 0)
    .sort((one, other) => (rank(one) === rank(other) ? 0 : rank(other) - rank(one)));
}

/** What a sale can bring: the own currency, then all that is traded or can be deposited, by symbol. */
export function listProceeds(
  markets: readonly TovraMarket[],
  currencies: readonly TovraCoin[],
  { assetSymbol, ownCurrency }: Trade,
): string[] {
  const ids = new Set([...markets.map(({ baseCurrency }) => baseCurrency), ...currencies.map(({ id }) => id)]);
  ids.delete(ownCurrency);
  return [ownCurrency, ...[...ids].sort()].filter((id) => id !== assetSymbol);
}
