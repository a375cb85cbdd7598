/*
 * Builds the stack that switches address whitelisting on: an explanation, the check-your-mail
 * page, the code page and the password page. The code and password pages call the same function
 * from useWhitelistAddress, first with the code alone and then with both. Unlike the stack for
 * adding addresses, this one starts with an empty form, so the code reaches the password page as a
 * route param.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { ProofByCode, ProofByMail, ProofByPassword } from '../ProofPages.tsx';
import { EnableAddressWhitelisting } from './EnableAddressWhitelisting.tsx';
import {
  type EnableWhitelistingPages,
  useEnableWhitelistCodeEmail,
  useEnableWhitelistingNavigation,
  useWhitelistAddress,
} from './whitelisting.ts';

function EnableWhitelistCheckEmail() {
  const { navigate } = useEnableWhitelistingNavigation();
  return (
    <ProofByMail
      text="vellarin:we_sent_confirmation"
      enterCode={() => navigate('EnableWhitelistEnterAuthCode')}
      mail={useEnableWhitelistCodeEmail(true)}
    />
  );
}

function EnableWhitelistEnterAuthCode() {
  const [enable] = useWhitelistAddress();
  return <ProofByCode takeCode={enable} mail={useEnableWhitelistCodeEmail(true)} />;
}

function EnableWhitelistEnterPassword() {
  // The page can be opened without params, in which case the code is an empty string and not
  // undefined.
  const { authCode = '' } =
    useRoute<RouteProp<Pick<EnableWhitelistingPages, 'EnableWhitelistEnterPassword'>>>().params ?? {};
  // Kept in the page's own state, so it is gone when the page unmounts.
  const [password, setPassword] = useState('');
  const [enable, isEnabling] = useWhitelistAddress();
  return (
    <ProofByPassword
      password={password}
      setPassword={setPassword}
      isSubmitting={isEnabling}
      submit={() => enable(authCode, password)}
    />
  );
}

/** From then on, money leaves for the addresses of the address book alone. */
export const EnableWhitelistingStack = createFormStackSequence(
  'EnableWhitelistingStack',
  {
    EnableAddressWhitelisting,
    EnableWhitelistCheckEmail,
    EnableWhitelistEnterAuthCode,
    EnableWhitelistEnterPassword,
  } satisfies FormStackScreens<EnableWhitelistingPages>,
  () => ({}),
);
