/*
 * Sums up the deposit and starts the charge. The slide calls submit, and a truthy result opens the
 * card check over this page, with the URL that the form holds in check. Success there finishes the
 * flow; failure removes the check and raises a banner, and the user stays here. The notices about
 * fees and held funds only inform and have no part in that path.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useShowErrorBanner } from '../../ui/banners/useShowErrorBanner.ts';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SlideToSubmit } from '../../ui/inputs/SlideToSubmit.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { Price } from '../../ui/price/Price.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { selectCircleCardFees, selectWithdrawalLimits } from '../../wallet/wallets/selectors.ts';
import { InstantCardDepositModal } from '../prompts/InstantCardDepositModal.tsx';
import { Card3dsVerification } from './Card3dsVerification.tsx';
import { type CardDepositForm, useCardDepositNavigation } from './pages.ts';
import { useSelectedCard } from './useSelectedCard.ts';
import { useSubmitCircleCardDeposit } from './useSubmitCircleCardDeposit.ts';

/** The deposit at a glance, and the slide that charges the card. */
export function CardDepositReview() {
  const { t, formatFiatCurrency, formatPercentage } = useLocale();
  const { text2 } = useThemeColors();
  const showErrorBanner = useShowErrorBanner();
  const { finish } = useCardDepositNavigation();
  const [{ amount, assetSymbol, check }, , replace] = useForm<CardDepositForm>();
  const coin = useTovraCoinBySymbol(assetSymbol);
  // May be undefined; the row for the source then shows no name, and only the asterisks of the
  // mask.
  const [card] = useSelectedCard();
  // The fee shown is fixed + amount * variable, so variable is a fraction and not a percentage:
  // with 0.3 and 0.03, a deposit of 100 would cost 0.3 + 3 = 3.3 dollars.
  const { fixed, variable } = useAppSelector(selectCircleCardFees);
  // False while the withdrawal limits have not loaded, and also when they name 0 days: in both
  // cases there is no hold to tell of.
  const holdsFunds = !!useAppSelector(selectWithdrawalLimits)?.cardsWithdrawableAfterCreditedDays;
  const isHoldKnown = useOnboardingValue('dontShowInstateDepositCardPrompt');
  // Starts open unless the user has put the notice away for good. It can be open before the limits
  // arrive, because the modal is mounted only once holdsFunds is true.
  const [isHoldShown, , hideHold] = useModalState(!isHoldKnown);
  const [isFeeShown, showFee, hideFee] = useModalState();
  // Kept apart from check: when the user closes the page, this turns false while the URL stays in
  // the form.
  const [isChecking, setIsChecking] = useState(false);
  // Its result decides whether the card check opens. Anything falsy leaves isChecking false, and
  // the page stays closed.
  const [submit, loading] = useSubmitCircleCardDeposit();

  const dollars = (price: number) => `$${formatFiatCurrency(price)}`;
  // This failure arrives as the address of a page and not as a failed request, so the error action
  // that the banner takes is put together by hand, with the address in its message.
  const fail = (address: string) => {
    // Without this the form would keep the URL of a check that has already failed.
    replace({ check: undefined });
    showErrorBanner({
      message: t('cards.failedToInitiateDeposit'),
      action: {
        type: 'tovraCardDeposit',
        error: true,
        payload: { name: 'RequestError', message: `card deposit fail with 3ds: ${address}` },
        meta: { request: { endpoint: '' } },
      },
    });
  };
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('depositAsset', { asset: coin?.name ?? '' })} showDismiss />
      <OrderConfirmationRow
        border
        label={t('trading.amount')}
        value={
          <Price coin={coin} useAbbreviation={false}>
            {amount}
          </Price>
        }
      />
      <OrderConfirmationRow
        border
        label={t('cards.processingFees')}
        value={dollars(fixed + amount * variable)}
        onInfoPress={showFee}
      />
      <OrderConfirmationRow
        border
        label={t('trading.source')}
        value={card?.name ?? ''}
        subtext={`***${card?.data?.mask ?? ''}`}
      />
      <OrderConfirmationRow border label={t('availableToTrade')} value={t('trading.instantly')} />
      <VLText textStyle="small" color={text2} style={styles.note}>
        {t('cards.vellarinUsesCircleToSecurelyDepositFundsWithYourCard')}
      </VLText>
      <View style={styles.slide}>
        <SlideToSubmit disabled={loading} onSubmit={async () => setIsChecking(!!(await submit()))} />
      </View>
      <PromptModal
        visible={isFeeShown}
        titleText={t('cards.processingFees')}
        subText={t('cards.processorChargesFeePerTransactionBankMayAddFees', {
          fixed: dollars(fixed),
          variable: formatPercentage(variable),
        })}
        buttonText={t('form.ok')}
        onButtonPress={hideFee}
      />
      {holdsFunds && <InstantCardDepositModal visible={isHoldShown} dismiss={hideHold} />}
      <Card3dsVerification
        url={check?.url}
        visible={isChecking}
        dismiss={() => setIsChecking(false)}
        onSuccess={() => finish('CardDepositConfirmation', { processing: false })}
        onFailure={fail}
      />
      <LoadingIndicator loading={loading} />
    </SafeAreaScreen>
  );
}

/**
 * The slide's box takes all the height that the rows leave and aligns to its end, which keeps the
 * slide at the bottom of the screen.
 */
const styles = StyleSheet.create({
  note: { marginHorizontal: isSmall() ? space[16] : edge.text, marginTop: space[16] },
  slide: { flex: 1, justifyContent: 'flex-end', marginHorizontal: edge.box, marginVertical: space[8] },
});
