import { useRef, useState } from 'react';
import { type ScrollViewInstance, View } from 'react-native';
import { mainNav } from '../../shell/open/mainNav.ts';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { TovraGatewayAccountStatus } from '../../wallet/enums.ts';
import { DetailRow } from '../parts/DetailRow.tsx';
import { InstructionRow } from '../parts/InstructionRow.tsx';
import { ProviderConsent } from '../parts/ProviderConsent.tsx';
import { FEES_RT_PAYSAFE, fiat, findSepaError, netOf } from './amount.ts';
import { PaySafeAmountPage } from './PaySafeAmountPage.tsx';
import { useSepaNavigation } from './pages.ts';
import { createPaySafeStyles, textEdge } from './styles.ts';
import { useAwaitBankDetails, useGetPaySafeAccount } from './useGetPaySafeAccount.ts';
import { useTypedEuros } from './useTypedEuros.ts';

export function PaySafeSEPADepositAmountForm() {
  const [styles] = useThemedStyles(createPaySafeStyles);
  const { formatFiatCurrency } = useLocale();
  const { goForward } = useSepaNavigation();
  // Nothing is sent: the user types the amount once more at his bank.
  const [, amount] = useTypedEuros();
  const [hasAgreed, setHasAgreed] = useState(false);
  const [isSubmitted, setIsSubmitted] = useState(false);
  const scroll = useRef<ScrollViewInstance>(null);

  const error = findSepaError(amount, hasAgreed);
  const isAmountWrong = isSubmitted && !(amount > 0);
  const next = () => {
    setIsSubmitted(true);
    if (!error) goForward();
    // The consent stands at the end of a long page.
    else if (!findSepaError(amount, true)) scroll.current?.scrollToEnd();
  };
  return (
    <PaySafeAmountPage
      scrollRef={scroll}
      error={isSubmitted ? error : undefined}
      onNext={next}
      consent={
        <View style={styles.details}>
          <ProviderConsent agreed={hasAgreed} setAgreed={setHasAgreed} error={isSubmitted && !hasAgreed} />
        </View>
      }
    >
      <View style={styles.details}>
        <DetailRow
          topText="transactionFee"
          bottomText={`${formatFiatCurrency(FEES_RT_PAYSAFE)} ${fiat}`}
          showErr={isAmountWrong}
        />
        <DetailRow
          topText="youReceive"
          bottomText={`${formatFiatCurrency(netOf(amount))} ${fiat}`}
          showErr={isAmountWrong}
        />
      </View>
    </PaySafeAmountPage>
  );
}

/** Where the money goes: to an account that the service holds for the user, once it is set up. */
export function PaySafeSEPADepositDetailsPage() {
  const [styles] = useThemedStyles(createPaySafeStyles);
  const { t } = useLocale();
  const { dismiss, finish } = useSepaNavigation();
  const [amount] = useTypedEuros();
  const [account, , { hasFailed, retry }] = useGetPaySafeAccount();
  useAwaitBankDetails(account);
  const rows = account?.iban &&
    account.bic && [
      ['trading.amount', `${amount} ${fiat}`],
      ['Beneficiary Name', 'Paysafe Payment Solutions LTD'],
      ['IBAN', account.iban],
      ['BIC', account.bic],
      ['Bank Name', 'Bank Circle'],
      ['Bank Address', '2 Boulevard de la Flore, 1528, Luxemburg'],
    ];
  const header = { showBackArrow: false };
  if (rows)
    return (
      <FormPage
        header={header}
        heading={t('paysafe.transferMoneyToProceed')}
        subtext={t('paysafe.useTheBankDetailsBelowToMakeTheTransfer')}
        button={{ onPress: () => finish('PaySafeSEPADepositSuccessPage'), children: t('finished') }}
      >
        <View style={styles.details}>
          {rows.map(([label = '', value]) => (
            <InstructionRow key={label} label={t(label)} value={value} />
          ))}
        </View>
      </FormPage>
    );
  // Nobody can have sent anything yet.
  const button = { onPress: dismiss, children: t('finished') };
  if (hasFailed)
    return (
      <FormPage header={header} button={button}>
        <LoadFailed inset={textEdge} onRetry={retry} />
      </FormPage>
    );
  const isDenied = account?.status === TovraGatewayAccountStatus.DENIED;
  return (
    <FormPage
      header={header}
      heading={t(isDenied ? 'accountNotCreated' : 'accountIsProcessing')}
      subtext={t(isDenied ? 'kyc.issuePleaseContactSupport' : 'paysafe.bankDetailsWillAppearHere')}
      button={button}
    >
      <View style={styles.waiting}>
        <LoadingIndicator loading={!isDenied} />
      </View>
    </FormPage>
  );
}

export const PaySafeSEPADepositSuccessPage = () => (
  <ConfirmationPage
    textTranslationKey="paysafe.yourDepositHasBeenInitiated"
    subtextTranslationKey="paysafe.fundsMayTakeUpToSeveralHoursToAppear"
    onDone={mainNav.popToTop}
  />
);
