import { useAppDispatch } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import type { Proof, Submission } from '../proof.ts';
import { leaveSendRoad } from '../send/leaveSendRoad.ts';
import { describePayment } from './form.ts';
import { useWithdrawCryptoForm } from './navigation.ts';
import { sendExternalPayment } from './payments.ts';

export function useSubmitCryptoPayment(): Submission {
  const dispatch = useAppDispatch();
  const { parseLocalizedNumber } = useLocale();
  const [form] = useWithdrawCryptoForm();
  const { send, isSending } = useDecisiveRequest();

  const submit = async ({ code, password }: Proof) => {
    const size = parseLocalizedNumber(form.size);
    if (!(size > 0)) return 'unsent';
    const request = sendExternalPayment({ ...describePayment(form, size), code, password });
    const subject = { kind: 'withdrawal', coin: form.assetSymbol } as const;
    const { outcome } = await send(request, { subject, close: leaveSendRoad });
    if (outcome === 'accepted') dispatch(getBalances());
    return outcome;
  };
  return [submit, isSending];
}
