import { useFocusEffect, useScrollToTop } from '@react-navigation/native';
import { type RefObject, useCallback, useRef } from 'react';
import { FlatList, Platform, StyleSheet, type TextInputInstance, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { addRecentSearch } from '../../invest/coins/actions.ts';
import { selectTovraCoinsMapBySymbol } from '../../invest/coins/selectors.ts';
import type { TovraCoin } from '../../invest/coins/types.ts';
import { AssetItem } from '../../invest/investTab/AssetItem.tsx';
import { InvestMarketRow } from '../../invest/investTab/InvestMarketRow.tsx';
import { selectMarketsMap } from '../../invest/markets/selectors.ts';
import { AllowedTovraMarketQuoteCurrency } from '../../invest/markets/types.ts';
import { useInvestWalletsAndCoins } from '../../invest/useInvestWalletsAndCoins.ts';
import { assetRowGap } from '../../ui/rows/AssetRow.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { DUST_THRESHOLD } from '../enums.ts';
import { selectBalancesMap } from '../wallets/selectors.ts';
import { searchWallets } from './list.ts';
import { WalletRow } from './WalletRow.tsx';

interface Props {
  searchRef: RefObject<TextInputInstance | null>;
  searchTerm: string;
}

// In a browser a press on a row would first take the focus from the field.
const keepsFocus = Platform.OS === 'web' ? { onMouseDown: (event: Event) => event.preventDefault() } : undefined;

/** What the user has, by name. */
export function WalletSearchView({ searchRef, searchTerm }: Props) {
  const dispatch = useAppDispatch();
  const { wallets } = useInvestWalletsAndCoins();
  const results = searchWallets(wallets, useAppSelector(selectTovraCoinsMapBySymbol), searchTerm);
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
        renderItem={({ item }) => <Result coin={item} onPress={choose} />}
        ItemSeparatorComponent={Gap}
        keyboardShouldPersistTaps="always"
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

/** The user's own currency is found, too, when he has none of it. */
function Result({ coin, onPress }: { coin: TovraCoin; onPress: (id: string) => void }) {
  const balance = useAppSelector((state) => selectBalancesMap(state)[coin.id]);
  const market = useAppSelector((state) => selectMarketsMap(state)[`${coin.id}/${AllowedTovraMarketQuoteCurrency}`]);
  if (balance && balance.total >= DUST_THRESHOLD)
    return <WalletRow coin={coin.id} total={balance.total} navToWallet onPress={onPress} />;
  return market ? <InvestMarketRow {...market} onPress={onPress} /> : <AssetItem {...coin} onPress={onPress} />;
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingTop: space[16], paddingHorizontal: edge.exchange, paddingBottom: assetRowGap },
  gap: { height: assetRowGap },
});
