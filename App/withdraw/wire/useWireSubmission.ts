/*
 * Sends what the wire form describes, either as a payment or as a bank account to save. Both hooks
 * return the same pair, so a page can use either without knowing which. Each builds its request
 * from the proof and the form, waits for the outcome and returns it to the caller. Only an
 * accepted request leaves the stack, shows success and reloads what has changed.
 */
import { quietly } from '../../core/requests/exchange.ts';
import type { Settled } from '../../core/requests/outcome.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { showVLErrorBanner, showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useReadAhead } from '../../ui/utils/useReadAhead.ts';
import type { FiatWireWithdraws } from '../../wallet/enums.ts';
import { fiatWireWithdrawTovra } from '../../wallet/rails/wires.ts';
import { addWithdrawalAddressTovra, getBalances, getWhitelistedAddresses } from '../../wallet/wallets/actions.ts';
import type { SavedAddress } from '../../wallet/wallets/records.ts';
import { isSameAddress, readAddressBook, watchAddressBook } from '../addresses/watchAddressBook.ts';
import type { Proof } from '../proof.ts';
import { leaveSendRoad } from '../send/leaveSendRoad.ts';
import { usePayOut } from '../usePayOut.ts';
import { getWireInstructions, type WireWithdrawForm } from '../wireInstructions.ts';

/** [sends what the form describes, and tells how that ended; whether it is being sent]. */
export type WireSubmission = [
  submit: (proof: Proof, form: WireWithdrawForm) => Promise<Settled<unknown>>,
  isSubmitting: boolean,
];

/** Sends a wire. Once it has left, nothing leads back to it. */
export function useSubmitWireWithdraw(coin: string, transferType: FiatWireWithdraws): WireSubmission {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const [payOut, isSending] = usePayOut();

  const submit: WireSubmission[0] = async ({ code, password }, form) => {
    const size = Number(form.size);
    // Catches zero, empty text and NaN before any request is made, hence "unsent".
    if (!(size > 0)) {
      showVLErrorBanner({ message: t('issueWithWithdrawal') });
      return { outcome: 'unsent' };
    }
    const { savedAddressId } = form;
    // A saved account goes by its id alone. Instructions are built from the typed fields only
    // where there is none.
    const to = savedAddressId ? { savedAddressId } : { address: getWireInstructions(form, transferType, coin) };
    const settled = await payOut(fiatWireWithdrawTovra({ coin, size, code, password, ...to }), { coin, size });
    if (settled.outcome === 'accepted') {
      mainNav.popToTop();
      showVLSuccessBanner(t('withdrawInitiated'));
      dispatch(quietly(getBalances()));
    }
    // Any other outcome leaves the page where it is and is up to the caller.
    return settled;
  };
  return [submit, isSending];
}

/** Saves a bank account under the name that the form gives it. */
export function useSaveWireWithdraw(coin: string, transferType: FiatWireWithdraws): WireSubmission {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const { send, isSending } = useDecisiveRequest();
  // The address book as it was before sending, for `watch` to be given along with the test for the
  // new account.
  const before = useReadAhead(readAddressBook);

  const submit: WireSubmission[0] = async ({ code, password }, form) => {
    const address = getWireInstructions(form, transferType, coin);
    const name = form.wireInfoName ?? '';
    // Name and address must both match: an older account of the same name but with another address
    // does not count as this one.
    const isMadeOf = (one: SavedAddress) => one.name === name && isSameAddress(one.address, address);
    const settled = await send(addWithdrawalAddressTovra({ address, code, coin, name, password }), {
      subject: { kind: 'change' },
      watch: () => dispatch(watchAddressBook(isMadeOf, before)),
      close: leaveSendRoad,
    });
    if (settled.outcome === 'accepted') {
      dispatch(quietly(getWhitelistedAddresses()));
      mainNav.popToTop();
      showVLSuccessBanner(t('addressAddedSuccessfullyLower'));
    }
    return settled;
  };
  return [submit, isSending];
}
