import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { getPortfolioAlerts } from '../../coin/alerts/actions.ts';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { selectConfigValueThunk } from '../../core/remoteConfig/selectors.ts';
import { getIcoBanner } from '../../core/settings/actions.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { PortfolioPromoBanner } from '../../rewards/portfolioBanner/PortfolioPromoBanner.tsx';
import { appEvents } from '../../shell/open/events.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { SortableList, type SortableListHandle } from '../../ui/controls/SortableList.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { getCoinWatches, updateCoinWatchesSortOrder } from '../coinWatches/actions.ts';
import {
  selectAreCoinWatchesKnownThunk,
  selectHaveCoinWatchesFailed,
  selectUnhiddenSortedCoinWatchesThunk,
} from '../coinWatches/selectors.ts';
import type { CoinWatchWithPrice } from '../coinWatches/types.ts';
import { CoinWatchListSkeleton } from './CoinWatchListSkeleton.tsx';
import { CoinWatchRow } from './CoinWatchRow.tsx';
import { CoinWatchSortHeader } from './CoinWatchSortHeader.tsx';
import { EmptyStateText } from './EmptyStateText.tsx';
import { coinWatchRowHeight, isReadInParts, pageEdge, portfolioPadding, portfolioWidth } from './layout.ts';
import { PortfolioSummary } from './PortfolioSummary.tsx';
import { PortfolioSyncPoller } from './PortfolioSyncPoller.tsx';

export interface PortfolioPageHandle {
  scrollToTop(): void;
  /** Nothing while the page has no list. */
  getScrollOffset(): number | undefined;
}

interface Props {
  ref?: Ref<PortfolioPageHandle>;
  portfolioId: string;
  /** The page's place in the pager. */
  index: number;
  /** The pager rests on this page. */
  active: boolean;
  /** It may be the next one on screen. */
  near: boolean;
  loading: boolean;
  /** The pager's position in pages. */
  animatedValue: SharedValue<number>;
  nftEnabled: boolean;
  /** While a row is lifted, the pages stand still. */
  onSorting: () => void;
  onSortingEnd: () => void;
}

/** A portfolio's card, and its coins below. */
export function PortfolioPage({
  ref,
  portfolioId,
  index,
  active,
  near,
  loading,
  animatedValue,
  nftEnabled,
  onSorting,
  onSortingEnd,
}: Props) {
  const { background, rules, text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  const { dispatch, getState } = useAppStore();
  const rows = useAppSelector(selectUnhiddenSortedCoinWatchesThunk)({ portfolioId });
  const areCoinsKnown = useAppSelector(selectAreCoinWatchesKnownThunk)(portfolioId);
  const haveCoinsFailed = useAppSelector((state) => selectHaveCoinWatchesFailed(state, portfolioId));
  const [isRefreshing, setRefreshing] = useState(false);
  // Lists are long: each is drawn once it may be seen, and stays from then on.
  const [isDrawn, setDrawn] = useState(near);
  if (near && !isDrawn) setDrawn(true);
  const list = useRef<SortableListHandle>(null);

  useImperativeHandle(ref, () => ({
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
    getScrollOffset: () => list.current?.scrollOffset,
  }));

  const refresh = async () => {
    setRefreshing(true);
    if (selectConfigValueThunk(getState())('refreshTrackingEnabled') === 'true') AnalyticsLegacy.logPageView('More');
    await Promise.allSettled([
      dispatch(getCoinWatches({ portfolioId })),
      dispatch(getPortfolioAlerts({ portfolioId })),
      dispatch(getIcoBanner()),
    ]);
    setRefreshing(false);
    appEvents.emit('IcoBannerPortfolioRefresh');
    appEvents.emit('rateAppPortfolioRefresh');
    appEvents.emit('tallPortfolioCardBannerRefreshListener');
  };

  const openCoin = useDebouncedCallback(
    ({ coin, id }: CoinWatchWithPrice) => mainNav.navigate('CoinView', { coinId: coin.id, coinWatchId: id }),
    500,
  );

  const isWaiting = rows.length === 0 && (loading || !active || (!areCoinsKnown && !haveCoinsFailed));
  const fading = useAnimatedStyle(() => ({ opacity: Math.max(0, 1 - Math.abs(animatedValue.get() - index)) }));

  return (
    <View style={styles.page}>
      <View style={styles.card}>
        <PortfolioSummary portfolioId={portfolioId} />
      </View>
      <Animated.View style={[styles.list, fading]}>
        <View style={{ backgroundColor: background }}>
          {rows.length > 0 && (
            <View style={[styles.head, { borderBottomColor: rules }]}>
              <CoinWatchSortHeader portfolioId={portfolioId} disableTouchEvents={!active} />
            </View>
          )}
          <PortfolioSyncPoller portfolioId={portfolioId} />
        </View>
        {isWaiting ? (
          <CoinWatchListSkeleton animating={active} />
        ) : !isDrawn ? null : (
          <SortableList
            ref={list}
            data={rows}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => (
              <Touchable
                role="link"
                accessible={!isReadInParts}
                activeOpacity={0.5}
                delayPressIn={50}
                disabled={!active}
                onPress={() => openCoin(item)}
                style={styles.inset}
              >
                <View style={[styles.row, { borderBottomColor: rules }]}>
                  <CoinWatchRow coinWatch={item} portfolioId={portfolioId} disableTouchEvents={!active} />
                </View>
              </Touchable>
            )}
            onItemActive={onSorting}
            onItemInactive={onSortingEnd}
            onRowMoved={(move) => dispatch(updateCoinWatchesSortOrder({ portfolioId, ...move }))}
            refreshControl={
              <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={text2} colors={[text2]} />
            }
            header={<PortfolioPromoBanner portfolioId={portfolioId} position="top" nftEnabled={nftEnabled} />}
            empty={
              areCoinsKnown ? (
                <EmptyStateText
                  headerText={tLegacy('portfolio_portfolio_is_empty')}
                  subText={tLegacy('portfolio_tap_plus_to_watch')}
                />
              ) : (
                <View style={styles.failed}>
                  <LoadFailed onRetry={refresh} />
                </View>
              )
            }
            contentContainerStyle={styles.content}
          />
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: portfolioWidth, height: '100%' },
  card: { paddingHorizontal: pageEdge.box },
  list: { flex: 1 },
  head: {
    height: space[8] + heights.sort,
    justifyContent: 'flex-end',
    marginHorizontal: pageEdge.text,
    borderBottomWidth: VLHairlineWidth,
  },
  inset: { paddingHorizontal: pageEdge.text },
  row: { height: coinWatchRowHeight, borderBottomWidth: VLHairlineWidth },
  // It stands at the edge of the screen, not of the page.
  failed: { marginHorizontal: -portfolioPadding },
  // The add button never covers the last row's figures.
  content: { paddingBottom: 88 },
});
