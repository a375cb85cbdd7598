import { useDefaultAchAccount } from '../../deposit/ach/accounts.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { useDefaultJapanAccount } from '../japan/useDefaultJapanAccount.ts';
import { type DefaultAccounts, startFiatForm, type WithdrawFiatPages } from './form.ts';
import { WithdrawFiatCheckEmail, WithdrawFiatEnterAuthCode, WithdrawFiatEnterPassword } from './ProofPages.tsx';
import { WithdrawFiatReview } from './WithdrawFiatReview.tsx';

const WithdrawFiatConfirmation = () => (
  <ConfirmationPage textTranslationKey="fiatWithdrawalSuccessful" onDone={mainNav.popToTop} />
);

const Sequence = createFormStackSequence(
  'Modal_WithdrawFiatStack',
  {
    WithdrawFiatReview,
    WithdrawFiatCheckEmail,
    WithdrawFiatEnterAuthCode,
    WithdrawFiatEnterPassword,
    WithdrawFiatConfirmation,
  } satisfies FormStackScreens<WithdrawFiatPages>,
  (params, accounts?: DefaultAccounts) => ({ ...startFiatForm(params, accounts) }),
  ({ deeplinkAuth }) => (deeplinkAuth ? 'WithdrawFiatEnterPassword' : 'WithdrawFiatReview'),
);

/** Money to a linked bank account in the United States, or to a registered one in Japan. */
export function Modal_WithdrawFiatStack() {
  const circleAchAccount = useDefaultAchAccount();
  const japanBankAccount = useDefaultJapanAccount();
  return <Sequence additionalFormInitialStateContext={{ circleAchAccount, japanBankAccount }} />;
}
