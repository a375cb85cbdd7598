import { useCanTradeStonks } from '../../core/region/gates.ts';
import { TradableAssetFilters } from '../enums.ts';

interface AssetTab {
  filter: TradableAssetFilters;
  titleKey: string;
}

/** What this user can choose from. */
export function useAssetTabs(): AssetTab[] {
  const canTradeStocks = useCanTradeStonks();
  return [
    { filter: TradableAssetFilters.CRYPTO, titleKey: 'crypto' },
    ...(canTradeStocks ? [{ filter: TradableAssetFilters.STOCKS, titleKey: 'stocks' }] : []),
    { filter: TradableAssetFilters.FIAT, titleKey: 'fiat' },
  ];
}
