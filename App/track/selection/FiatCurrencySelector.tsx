import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { loadMoreResults } from '../../markets/coinSearch/actions.ts';
import { selectSearchCursorThunk, selectSearchResultsThunk } from '../../markets/coinSearch/selectors.ts';
import { searchLocations } from '../../markets/coinSearch/types.ts';
import { useCoinSearch } from '../../markets/coinSearch/useCoinSearch.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { ConnectedCoinImage } from '../../ui/coins/ConnectedCoinImage.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { usePaging } from '../../ui/utils/usePaging.ts';
import { CoinSearchSkeleton } from '../addCoin/CoinSearchSkeleton.tsx';

export interface FiatCurrencySelectorProps {
  location?: typeof searchLocations.DEFAULT_FIAT_SETTINGS | typeof searchLocations.GENERIC;
  /** Stands first, with a check mark. */
  coin?: Coin;
  onUpdateDefaultFiat: (coin: Coin) => void;
  placeholder: string;
  title?: string;
}

/** Lists the coins that one place of the coin search finds. */
export function FiatCurrencySelector({
  location = searchLocations.DEFAULT_FIAT_SETTINGS,
  coin: current,
  onUpdateDefaultFiat,
  placeholder,
  title,
}: FiatCurrencySelectorProps) {
  const { foreground, rules, text3, up } = useThemeColors();
  const { pop } = useNavigation<NativeStackNavigationProp<Record<string, undefined>>>();
  const dispatch = useAppDispatch();
  const results = useAppSelector(selectSearchResultsThunk)(location);
  const cursor = useAppSelector(selectSearchCursorThunk)(location);
  const isFiat = location === searchLocations.DEFAULT_FIAT_SETTINGS || undefined;

  const [text, setText] = useState('');
  const { isAnswered, hasFailed, retry } = useCoinSearch({ location, isFiat }, text);
  const found = hasFailed ? [] : results;
  const paging = usePaging(() =>
    cursor.hasMore && !hasFailed
      ? dispatch(loadMoreResults({ cursor: cursor.next ?? undefined, location, isFiat }))
      : undefined,
  );
  const coins = current ? [current, ...found.filter(({ id }) => id !== current.id)] : found;

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={title} />
      <SearchBar placeholder={placeholder} onChangeText={setText} style={styles.search} />
      <FlatList
        data={coins}
        keyExtractor={({ id }, index) => `${index}-${id}`}
        initialNumToRender={15}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        {...paging}
        onEndReachedThreshold={2.5}
        contentContainerStyle={styles.list}
        ListFooterComponent={
          hasFailed ? <LoadFailed onRetry={retry} /> : isAnswered || found.length ? undefined : <CoinSearchSkeleton />
        }
        renderItem={({ item }) => {
          const isCurrent = item.id === current?.id;
          return (
            <Pressable
              role="option"
              aria-selected={isCurrent}
              onPress={() => {
                onUpdateDefaultFiat(item);
                pop();
              }}
              style={({ pressed }) => [styles.row, pressed && { backgroundColor: rules }]}
            >
              <ConnectedCoinImage coinId={item.id} />
              <View style={styles.names}>
                <VLText textStyle="pBold" color={foreground} numberOfLines={1} style={styles.name}>
                  {item.name}
                </VLText>
                <VLText textStyle="small" color={text3}>
                  {item.symbol}
                </VLText>
              </View>
              {isCurrent && <Icon name="check" flush="right" size={24} color={up} />}
            </Pressable>
          );
        }}
      />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  search: { marginTop: space[8], marginBottom: space[8], marginHorizontal: edge.box },
  list: { paddingBottom: space[32] },
  row: { height: 60, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: edge.text },
  names: { flex: 1, flexDirection: 'row', alignItems: 'baseline', gap: space[4] },
  name: { flexShrink: 1 },
});
