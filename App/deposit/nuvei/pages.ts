import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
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

export interface NuveiDepositForm {
  assetSymbol: string;
  /** What arrives, as typed. */
  size: string;
  /** Where the bank lies, in two letters. */
  country: string;
  sessionToken: string;
  billingAddress: BillingAddress | null;
  bank: NuveiBank | null;
  iban: string | null;
}

export const INSTANT_OPEN_BANKING_ALLOWED_COUNTRIES = ['DE', 'FR', 'BE', 'NL', 'AT', 'EE', 'LV', 'LT', 'ES'];
