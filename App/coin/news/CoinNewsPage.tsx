import type { RouteProp } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { FlatList } from 'react-native';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { getCoinNews } from '../../news/feeds/actions.ts';
import { selectCursorByCoinIdThunk, selectFeedByCoinIdThunk } from '../../news/feeds/selectors.ts';
import type { Article } from '../../news/feeds/types.ts';
import { isLarge } from '../../news/more/isLarge.ts';
import { NewsFeedSkeleton } from '../../news/more/NewsFeedSkeleton.tsx';
import { NewsItem } from '../../news/more/NewsItem.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { usePaging } from '../../ui/utils/usePaging.ts';

const renderArticle = ({ item, index }: { item: Article; index: number }) => (
  <NewsItem item={item} largeImage={isLarge(item, index)} />
);
const keyOf = ({ id }: Article, index: number) => `${id}_${index}`;
const Line = () => <Divider fullWidth={false} />;

interface Props {
  route: RouteProp<{ 'Coin News': { coinId: string } }, 'Coin News'>;
}

/** The news of one coin. */
export function CoinNewsPage({ route }: Props) {
  const { coinId } = route.params;
  const dispatch = useAppDispatch();
  const { tLegacy } = useLocale();
  const { foreground } = useThemeColors();
  const coin = useAppSelector((state) => selectCoinByIdThunk(state)({ coinId }));
  const articles = useAppSelector(selectFeedByCoinIdThunk)(coinId);
  const cursor = useAppSelector(selectCursorByCoinIdThunk)(coinId);
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const [isRefreshing, setIsRefreshing] = useState(false);

  const load = useCallback(
    async (isPressed = false) => {
      const { error } = await dispatch(unaskedUnless(isPressed, getCoinNews({ coinId })));
      setHasFailed(error === true);
      setIsLoading(false);
    },
    [dispatch, coinId],
  );
  useEffect(() => void load(), [load]);
  const retry = () => {
    setIsLoading(true);
    void load(true);
  };
  const refresh = async () => {
    setIsRefreshing(true);
    await load(true);
    setIsRefreshing(false);
  };
  const paging = usePaging(() =>
    cursor.hasMore ? dispatch(getCoinNews({ coinId, cursor: cursor.next ?? undefined })) : undefined,
  );

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={tLegacy('coin_news', { coin: coin?.name ?? '' })} />
      <Divider />
      {isLoading ? (
        <NewsFeedSkeleton />
      ) : (
        <FlatList
          data={articles}
          renderItem={renderArticle}
          keyExtractor={keyOf}
          ItemSeparatorComponent={Line}
          ListEmptyComponent={
            hasFailed ? <LoadFailed onRetry={retry} /> : <EmptyState title={tLegacy('nothing_to_see')} />
          }
          {...paging}
          refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
        />
      )}
    </SafeAreaScreen>
  );
}
