import { quietly } from '../../core/requests/exchange.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import type { Proof, Submission } from '../proof.ts';
import { usePayOut } from '../usePayOut.ts';
import { describePayment } from './form.ts';
import { useWithdrawCryptoForm } from './navigation.ts';
import { sendExternalPayment } from './payments.ts';

export function useSubmitCryptoPayment(): Submission {
  const dispatch = useAppDispatch();
  const [form] = useWithdrawCryptoForm();
  const [payOut, isSending] = usePayOut();

  const submit = async ({ code, password }: Proof) => {
    const { assetSymbol: coin, size } = form;
    if (!(size > 0)) return { outcome: 'unsent' } as const;
    const request = sendExternalPayment({ ...describePayment(form), code, password });
    const settled = await payOut(request, { coin, size });
    if (settled.outcome === 'accepted') dispatch(quietly(getBalances()));
    return settled;
  };
  return [submit, isSending];
}
