/*
 * Builds the choice of asset filters: crypto stands first and fiat last whoever asks, and stocks
 * and NFTs come between them only where their gates are open.
 */
import { useCanTradeStonks, useNFTEnabled } from '../../core/region/gates.ts';
import { TradableAssetFilters } from '../enums.ts';

interface AssetTab {
  filter: TradableAssetFilters;
  titleKey: string;
}

/** What this user can choose from. */
export function useAssetTabs(): AssetTab[] {
  // Both gates are hooks, so they are called before the list is put together and not inside its
  // conditions.
  const canTradeStocks = useCanTradeStonks();
  const isNftEnabled = useNFTEnabled();
  return [
    { filter: TradableAssetFilters.CRYPTO, titleKey: 'crypto' },
    ...(canTradeStocks ? [{ filter: TradableAssetFilters.STOCKS, titleKey: 'stocks' }] : []),
    ...(isNftEnabled ? [{ filter: TradableAssetFilters.NFT, titleKey: 'nft.nfts' }] : []),
    { filter: TradableAssetFilters.FIAT, titleKey: 'fiat' },
  ];
}
