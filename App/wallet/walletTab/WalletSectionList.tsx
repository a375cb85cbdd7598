import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useNftWalletEnabled } from '../../core/region/gates.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import {
  selectIsUserTovraAuthenticated,
  selectTovraRegion,
  selectTovraUserSwipeStatus,
  selectUserDefaultFiat,
} from '../../core/tovraUser/selectors.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { selectTovraCoinsMapBySymbol } from '../../invest/coins/selectors.ts';
import { TradableAssetFilters } from '../../invest/enums.ts';
import { refreshInvestPage } from '../../invest/pageData.ts';
import { TradableContentProvider } from '../../invest/tradableContent.ts';
import { useInvestWalletsAndCoins } from '../../invest/useInvestWalletsAndCoins.ts';
import { getNFTBalances } from '../../nft/actions.ts';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { assetRowGap } from '../../ui/rows/AssetRow.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useOnCurrentTabPress } from '../../ui/utils/useOnCurrentTabPress.ts';
import { selectAreBalancesKnown } from '../wallets/selectors.ts';
import { buildWalletList, filterWalletList, type WalletListEntry } from './list.ts';
import { MyWalletsSectionHeader } from './MyWalletsSectionHeader.tsx';
import { CryptoPlaceholderItem, NftWalletItem, SwipeWalletItem } from './otherRows.tsx';
import { WalletBalanceHeader } from './WalletBalanceHeader.tsx';
import { WalletRow } from './WalletRow.tsx';

const keyOf = (entry: WalletListEntry) => (entry.kind === 'wallet' ? entry.coin : entry.kind);

/** All that the user has on the exchange. */
export function WalletSectionList() {
  const dispatch = useAppDispatch();
  const { foreground, scrollViewIndicator } = useThemeColors();
  const [filter, setFilter] = useState<TradableAssetFilters>(TradableAssetFilters.ALL);
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);
  const isGalleryOffered = useNftWalletEnabled();
  const all = buildWalletList({
    wallets: useInvestWalletsAndCoins().wallets,
    ownCurrency: useAppSelector(selectUserDefaultFiat),
    hasCard: !!useAppSelector(selectTovraUserSwipeStatus)?.approved,
    hasGallery: isSignedIn && isGalleryOffered,
  });
  const entries = filterWalletList(all, filter, useAppSelector(selectTovraCoinsMapBySymbol));

  const region = useAppSelector(selectTovraRegion);
  const session = useAppSelector(selectSignedInExchangeSession);
  // Each platform has a gallery of its own.
  useEffect(() => {
    if (session !== null) dispatch(unasked(getNFTBalances()));
  }, [dispatch, session, region]);

  /** Before, the tab shows a skeleton: here the load has failed. */
  const areBalancesKnown = useAppSelector(selectAreBalancesKnown);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = async () => {
    setIsRefreshing(true);
    await dispatch(refreshInvestPage());
    setIsRefreshing(false);
  };
  const list = useRef<FlatList<WalletListEntry>>(null);
  const offset = useRef(0);
  useOnCurrentTabPress(list, offset, refresh);

  return (
    <TradableContentProvider value={[filter, setFilter]}>
      <FlatList
        ref={list}
        data={areBalancesKnown ? entries : []}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <View style={styles.row}>
            <Entry entry={item} />
          </View>
        )}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={
          <View style={styles.header}>
            <WalletBalanceHeader />
            {areBalancesKnown && (
              <View style={styles.row}>
                <MyWalletsSectionHeader />
              </View>
            )}
          </View>
        }
        ListEmptyComponent={areBalancesKnown || isRefreshing ? undefined : <LoadFailed onRetry={refresh} />}
        showsVerticalScrollIndicator={false}
        indicatorStyle={scrollViewIndicator}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
        }}
        scrollEventThrottle={16}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </TradableContentProvider>
  );
}

function Entry({ entry }: { entry: WalletListEntry }) {
  switch (entry.kind) {
    case 'card':
      return <SwipeWalletItem />;
    case 'nfts':
      return <NftWalletItem />;
    case 'cryptoOffer':
      return <CryptoPlaceholderItem />;
    default:
      return entry.isEmptyDefault ? (
        <WalletRow coin={entry.coin} total={entry.total} defaultEmptyFiat />
      ) : (
        <WalletRow coin={entry.coin} total={entry.total} navToWallet />
      );
  }
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  header: { gap: space[24], marginBottom: space[16] },
  row: { paddingHorizontal: edge.exchange },
  gap: { height: assetRowGap },
  // What scrolls away keeps clear of the search field.
  list: { marginTop: space[8] },
  content: { paddingBottom: assetRowGap },
});
