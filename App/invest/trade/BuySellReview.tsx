import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { InputSkeleton } from '../../ui/inputs/InputSkeleton.tsx';
import { SlideToSubmit } from '../../ui/inputs/SlideToSubmit.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { Price } from '../../ui/price/Price.tsx';
import { TovraPrice } from '../../ui/price/TovraPrice.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { textStyles } from '../../ui/text/textStyles.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { RecurringBuyFrequencies, RecurringBuySources, SIDES } from '../enums.ts';
import { toPlan } from '../recurring/plan.ts';
import { useCreatePlan } from '../recurring/useCreatePlan.ts';
import { AchConsent } from './AchConsent.tsx';
import { getCoins, getWish } from './amounts.ts';
import type { TradeForm } from './form.ts';
import { useQuickTradeNavigation } from './pages.ts';
import { getProblemKey } from './QuoteMessage.tsx';
import { QuoteSkeletonLoader } from './QuoteSkeletonLoader.tsx';
import { TradePrompts } from './TradePrompts.tsx';
import { useQuickTradeQuote } from './useQuickTradeQuote.ts';
import { useTrade } from './useTrade.ts';

/** A trade at a glance. It may begin a plan, and for one that a bank account pays there need not be a trade. */
export function BuySellReview() {
  const { t, formatDateTime } = useLocale();
  const { foreground, text2 } = useThemeColors();
  const { navigate, finish } = useQuickTradeNavigation();
  const [form] = useForm<TradeForm>();
  const { assetSymbol, quoteSymbol, side, frequency, recurringBuyFlow, recurringPeriod } = form;
  const isSale = side === SIDES.SELL;
  const isRepeated = frequency !== RecurringBuyFrequencies.Onetime;
  const isBank = form.recurringSourceType === RecurringBuySources.CircleAchAccount;
  const isPlanOnly = !!recurringBuyFlow || isBank;
  const asset = useTovraCoinBySymbol(assetSymbol);
  const quoteCoin = useTovraCoinBySymbol(quoteSymbol);
  // A plan is written down by what each purchase costs, a trade by either of its amounts.
  const spent = form.toCoinSizeDirty ? form.amount : Number.NaN;
  const planned = spent > 0 ? { ...getCoins(form), size: spent, proceedsSize: null } : null;
  const { quote, refusal, hasFailed, refresh } = useQuickTradeQuote(isPlanOnly ? planned : getWish(form));
  const size = quote?.cost ?? (isPlanOnly ? spent : 0);
  // The prompt lies over every page, also over the one that it leads to.
  const isInFront = useIsFocused();
  const { trade, isSending: isTrading, prompt, closePrompt } = useTrade(form);
  const { create, isSending: isCreating } = useCreatePlan();

  const plan = async () => {
    if (!recurringPeriod || !form.recurringSourceId || !(size > 0)) return false;
    const isMade = await create(toPlan(form, size, Date.now()));
    AnalyticsLegacy.logEvent('Recurring Plan Setup', { flow: 'QuickTrade' });
    return isMade;
  };
  const submit = async () => {
    if (!quote) {
      const isMade = isBank && (await plan());
      if (isMade) finish('Recurring Order Complete');
      return isMade;
    }
    const order = {
      'Trade Type': side,
      'Order Type': 'OTC',
      'Currency Symbol': assetSymbol,
      'Quote Currency Symbol': quoteSymbol,
    };
    AnalyticsLegacy.logEvent('Trade Submitted', { ...order, 'Trade Amount Entered': size });
    const { isFilled, refusal: reason } = await trade(quote);
    if (reason) AnalyticsLegacy.logEvent('Trade Review Error', { ...order, Error: reason });
    // The trade is made, and its result shows: the plan comes after it.
    if (isFilled && isRepeated) void plan();
    return isFilled;
  };

  // Whoever pays reads the price in what he pays with.
  const price = quote?.price && !isSale && quote.quoteCoin !== quoteSymbol ? 1 / quote.price : quote?.price;
  const isOff = !quote && !isBank;
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t(isSale ? 'trading.sellAsset' : 'trading.buyAsset', { asset: asset?.name ?? '' })} />
      {quote || isBank ? (
        <View style={styles.amounts}>
          <Price
            coin={isSale ? asset : quoteCoin}
            useAbbreviation={false}
            autoScaleText
            textStyle="H1"
            color={foreground}
          >
            {size || 0}
          </Price>
          {quote && !isPlanOnly && (
            <TovraPrice
              quoteAsset={isSale ? quoteCoin : asset}
              price={quote.proceeds ?? 0}
              style={[textStyles.p, { color: text2 }]}
            />
          )}
        </View>
      ) : (
        <QuoteSkeletonLoader />
      )}
      {!isPlanOnly && (
        <OrderConfirmationRow
          border
          label={t('trading.assetPrice', { asset: assetSymbol })}
          value={
            quote ? (
              <Price coin={quoteCoin} useAbbreviation={false}>
                {price}
              </Price>
            ) : (
              <InputSkeleton />
            )
          }
        />
      )}
      {isRepeated && !isSale ? (
        <OrderConfirmationRow
          border
          label={t('trading.source')}
          value={form.recurringSourceName}
          subtext={isBank ? `***${form.recurringSourceMask}` : undefined}
        />
      ) : (
        <OrderConfirmationRow border label={t(isSale ? 'sellFor' : 'buyWith')} value={quoteCoin?.name ?? quoteSymbol} />
      )}
      {isRepeated && !isSale && <OrderConfirmationRow border label={t('recurring.recurring')} value={t(frequency)} />}
      {isPlanOnly && (
        <OrderConfirmationRow
          label={t('recurring.nextPurchase')}
          value={formatDateTime(Date.now() + recurringPeriod * 1000, 'MMMM D, YYYY')}
        />
      )}
      {isRepeated && isBank && <AchConsent />}
      <View style={[styles.slide, isOff && styles.off]}>
        <SlideToSubmit variant={isSale ? 'secondary' : 'primary'} disabled={isOff} onSubmit={submit} />
      </View>
      <TradePrompts prompt={prompt} close={closePrompt} refresh={refresh} />
      <PromptModal
        visible={hasFailed && !isBank && isInFront}
        titleText={t('trading.issueWithOrder')}
        subText={t(getProblemKey(refusal ?? ''))}
        buttonText={t('retry')}
        onButtonPress={() => navigate('Buy Sell Entry')}
      />
      <LoadingIndicator loading={isTrading || isCreating} />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  amounts: { minHeight: 100, alignItems: 'center', justifyContent: 'center', marginHorizontal: edge.text },
  off: { opacity: 0.4 },
  slide: { flex: 1, justifyContent: 'flex-end', marginHorizontal: edge.box, marginVertical: space[8] },
});
