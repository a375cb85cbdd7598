import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserWithdrawalPasswordEnabled } from '../../core/tovraUser/selectors.ts';
import { judgeCode } from '../../ui/pages/codeVerdict.ts';
import { ProofByCode, ProofByMail, ProofByPassword } from '../ProofPages.tsx';
import { useWithdrawFiatForm, useWithdrawFiatStackNavigation } from './form.ts';
import { useFiatSubmission, useSendFiatWithdrawCodeEmail } from './useFiatSubmission.ts';

export function WithdrawFiatCheckEmail() {
  const { navigate } = useWithdrawFiatStackNavigation();
  return (
    <ProofByMail enterCode={() => navigate('WithdrawFiatEnterAuthCode')} mail={useSendFiatWithdrawCodeEmail(true)} />
  );
}

export function WithdrawFiatEnterAuthCode() {
  const { navigate } = useWithdrawFiatStackNavigation();
  const [, change] = useWithdrawFiatForm();
  const hasPassword = useAppSelector(selectTovraUserWithdrawalPasswordEnabled);
  const [submit] = useFiatSubmission();

  const takeCode = async (code: string) => {
    if (!hasPassword) return judgeCode(await submit({ code }));
    change({ authCode: code, password: '' });
    navigate('WithdrawFiatEnterPassword');
    return true;
  };
  return <ProofByCode takeCode={takeCode} mail={useSendFiatWithdrawCodeEmail(true)} />;
}

/** A refused password stays, to be looked at and corrected. */
export function WithdrawFiatEnterPassword() {
  const [{ authCode, password }, change] = useWithdrawFiatForm();
  const [submit, isSubmitting] = useFiatSubmission();
  return (
    <ProofByPassword
      password={password}
      setPassword={(typed) => change({ password: typed })}
      isSubmitting={isSubmitting}
      submit={async () => judgeCode(await submit({ code: authCode, password }))}
    />
  );
}
