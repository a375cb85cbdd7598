import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import type { TypedAmount } from '../amount/typed.ts';
import type { BillingAddress, NuveiBank } from './types.ts';

export interface NuveiPages {
  NuveiAmountForm: undefined;
  NuveiBankCountrySelectorView: undefined;
  NuveiBankSelectorForm: undefined;
  NuveiIbanForm: undefined;
  NuveiTerms: undefined;
  NuveiSuccess: undefined;
  NuveiPending: undefined;
  NuveiFailed: undefined;
}
export const useNuveiNavigation = useFormStackNavigation<NuveiPages>;

/** The amount is what arrives. */
export interface NuveiDepositForm extends TypedAmount {
  assetSymbol: string;
  /** Where the bank lies, in two letters. */
  country: string;
  sessionToken: string;
  billingAddress: BillingAddress | null;
  bank: NuveiBank | null;
  iban: string | null;
}

export const INSTANT_OPEN_BANKING_ALLOWED_COUNTRIES = ['DE', 'FR', 'BE', 'NL', 'AT', 'EE', 'LV', 'LT', 'ES'];
