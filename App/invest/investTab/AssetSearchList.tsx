import { useFocusEffect, useScrollToTop } from '@react-navigation/native';
import { type ComponentType, type ReactElement, type RefObject, useCallback, useRef } from 'react';
import { FlatList, Platform, StyleSheet, type TextInputInstance, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { assetRowGap } from '../../ui/rows/AssetRow.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { DUST_THRESHOLD } from '../../wallet/enums.ts';
import type { WalletBalance } from '../../wallet/wallets/records.ts';
import { selectBalancesMap } from '../../wallet/wallets/selectors.ts';
import { addRecentSearch } from '../coins/actions.ts';
import type { TovraCoin } from '../coins/types.ts';
import { selectMarketsMap } from '../markets/selectors.ts';
import { AllowedTovraMarketQuoteCurrency } from '../markets/types.ts';
import { AssetItem } from './AssetItem.tsx';
import { InvestMarketRow } from './InvestMarketRow.tsx';

type OnPress = (coin: string) => void;

interface Props {
  results: readonly TovraCoin[];
  searchRef: RefObject<TextInputInstance | null>;
  /** Draws what the user has. */
  HeldRow: ComponentType<WalletBalance & { onPress: OnPress }>;
  header?: ReactElement;
  /** In place of results. */
  empty?: ReactElement;
}

// In a browser a press on a row would first take the focus from the field.
const keepsFocus = Platform.OS === 'web' ? { onMouseDown: (event: Event) => event.preventDefault() } : undefined;

/** What the search of an exchange tab has found. */
export function AssetSearchList({ results, searchRef, HeldRow, header, empty }: Props) {
  const dispatch = useAppDispatch();
  const list = useRef<FlatList<TovraCoin>>(null);
  useScrollToTop(list);

  /** Whoever comes back from a result goes on typing where he was. */
  const wasTyping = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (wasTyping.current) searchRef.current?.focus();
      wasTyping.current = false;
    }, [searchRef]),
  );
  const choose = (id: string) => {
    dispatch(addRecentSearch(id));
    wasTyping.current = !!searchRef.current?.isFocused();
  };

  return (
    <View style={styles.fill} {...keepsFocus}>
      <FlatList
        ref={list}
        data={results}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Result coin={item} HeldRow={HeldRow} onPress={choose} />}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={header}
        ListEmptyComponent={empty}
        keyboardShouldPersistTaps="always"
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

/** As a wallet, a market, or neither. */
function Result({ coin, HeldRow, onPress }: { coin: TovraCoin; onPress: OnPress } & Pick<Props, 'HeldRow'>) {
  const balance = useAppSelector((state) => selectBalancesMap(state)[coin.id]);
  const market = useAppSelector((state) => selectMarketsMap(state)[`${coin.id}/${AllowedTovraMarketQuoteCurrency}`]);
  if (balance && balance.total >= DUST_THRESHOLD) return <HeldRow {...balance} onPress={onPress} />;
  return market ? <InvestMarketRow {...market} onPress={onPress} /> : <AssetItem {...coin} onPress={onPress} />;
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingTop: space[16], paddingHorizontal: edge.exchange, paddingBottom: assetRowGap },
  gap: { height: assetRowGap },
});
