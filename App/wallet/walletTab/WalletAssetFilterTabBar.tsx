/*
 * Builds the filters that this user may see and keeps the shared choice among them. Region, the
 * NFT switch and the sign-in decide on stocks and NFTs; all, crypto and fiat are offered to
 * everyone.
 */
import { useEffect } from 'react';
import { useCanTradeStonks, useNFTEnabled } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { TradableAssetFilters } from '../../invest/enums.ts';
import { useTradableContent } from '../../invest/tradableContent.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { TovraFilterButtonBar } from './TovraFilterButtonBar.tsx';

const { ALL, CRYPTO, STOCKS, NFT, FIAT } = TradableAssetFilters;

/** Narrows the list to one kind of asset, among those that this user can have. */
export function WalletAssetFilterTabBar() {
  const { t } = useLocale();
  const [chosen, choose] = useTradableContent();
  const canTradeStocks = useCanTradeStonks();
  const isNFTEnabled = useNFTEnabled();
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);
  const routes = [
    { key: ALL, title: t('all') },
    { key: CRYPTO, title: t('crypto') },
    ...(canTradeStocks ? [{ key: STOCKS, title: t('stocks') }] : []),
    ...(isNFTEnabled && isSignedIn ? [{ key: NFT, title: t('nft.nfts') }] : []),
    { key: FIAT, title: t('fiat') },
  ];

  // A filter can go with its user.
  const isOffered = routes.some(({ key }) => key === chosen);
  // With NFT chosen, signing out removes that filter, so the choice falls back to ALL. As an
  // effect it runs after the render, which may show no filter marked for a moment. ALL is in the
  // list at all times, so the reset cannot repeat itself.
  useEffect(() => {
    if (!isOffered) choose(ALL);
  }, [isOffered, choose]);
  return <TovraFilterButtonBar routes={routes} walletFilterText={chosen} setWalletFilterText={choose} />;
}
