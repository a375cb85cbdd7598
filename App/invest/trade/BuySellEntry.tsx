/*
 * Runs the page where a trade is typed and sent. Keys go into the shared trade form, the form's
 * wish goes to useQuickTradeQuote, and the quote that comes back fills the other box and enables
 * the slider. Sliding checks the quote's size and the user's details before useTrade gets it. The
 * form outlives a visit to the coin picker, while the active box and the size error are local
 * state.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { NumberKeypad } from '../../ui/inputs/NumberKeypad.tsx';
import { SlideToSubmit } from '../../ui/inputs/SlideToSubmit.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { DUST_THRESHOLD } from '../../wallet/enums.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { selectAvailableOf, selectWallets } from '../../wallet/wallets/selectors.ts';
import { AdditionalInfoRequiredModal } from '../AdditionalInfoRequiredModal.tsx';
import { SIDES } from '../enums.ts';
import { AmountBox } from './AmountBox.tsx';
import { AmountLabel, useWriteAvailable } from './AmountLabel.tsx';
import {
  type AmountField,
  completeAmount,
  getCoins,
  getShownAmount,
  getSpendable,
  getTradedSize,
  getTypedField,
  getWish,
  typeAmount,
} from './amounts.ts';
import { TradeEntryError, type TradeForm } from './form.ts';
import { useQuickTradeNavigation } from './pages.ts';
import { QuoteMessage } from './QuoteMessage.tsx';
import { TradePrompts } from './TradePrompts.tsx';
import { useDepositPress, useNeedsAdditionalInfo } from './useDepositPress.ts';
import { usePollQuoteStatus, useQuickTradeQuote } from './useQuickTradeQuote.ts';
import { useStockGate } from './useStockGate.ts';
import { useTrade } from './useTrade.ts';

/** What can be spent of a coin now: 0 for one that is not held, NaN until the balances have come. */
const useAvailable = (coin: string, isFiat: boolean | undefined) =>
  getSpendable(useAppSelector((state) => selectAvailableOf(state, coin)) ?? Number.NaN, isFiat);

