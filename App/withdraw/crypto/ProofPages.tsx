import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserWithdrawalPasswordEnabled } from '../../core/tovraUser/selectors.ts';
import { judgeCode } from '../../ui/pages/codeVerdict.ts';
import { ProofByCode, ProofByMail, ProofByPassword } from '../ProofPages.tsx';
import { useWithdrawCryptoForm, useWithdrawCryptoStackNavigation } from './navigation.ts';
import { useSubmission } from './useSubmission.ts';
import { useCodeEmail } from './useWithdrawalMail.ts';

export function WithdrawCryptoCheckEmail() {
  const { navigate } = useWithdrawCryptoStackNavigation();
  const [{ payment }] = useWithdrawCryptoForm();
  return (
    <ProofByMail
      text={payment ? 'weSentOneTimeLinkToAuthPayment' : undefined}
      enterCode={() => navigate('WithdrawCryptoEnterAuthCode')}
      mail={useCodeEmail(true)}
    />
  );
}

export function WithdrawCryptoEnterAuthCode() {
  const { navigate } = useWithdrawCryptoStackNavigation();
  const [, change] = useWithdrawCryptoForm();
  const hasPassword = useAppSelector(selectTovraUserWithdrawalPasswordEnabled);
  const [submit] = useSubmission();

  const takeCode = async (code: string) => {
    if (!hasPassword) return judgeCode(await submit({ code }));
    change({ authCode: code, password: '' });
    navigate('WithdrawCryptoEnterPassword');
    return true;
  };
  return <ProofByCode takeCode={takeCode} mail={useCodeEmail(true)} />;
}

/** A refused password stays, to be looked at and corrected. */
export function WithdrawCryptoEnterPassword() {
  const [{ authCode, password }, change] = useWithdrawCryptoForm();
  const [submit, isSubmitting] = useSubmission();
  return (
    <ProofByPassword
      password={password}
      setPassword={(typed) => change({ password: typed })}
      isSubmitting={isSubmitting}
      submit={async () => judgeCode(await submit({ code: authCode, password }))}
    />
  );
}
