/*
 * Shows the filled-in form of a recurring buy and makes the plan once the user slides to confirm.
 * What it shows comes from the form shared with the earlier pages, so it keeps no copy of its own.
 * On confirming, the form goes through `toPlan` to `create`, and only a plan that was made leads
 * on to the closing page.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SlideToSubmit } from '../../ui/inputs/SlideToSubmit.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { ExactAmount } from '../../ui/price/ExactAmount.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { textStyles } from '../../ui/text/textStyles.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { RecurringBuySources } from '../enums.ts';
import { AchConsent } from '../trade/AchConsent.tsx';
import type { TradeForm } from '../trade/form.ts';
import { useRecurringBuyNavigation } from './pages.ts';
import { toPlan } from './plan.ts';
import { useCreatePlan } from './useCreatePlan.ts';

/** A plan at a glance, before it is made. */
export function RecurringReview() {
  const { t, formatDateTime } = useLocale();
  const { foreground } = useThemeColors();
  const { finish } = useRecurringBuyNavigation();
  const [form] = useForm<TradeForm>();
  const { assetSymbol, quoteSymbol, frequency, recurringPeriod, recurringSourceId, amount: size } = form;
  // `toPlan` decides by the same comparison whether an `achAccountId` is sent. Here it adds the
  // account's mask and the consent that a bank payment needs.
  const isBank = form.recurringSourceType === RecurringBuySources.CircleAchAccount;
  const quoteCoin = useTovraCoinBySymbol(quoteSymbol);
  const { create, isSending } = useCreatePlan();

  const submit = async () => {
    // `!(size > 0)` refuses an undefined amount and NaN as well as zero, which `size <= 0` would
    // let through.
    if (!recurringPeriod || !recurringSourceId || !(size > 0)) return false;
    // The moment ends the plan's name, as in BTC-604800-CircleAchAccount-1798829063000.
    // `isOwnName` looks for those 13 digits when repeated plans are ended, so this has to stay in
    // milliseconds.
    const isMade = await create(toPlan(form, size, Date.now()));
    AnalyticsLegacy.logEvent('Recurring Plan Setup', { flow: 'Wallet' });
    if (isMade) finish('Recurring Order Complete');
    return isMade;
  };
  // `recurringPeriod` is in seconds and the clock in milliseconds: a weekly plan gives 604800 *
  // 1000, a date seven days from now.
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('recurring.recurringAssetBuy', { asset: assetSymbol })} />
      <ExactAmount coin={quoteCoin} style={[textStyles.H1, styles.size, { color: foreground }]}>
        {size}
      </ExactAmount>
      <OrderConfirmationRow
        border
        label={t('trading.source')}
        value={form.recurringSourceName}
        subtext={isBank ? `***${form.recurringSourceMask}` : undefined}
      />
      <OrderConfirmationRow border label={t('recurring.recurring')} value={t(frequency)} />
      <OrderConfirmationRow
        label={t('recurring.nextPurchase')}
        value={formatDateTime(Date.now() + recurringPeriod * 1000, 'MMMM D, YYYY')}
      />
      {isBank && <AchConsent />}
      <View style={styles.slide}>
        <SlideToSubmit onSubmit={submit} />
      </View>
      <LoadingIndicator loading={isSending} />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  size: { marginVertical: space[24], marginHorizontal: edge.text, textAlign: 'center' },
  slide: { flex: 1, justifyContent: 'flex-end', marginHorizontal: edge.box, marginVertical: space[8] },
});
