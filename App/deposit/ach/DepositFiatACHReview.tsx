import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import type { FailureAction } from '../../core/requests/types.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { showOutcomeUnknown } from '../../shell/open/outcomeUnknown.ts';
import { useContactSupport } from '../../shell/open/useContactSupport.ts';
import { getServerText } from '../../ui/banners/errors.ts';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SlideToSubmit } from '../../ui/inputs/SlideToSubmit.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { TovraPrice } from '../../ui/price/TovraPrice.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { TovraTransactionType } from '../../wallet/enums.ts';
import { circleAchDeposit } from '../../wallet/rails/ach.ts';
import { useAchAuthorization } from '../../wallet/rails/useAchAuthorization.ts';
import type { CirclePaymentRecord, WalletTransaction } from '../../wallet/wallets/records.ts';
import { selectDepositLimits } from '../../wallet/wallets/selectors.ts';
import { watchDeposits } from '../newDeposits.ts';
import { InstantACHDepositModal, LargeACHDepositWaitTimeModal } from '../prompts/AchHoldPrompts.tsx';
import { getInstantRemaining, isInstant } from './achRules.ts';
import { type AchDepositForm, nameAccount, useAchDepositNavigation, useAchSource } from './pages.ts';
import { useUpdatePlaidLink } from './usePlaidUpdate.ts';

const needsPlaidUpdate = /Please re-authenticate your bank connection from the Linked Accounts page/i;

/** What will be debited and when it arrives, and the slide that agrees to it. */
export function DepositFiatACHReview() {
  const { text2 } = useThemeColors();
  const { t } = useLocale();
  const { finish, navigate } = useAchDepositNavigation();
  const [{ amount, assetSymbol }] = useForm<AchDepositForm>();
  const coin = useTovraCoinBySymbol(assetSymbol);
  const current = useAchSource();
  const [reviewed] = useState(current);
  // Unlinked on another phone, it makes no room for the next bank here: the exchange refuses it.
  const account = current?.id === reviewed?.id ? current : reviewed;
  const limits = useAppSelector(selectDepositLimits);
  const updatePlaid = useUpdatePlaidLink(account?.id ?? '');
  const { send, isSending } = useDecisiveRequest();
  const store = useAppStore();
  const dismiss = useDismiss();
  const [deposits] = useState(() => watchDeposits(store, assetSymbol));
  const [problem, setProblem] = useState<string>();
  const contactSupport = useContactSupport('Error with Deposit', {
    category: 'FIAT_DEPOSIT',
    errorInfo: problem || 'No err info',
  });

  const isInstantDeposit = isInstant(amount, account, limits);
  const isInstantKnown = useOnboardingValue('dontShowInstateDepositACHPrompt');
  const isWaitKnown = useOnboardingValue('dontShowDepositACHPromptForLargeAmt');
  // Decided once, when the page opens.
  const [hint, setHint] = useState<'instant' | 'wait' | undefined>(() => {
    if (isInstantDeposit) return isInstantKnown ? undefined : 'instant';
    // It names the limit, which may not have loaded.
    return isWaitKnown || !limits ? undefined : 'wait';
  });
  const closeHint = () => setHint(undefined);

  const explain = (failure: FailureAction) => {
    const text = failure.payload.name === 'ApiError' && getServerText(failure);
    if (text && needsPlaidUpdate.test(text)) void updatePlaid();
    else setProblem(text || t('deposit.anErrorOcurred'));
  };
  const submit = async () => {
    if (!account) return;
    let found: CirclePaymentRecord | undefined;
    const subject = { kind: 'deposit', coin: assetSymbol } as const;
    const { outcome, result } = await send(circleAchDeposit(account.id, assetSymbol, amount), {
      subject,
      watch: deposits.watch((come) => {
        const isThis = ({ type, data }: WalletTransaction) =>
          type === TovraTransactionType.CIRCLE_ACH_DEPOSIT && data.size === amount;
        found = come.find(isThis)?.data;
        return !!found;
      }),
    });
    if (outcome === 'refused' && result?.error) explain(result);
    if (outcome !== 'accepted') return;
    const deposit = result && !result.error ? result.payload?.result : found;
    if (!deposit) {
      // The money is on its way, and nobody has said how. With the page still open it would be sent again.
      dismiss?.(true);
      store.dispatch(showOutcomeUnknown(subject));
      return;
    }
    const { id, status } = deposit;
    if (status === 'needsConfirmation') finish('DepositFiatACHConfirmNeeded');
    else if (isInstantDeposit) finish('DepositFiatProcessingDeposit', { id });
    else finish('DepositFiatACHConfirmation', { instantDeposit: false, pending: false });
  };
  const goBack = () => {
    setProblem(undefined);
    navigate('DepositFiatACHFormView');
  };

  const authorization = useAchAuthorization(account?.billingInfo?.name, assetSymbol, amount);
  const hasFee = limits?.achDepositsNoFeesAbove === undefined || limits.achDepositsNoFeesAbove > amount;
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('depositAsset', { asset: coin?.name ?? '' })} showDismiss />
      <ScrollView alwaysBounceVertical={false}>
        <OrderConfirmationRow
          border
          label={t('trading.amount')}
          value={<TovraPrice quoteAsset={coin} price={amount} />}
        />
        {hasFee && <OrderConfirmationRow border label={t('deposit.fees')} value="$0.50" />}
        <OrderConfirmationRow
          border
          label={t('trading.source')}
          value={account ? nameAccount(account) : ''}
          subtext={`***${account?.data?.mask ?? ''}`}
        />
        <OrderConfirmationRow
          border
          label={t('availableToTrade')}
          value={t(isInstantDeposit ? 'trading.instantly' : 'bankAccounts.achTimeframe')}
        />
        <VLText textStyle="xs" color={text2} style={styles.consent}>
          {authorization} {t('circleACH.depositDisclaimerCannotBeCanceled')}
        </VLText>
      </ScrollView>
      <View style={styles.slide}>
        <SlideToSubmit disabled={isSending} onSubmit={submit} />
      </View>
      <InstantACHDepositModal visible={hint === 'instant'} dismiss={closeHint} />
      <LargeACHDepositWaitTimeModal
        visible={hint === 'wait'}
        dismiss={closeHint}
        asset={coin}
        instantCreditLimitCurrent={getInstantRemaining(limits)}
      />
      <PromptModal
        visible={problem !== undefined}
        titleText={t('circleACH.issueWithDeposit')}
        subText={problem}
        buttonText={t('contactSupport')}
        onButtonPress={() => {
          goBack();
          contactSupport();
        }}
        textOptionText={t('okay')}
        onTextOptionPress={goBack}
      />
      <LoadingIndicator loading={isSending} />
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  consent: { marginHorizontal: isSmall() ? space[16] : edge.text, marginVertical: space[16] },
  slide: { marginHorizontal: edge.box, marginVertical: space[8] },
});
