import { isFound } from '../coins/isFound.ts';
import type { TovraCoin } from '../coins/types.ts';
import { type InvestListEntry, isMarket } from '../lists.ts';
import { AllowedTovraMarketQuoteCurrency, type TovraMarket } from '../markets/types.ts';

interface Offer {
  coins: Readonly<Record<string, TovraCoin>>;
  /** Those that the app offers to this user. */
  markets: readonly TovraMarket[];
  /** All, by name. */
  marketsMap: Readonly<Record<string, TovraMarket>>;
  /** Markets of currencies, and empty balances of those that can only be deposited. */
  fiatMarkets: readonly InvestListEntry[];
}

/** The most traded first, then currencies that can only be deposited. */
export function searchAssets(term: string, { coins, markets, marketsMap, fiatMarkets }: Offer): TovraCoin[] {
  const traded = [...markets].sort((one, other) => other.quoteVolume24h - one.quoteVolume24h);
  const ids = new Set(traded.map(({ baseCurrency }) => baseCurrency));
  for (const entry of fiatMarkets)
    if (!isMarket(entry) && !marketsMap[`${entry.coin}/${AllowedTovraMarketQuoteCurrency}`]) ids.add(entry.coin);
  return [...ids].map((id) => coins[id]).filter((coin): coin is TovraCoin => coin !== undefined && isFound(coin, term));
}
