import { quietly } from '../../core/requests/exchange.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { loadLatestTransactions } from '../../wallet/history/pages.ts';
import { depositFiatV2 } from '../../wallet/rails/wires.ts';
import type { DepositWireForm } from './form.ts';

/** Tells the exchange of the wire, and goes back to the ways to deposit. When it did not work, everything stays. */
export function useRegisterFiatWire() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const [{ announce, assetSymbol: currency, amount: size, taxId, proofOfTransfer }] = useForm<DepositWireForm>();
  const { isRunning, run } = useStayingTask();

  const register = async () => {
    if (!(size > 0)) return;
    const deposit = { currency, size, notes: taxId, proofOfWire: proofOfTransfer ?? undefined };
    if (!(await run(() => announce(size, depositFiatV2(deposit))))) return;
    showVLSuccessBanner(t('wireTransfers.depositRegistered'));
    void dispatch(quietly(loadLatestTransactions(currency)));
    mainNav.popTo('DepositStack');
  };
  return { isRegistering: isRunning, register };
}
