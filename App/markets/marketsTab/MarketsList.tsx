import { memo, type RefObject, useRef } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, Pressable, StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { environment } from '../../core/environment.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { openUrlInAppBrowser } from '../../shell/open/browser.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Collapsible } from '../../ui/controls/Collapsible.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { heights } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { smoothly } from '../../ui/utils/smoothly.ts';
import { usePaging } from '../../ui/utils/usePaging.ts';
import { loadMoreResults } from '../coinSearch/actions.ts';
import { selectCoinSearchMarketsCursor, selectCoinSearchMarketsSearchTerm } from '../coinSearch/selectors.ts';
import type { Coin } from '../coins/types.ts';
import { getDisplayCoin, getHeaderRate, getRowFigures, selectMarkets } from './figures.ts';
import { GlobalMarketHeader } from './GlobalMarketHeader.tsx';
import { MarketRow } from './MarketRow.tsx';
import { MarketsListSkeleton } from './MarketsListSkeleton.tsx';
import { MarketsSortHeader } from './MarketsSortHeader.tsx';
import type { FocusWithNavProps } from './withNavigationFocus.tsx';

interface Props extends FocusWithNavProps {
  debouncedSearch: () => void;
  fwdRef: RefObject<FlatList | null>;
  /** There was no answer to the term that stands in the search field. */
  hasFailed: boolean;
  /** Somebody waits for the list, and not only the app itself. */
  isLoading: boolean;
  /** Folds the global figures away. */
  marketsTableCollapsed: boolean;
  onRefresh: () => void;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  refreshing: boolean;
  searchValue: string;
  /** In the portfolio's first base coin instead of its fiat currency. */
  showBitcoinPrices: boolean;
  toggleBitcoinPrices: () => void;
}

const TAP_GUARD = 1000;
/** The first entry is the sort header, which stays at the top. */
const sortHeader = 'sortHeader';
type Entry = Coin | typeof sortHeader;

const keyOf = (entry: Entry, index: number) => (entry === sortHeader ? entry : `${index}-${entry.id}`);
const layoutOf = (_: unknown, index: number) => ({
  index,
  length: index === 0 ? heights.sort : heights.rowMarket,
  offset: index === 0 ? 0 : heights.sort + (index - 1) * heights.rowMarket,
});
const alwaysEqual = () => true;

export function MarketsList({
  debouncedSearch,
  fwdRef,
  hasFailed,
  isFocused,
  isLoading,
  marketsTableCollapsed,
  navigation,
  onRefresh,
  onScroll,
  refreshing,
  searchValue,
  showBitcoinPrices,
  toggleBitcoinPrices,
}: Props) {
  const dispatch = useAppDispatch();
  const { foreground, scrollViewIndicator } = useThemeColors();
  // Behind another screen the list keeps what it shows; it catches up when it is in front again.
  const markets = useAppSelector(selectMarkets, isFocused ? shallowEqual : alwaysEqual);
  const cursor = useAppSelector(selectCoinSearchMarketsCursor);
  /** What is held was found by the term that stands there. */
  const isAnswered = useAppSelector(selectCoinSearchMarketsSearchTerm) === searchValue;
  const displayCoin = getDisplayCoin(markets, showBitcoinPrices);
  const { coins, portfolioId, sort } = markets;

  const paging = usePaging(() => {
    if (!cursor.hasMore) return;
    const query = { portfolioId, sort, minVolume24h: 50000, isFiat: false };
    return dispatch(loadMoreResults({ ...query, cursor: cursor.next ?? undefined, location: 'markets' }));
  });

  const lastOpened = useRef(0);
  const openCoin = (coinId: string) => {
    const now = Date.now();
    if (now - lastOpened.current < TAP_GUARD) return;
    lastOpened.current = now;
    navigation.navigate('CoinView', { coinId });
  };

  if (hasFailed && !isAnswered) return <LoadFailed onRetry={debouncedSearch} />;
  if (coins.length === 0 && searchValue !== '') return isAnswered ? <NoCoins /> : null;
  return (
    <FlatList<Entry>
      ref={fwdRef}
      data={[sortHeader, ...coins]}
      renderItem={({ item, index }) =>
        item === sortHeader ? (
          <MarketsSortHeader refreshData={debouncedSearch} />
        ) : (
          <CoinEntry
            coin={item}
            displayCoin={displayCoin}
            {...getRowFigures(markets, index - 1, displayCoin)}
            onPress={openCoin}
          />
        )
      }
      keyExtractor={keyOf}
      getItemLayout={layoutOf}
      stickyHeaderIndices={[1]}
      ListHeaderComponent={
        <Collapsible collapsed={marketsTableCollapsed}>
          <GlobalMarketHeader
            displayCoin={displayCoin}
            fiatToExchangeCurrencyRate={getHeaderRate(markets, displayCoin)}
            toggleBitcoinPrices={toggleBitcoinPrices}
          />
        </Collapsible>
      }
      ListFooterComponent={
        !isAnswered || (isLoading && coins.length === 0) ? (
          <View style={styles.loading}>
            <MarketsListSkeleton />
          </View>
        ) : coins.length === 0 ? (
          <LoadFailed onRetry={onRefresh} />
        ) : undefined
      }
      initialNumToRender={10}
      {...smoothly}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      {...paging}
      onEndReachedThreshold={2.5}
      onScroll={(event) => {
        onScroll(event);
        paging.onScroll(event);
      }}
      scrollEventThrottle={16}
      indicatorStyle={scrollViewIndicator}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} tintColor={foreground} />}
    />
  );
}

interface CoinEntryProps extends Omit<Parameters<typeof MarketRow>[0], 'colors' | 'theme'> {
  onPress: (coinId: string) => void;
}

/** A price that has not changed draws no row again. */
const CoinEntry = memo(function CoinEntry({ onPress, ...row }: CoinEntryProps) {
  const { rules } = useThemeColors();
  return (
    <Pressable
      role="button"
      onPress={() => onPress(row.coin.id)}
      style={({ pressed }) => pressed && { backgroundColor: rules }}
    >
      <MarketRow {...row} />
    </Pressable>
  );
});

function NoCoins() {
  const { tLegacy } = useLocale();
  const { requestCoinUrl } = environment;
  return (
    <EmptyState hasKeyboard title={tLegacy('no_coins_found')} text={tLegacy('no_coins_found_try_something_else')}>
      {requestCoinUrl ? (
        <View style={styles.request}>
          <Button size="med" onPress={() => openUrlInAppBrowser(requestCoinUrl)}>
            {tLegacy('request_new_coin')}
          </Button>
        </View>
      ) : null}
    </EmptyState>
  );
}

const styles = StyleSheet.create({
  loading: { height: windowDimensions.height, overflow: 'hidden' },
  request: { alignSelf: 'flex-start', minWidth: '65%' },
});
