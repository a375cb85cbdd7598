import { useState } from 'react';
import { FlatList } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectUserDefaultFiat } from '../../core/tovraUser/selectors.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { CoinRow } from '../../ui/rows/CoinRow.tsx';
import { PickerRow } from '../../ui/rows/PickerRow.tsx';
import { useInsets } from '../../ui/theme/useInsets.ts';
import { isFound } from '../coins/isFound.ts';
import { selectTovraCoinsMapBySymbol } from '../coins/selectors.ts';
import { SIDES } from '../enums.ts';
import { selectIsOfferKnown } from '../markets/selectors.ts';
import { NoCoinsFound } from '../NoCoinsFound.tsx';
import { useWhitelistedMarkets } from '../useInvestWalletsAndCoins.ts';
import { useTovraFiatCoins } from '../useTovraFiatCoins.ts';
import { changeCoins, type TradeForm } from './form.ts';
import { PickerPage } from './PickerPage.tsx';
import { useQuickTradeNavigation } from './pages.ts';
import { listProceeds } from './pickers.ts';

/** What a sale brings. */
export function SellForPicker() {
  const { t } = useLocale();
  const { bottom } = useInsets();
  const [form, , replace] = useForm<TradeForm>();
  const { assetSymbol, quoteSymbol, side } = form;
  const { goBack } = useQuickTradeNavigation();
  const [text, setText] = useState('');
  const coins = useAppSelector(selectTovraCoinsMapBySymbol);
  const isKnown = useAppSelector(selectIsOfferKnown);
  const ownCurrency = useAppSelector(selectUserDefaultFiat);
  const all = listProceeds(useWhitelistedMarkets(), useTovraFiatCoins(true), { assetSymbol, ownCurrency });
  const found = text ? all.filter((id) => coins[id] && isFound(coins[id], text)) : all;

  const choose = (id: string) => {
    replace(changeCoins(form, { previousQuoteSymbol: quoteSymbol, quoteSymbol: id, replacedQuoteSymbol: undefined }));
    AnalyticsLegacy.logEvent('Trade Quote Currency Selected', {
      'Trade Type': side,
      'Order Type': 'OTC',
      'Currency Symbol': assetSymbol,
      'Quote Currency Symbol': id,
    });
    goBack();
  };
  return (
    <PickerPage title={t('sellFor')} close={goBack} search={[text, setText]}>
      <FlatList
        data={isKnown ? found : []}
        keyExtractor={(id) => id}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: bottom }}
        ListEmptyComponent={NoCoinsFound}
        renderItem={({ item: id }) => (
          <PickerRow selected={id === quoteSymbol && (side === SIDES.SELL ? 'down' : 'up')} onPress={() => choose(id)}>
            <CoinRow symbol={id} />
          </PickerRow>
        )}
      />
    </PickerPage>
  );
}
