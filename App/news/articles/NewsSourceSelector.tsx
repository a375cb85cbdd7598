import { useCallback, useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { CheckBox } from '../../ui/controls/CheckBox.tsx';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { followNewsSources, getNewsSourcesFollowed, unfollowNewsSources } from '../feeds/actions.ts';
import { selectNewsSources } from '../feeds/selectors.ts';
import type { NewsSource } from '../feeds/types.ts';
import { ListLine } from '../ListLine.tsx';

const keyOf = ({ id }: NewsSource) => id;

/** Where the user's news come from. What is ticked is what the server has taken. */
export function NewsSourceSelector() {
  const dispatch = useAppDispatch();
  const { tLegacy } = useLocale();
  const { foreground } = useThemeColors();
  const sources = useAppSelector(selectNewsSources);
  const [loading, setLoading] = useState(false);
  // The store's own switch stands for the feed, too, which may come later.
  const [hasFailed, setHasFailed] = useState(false);
  const [pullToRefresh, setPullToRefresh] = useState(false);

  const load = useCallback(
    async (isPressed = true) => {
      setLoading(true);
      const { error } = await dispatch(unaskedUnless(isPressed, getNewsSourcesFollowed()));
      setHasFailed(error === true);
      setLoading(false);
    },
    [dispatch],
  );
  useEffect(() => whenIdle(() => void load(false)), [load]);
  const toggle = async ({ id, subscribed }: NewsSource) => {
    setLoading(true);
    await dispatch(subscribed ? unfollowNewsSources(id) : followNewsSources(id));
    await load();
  };
  const refresh = async () => {
    setPullToRefresh(true);
    await dispatch(getNewsSourcesFollowed());
    setPullToRefresh(false);
  };

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={tLegacy('news_news_sources')} />
      <Divider />
      <View style={styles.body}>
        <FlatList
          data={sources}
          keyExtractor={keyOf}
          renderItem={({ item }) => <SourceRow source={item} onToggle={() => toggle(item)} />}
          ItemSeparatorComponent={ListLine}
          ListFooterComponent={sources.length ? ListLine : undefined}
          ListEmptyComponent={hasFailed && !loading ? <LoadFailed onRetry={() => void load()} /> : undefined}
          refreshControl={<RefreshControl refreshing={pullToRefresh} onRefresh={refresh} tintColor={foreground} />}
        />
        <LoadingIndicator loading={loading} />
      </View>
    </SafeAreaScreen>
  );
}

function SourceRow({ source, onToggle }: { source: NewsSource; onToggle: () => void }) {
  const { foreground } = useThemeColors();
  return (
    <Touchable role="none" accessible={false} focusable={false} onPress={onToggle} style={styles.row}>
      <VLText textStyle="pBold" color={foreground} numberOfLines={1} style={styles.name}>
        {source.name}
      </VLText>
      <CheckBox aria-label={source.name} checked={source.subscribed} onChange={onToggle} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  row: {
    height: heights.rowWatch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    paddingHorizontal: edge.text,
  },
  name: { flex: 1 },
});
