import { useState } from 'react';
import { View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { RowTexts } from '../../ui/rows/RowTexts.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { TovraGatewayAccountStatus } from '../../wallet/enums.ts';
import { loadLatestTransactions } from '../../wallet/history/pages.ts';
import { initiatePaysafeRTDeposit } from '../../wallet/rails/paysafe.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { selectRealTimePaySafeAccounts } from '../../wallet/wallets/selectors.ts';
import { WarningCard } from '../parts/WarningCard.tsx';
import { fiat } from './amount.ts';
import { LinkedAccountsView } from './LinkedAccountsView.tsx';
import { PaySafeRealTimeWebView } from './PaySafeRealTimeWebView.tsx';
import { failureUrl, successUrl, useRealTimeNavigation } from './pages.ts';
import { createPaySafeStyles, textEdge } from './styles.ts';
import { useGetPaySafeRealTimeAccounts } from './useGetPaySafeRealTimeAccounts.ts';

const { READY } = TovraGatewayAccountStatus;

/** From which bank, and then the portal in which the user pays. */
export function PaySafeRealTimeDepositSelectPage() {
  const dispatch = useAppDispatch();
  const [styles, colors] = useThemedStyles(createPaySafeStyles);
  const { t } = useLocale();
  const { finish, navigate } = useRealTimeNavigation();
  const loadAccounts = useGetPaySafeRealTimeAccounts();
  const accounts = useAppSelector(selectRealTimePaySafeAccounts);
  const [size] = useForm<number | undefined>('amount');
  const [selectedId, setSelectedId] = useState<string>();
  const [error, setError] = useState<string>();
  const [isSending, setIsSending] = useState(false);
  const [portal, setPortal] = useState<string>();
  const [areAccountsShown, showAccounts, hideAccounts] = useModalState();
  // One that has just been linked takes a while before it can pay.
  const load = usePersonalLoad(() => [loadAccounts]);

  const isReady = ({ status }: { status: string }) => status === READY;
  const chosen =
    selectedId === undefined ? accounts.find(isReady) : accounts.find(({ id }) => String(id) === selectedId);
  const canPay = !!chosen && isReady(chosen);

  const pay = useAsyncCallbackWithLock(async () => {
    setError(canPay && size ? undefined : 'ensureAllFieldsAreCorrect');
    if (!canPay || !size) return;
    setIsSending(true);
    const result = await dispatch(
      initiatePaysafeRTDeposit({
        paysafeAccountId: String(chosen.id),
        size,
        linkSuccess: successUrl,
        linkFailure: failureUrl,
      }),
    );
    setIsSending(false);
    if (result.error) return;
    const [payment] = result.payload.result?.data ?? [];
    const page = payment?.notes?.[0]?.note;
    if (page) setPortal(page);
    else if (payment?.status === 'failed') setError('depositFailed');
  });

  if (portal)
    return (
      <SafeAreaScreen>
        <ScreenHeader showBackArrow={false} showDismiss />
        <PaySafeRealTimeWebView
          url={portal}
          onSuccessUrl={successUrl}
          onFailUrl={failureUrl}
          onUserSuccess={() => {
            void dispatch(loadLatestTransactions(fiat));
            void dispatch(getBalances());
            finish('PaySafeRealTimeDepositTransactionSuccess');
          }}
          onUserFail={() => finish('PaySafeRealTimeDepositTransactionFailure')}
        />
      </SafeAreaScreen>
    );
  const link = () => navigate('PaySafeRealTimeDepositLinkAccountPage');
  const caption = chosen
    ? `${t('account')} ${chosen.iban ?? ''}`
    : t(accounts.length ? 'noAccountSelected' : 'paysafe.addABankAccount');
  const box = (
    <Touchable onPress={accounts.length ? showAccounts : link} style={styles.accountBox}>
      <View style={styles.account}>
        <RowTexts text={caption} subText={chosen && t(chosen.status)} />
      </View>
      <Icon flush="right" name={canPay ? 'Checkmark' : 'Next'} size={24} color={canPay ? colors.up : colors.text3} />
    </Touchable>
  );
  const waiting = (
    <View style={styles.accountBox}>
      <LoadingIndicator loading />
    </View>
  );
  return (
    <FormPage
      heading={t('depositAsset', { asset: fiat })}
      subtext={t('selectLinkedPaySafeAccount')}
      button={{ loading: isSending, onPress: pay, children: t('continueToPaySafe') }}
      overlay={
        <BottomModal show={areAccountsShown} dismiss={hideAccounts} label={t('paysafe.availableAccounts')}>
          <LinkedAccountsView
            accounts={accounts}
            selectedPaysafeId={String(chosen?.id ?? '')}
            onSelect={setSelectedId}
            dismiss={hideAccounts}
          />
        </BottomModal>
      }
    >
      {accounts.length ? (
        box
      ) : (
        <EmptyList {...load} inset={textEdge} skeleton={waiting}>
          {box}
        </EmptyList>
      )}
      <Touchable onPress={link} style={styles.link}>
        <Icon name="plus" size={20} color={colors.foreground} />
        <VLText textStyle="pBold" color={colors.foreground}>
          {t('linkNewAccount')}
        </VLText>
      </Touchable>
      <FormError visible={!!error}>{t(error ?? 'ensureAllFieldsAreCorrect')}</FormError>
      <WarningCard texts={[t('clickingDepositWillTakeYouToThePaySafePortal')]} />
    </FormPage>
  );
}
