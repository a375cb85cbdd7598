/*
 * Joins the pages that save a withdrawal destination into one stack with a shared form. The
 * route's params fill that form through startAddressForm and also decide the first page. After the
 * address comes the proof: a mailed link or a code, then the withdrawal password if the account
 * requires one. The code and password pages both save through useSaveDestination, which also moves
 * the stack on.
 */
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { ProofByCode, ProofByMail, ProofByPassword } from '../ProofPages.tsx';
import { AddFiatWithdrawalAddress } from './AddFiatWithdrawalAddress.tsx';
import { AddWithdrawalAddress } from './AddWithdrawalAddress.tsx';
import {
  type AddWithdrawalAddressPages,
  startAddressForm,
  useAddressForm,
  useAddWithdrawalAddressStackNavigation,
  useDestinationCodeEmail,
  useSaveDestination,
} from './adding.ts';

function AddWithdrawalAddressCheckEmail() {
  const { navigate } = useAddWithdrawalAddressStackNavigation();
  return (
    <ProofByMail
      text="vellarin:we_sent_confirmation"
      enterCode={() => navigate('AddWithdrawalAddressEnterAuthCode')}
      mail={useDestinationCodeEmail(true)}
    />
  );
}

function AddWithdrawalAddressEnterAuthCode() {
  // No password is passed here. If the account requires one, save puts the code into the form and
  // opens the password page without sending anything.
  const [save] = useSaveDestination();
  return <ProofByCode takeCode={(code) => save({ code })} mail={useDestinationCodeEmail(true)} />;
}

function AddWithdrawalAddressEnterPassword() {
  const [{ authCode, password }, change] = useAddressForm();
  const [save, isSaving] = useSaveDestination();
  return (
    <ProofByPassword
      password={password}
      setPassword={(typed) => change({ password: typed })}
      isSubmitting={isSaving}
      submit={() => save({ code: authCode, password })}
    />
  );
}

const AddWithdrawalAddressConfirmation = () => <ConfirmationPage textTranslationKey="addressAddedSuccessfully" />;

/** Puts a coin's address, a bank account or the debit card into the address book. */
export const AddWithdrawalAddressStack = createFormStackSequence(
  'AddWithdrawalAddressStack',
  {
    AddWithdrawalAddress,
    AddFiatWithdrawalAddress,
    AddWithdrawalAddressCheckEmail,
    AddWithdrawalAddressEnterAuthCode,
    AddWithdrawalAddressEnterPassword,
    AddWithdrawalAddressConfirmation,
  } satisfies FormStackScreens<AddWithdrawalAddressPages>,
  (params) => ({ ...startAddressForm(params) }),
  ({ deeplinkCode, fiatAddress }) => {
    // The code from a link is already in the form as authCode, so only the password is left to ask
    // for. This test comes first, so a code wins over fiatAddress.
    if (deeplinkCode) return 'AddWithdrawalAddressEnterPassword';
    return fiatAddress ? 'AddFiatWithdrawalAddress' : 'AddWithdrawalAddress';
  },
);
