import { useAppStore } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { showVLErrorBanner, showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import type { FiatWireWithdraws } from '../../wallet/enums.ts';
import { fiatWireWithdrawTovra } from '../../wallet/rails/wires.ts';
import { addWithdrawalAddressTovra, getBalances, getWhitelistedAddresses } from '../../wallet/wallets/actions.ts';
import { selectSavedAddressByCoin } from '../../wallet/wallets/selectors.ts';
import type { Proof, ProofOutcome } from '../proof.ts';
import { leaveSendRoad } from '../send/leaveSendRoad.ts';
import { usePayOut } from '../usePayOut.ts';
import { getWireInstructions, type WireWithdrawForm } from '../wireInstructions.ts';

/** [sends what the form describes, and tells how that ended; whether it is being sent]. */
export type WireSubmission = [
  submit: (proof: Proof, form: WireWithdrawForm) => Promise<ProofOutcome>,
  isSubmitting: boolean,
];

/** Sends a wire. Once it has left, nothing leads back to it. */
export function useSubmitWireWithdraw(coin: string, transferType: FiatWireWithdraws): WireSubmission {
  const { dispatch } = useAppStore();
  const { t, parseLocalizedNumber } = useLocale();
  const [payOut, isSending] = usePayOut();

  const submit: WireSubmission[0] = async ({ code, password }, form) => {
    const size = parseLocalizedNumber(form.size);
    if (!(size > 0)) {
      showVLErrorBanner({ message: t('issueWithWithdrawal') });
      return 'unsent';
    }
    const { savedAddressId } = form;
    const to = savedAddressId ? { savedAddressId } : { address: getWireInstructions(form, transferType, coin) };
    const outcome = await payOut(fiatWireWithdrawTovra({ coin, size, code, password, ...to }), { coin, size });
    if (outcome === 'accepted') {
      mainNav.popToTop();
      showVLSuccessBanner(t('withdrawInitiated'));
      dispatch(getBalances());
    }
    return outcome;
  };
  return [submit, isSending];
}

/** Saves a bank account under the name that the form gives it. */
export function useSaveWireWithdraw(coin: string, transferType: FiatWireWithdraws): WireSubmission {
  const { dispatch, getState } = useAppStore();
  const { t } = useLocale();
  const { send, isSending } = useDecisiveRequest();

  const submit: WireSubmission[0] = async ({ code, password }, form) => {
    const address = getWireInstructions(form, transferType, coin);
    const name = form.wireInfoName ?? '';
    const saved = () => selectSavedAddressByCoin(getState())(coin);
    const before = new Set(saved().map(({ id }) => id));
    const { outcome } = await send(addWithdrawalAddressTovra({ address, code, coin, name, password }), {
      subject: { kind: 'change' },
      ask: async () => {
        await dispatch(getWhitelistedAddresses());
        return saved().some((one) => one.name === name && !before.has(one.id));
      },
      close: leaveSendRoad,
    });
    if (outcome === 'accepted') {
      dispatch(getWhitelistedAddresses());
      mainNav.popToTop();
      showVLSuccessBanner(t('addressAddedSuccessfullyLower'));
    }
    return outcome;
  };
  return [submit, isSending];
}
