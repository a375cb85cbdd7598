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
import { useWithdrawFiatForm, useWithdrawFiatStackNavigation } from './form.ts';
import { useFiatSubmission, useSendFiatWithdrawCodeEmail } from './useFiatSubmission.ts';

export function WithdrawFiatCheckEmail() {
  const { navigate } = useWithdrawFiatStackNavigation();
  const mail = useSendFiatWithdrawCodeEmail(true);
  return (
    <CheckVerificationEmail
      textTranslationKey="weSentOneTimeLinkToAuthWithdraw"
      enterCodeManually={() => navigate('WithdrawFiatEnterAuthCode')}
      resendEmail={useDebouncedCallback(() => void mail())}
    />
  );
}

export function WithdrawFiatEnterAuthCode() {
  const { navigate } = useWithdrawFiatStackNavigation();
  const [, change] = useWithdrawFiatForm();
  const hasPassword = useAppSelector(selectTovraUserWithdrawalPasswordEnabled);
  const [submit] = useFiatSubmission();
  const mail = useSendFiatWithdrawCodeEmail(true);

  const takeCode = async (code: string) => {
    if (!code) return false;
    if (hasPassword) {
      change({ authCode: code, password: '' });
      navigate('WithdrawFiatEnterPassword');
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

/** A refused password stays, to be looked at and corrected. A code that has run out meanwhile is replaced a page before. */
export function WithdrawFiatEnterPassword() {
  const [{ authCode, password }, change] = useWithdrawFiatForm();
  const isFirst = useFirstRouteInStack();
  const [isMissed, setIsMissed] = useState(false);
  const [submit, isSubmitting] = useFiatSubmission();
  return (
    <WithdrawalPasswordPage
      password={password}
      setPassword={(typed) => change({ password: typed })}
      nextPressed={isMissed}
      loading={isSubmitting}
      showBackArrow={!isFirst}
      onSubmit={() => (password ? void submit({ code: authCode, password }) : setIsMissed(true))}
    />
  );
}
