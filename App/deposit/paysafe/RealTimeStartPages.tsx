import { useRef, useState } from 'react';
import { View } from 'react-native';
import { quietly } from '../../core/requests/exchange.ts';
import { compare, settle } from '../../core/requests/outcome.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModalTextButton } from '../../ui/modals/PromptModalTextButton.tsx';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { createPaysafeRapidTransferAccount, getPaySafeRapidTransferAccounts } from '../../wallet/rails/paysafe.ts';
import { selectRealTimePaySafeAccounts } from '../../wallet/wallets/selectors.ts';
import { DetailRow } from '../parts/DetailRow.tsx';
import { FEES_RT_PAYSAFE, fiat, isOverRealTimeLimit } from './amount.ts';
import { PaySafeAmountPage } from './PaySafeAmountPage.tsx';
import { type PaySafeDepositForm, useRealTimeNavigation } from './pages.ts';
import { createPaySafeStyles } from './styles.ts';
import { useTypedEuros } from './useTypedEuros.ts';

export function PaySafeRealTimeDepositAmountForm() {
  const [styles] = useThemedStyles(createPaySafeStyles);
  const { formatFiatCurrency, localizeNumber } = useLocale();
  const { goForward } = useRealTimeNavigation();
  const [, , replace] = useForm<PaySafeDepositForm>();
  const [, amount] = useTypedEuros();
  const [isSubmitted, setIsSubmitted] = useState(false);
  const isElsewhere = isOverRealTimeLimit(amount);
  const isWrong = isSubmitted && !(amount > 0);

  const next = () => {
    setIsSubmitted(true);
    if (!(amount > 0)) return;
    replace({ amount });
    if (isElsewhere) mainNav.navigate('Modal_NuveiDepositStack', { assetSymbol: fiat, size: localizeNumber(amount) });
    else goForward();
  };
  return (
    <PaySafeAmountPage error={isWrong ? 'pleaseEnterAValidAmount' : undefined} onNext={next}>
      <View style={styles.details}>
        <DetailRow
          topText="paysafe.transferMethod"
          bottomText={`paysafe.${isElsewhere ? 'Nuvei' : 'paySafe'}RealTimeBankTransfer`}
          thirdOptional={isElsewhere ? 'paysafe.toProceedWithThisAmountYouWillllBeTakenToNuvei' : undefined}
          showErr={isWrong}
        />
        <DetailRow
          topText="paysafe.fixedFeePerDeposit"
          bottomText={`${formatFiatCurrency(FEES_RT_PAYSAFE)} ${fiat}`}
          showErr={isWrong}
        />
      </View>
    </PaySafeAmountPage>
  );
}

const bare = (iban = '') => iban.replace(/\s/g, '').toUpperCase();

export function PaySafeRealTimeDepositLinkAccountPage() {
  const { dispatch, getState } = useAppStore();
  const { t } = useLocale();
  const { navigate } = useRealTimeNavigation();
  const [{ iban, bic }, , replace] = useForm<PaySafeDepositForm>();
  const { isRunning, run } = useStayingTask();
  const isUnanswered = useRef(false);
  const [isSubmitted, setIsSubmitted] = useState(false);

  const leave = () => {
    replace({ iban: '', bic: '' });
    navigate('PaySafeRealTimeDepositSelectPage');
  };
  const add = async () => {
    setIsSubmitted(true);
    if (!iban || !bic) return;
    const linked = await run(async () => {
      const isLinked = async (request = quietly(getPaySafeRapidTransferAccounts())) => {
        const read = await dispatch(request);
        if (read.error) return read;
        return selectRealTimePaySafeAccounts(getState()).some((account) => bare(account.iban) === bare(iban));
      };
      // After a lost answer nothing is sent again until the list has been read.
      const known = isUnanswered.current ? await isLinked(getPaySafeRapidTransferAccounts()) : false;
      if (known !== false) return known === true;
      const watch = compare(
        () => isLinked(),
        (isNow, wasBefore) => isNow && !wasBefore,
      );
      const { outcome, result } = await settle(dispatch, createPaysafeRapidTransferAccount({ iban, bic }), watch);
      isUnanswered.current = outcome === 'unknown';
      if (outcome === 'unknown' && result?.error) showFailure(result);
      return outcome === 'accepted';
    });
    if (!linked) return;
    showVLSuccessBanner(t('successfullyAdded'));
    void dispatch(quietly(getPaySafeRapidTransferAccounts()));
    leave();
  };
  const input = (field: 'iban' | 'bic', value: string) => ({
    value,
    onChangeText: (text: string) => replace({ [field]: text }),
    placeholder: t(field.toUpperCase()),
    highlightBorder: isSubmitted && !value,
    autoCapitalize: 'characters' as const,
  });
  return (
    <FormPage
      heading={t('linkABankAccount')}
      subtext={t('enterYourBankAccountDetailsToLink')}
      button={{ loading: isRunning, onPress: add, children: t('bankAccounts.addAccount') }}
      note={<PromptModalTextButton text={t('form.cancel.button')} disabled={isRunning} onPress={leave} />}
    >
      <WellInput {...input('iban', iban)} returnKeyType="next" />
      <WellInput {...input('bic', bic)} returnKeyType="done" />
      <FormError visible={isSubmitted && !(iban && bic)}>{t('allFieldsMustBeFilledIn')}</FormError>
    </FormPage>
  );
}
