import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useMFAType } from '../../account/useMFAType.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { CheckVerificationEmail } from '../../ui/pages/CheckVerificationEmail.tsx';
import { EnterAuthCode } from '../../ui/pages/EnterAuthCode.tsx';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { useFirstRouteInStack } from '../../ui/utils/useFirstRouteInStack.ts';
import { WithdrawalPasswordPage } from '../WithdrawalPasswordPage.tsx';
import { EnableAddressWhitelisting } from './EnableAddressWhitelisting.tsx';
import {
  type EnableWhitelistingPages,
  useEnableWhitelistCodeEmail,
  useEnableWhitelistingNavigation,
  useWhitelistAddress,
} from './whitelisting.ts';

function EnableWhitelistCheckEmail() {
  const { navigate } = useEnableWhitelistingNavigation();
  const mail = useEnableWhitelistCodeEmail(true);
  return (
    <CheckVerificationEmail
      textTranslationKey="weSentOneTimeLinkToAuthWithdraw"
      enterCodeManually={() => navigate('EnableWhitelistEnterAuthCode')}
      resendEmail={useDebouncedCallback(() => void mail())}
    />
  );
}

function EnableWhitelistEnterAuthCode() {
  const [enable] = useWhitelistAddress();
  const mail = useEnableWhitelistCodeEmail(true);
  return (
    <EnterAuthCode
      onSubmit={async (code) => {
        const isTaken = await enable(code);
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

function EnableWhitelistEnterPassword() {
  const { authCode = '' } =
    useRoute<RouteProp<Pick<EnableWhitelistingPages, 'EnableWhitelistEnterPassword'>>>().params ?? {};
  const isFirst = useFirstRouteInStack();
  const [password, setPassword] = useState('');
  const [isMissed, setIsMissed] = useState(false);
  const [enable, isEnabling] = useWhitelistAddress();
  return (
    <WithdrawalPasswordPage
      password={password}
      setPassword={setPassword}
      nextPressed={isMissed}
      loading={isEnabling}
      showBackArrow={!isFirst}
      onSubmit={() => (authCode && password ? void enable(authCode, password) : setIsMissed(true))}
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
