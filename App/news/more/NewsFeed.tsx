import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { smoothly } from '../../ui/utils/smoothly.ts';
import { usePaging } from '../../ui/utils/usePaging.ts';
import { getNewsFeed, loadMoreNews } from '../feeds/actions.ts';
import { selectNewsFeed, selectNewsFeedCursor } from '../feeds/selectors.ts';
import type { Article } from '../feeds/types.ts';
import { ListLine } from '../ListLine.tsx';
import { useFeed } from '../useFeed.ts';
import { isLarge } from './isLarge.ts';
import { NewsFeedSkeleton } from './NewsFeedSkeleton.tsx';
import { NewsItem } from './NewsItem.tsx';

const renderItem = ({ item, index }: { item: Article; index: number }) => (
  <NewsItem item={item} largeImage={isLarge(item, index)} />
);
const keyOf = (item: Article, index: number) => `${index}-${item.id || '_'}`;

export function NewsFeed() {
  const dispatch = useAppDispatch();
  const { tLegacy } = useLocale();
  const { foreground, scrollViewIndicator } = useThemeColors();
  const feed = useAppSelector(selectNewsFeed);
  const cursor = useAppSelector(selectNewsFeedCursor);
  const { isLoading, hasFailed, isRefreshing, refresh, retry } = useFeed(getNewsFeed, selectNewsFeed);
  const list = useRef<FlatList<Article>>(null);
  useScrollToTop(list);

  const paging = usePaging(() =>
    cursor.hasMore ? dispatch(loadMoreNews({ cursor: cursor.next ?? undefined })) : undefined,
  );

  if (isLoading) {
    return (
      <View style={styles.page}>
        <NewsFeedSkeleton />
      </View>
    );
  }
  return (
    <FlatList
      ref={list}
      data={feed}
      renderItem={renderItem}
      keyExtractor={keyOf}
      ItemSeparatorComponent={ListLine}
      ListEmptyComponent={
        hasFailed ? (
          <LoadFailed onRetry={retry} />
        ) : (
          <EmptyState title={tLegacy('nothing_to_see')} text={tLegacy('no_news_sources_selected')} />
        )
      }
      initialNumToRender={8}
      {...smoothly}
      scrollEventThrottle={16}
      {...paging}
      onEndReachedThreshold={2.5}
      indicatorStyle={scrollViewIndicator}
      contentContainerStyle={styles.page}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
    />
  );
}

const styles = StyleSheet.create({
  // Above the first row there is room enough already.
  page: { marginTop: -space[16] },
});
