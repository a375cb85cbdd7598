import { StyleSheet, View } from 'react-native';
import { ExchangeTab } from '../../invest/investTab/ExchangeTab.tsx';
import { InvestSkeletonLoader } from '../../invest/investTab/InvestSkeletonLoader.tsx';
import { useUpdateInvestPageData } from '../../invest/pageData.ts';
import { useInvestWalletsAndCoins } from '../../invest/useInvestWalletsAndCoins.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { edge } from '../../ui/theme/space.ts';
import { useFundAccountPrompt } from '../useFundAccountPrompt.ts';
import { WalletSearchView } from './WalletSearchView.tsx';
import { WalletSectionList } from './WalletSectionList.tsx';

/** What the user has on the exchange. */
export function WalletTab() {
  const { t } = useLocale();
  const { wallets } = useInvestWalletsAndCoins();
  const isLoading = useUpdateInvestPageData(wallets.length > 0);
  useFundAccountPrompt();
  return (
    <ExchangeTab
      title={t('tabs.wallet')}
      placeholder={t('wallet.search')}
      renderSearch={(searchTerm, searchRef) => <WalletSearchView searchRef={searchRef} searchTerm={searchTerm} />}
    >
      {isLoading ? (
        <View style={styles.skeleton}>
          <InvestSkeletonLoader />
        </View>
      ) : (
        <WalletSectionList />
      )}
    </ExchangeTab>
  );
}

const styles = StyleSheet.create({ skeleton: { flex: 1, paddingHorizontal: edge.exchange } });
