import { useForm } from '../../ui/form/useForm.ts';
import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import type { WithdrawCryptoForm } from './form.ts';

/** The pages of a withdrawal or payment, and what each asks for. */
export interface WithdrawCryptoPages {
  AddressBook: undefined;
  SendCryptoToAddress: undefined;
  WithdrawCryptoReview: undefined;
  WithdrawCryptoCheckEmail: undefined;
  WithdrawCryptoEnterAuthCode: undefined;
  WithdrawCryptoEnterPassword: undefined;
  WithdrawCryptoConfirmation: undefined;
  CryptoPaymentReview: undefined;
  ConfirmCryptoPayment: undefined;
  TravelRulePage: undefined;
}
export const useWithdrawCryptoStackNavigation = useFormStackNavigation<WithdrawCryptoPages>;

/** [the form, what changes fields of it]: records are taken whole. */
export function useWithdrawCryptoForm() {
  const [form, , replace] = useForm<WithdrawCryptoForm & Record<string, unknown>>();
  return [form as WithdrawCryptoForm, replace as (changes: Partial<WithdrawCryptoForm>) => void] as const;
}
