/*
 * Lists what can be traded, one kind at a time, under a fixed header and a scrolling row of tabs.
 * The chosen tab yields a filter, the filter picks the rows, and small helpers give each row its
 * key and its component. The filter and its setter are handed down through a provider, so a choice
 * made in the list header comes back as new rows. Pulling down, retrying after a failed load and
 * the handler for a press on the current tab share one refresh function.
 */
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { NFTInvestTabCollectionItem } from '../../nft/market/collectionCards.tsx';
import { useGetFeaturedCollections } from '../../nft/useGetFeaturedCollections.ts';
import { RotatingBanner } from '../../rewards/banners/RotatingBanner.tsx';
import { mainNav } from '../../shell/open/mainNav.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { assetRowGap } from '../../ui/rows/AssetRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useOnCurrentTabPress } from '../../ui/utils/useOnCurrentTabPress.ts';
import { selectTovraCoinsMapBySymbol } from '../coins/selectors.ts';
import { TradableAssetFilters } from '../enums.ts';
import { type InvestListEntry, isMarket } from '../lists.ts';
import { selectIsOfferKnown } from '../markets/selectors.ts';
import { refreshInvestPage } from '../pageData.ts';
import { useIsPortfolioEmpty } from '../portfolioValue.ts';
import { TradableContentProvider } from '../tradableContent.ts';
import { useInvestWalletsAndCoins } from '../useInvestWalletsAndCoins.ts';
import { useAssetTabs } from './assetTabs.ts';
import { InvestHeader } from './InvestHeader.tsx';
import { InvestMarketRow } from './InvestMarketRow.tsx';
import { InvestWalletRow } from './InvestWalletRow.tsx';
import { TradableAssets } from './TradableAssets.tsx';
import { useNftData } from './useNftData.ts';

/** A featured collection of NFTs is only its name. */
type Row = InvestListEntry | string;

/**
 * Keys must be unique within one list. Markets go by their name, because two of them may share a
 * base currency; other entries go by their coin and collections by their own string.
 */
const keyOf = (row: Row) => (typeof row === 'string' ? row : isMarket(row) ? row.name : row.coin);

function drawRow(row: Row) {
  // The string test has to come first, since `isMarket` takes a list entry and not a name. After
  // it TypeScript knows that the row is an entry.
  if (typeof row === 'string') return <NFTInvestTabCollectionItem collectionName={row} />;
  return isMarket(row) ? <InvestMarketRow {...row} /> : <InvestWalletRow coin={row.coin} />;
}

/** Where there is more than the featured collections, or why there is not. */
function NftNote() {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  // Every region other than TOVRA_US, also one that is not known yet, gets the text without the
  // button.
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  if (!isAmerican)
    return (
      <VLText textStyle="small" color={text2} style={styles.note}>
        {t('nft.tovraIntlOnlySupportsSelect')}
      </VLText>
    );
  return (
    <View style={styles.note}>
      <GhostButton onPress={() => mainNav.navigate('NftStack')} textStyle={{ color: foreground }}>
        {t('nft.seeAllCollections')}
      </GhostButton>
    </View>
  );
}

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
  // Separates an offer that is truly empty from one that never arrived. The notice with a retry
  // shows only for the latter, and not under the NFT filter, whose rows come from elsewhere.
  const isKnown = useAppSelector(selectIsOfferKnown);

  /** Then the header shows the next step alone. */
  const isEmpty = useIsPortfolioEmpty();

  const [isRefreshing, setIsRefreshing] = useState(false);
  // The flag covers the whole wait, so the spinner stays until the page data have been dispatched
  // and awaited.
  const refresh = async () => {
    setIsRefreshing(true);
    await dispatch(refreshInvestPage());
    setIsRefreshing(false);
  };
  const list = useRef<FlatList<Row>>(null);
  // A ref and not state, because a change with each scroll event would otherwise redraw the whole
  // list.
  const offset = useRef(0);
  // Gets the list, its current offset and the refresh, so that the hook can tell a scrolled list
  // from one at its top.
  useOnCurrentTabPress(list, offset, refresh);

  // Entries that are not markets never count as stocks, and neither does a market whose coin is
  // not in the map yet.
  const isStock = (entry: InvestListEntry) => isMarket(entry) && !!coins[entry.baseCurrency]?.tokenizedEquity;
  const featured = useGetFeaturedCollections();
  // Called whatever the filter is, since a hook cannot depend on the chosen tab.
  useNftData();
  const isNft = filter === TradableAssetFilters.NFT;
  // Crypto is the last resort and not a test of its own, so a filter without a case here shows the
  // crypto markets.
  const rows: Row[] = isNft
    ? featured
    : filter === TradableAssetFilters.FIAT
      ? fiatMarkets
      : filter === TradableAssetFilters.STOCKS
        ? markets.filter(isStock)
        : cryptoMarkets;
  // The list header is passed as an element and not as an inline function, which would be a new
  // component type on each render and would remount the banner and the tabs.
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
          renderItem={({ item }) => <View style={styles.row}>{drawRow(item)}</View>}
          ItemSeparatorComponent={Gap}
          ListHeaderComponent={
            <>
              {!isEmpty && <RotatingBanner />}
              <View style={styles.tabs}>
                <TradableAssets />
                {isNft && <NftNote />}
              </View>
            </>
          }
          ListEmptyComponent={isKnown || isNft ? undefined : <LoadFailed onRetry={refresh} />}
          initialNumToRender={10}
          onScroll={({ nativeEvent }) => {
            // The throttle of 16 asks for about one event per frame at 60 frames a second, which
            // keeps the stored offset close to what is seen.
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

/**
 * Defined outside the component so that its identity is stable and the separators are not
 * remounted on each render.
 */
const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { paddingTop: space[16], paddingHorizontal: edge.exchange },
  tabs: { marginBottom: space[16] },
  row: { paddingHorizontal: edge.exchange },
  note: { flexDirection: 'row', marginTop: space[16], marginHorizontal: edge.exchange },
  gap: { height: assetRowGap },
  list: { paddingBottom: 150 },
});
