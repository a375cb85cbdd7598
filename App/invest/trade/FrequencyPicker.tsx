import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { SettingsCheckmarkRow } from '../../ui/rows/SettingsCheckmarkRow.tsx';
import { periodsInSeconds, RecurringBuyFrequencies, RecurringBuySources } from '../enums.ts';
import type { TradeForm } from './form.ts';
import { PickerPage } from './PickerPage.tsx';
import { useQuickTradeNavigation } from './pages.ts';

/** How often to buy. A plan buys more than once. */
export function FrequencyPicker() {
  const { t } = useLocale();
  const [{ frequency, quoteSymbol, recurringBuyFlow }, , replace] = useForm<TradeForm>();
  const { goBack } = useQuickTradeNavigation();
  const { Onetime } = RecurringBuyFrequencies;

  const choose = (option: RecurringBuyFrequencies) => {
    replace({
      frequency: option,
      recurringPeriod: periodsInSeconds[option],
      ...(option === Onetime && {
        recurringSourceId: '',
        recurringSourceMask: '',
        recurringSourceName: t('trading.assetWallet', { asset: quoteSymbol }),
        recurringSourceType: RecurringBuySources.TovraBalance,
      }),
    });
    goBack();
  };
  return (
    <PickerPage title={t('recurring.selectFrequency')} close={goBack}>
      {Object.values(RecurringBuyFrequencies)
        .filter((option) => option !== Onetime || !recurringBuyFlow)
        .map((option) => (
          <SettingsCheckmarkRow
            key={option}
            border="bottom"
            text={t(option)}
            selected={option === frequency}
            onPress={() => choose(option)}
          />
        ))}
    </PickerPage>
  );
}
