import { useState } from 'react';
import { useMFAType } from '../../account/useMFAType.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { selectTovraUserWithdrawalPasswordEnabled } from '../../core/tovraUser/selectors.ts';
import { CheckVerificationEmail } from '../../ui/pages/CheckVerificationEmail.tsx';
import { EnterAuthCode } from '../../ui/pages/EnterAuthCode.tsx';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { useFirstRouteInStack } from '../../ui/utils/useFirstRouteInStack.ts';
import { WithdrawalPasswordPage } from '../WithdrawalPasswordPage.tsx';
import { useWithdrawCryptoForm, useWithdrawCryptoStackNavigation } from './navigation.ts';
import { useSubmission } from './useSubmission.ts';
import { useCodeEmail } from './useWithdrawalMail.ts';

// What proves that the user wants it: a mailed link or a code, and the withdrawal password of those who have one.

export function WithdrawCryptoCheckEmail() {
  const { navigate } = useWithdrawCryptoStackNavigation();
  const [{ payment }] = useWithdrawCryptoForm();
  const mail = useCodeEmail(true);
  return (
    <CheckVerificationEmail
      textTranslationKey={payment ? 'weSentOneTimeLinkToAuthPayment' : 'weSentOneTimeLinkToAuthWithdraw'}
      enterCodeManually={() => navigate('WithdrawCryptoEnterAuthCode')}
      resendEmail={useDebouncedCallback(() => void mail())}
    />
  );
}

export function WithdrawCryptoEnterAuthCode() {
  const { navigate } = useWithdrawCryptoStackNavigation();
  const [, change] = useWithdrawCryptoForm();
  const hasPassword = useAppSelector(selectTovraUserWithdrawalPasswordEnabled);
  const [submit] = useSubmission();
  const mail = useCodeEmail(true);

  const takeCode = async (code: string) => {
    if (!code) return false;
    if (hasPassword) {
      change({ authCode: code, password: '' });
      navigate('WithdrawCryptoEnterPassword');
      return true;
    }
    const outcome = await submit({ code });
    if (outcome === 'unknown' || outcome === 'unsent') throw new Error('Nobody has judged the code');
    return outcome === 'accepted';
  };
  return (
    <EnterAuthCode
      onSubmit={takeCode}
      // The next page shows already.
      onSubmitSuccess={() => {}}
      resendEmail={useDebouncedCallback(() => void mail())}
      resendSMS={useMFAType() === TOVRA_MFA.SMS}
    />
  );
}

/** A code that has run out meanwhile is replaced a page before. */
export function WithdrawCryptoEnterPassword() {
  const [{ authCode, password }, change] = useWithdrawCryptoForm();
  const isFirst = useFirstRouteInStack();
  const [isMissed, setIsMissed] = useState(false);
  const [submit, isSubmitting] = useSubmission();
  const press = async () => {
    if (!password) return setIsMissed(true);
    if ((await submit({ code: authCode, password })) === 'refused') change({ password: '' });
  };
  return (
    <WithdrawalPasswordPage
      password={password}
      setPassword={(typed) => change({ password: typed })}
      nextPressed={isMissed}
      loading={isSubmitting}
      showBackArrow={!isFirst}
      onSubmit={press}
    />
  );
}
