import { useFocusEffect, useScrollToTop } from '@react-navigation/native';
import { type RefObject, useCallback, useRef } from 'react';
import { FlatList, Platform, StyleSheet, type TextInputInstance, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { assetRowGap } from '../../ui/rows/AssetRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { DUST_THRESHOLD } from '../../wallet/enums.ts';
import { selectBalancesMap } from '../../wallet/wallets/selectors.ts';
import { addRecentSearch } from '../coins/actions.ts';
import { selectRecentSearches, selectTovraCoinsMapBySymbol } from '../coins/selectors.ts';
import type { TovraCoin } from '../coins/types.ts';
import { selectFiatMarkets, selectMarketsMap } from '../markets/selectors.ts';
import { AllowedTovraMarketQuoteCurrency } from '../markets/types.ts';
import { useWhitelistedMarkets } from '../useInvestWalletsAndCoins.ts';
import { AllCoinsEmptyState } from './AllCoinsEmptyState.tsx';
import { AssetItem } from './AssetItem.tsx';
import { InvestMarketRow } from './InvestMarketRow.tsx';
import { InvestWalletRow } from './InvestWalletRow.tsx';
import { searchAssets } from './search.ts';

interface Props {
  searchRef: RefObject<TextInputInstance | null>;
  searchTerm: string;
}

// In a browser a press on a row would first take the focus from the field.
const keepsFocus = Platform.OS === 'web' ? { onMouseDown: (event: Event) => event.preventDefault() } : undefined;

/** What the exchange offers under a name; before there is one, what was chosen last. */
export function InvestSearchView({ searchRef, searchTerm }: Props) {
  const dispatch = useAppDispatch();
  const { text2 } = useThemeColors();
  const { t } = useLocale();
  const coins = useAppSelector(selectTovraCoinsMapBySymbol);
  const recent = useAppSelector(selectRecentSearches);
  const markets = useWhitelistedMarkets();
  const marketsMap = useAppSelector(selectMarketsMap);
  const fiatMarkets = useAppSelector(selectFiatMarkets);
  const results = searchTerm
    ? searchAssets(searchTerm, { coins, markets, marketsMap, fiatMarkets })
    : recent.map((id) => coins[id]).filter((coin) => coin !== undefined);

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
        ListHeaderComponent={
          searchTerm ? undefined : (
            <VLText role="heading" textStyle="xs" color={text2} style={styles.heading}>
              {t('search.recentSearches')}
            </VLText>
          )
        }
        ListEmptyComponent={
          searchTerm ? (
            <AllCoinsEmptyState />
          ) : (
            <VLText textStyle="p" color={text2} style={styles.none}>
              {t('search.recentSearchesWillAppearHere')}
            </VLText>
          )
        }
        keyboardShouldPersistTaps="always"
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

/** As a wallet, a market, or neither. */
function Result({ coin, onPress }: { coin: TovraCoin; onPress: (id: string) => void }) {
  const isHeld = useAppSelector((state) => (selectBalancesMap(state)[coin.id]?.total ?? 0) >= DUST_THRESHOLD);
  const market = useAppSelector((state) => selectMarketsMap(state)[`${coin.id}/${AllowedTovraMarketQuoteCurrency}`]);
  if (isHeld) return <InvestWalletRow coin={coin.id} onPress={onPress} />;
  return market ? <InvestMarketRow {...market} onPress={onPress} /> : <AssetItem {...coin} onPress={onPress} />;
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingTop: space[16], paddingHorizontal: edge.exchange, paddingBottom: assetRowGap },
  heading: { marginBottom: space[12], textTransform: 'uppercase' },
  none: {},
  gap: { height: assetRowGap },
});
