/*
 * Puts the invest page together: the shared tab frame, the search view and either a skeleton or
 * the list of sections. The loading hook is told whether the offer is already known and answers
 * whether to show the skeleton. As the choice is made inside the frame, the title and the search
 * field are there from the start.
 */
import { StyleSheet, View } from 'react-native';
import { useCanTradeStonks } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { edge } from '../../ui/theme/space.ts';
import { useFundAccountPrompt } from '../../wallet/useFundAccountPrompt.ts';
import { selectIsOfferKnown } from '../markets/selectors.ts';
import { useUpdateInvestPageData } from '../pageData.ts';
import { ExchangeTab } from './ExchangeTab.tsx';
import { InvestSearchView } from './InvestSearchView.tsx';
import { InvestSectionList } from './InvestSectionList.tsx';
import { InvestSkeletonLoader } from './InvestSkeletonLoader.tsx';

/** The first page of the app: what there is to invest in. */
export function InvestTab() {
  const { t } = useLocale();
  // Affects only the placeholder here, not what the search finds.
  const canTradeStocks = useCanTradeStonks();
  const isLoading = useUpdateInvestPageData(useAppSelector(selectIsOfferKnown));
  // Called for its effect alone; nothing it returns is used.
  useFundAccountPrompt();
  return (
    <ExchangeTab
      title={t('markets.invest')}
      placeholder={t(canTradeStocks ? 'search.allCoinsAndStocks' : 'search.allCoins')}
      renderSearch={(searchTerm, searchRef) => <InvestSearchView searchRef={searchRef} searchTerm={searchTerm} />}
    >
      {isLoading ? (
        <View style={styles.skeleton}>
          <InvestSkeletonLoader />
        </View>
      ) : (
        <InvestSectionList />
      )}
    </ExchangeTab>
  );
}

/**
 * The skeleton brings no side edge of its own, whereas the section list sets one on its rows.
 */
const styles = StyleSheet.create({ skeleton: { flex: 1, paddingHorizontal: edge.exchange } });
