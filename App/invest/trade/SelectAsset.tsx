import { useState } from 'react';
import { FlatList } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { CoinRow } from '../../ui/rows/CoinRow.tsx';
import { PickerRow } from '../../ui/rows/PickerRow.tsx';
import { useInsets } from '../../ui/theme/useInsets.ts';
import { isFound } from '../coins/isFound.ts';
import { selectTovraCoinsMapBySymbol } from '../coins/selectors.ts';
import { selectIsOfferKnown } from '../markets/selectors.ts';
import { NoCoinsFound } from '../NoCoinsFound.tsx';
import { useWhitelistedMarkets } from '../useInvestWalletsAndCoins.ts';
import { changeAsset, type TradeForm } from './form.ts';
import { PickerPage } from './PickerPage.tsx';
import { useQuickTradeNavigation } from './pages.ts';

/** What can be bought, the most traded first. */
export function SelectAsset() {
  const { t } = useLocale();
  const { bottom } = useInsets();
  const [form, , replace] = useForm<TradeForm>();
  const { navigate } = useQuickTradeNavigation();
  const [text, setText] = useState('');
  const coins = useAppSelector(selectTovraCoinsMapBySymbol);
  const isKnown = useAppSelector(selectIsOfferKnown);
  const markets = useWhitelistedMarkets()
    .filter(({ baseCurrency }) => isFound(coins[baseCurrency] ?? { id: baseCurrency, name: '' }, text))
    .sort((one, other) => other.quoteVolume24h - one.quoteVolume24h);
  return (
    <PickerPage title={t('trading.Buy')} search={[text, setText]}>
      <FlatList
        data={isKnown ? markets : []}
        keyExtractor={({ name }) => name}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: bottom }}
        ListEmptyComponent={NoCoinsFound}
        renderItem={({ item: { baseCurrency } }) => (
          <PickerRow
            onPress={() => {
              replace(changeAsset(form, baseCurrency));
              navigate('Buy Sell Entry');
            }}
          >
            <CoinRow symbol={baseCurrency} />
          </PickerRow>
        )}
      />
    </PickerPage>
  );
}
