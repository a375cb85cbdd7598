import type { Proof, Submission } from '../proof.ts';
import { closeSendAmount } from '../send/leaveSendRoad.ts';
import { useWithdrawCryptoForm, useWithdrawCryptoStackNavigation } from './navigation.ts';
import { useSubmitCryptoPayment } from './useSubmitCryptoPayment.ts';
import { useSubmitCryptoWithdrawal } from './useSubmitCryptoWithdrawal.ts';

/** Sends what the stack is about, and shows its end: nothing leads back from there to what has been sent. */
export function useSubmission(): Submission {
  const { finish } = useWithdrawCryptoStackNavigation();
  const [{ payment }, change] = useWithdrawCryptoForm();
  const [withdraw, isWithdrawing] = useSubmitCryptoWithdrawal();
  const [pay, isPaying] = useSubmitCryptoPayment();

  const submit = async (proof: Proof) => {
    const settled = await (payment ? pay(proof) : withdraw(proof));
    if (settled.outcome === 'accepted') {
      change({ authCode: '', password: '' });
      finish(payment ? 'ConfirmCryptoPayment' : 'WithdrawCryptoConfirmation');
      closeSendAmount();
    }
    return settled;
  };
  return [submit, isWithdrawing || isPaying];
}
