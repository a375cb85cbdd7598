import { useState } from 'react';
import { useMFAType } from '../../account/useMFAType.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { CheckVerificationEmail } from '../../ui/pages/CheckVerificationEmail.tsx';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { EnterAuthCode } from '../../ui/pages/EnterAuthCode.tsx';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { useFirstRouteInStack } from '../../ui/utils/useFirstRouteInStack.ts';
import { WithdrawalPasswordPage } from '../WithdrawalPasswordPage.tsx';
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
  const mail = useDestinationCodeEmail(true);
  return (
    <CheckVerificationEmail
      textTranslationKey="weSentOneTimeLinkToAuthWithdraw"
      enterCodeManually={() => navigate('AddWithdrawalAddressEnterAuthCode')}
      resendEmail={useDebouncedCallback(() => void mail())}
    />
  );
}

function AddWithdrawalAddressEnterAuthCode() {
  const [save] = useSaveDestination();
  const mail = useDestinationCodeEmail(true);
  return (
    <EnterAuthCode
      onSubmit={async (code) => {
        const isTaken = await save({ code });
        if (isTaken === undefined) throw new Error('Nobody has judged the code');
        return isTaken;
      }}
      // The next page shows already.
      onSubmitSuccess={() => {}}
      resendEmail={useDebouncedCallback(() => void mail())}
      resendSMS={useMFAType() === TOVRA_MFA.SMS}
    />
  );
}

function AddWithdrawalAddressEnterPassword() {
  const [{ authCode, password }, change] = useAddressForm();
  const isFirst = useFirstRouteInStack();
  const [isMissed, setIsMissed] = useState(false);
  const [save, isSaving] = useSaveDestination();
  return (
    <WithdrawalPasswordPage
      password={password}
      setPassword={(typed) => change({ password: typed })}
      nextPressed={isMissed}
      loading={isSaving}
      showBackArrow={!isFirst}
      onSubmit={() => (authCode && password ? void save({ code: authCode, password }) : setIsMissed(true))}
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
    if (deeplinkCode) return 'AddWithdrawalAddressEnterPassword';
    return fiatAddress ? 'AddFiatWithdrawalAddress' : 'AddWithdrawalAddress';
  },
);
