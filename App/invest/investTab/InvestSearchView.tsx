/*
 * Shows search results while there is a term, and the recent searches while there is none. Both
 * cases go through the same list component with the same row for held assets; they differ in
 * results, heading and empty text. The data come from the store and from the whitelisted markets,
 * and the search itself is a plain function of the term and these data.
 */
import type { RefObject } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectRecentSearches, selectTovraCoinsMapBySymbol } from '../coins/selectors.ts';
import { selectFiatMarkets, selectMarketsMap } from '../markets/selectors.ts';
import { NoCoinsFound } from '../NoCoinsFound.tsx';
import { useWhitelistedMarkets } from '../useInvestWalletsAndCoins.ts';
import { AssetSearchList } from './AssetSearchList.tsx';
import { InvestWalletRow } from './InvestWalletRow.tsx';
import { searchAssets } from './search.ts';

/**
 * `searchRef` points to the text field, which the parent owns. It is only handed on to the list
 * here.
 */
interface Props {
  searchRef: RefObject<TextInputInstance | null>;
  searchTerm: string;
}

/** What the exchange offers under a name; before there is one, what was chosen last. */
export function InvestSearchView({ searchRef, searchTerm }: Props) {
  const { text2 } = useThemeColors();
  const { t } = useLocale();
  // Serves both cases: as input to the search, and to turn recent ids into coins.
  const coins = useAppSelector(selectTovraCoinsMapBySymbol);
  const recent = useAppSelector(selectRecentSearches);
  const markets = useWhitelistedMarkets();
  const marketsMap = useAppSelector(selectMarketsMap);
  const fiatMarkets = useAppSelector(selectFiatMarkets);
  // All hooks stand above this branch, because React needs them in the same order whether or not a
  // term has been typed. A single space already counts as a term.
  if (searchTerm)
    return (
      <AssetSearchList
        results={searchAssets(searchTerm, { coins, markets, marketsMap, fiatMarkets })}
        searchRef={searchRef}
        HeldRow={InvestWalletRow}
        empty={
          <View style={styles.empty}>
            <NoCoinsFound />
          </View>
        }
      />
    );
  // Recent entries are stored as ids, and an id without a known coin is dropped instead of leaving
  // a hole. With recent ids A and B and only A in `coins`, the list gets one result; with neither
  // it shows the empty text.
  return (
    <AssetSearchList
      results={recent.flatMap((id) => coins[id] ?? [])}
      searchRef={searchRef}
      HeldRow={InvestWalletRow}
      header={
        <VLText role="heading" textStyle="xs" color={text2} style={styles.heading}>
          {t('search.recentSearches')}
        </VLText>
      }
      empty={
        <VLText textStyle="p" color={text2} style={styles.none}>
          {t('search.recentSearchesWillAppearHere')}
        </VLText>
      }
    />
  );
}

// The list keeps the edge of its boxes. Texts stand a little further in.
const inset = edge.text - edge.exchange;

/**
 * The negative margin of `empty` takes back the list's side edge, so that the notice can use the
 * full width.
 */
const styles = StyleSheet.create({
  heading: { marginHorizontal: inset, marginBottom: space[12], textTransform: 'uppercase' },
  none: { marginHorizontal: inset },
  empty: { marginHorizontal: -edge.exchange },
});
