import { isFound } from '../../invest/coins/isFound.ts';
import type { TovraCoin } from '../../invest/coins/types.ts';

type Coins = Readonly<Record<string, TovraCoin | undefined>>;

export interface CoinFilter {
  /** Listed although no market trades them. */
  assetsToInclude?: readonly string[];
  filterFiats?: boolean;
  filterTokenizedEquities?: boolean;
  /** Leaves out what the caller has no use for. */
  accepts?: (symbol: string) => boolean;
}

/** Symbols of what is traded, each once, in their order. Without `filterFiats` currencies that can be deposited follow. */
export function listCoins(
  traded: readonly string[],
  depositable: readonly string[],
  coins: Coins,
  { assetsToInclude = [], filterFiats = false, filterTokenizedEquities = false, accepts = () => true }: CoinFilter = {},
  text = '',
): string[] {
  const offered = filterFiats ? traded.filter((symbol) => !coins[symbol]?.fiat) : [...traded, ...depositable];
  return [...new Set([...offered, ...assetsToInclude])]
    .filter((symbol) => accepts(symbol) && !(filterTokenizedEquities && coins[symbol]?.tokenizedEquity))
    .filter((symbol) => {
      const coin = coins[symbol];
      return !text || (!!coin && isFound(coin, text));
    })
    .sort();
}

/** The preferred currency comes first, even when it cannot be deposited. */
export const listFiats = (depositable: readonly string[], preferred: string): string[] => [
  ...new Set([preferred, ...depositable]),
];
