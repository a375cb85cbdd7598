import { type RefObject, useEffect, useRef, useState } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { MARKETS_PAGE_KEY } from '../../core/analytics/events.ts';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { unasked, unaskedUnless } from '../../core/requests/exchange.ts';
import { selectMarketsSortParam } from '../../core/settings/selectors.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { useReturnToApp } from '../../device/appState.ts';
import { selectPortfolioDefaultFiatCoin, selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { withScrollToTop } from '../../ui/utils/withScrollToTop.tsx';
import { clearSearchResults, getGlobalMarketData, searchCoins } from '../coinSearch/actions.ts';
import { selectCoinSearchMarketsResults } from '../coinSearch/selectors.ts';
import { MarketsList } from './MarketsList.tsx';
import { type FocusWithNavProps, withNavigationFocusWithNav } from './withNavigationFocus.tsx';

interface Props extends FocusWithNavProps {
  scrollRef: RefObject<FlatList | null>;
}

function Markets({ isFocused, navigation, scrollRef }: Props) {
  const { dispatch, getState } = useAppStore();
  const { tLegacy } = useLocale();
  const isRefreshTracked = useRemoteConfigValue('refreshTrackingEnabled');
  const [initialLoading, setInitialLoading] = useState(true);
  const [showActivityIndicator, setShowActivityIndicator] = useState(true);
  const [refreshing, setRefreshing] = useState(false);
  const [searchModeEnabled, setSearchModeEnabled] = useState(false);
  const [searchValue, setSearchValue] = useState('');
  const [showBitcoinPrices, setShowBitcoinPrices] = useState(false);
  const scrollOffset = useRef(0);

  /** The last search could not be answered. */
  const [failedTerm, setFailedTerm] = useState<string>();
  const latestTerm = useRef('');
  const lastAsked = useRef(0);
  const lastAnswered = useRef(0);
  const isLoading = showActivityIndicator || refreshing;
  const hasFailed = failedTerm === searchValue;
  const search = async (isPressed = false) => {
    let turn: number;
    // The list shows the answer that came last. Was that an older one, it no longer fits its term or its order.
    do {
      lastAsked.current += 1;
      turn = lastAsked.current;
      const searchTerm = latestTerm.current;
      const read = searchCoins({
        isFiat: false,
        location: 'markets',
        minVolume24h: searchTerm ? null : 50000,
        portfolioId: selectSelectedPortfolioId(getState()),
        searchTerm,
        sort: selectMarketsSortParam(getState()),
      });
      const { error } = await dispatch(unaskedUnless(isPressed, read));
      setFailedTerm(error && searchTerm);
    } while (turn < lastAnswered.current);
    lastAnswered.current = turn;
  };
  const debouncedSearch = useDebouncedCallback(
    async (isPressed?: boolean) => {
      setShowActivityIndicator(true);
      await search(isPressed);
      setInitialLoading(false);
      setShowActivityIndicator(false);
    },
    250,
    { trailing: true },
  );
  const scrollToTop = useDebouncedCallback(() => {
    if (scrollOffset.current > 0) scrollRef.current?.scrollToOffset({ offset: 0, animated: true });
  });
  const readGlobalFigures = () =>
    dispatch(unasked(getGlobalMarketData({ fiat: selectPortfolioDefaultFiatCoin(getState())?.symbol ?? 'USD' })));

  useEffect(() => {
    dispatch(clearSearchResults('markets'));
    debouncedSearch();
  }, [dispatch, debouncedSearch]);

  // The header reads the figures by itself when it is new.
  const isReady = useRef(false);
  useEffect(() => {
    isReady.current = !initialLoading;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each return to the tab, and nothing else, reads them again.
  useEffect(() => {
    if (!isFocused || !isReady.current) return;
    // The first search found no server: the page has nothing to show yet.
    if (!searchValue && !selectCoinSearchMarketsResults(getState()).length) debouncedSearch();
    return whenIdle(readGlobalFigures);
  }, [isFocused]);

  useReturnToApp(() => {
    if (!isReady.current) return;
    readGlobalFigures();
    // Further down, a new first page would end above what the user is looking at.
    if (scrollOffset.current < windowDimensions.height) void (hasFailed ? debouncedSearch() : search());
  });

  const refresh = async () => {
    setRefreshing(true);
    if (isRefreshTracked === true) AnalyticsLegacy.logPageView(MARKETS_PAGE_KEY, { 'User Refreshed': true });
    readGlobalFigures();
    await search(true);
    setRefreshing(false);
  };

  return (
    <View style={styles.page}>
      <SearchBar
        analyticsSourceKey="Markets"
        keepSearchOnCancel={searchModeEnabled}
        placeholder={tLegacy('coin_form_search_for_coin')}
        showCancel
        value={searchValue}
        onBlur={() => setSearchModeEnabled(false)}
        onFocus={() => setSearchModeEnabled(true)}
        onChangeText={(text) => {
          setSearchValue(text);
          latestTerm.current = text;
          scrollToTop();
          debouncedSearch();
        }}
        style={styles.search}
      />
      <MarketsList
        debouncedSearch={() => debouncedSearch(true)}
        fwdRef={scrollRef}
        hasFailed={hasFailed && !isLoading}
        isFocused={isFocused}
        isLoading={isLoading}
        marketsTableCollapsed={searchModeEnabled}
        navigation={navigation}
        onRefresh={refresh}
        onScroll={({ nativeEvent }) => {
          scrollOffset.current = nativeEvent.contentOffset.y;
        }}
        refreshing={refreshing}
        searchValue={searchValue}
        showBitcoinPrices={showBitcoinPrices}
        toggleBitcoinPrices={() => setShowBitcoinPrices(!showBitcoinPrices)}
      />
      {/* The first list has outlines, but only as long as nothing is typed. */}
      <LoadingOverlay animate={showActivityIndicator && (!initialLoading || searchValue !== '')} />
    </View>
  );
}

/** All coins, to be searched, sorted and opened. */
export const MarketsScreen = withNavigationFocusWithNav(withScrollToTop(Markets));

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { marginHorizontal: edge.box, marginBottom: space[16] },
});
