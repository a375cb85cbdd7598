/*
 * Shows the feed of signals as a list that can be pulled to refresh and that loads further pages
 * near its end, with a skeleton while loading and the compose button on top of either. Signals,
 * unread count and the flag for further pages come from the store; the hooks for the feed and for
 * paging dispatch the requests that fill it. Whenever the screen has focus, unread signals are
 * marked as seen and the app's badge is cleared.
 */
import { useFocusEffect, useScrollToTop } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { SIGNAL_PAGE_KEY } from '../../core/analytics/events.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { setBadge } from '../../device/notifications';
import { RefreshControl } from '../../device/RefreshControl';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { usePaging } from '../../ui/utils/usePaging.ts';
import { ListLine } from '../ListLine.tsx';
import { getNextSignals, getSignals, resetSignalUnreadCount } from '../signals/actions.ts';
import { selectSignalFeed, selectSignalFeedHasMore, selectUnreadSignalCount } from '../signals/selectors.ts';
import type { Signal } from '../signals/types.ts';
import { useFeed } from '../useFeed.ts';
import { ComposeSignalButton } from './ComposeSignalButton.tsx';
import { SignalFeedSkeleton } from './SignalFeedSkeleton.tsx';
import { SignalItem } from './SignalItem.tsx';
import { SignalList } from './SignalList.tsx';

/**
 * The index keeps keys unique even if one signal is listed twice. In return, a new signal on top
 * changes the keys below it: `0-42` becomes `1-42`.
 */
const keyOf = ({ id }: Signal, index: number) => `${index}-${id}`;
/**
 * Kept outside the component so that the list gets the same function on each render.
 */
const renderItem = (row: { item: Signal; analyticsSourceKey: string }) => (
  <SignalItem item={row.item} analyticsSourceKey={row.analyticsSourceKey} enableNavigateToCoinView inset={edge.text} />
);
/** What the teams behind the user's coins write. */
export function SignalsFeed() {
  const dispatch = useAppDispatch();
  const { tLegacy } = useLocale();
  const { foreground, scrollViewIndicator } = useThemeColors();
  const signals = useAppSelector(selectSignalFeed);
  const hasMore = useAppSelector(selectSignalFeedHasMore);
  const list = useRef<FlatList<Signal>>(null);
  // A tap on the tab that is already active scrolls the list up. While the skeleton is shown, the
  // ref holds no list.
  useScrollToTop(list);

  // Also while another page of the same screen is shown: who comes there has seen the count. It may rise while they look.
  const hasUnread = useAppSelector((state) => selectUnreadSignalCount(state) > 0);
  // Runs on gaining focus, and again when the callback changes while focused. With `hasUnread`
  // among the dependencies, a count that rises from 0 while the user looks is reset too; without
  // `useCallback`, the effect would run on each render.
  useFocusEffect(
    useCallback(() => {
      if (hasUnread) dispatch(resetSignalUnreadCount());
      // Cleared even with nothing unread in the store, since the badge belongs to the device and
      // is not derived from that count.
      void setBadge(0);
    }, [dispatch, hasUnread]),
  );
  const { isLoading, hasFailed, isRefreshing, refresh, retry } = useFeed(getSignals, selectSignalFeed, hasUnread);
  // Without a further page this gives `undefined` and sends no request.
  const paging = usePaging(() => (hasMore ? dispatch(getNextSignals()) : undefined));

  return (
    <View style={styles.page}>
      {isLoading ? (
        <SignalFeedSkeleton />
      ) : (
        <SignalList
          fwdRef={list}
          analyticsSourceKey={SIGNAL_PAGE_KEY}
          data={signals}
          keyExtractor={keyOf}
          renderItem={renderItem}
          ItemSeparatorComponent={ListLine}
          ListEmptyComponent={
            hasFailed ? (
              <LoadFailed onRetry={retry} />
            ) : (
              <EmptyState title={tLegacy('signal_empty_state_header')} text={tLegacy('signal_get_more_signals')} />
            )
          }
          {...paging}
          onEndReachedThreshold={2.5}
          indicatorStyle={scrollViewIndicator}
          refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
          contentContainerStyle={styles.content}
        />
      )}
      <ComposeSignalButton />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Above the first row there is room enough already; below the last one, the button stands.
  content: { marginTop: -space[16], paddingBottom: 88 },
});