/** Type an amount on either side, see the price, slide. */
export function BuySellEntry() {
  const [styles] = useThemedStyles(createStyles);
  const { t, decimalSeparator, localizeNumber, parseLocalizedNumber } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useQuickTradeNavigation();
  const [form, , replace] = useForm<TradeForm>();
  const { assetSymbol, quoteSymbol, side, recurringBuyFlow } = form;
  const isSale = side === SIDES.SELL;
  const { fromCoin } = getCoins(form);
  const asset = useTovraCoinBySymbol(assetSymbol);
  const quoteCoin = useTovraCoinBySymbol(quoteSymbol);
  // Keyed by form field, not by coin: on a sale the asset is what is paid, on a purchase it is
  // what is received.
  const isFiat = {
    fromCoinSize: (isSale ? asset : quoteCoin)?.fiat,
    toCoinSize: (isSale ? quoteCoin : asset)?.fiat,
  };
  // Concerns the coin that is paid, so it is the asset's balance on a sale and the quote coin's on
  // a purchase.
  const available = useAvailable(fromCoin, isFiat.fromCoinSize);
  const writeAvailable = useWriteAvailable(isSale ? asset : quoteCoin);
  // With no wallet in a coin other than the quote coin, the button for the maximum is disabled and
  // faded.
  const hasOtherCoins = useAppSelector((state) => selectWallets(state).some(({ coin }) => coin !== quoteSymbol));

  const [activeField, setActiveField] = useState<AmountField>('fromCoinSize');
  const pricing = useQuickTradeQuote(getWish(form));
  const { quote, refusal, hasFailed, refresh } = pricing;
  // Hooks cannot be skipped, so the polling hook is called even without a quote. Any status that
  // it reports counts as expired here, and the message hides that while a trade is being sent.
  const isExpired = usePollQuoteStatus(quote?.id ?? '') !== undefined;
  // Belongs to the quote that it was found with, and goes with it.
  const [entryError, setEntryError] = useState<{ of: typeof quote; error: TradeEntryError }>();
  // Compares the quote object itself, so a new quote clears the error without an effect. The first
  // test matters: with neither a quote nor an error, undefined === undefined would report a size
  // problem.
  const isTooSmall = !!quote && entryError?.of === quote;

  const { trade, isSending, prompt, closePrompt } = useTrade(form);
  const [isInfoShown, askForInfo, hideInfo] = useModalState();
  const needsInfo = useNeedsAdditionalInfo();
  const deposit = useDepositPress(askForInfo);
  const mustWait = useStockGate();
  // The memoized callback makes this run on each focus and not on each render. void keeps the
  // promise from being returned, as a focus effect may return only a cleanup function.
  useFocusEffect(useCallback(() => void dispatch(unasked(getBalances())), [dispatch]));

  const press = (next: string) => {
    // The keypad proposes a text, and completeAmount decides what becomes of it, given the
    // locale's decimal separator and whether the field's coin is fiat.
    const text = completeAmount(form[activeField], next, decimalSeparator, isFiat[activeField]);
    // A key that changes nothing leaves the form as it is.
    if (text !== form[activeField]) replace(typeAmount(activeField, text, parseLocalizedNumber));
  };
  // The maximum is about what is paid, so it fills fromCoinSize whichever box is active. The
  // comparison is false for 0, for a negative balance and for NaN, and all three empty the field.
  const takeMax = () =>
    replace(typeAmount('fromCoinSize', available > 0 ? localizeNumber(available) : '', parseLocalizedNumber));

  // Resolves to true only when the trade was filled. Each early return gives the slider false, and
  // the checks are ordered so that useTrade is reached last.
  const submit = async () => {
    // The gate is asked only when there is a quote.
    if (!quote || mustWait()) return false;
    const size = getTradedSize(quote, side);
    // Has to precede the comparison with the threshold: NaN < DUST_THRESHOLD is false, so such a
    // size would otherwise pass as large enough.
    if (Number.isNaN(size)) {
      showVLErrorBanner({ message: t('trade.invalidNumberPleaseTryTypingTheNumber') });
      return false;
    }
    if (size < DUST_THRESHOLD) {
      // Tied to this quote, the error turns the slider off until another quote arrives.
      setEntryError({ of: quote, error: TradeEntryError.MIN_REQUIREMENT });
      return false;
    }
    // Sliding opens the form for the missing details instead of trading. The user has to slide
    // again afterwards.
    if (needsInfo) {
      askForInfo();
      return false;
    }
    return (await trade(quote)).isFilled;
  };

  // Gathers what a box needs for its field. Which field stands on top depends on the side: the
  // asset's box is fromCoinSize on a sale and toCoinSize on a purchase.
  const box = (field: AmountField) => ({
    amount: getShownAmount(field, form, pricing, localizeNumber, isFiat[field]),
    isActive: activeField === field,
    disabled: isSending,
    onPress: () => setActiveField(field),
  });
  // Judged only when the user typed the amount to pay: with 20 available, 25 is over. While the
  // balance is NaN the comparison is false, so nothing is marked before the balances arrive.
  const isOverBalance = !isSale && getTypedField(form) === 'fromCoinSize' && available < form.amount;
  const title = recurringBuyFlow
    ? t('recurring.recurringAssetBuy', { asset: assetSymbol })
    : t(isSale ? 'trading.sellAsset' : 'trading.buyAsset', { asset: asset?.name ?? '' });
  // The slider needs a quote whose size has not been found too small. While a trade is being sent
  // the slider keeps its full opacity, even if this becomes true.
  const isOff = !quote || isTooSmall;
  const [assetLabel, quoteLabel] = isSale ? [t('trade.selling'), t('for')] : [t('trade.buying'), t('with')];
  // The size error goes before a failed quote. A failure without a stated refusal still yields a
  // text, which keeps it distinct from undefined, the case without a problem.
  const problem = isTooSmall ? 'Size too small' : hasFailed ? (refusal ?? '') : undefined;

  return (
    <SafeAreaScreen>
      <ScreenHeader title={title} showBackArrow={false} showDismiss />
      <View style={styles.amounts}>
        <AmountLabel text={assetLabel} note={isSale ? `${t('max')} ${writeAvailable(available)}` : undefined} />
        <AmountBox {...box(isSale ? 'fromCoinSize' : 'toCoinSize')} label={assetLabel} symbol={assetSymbol} />
        <View style={styles.between} />
        <AmountLabel
          text={quoteLabel}
          isWrong={isOverBalance}
          note={isSale ? undefined : `${t(isOverBalance ? 'max' : 'trade.balance')}: ${writeAvailable(available)}`}
        />
        <AmountBox
          {...box(isSale ? 'toCoinSize' : 'fromCoinSize')}
          label={quoteLabel}
          symbol={quoteSymbol}
          onPickCoin={() => navigate(isSale ? 'Sell For Screen' : 'Buy With Screen')}
        />
        <QuoteMessage
          quote={quote}
          isExpired={isExpired && !isSending}
          problem={problem}
          refresh={refresh}
          style={styles.message}
        />
      </View>
      <View style={styles.buttons}>
        <GhostButton
          disabled={isSending || !hasOtherCoins}
          onPress={takeMax}
          style={!hasOtherCoins && styles.off}
          textStyle={styles.buttonText}
        >
          {t('trade.useMax')}
        </GhostButton>
        {!isSale && (asset?.fiat || quoteCoin?.fiat) && (
          <GhostButton disabled={isSending} onPress={deposit} textStyle={styles.buttonText}>
            {t('wallet.deposit')}
          </GhostButton>
        )}
      </View>
      <NumberKeypad
        isSpoken
        variant="flat"
        maxDigits={9}
        value={form[activeField]}
        onChangeText={press}
        disabled={isSending}
      />
      <View style={[styles.slide, isOff && !isSending && styles.off]}>
        <SlideToSubmit variant={isSale ? 'secondary' : 'primary'} disabled={isOff} onSubmit={submit} />
      </View>
      <TradePrompts prompt={prompt} close={closePrompt} refresh={refresh} />
      <AdditionalInfoRequiredModal additionalInfoVisible={isInfoShown} hideAdditionalInfo={hideInfo} />
    </SafeAreaScreen>
  );
}

/**
 * The amounts take the height that is left, which keeps the buttons, keypad and slider at the
 * bottom. Small screens drop the top margin and halve the space between the boxes.
 */
const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    amounts: { flex: 1, marginTop: small ? 0 : space[24] },
    between: { height: small ? space[12] : space[24] },
    message: { marginTop: small ? space[8] : space[16], marginHorizontal: edge.text + space[8] },
    buttons: { flexDirection: 'row', gap: space[12], marginHorizontal: edge.box, marginBottom: space[8] },
    buttonText: { color: colors.foreground },
    slide: { marginHorizontal: edge.box, marginVertical: space[8] },
    off: { opacity: 0.4 },
  });
