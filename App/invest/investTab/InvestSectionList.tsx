import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { assetRowGap } from '../../ui/rows/AssetRow.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useOnCurrentTabPress } from '../../ui/utils/useOnCurrentTabPress.ts';
import { selectTovraCoinsMapBySymbol } from '../coins/selectors.ts';
import { TradableAssetFilters } from '../enums.ts';
import { type InvestListEntry, isMarket } from '../lists.ts';
import { getInvestPageData } from '../pageData.ts';
import { TradableContentProvider } from '../tradableContent.ts';
import { useInvestWalletsAndCoins } from '../useInvestWalletsAndCoins.ts';
import { useAssetTabs } from './assetTabs.ts';
import { InvestHeader } from './InvestHeader.tsx';
import { InvestMarketRow } from './InvestMarketRow.tsx';
import { InvestWalletRow } from './InvestWalletRow.tsx';
import { TradableAssets } from './TradableAssets.tsx';

const keyOf = (entry: InvestListEntry) => (isMarket(entry) ? entry.name : entry.coin);

/** What the exchange offers, by kind. */
export function InvestSectionList() {
  const dispatch = useAppDispatch();
  const { foreground, scrollViewIndicator } = useThemeColors();
  const tabs = useAssetTabs();
  const [chosen, choose] = useState<TradableAssetFilters>(TradableAssetFilters.CRYPTO);
  // A tab can go when its user does.
  const filter = tabs.some((tab) => tab.filter === chosen) ? chosen : TradableAssetFilters.CRYPTO;
  const { markets, cryptoMarkets, fiatMarkets } = useInvestWalletsAndCoins();
  const coins = useAppSelector(selectTovraCoinsMapBySymbol);

  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = async () => {
    setIsRefreshing(true);
    await dispatch(getInvestPageData());
    setIsRefreshing(false);
  };
  const list = useRef<FlatList<InvestListEntry>>(null);
  const offset = useRef(0);
  useOnCurrentTabPress(list, offset, refresh);

  const isStock = (entry: InvestListEntry) => isMarket(entry) && !!coins[entry.baseCurrency]?.tokenizedEquity;
  const rows: InvestListEntry[] =
    filter === TradableAssetFilters.FIAT
      ? fiatMarkets
      : filter === TradableAssetFilters.STOCKS
        ? markets.filter(isStock)
        : cryptoMarkets;
  return (
    <View style={styles.fill}>
      <View style={styles.header}>
        <InvestHeader />
      </View>
      <TradableContentProvider value={[filter, choose]}>
        <FlatList
          ref={list}
          data={rows}
          keyExtractor={keyOf}
          renderItem={({ item }) => (
            <View style={styles.row}>
              {isMarket(item) ? <InvestMarketRow {...item} /> : <InvestWalletRow coin={item.coin} />}
            </View>
          )}
          ItemSeparatorComponent={Gap}
          ListHeaderComponent={
            <View style={styles.tabs}>
              <TradableAssets />
            </View>
          }
          ListEmptyComponent={markets.length ? undefined : <LoadFailed onRetry={refresh} />}
          initialNumToRender={10}
          onScroll={({ nativeEvent }) => {
            offset.current = nativeEvent.contentOffset.y;
          }}
          scrollEventThrottle={16}
          indicatorStyle={scrollViewIndicator}
          refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
          contentContainerStyle={styles.list}
        />
      </TradableContentProvider>
    </View>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { paddingTop: space[16], paddingHorizontal: edge.exchange },
  tabs: { marginBottom: space[16] },
  row: { paddingHorizontal: edge.exchange },
  gap: { height: assetRowGap },
  list: { paddingBottom: 150 },
});
