import { FlatList } from 'react-native';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PickerRow } from '../../ui/rows/PickerRow.tsx';
import { useInsets } from '../../ui/theme/useInsets.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { CoinRowsSkeleton } from '../CoinRowsSkeleton.tsx';
import { SIDES } from '../enums.ts';
import { CoinRowWithBalance } from './CoinRowWithBalance.tsx';
import { changeAsset, type TradeForm } from './form.ts';
import { PickerPage } from './PickerPage.tsx';
import { useQuickTradeNavigation } from './pages.ts';
import { useNonZeroBalances } from './useNonZeroBalances.ts';

/** What can be sold. */
export function SelectHeldAsset() {
  const { t } = useLocale();
  const { bottom } = useInsets();
  const [form, , replace] = useForm<TradeForm>();
  const { navigate } = useQuickTradeNavigation();
  const held = useNonZeroBalances();
  const load = usePersonalLoad(() => (held.length ? [] : [getBalances()]));
  return (
    <PickerPage title={t('trading.Sell')}>
      <FlatList
        data={held}
        keyExtractor={({ coin }) => coin}
        contentContainerStyle={{ paddingBottom: bottom }}
        ListEmptyComponent={
          <EmptyList {...load} skeleton={<CoinRowsSkeleton />}>
            <EmptyState title={t('deposit.pleaseDepositToGetStarted')} />
          </EmptyList>
        }
        renderItem={({ item: { coin } }) => (
          <PickerRow
            onPress={() => {
              replace(changeAsset(form, coin, SIDES.SELL));
              navigate('Buy Sell Entry');
            }}
          >
            <CoinRowWithBalance symbol={coin} />
          </PickerRow>
        )}
      />
    </PickerPage>
  );
}
