import { FlatList } from 'react-native';
import { AllCoinsEmptyState } from '../../invest/investTab/AllCoinsEmptyState.tsx';
import { CoinRowWithBalance } from '../../invest/trade/CoinRowWithBalance.tsx';
import { PickerPage } from '../../invest/trade/PickerPage.tsx';
import { useInvestWalletsAndCoins } from '../../invest/useInvestWalletsAndCoins.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { HistorySkeleton } from '../../ui/empty/HistorySkeleton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PickerRow } from '../../ui/rows/PickerRow.tsx';
import { useInsets } from '../../ui/theme/useInsets.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { DUST_THRESHOLD } from '../../wallet/enums.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';

/** What the user could send. */
export function SendFundsSelection() {
  const { t } = useLocale();
  const { bottom } = useInsets();
  const { wallets } = useInvestWalletsAndCoins();
  const load = usePersonalLoad(() => [getBalances()]);
  return (
    <PickerPage title={t('send')} close={useLeaveScreen()}>
      <FlatList
        data={wallets.filter(({ total }) => total > DUST_THRESHOLD)}
        keyExtractor={({ coin }) => coin}
        contentContainerStyle={{ paddingBottom: bottom }}
        ListEmptyComponent={
          <EmptyList {...load} skeleton={<HistorySkeleton />}>
            <AllCoinsEmptyState />
          </EmptyList>
        }
        renderItem={({ item: { coin } }) => (
          <PickerRow onPress={() => mainNav.navigate('SendAmount', { assetSymbol: coin })}>
            <CoinRowWithBalance symbol={coin} />
          </PickerRow>
        )}
      />
    </PickerPage>
  );
}
