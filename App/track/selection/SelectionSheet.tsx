import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useAppSelector } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { DismissContext, useDismiss } from '../../ui/utils/DismissContext.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { usePaging } from '../../ui/utils/usePaging.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { CoinSearchSkeleton } from '../addCoin/CoinSearchSkeleton.tsx';
import type { SelectionSheetParams } from './types.ts';

/** A request may begin a moment after the list has opened: only what stays without one has failed. */
function useIsStuck(isIdle: boolean) {
  const [isStuck, setIsStuck] = useState(false);
  useEffect(() => {
    if (!isIdle) return;
    const timer = setTimeout(() => setIsStuck(true), 1000);
    return () => {
      clearTimeout(timer);
      setIsStuck(false);
    };
  }, [isIdle]);
  return isIdle && isStuck;
}

function Sheet<Item>({
  title,
  dataSelector,
  getItemText,
  getIsItemSelected,
  keyExtractor,
  onSelect,
  renderCustomItem,
  onSearchChangeText,
  searchPlaceholderText,
  onEndReached,
  onRefresh,
  selectLoad = () => 'known',
  emptyItemsText,
  listEmptyText,
  showBackButton = true,
  showDismissButton = false,
}: SelectionSheetParams<Item>) {
  const { foreground, text3, up } = useThemeColors();
  const { tLegacy } = useLocale();
  const { pop } = useNavigation<NativeStackNavigationProp<Record<string, undefined>>>();
  // Callers may put their list together anew at each call.
  const items = useAppSelector(dataSelector, shallowEqual);
  // Outside a modal stack the cross closes the sheet alone.
  const dismiss = useDismiss() ?? (() => pop());
  const [hasMore, setHasMore] = useState(true);
  const [refreshing, setRefreshing] = useState(false);

  const choose = useDebouncedCallback((item: Item) => {
    onSelect(item);
    pop();
  });
  const [text, setText] = useState('');
  const load = useAppSelector((state) => selectLoad(state, text));
  const hasFailed = useIsStuck(load === 'idle');
  const search = async (wanted: string, isPressed = false) =>
    setHasMore(Boolean(await onSearchChangeText?.(wanted, isPressed)));
  const searchLater = useDebouncedCallback(search, 250, { trailing: true });
  const paging = usePaging(async () => {
    if (onEndReached && hasMore) setHasMore(Boolean(await onEndReached()));
    return {};
  });
  const refresh = async () => {
    setRefreshing(true);
    await onRefresh?.();
    setRefreshing(false);
  };

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <DismissContext value={dismiss}>
        <ScreenHeader title={title} showBackArrow={showBackButton} showDismiss={showDismissButton} />
      </DismissContext>
      {onSearchChangeText && (
        <SearchBar
          placeholder={searchPlaceholderText ?? tLegacy('settings_search')}
          onChangeText={(typed) => {
            setText(typed);
            searchLater(typed);
          }}
          showCancel
          style={styles.search}
        />
      )}
      {listEmptyText && items.length === 0 && load === 'known' ? (
        <EmptyState title={listEmptyText} text={tLegacy('no_coins_found_try_something_else')} hasKeyboard />
      ) : (
        <FlatList
          data={items}
          keyExtractor={keyExtractor}
          initialNumToRender={15}
          showsVerticalScrollIndicator={false}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          {...paging}
          onEndReachedThreshold={0.7}
          refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={refresh} tintColor={text3} />}
          contentContainerStyle={styles.list}
          ListFooterComponent={
            hasFailed ? (
              <LoadFailed inset={0} onRetry={() => search(text, true)} />
            ) : load !== 'known' && items.length < 2 ? (
              // One row may stand there before anything has come: the average of all exchanges, or the own currency.
              <View style={styles.outline}>
                <CoinSearchSkeleton />
              </View>
            ) : undefined
          }
          ListEmptyComponent={
            emptyItemsText && load === 'known' ? (
              <View style={styles.row}>
                <VLText textStyle="pBold" color={text3}>
                  {emptyItemsText}
                </VLText>
              </View>
            ) : undefined
          }
          renderItem={({ item }) => {
            const isSelected = getIsItemSelected(item);
            return (
              <Touchable
                role="option"
                aria-selected={isSelected}
                onPress={() => choose(item)}
                style={renderCustomItem ? styles.item : styles.row}
              >
                <View style={styles.content}>
                  {renderCustomItem ? (
                    renderCustomItem(item)
                  ) : (
                    <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
                      {getItemText(item)}
                    </VLText>
                  )}
                </View>
                {isSelected && <Icon name="check" flush="right" size={24} color={up} />}
              </Touchable>
            );
          }}
        />
      )}
    </SafeAreaScreen>
  );
}

// biome-ignore lint/suspicious/noExplicitAny: each caller has items of its own.
export const SelectionSheet = withRouteParamsAsProps<SelectionSheetParams<any>>(Sheet);

const item = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space[12] } as const;

const styles = StyleSheet.create({
  search: { marginHorizontal: edge.box, marginBottom: space[8] },
  list: { paddingHorizontal: edge.text, paddingBottom: space[32] },
  item,
  row: { ...item, height: 50 },
  outline: { marginHorizontal: -edge.text },
  content: { flex: 1 },
});
