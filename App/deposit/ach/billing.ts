import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import { getAlpha2, getAlpha3 } from '../../ui/locale/countries.ts';
import type { BillingInfo, CircleAchAccountRecord } from '../../wallet/wallets/records.ts';

/** Whose account it is, and where its statements go. */
export interface BillingForm {
  /** Of the linked account. */
  id: string;
  name: string;
  addressLine1: string;
  addressLine2: string;
  city: string;
  state: string;
  postalCode: string;
  /** Three letters. */
  countryCode: string;
  /** The account is to pay for a deposit right after. */
  onDeposit: boolean;
}

/** What can be filled in beforehand. */
export type KnownBilling = Omit<BillingForm, 'id' | 'onDeposit'>;

export interface BillingPages {
  CircleACHBillingDetails: undefined;
  CircleACHBillingName: undefined;
  CircleACHBillingAddress: undefined;
}
export const useBillingNavigation = useFormStackNavigation<BillingPages>;

type Candidates = Pick<CircleAchAccountRecord, 'candidateBillingInfoNames' | 'candidateBillingInfoAddresses'>;

/** What the processor knows under one of the names: there is an address for each. */
export function readCandidate(account: Candidates, position: number): KnownBilling {
  const address = account.candidateBillingInfoAddresses?.[position];
  return {
    name: account.candidateBillingInfoNames?.[position] ?? '',
    addressLine1: address?.line1 ?? '',
    addressLine2: address?.line2 ?? '',
    city: address?.city ?? '',
    state: address?.district ?? '',
    postalCode: address?.postalCode ?? '',
    countryCode: getAlpha3(address?.country ?? '') ?? '',
  };
}

export const toBillingInfo = (form: BillingForm): BillingInfo => ({
  line1: form.addressLine1,
  line2: form.addressLine2,
  city: form.city,
  country: getAlpha2(form.countryCode) ?? '',
  district: form.state,
  name: form.name,
  postalCode: form.postalCode,
});
