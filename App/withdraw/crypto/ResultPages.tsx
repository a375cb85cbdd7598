import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';

export const WithdrawCryptoConfirmation = () => <ConfirmationPage textTranslationKey="cryptoWithdrawalSuccessful" />;

export const ConfirmCryptoPayment = () => (
  <ConfirmationPage
    textTranslationKey="payments.paymentSent"
    subtextTranslationKey="payments.itMayTakeAFewMomentsToArrive"
  />
);
