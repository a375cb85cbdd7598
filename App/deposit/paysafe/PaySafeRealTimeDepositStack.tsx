import { ErrorIcon } from '../../images/ErrorIcon.tsx';
import { goHome } from '../../shell/open/mainNav.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { PaySafeRealTimeDepositSelectPage } from './PaySafeRealTimeDepositSelectPage.tsx';
import { type RealTimePages, useRealTimeNavigation } from './pages.ts';
import { PaySafeRealTimeDepositAmountForm, PaySafeRealTimeDepositLinkAccountPage } from './RealTimeStartPages.tsx';

const PaySafeRealTimeDepositTransactionSuccess = () => (
  <ConfirmationPage
    textTranslationKey="paysafe.yourDepositWasSuccessful"
    subtextTranslationKey="paysafe.youShouldSeeYourFundsInYourWallet"
    onDone={() => goHome('WalletTab')}
  />
);

function PaySafeRealTimeDepositTransactionFailure() {
  const { finish } = useRealTimeNavigation();
  return (
    <ConfirmationPage
      svg={<ErrorIcon />}
      textTranslationKey="paysafe.depositWasNotSuccessful"
      subtextTranslationKey="paysafe.yourDepositWasNotSuccessfulTryAgain"
      onDone={() => finish('PaySafeRealTimeDepositAmountForm')}
    />
  );
}

/** Euros from a linked bank, at once. */
export const PaySafeRealTimeDepositStack = createFormStackSequence(
  'PaySafeRealTimeDepositStack',
  {
    PaySafeRealTimeDepositAmountForm,
    PaySafeRealTimeDepositSelectPage,
    PaySafeRealTimeDepositTransactionFailure,
    PaySafeRealTimeDepositTransactionSuccess,
    PaySafeRealTimeDepositLinkAccountPage,
  } satisfies FormStackScreens<RealTimePages>,
  () => ({ amountToDeposit: '', iban: '', bic: '' }),
);
