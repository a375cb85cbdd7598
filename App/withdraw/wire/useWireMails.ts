import {
  generateAddWithdrawalAddressDeeplink,
  generateFiatWireWithdrawDeeplink,
} from '../../shell/open/linkFormats.ts';
import type { FiatWireWithdraws } from '../../wallet/enums.ts';
import { useMailedCode } from '../addresses/useMailedCode.ts';
import { getWireInstructions } from '../wireInstructions.ts';
import { useWireFlow, useWireForm } from './flow.ts';

/** Mails the link that sends the wire, with its code. Whoever taps it needs no more of the stack, which goes. */
function useSendWireWithdrawMFA(
  coin: string,
  transferType: FiatWireWithdraws,
  routeToRemove: string,
  showBanner = false,
) {
  const [form] = useWireForm();
  return useMailedCode(() => {
    const { savedAddressId } = form;
    return generateFiatWireWithdrawDeeplink({
      coin,
      size: Number(form.size),
      ...(savedAddressId ? { savedAddressId } : { instructions: getWireInstructions(form, transferType, coin) }),
      routeToRemove,
    });
  }, showBanner);
}

/** The same for the link that saves the bank account. */
function useSaveWireWithdrawMFA(
  coin: string,
  transferType: FiatWireWithdraws,
  routeToRemove: string,
  showBanner = false,
) {
  const [form] = useWireForm();
  return useMailedCode(
    () =>
      generateAddWithdrawalAddressDeeplink({
        address: getWireInstructions(form, transferType, coin),
        addressName: form.wireInfoName ?? '',
        coin,
        routeToRemove,
      }),
    showBanner,
  );
}

/** Whichever of the two the stack is about. */
export function useWireMail(showBanner: boolean) {
  const { name, coin, transferType, isSaving } = useWireFlow();
  const mailWire = useSendWireWithdrawMFA(coin, transferType, name, showBanner);
  const mailAccount = useSaveWireWithdrawMFA(coin, transferType, name, showBanner);
  return isSaving ? mailAccount : mailWire;
}
