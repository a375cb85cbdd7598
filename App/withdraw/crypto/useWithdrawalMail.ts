import { environment } from '../../core/environment.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { generateCryptoWithdrawDeeplink } from '../../shell/open/linkFormats.ts';
import { selectSavedAddresses } from '../../wallet/wallets/selectors.ts';
import { useMailedCode } from '../addresses/useMailedCode.ts';
import { describeWithdrawal } from './form.ts';
import { useWithdrawCryptoForm } from './navigation.ts';

/** Mails the link that sends the withdrawal, with its code. */
export function useSendCryptoWithdrawCodeEmail(showBanner: boolean) {
  const [form] = useWithdrawCryptoForm();
  const book = useAppSelector(selectSavedAddresses);
  return useMailedCode(() => generateCryptoWithdrawDeeplink(describeWithdrawal(form, book)), showBanner);
}

/** Mails a code for a payment. No link sends it: the code is typed. */
export const useSendCryptoPaymentCodeEmail = (showBanner: boolean) =>
  useMailedCode(() => environment.dotComUrl, showBanner);

/** Whichever of the two the stack is about. */
export function useCodeEmail(showBanner: boolean) {
  const [{ payment }] = useWithdrawCryptoForm();
  const mailWithdrawal = useSendCryptoWithdrawCodeEmail(showBanner);
  const mailPayment = useSendCryptoPaymentCodeEmail(showBanner);
  return payment ? mailPayment : mailWithdrawal;
}
