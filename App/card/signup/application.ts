import type { KycDocStatuses, KycFields } from '../../core/tovraUser/types.ts';
import type { FileRecord } from '../../device/files.ts';
import { groupTaxNumber, isTaxNumber } from '../../kyc/taxNumber.ts';
import { isValidPhoneNumber } from '../../ui/inputs/phoneNumber.ts';
import { toCalendarDay } from '../../ui/locale/dates.ts';
import { findAgeProblem } from '../../ui/pages/age.ts';
import type { SwipeSignupParams } from '../types.ts';

type Photo = FileRecord | null;

export interface ApplicationFields {
  firstName: string;
  lastName: string;
  /** The day that the user saw; the time of day says nothing. */
  dateOfBirth?: Date;
  socialSecurityNumber: string;
  telCountryCode: string;
  phoneNumber: string;
  addressLine1: string;
  addressLine2: string;
  city: string;
  state: string;
  postalCode: string;
}

/** All that the pages of the application ask for. It lives as long as its stack. */
export interface SwipeSignupForm extends ApplicationFields {
  /** Three letters. */
  countryCode: string;
  frontIdImage: Photo;
  backIdImage: Photo;
  selfieImage: Photo;
  proofOfAddressImage: Photo;
  proofOfAddressType?: string;
  idDocType?: string;
}

/** A day without a time is that day everywhere: read as a time, it would be the evening before in America. */
function toLocalDate(day: string | undefined): Date | undefined {
  const [, year, month, date] = /^(\d{4})-(\d{2})-(\d{2})/.exec(day ?? '') ?? [];
  return year ? new Date(Number(year), Number(month) - 1, Number(date)) : undefined;
}

const firstWord = (text: string) => text.split(' ')[0] ?? '';
const lastWord = (text: string) => text.split(' ').at(-1) ?? '';

/** Begins with what the exchange knows from the identity check. */
export const createSignupForm = (known: KycFields): SwipeSignupForm => ({
  firstName: firstWord(known.fullLegalName ?? ''),
  lastName: lastWord(known.fullLegalName ?? ''),
  dateOfBirth: toLocalDate(known.dateOfBirth),
  socialSecurityNumber: '',
  telCountryCode: '',
  phoneNumber: '',
  addressLine1: '',
  addressLine2: '',
  city: '',
  state: known.stateProvinceRegion ?? '',
  postalCode: (known.streetAddress ?? '').split(',').at(-1)?.trim() ?? '',
  countryCode: known.jurisdiction || 'USA',
  frontIdImage: null,
  backIdImage: null,
  selfieImage: null,
  proofOfAddressImage: null,
});

/** What the exchange knows, for each page that still holds what the form began with: what was typed stays. */
export function prefill(
  params: SwipeSignupParams,
  form: SwipeSignupForm,
  begun: SwipeSignupForm,
): Partial<SwipeSignupForm> {
  const isUntouched = (...page: (keyof SwipeSignupForm)[]) => page.every((field) => form[field] === begun[field]);
  return {
    // The exchange may write it without hyphens.
    ...(isUntouched('socialSecurityNumber') && { socialSecurityNumber: groupTaxNumber(params.nin ?? '') }),
    ...(isUntouched('firstName', 'lastName', 'dateOfBirth') && {
      firstName: params.firstName ?? '',
      lastName: params.lastName ?? '',
      dateOfBirth: toLocalDate(params.birthdate),
    }),
    ...(isUntouched('addressLine1', 'addressLine2', 'city', 'state', 'postalCode', 'countryCode') && {
      addressLine1: params.address ?? '',
      city: params.city ?? '',
      state: params.state ?? '',
      postalCode: params.zipcode ?? '',
    }),
  };
}

export const applicationOf = (form: ApplicationFields) => ({
  firstName: form.firstName,
  lastName: form.lastName,
  address: `${form.addressLine1} ${form.addressLine2}`,
  birthdate: form.dateOfBirth && toCalendarDay(form.dateOfBirth),
  city: form.city,
  state: form.state,
  phone: `${form.telCountryCode}${form.phoneNumber}`,
  zipcode: form.postalCode,
  nin: form.socialSecurityNumber,
});

export type SignupStep =
  | 'SocialSecurityNumberForm'
  | 'NameAndDoBForm'
  | 'PhoneNumber'
  | 'SwipeAddressSearchForm'
  | 'SwipeAddressManualForm'
  | 'ProofOfAddress'
  | 'StripeCheckSwipe'
  | 'VerifyIdentity'
  | 'Selfie';

interface Known {
  docs: KycDocStatuses;
  /** The exchange has yet to hear of a check by the vendor. */
  isVendorOpen: boolean;
  /** The user prefers to photograph the documents. */
  isManual?: boolean;
  /** Opened though nothing is missing there. */
  unseen?: readonly SignupStep[];
}

/** The pages of what the exchange can fill in. The search for an address would be empty, its form is not. */
export const prefilledSteps: readonly SignupStep[] = [
  'SocialSecurityNumberForm',
  'NameAndDoBForm',
  'SwipeAddressManualForm',
];

/**
 * The page of the first thing that neither the exchange nor the form holds. Nothing: the application can be sent. What
 * its own page would refuse counts as missing: whoever leaves that page by the phone's back button has typed half of it.
 */
export function findNextStep(
  form: SwipeSignupForm,
  { docs, isVendorOpen, isManual, unseen = [] }: Known,
): SignupStep | undefined {
  if (!isTaxNumber(form.socialSecurityNumber) || unseen.includes('SocialSecurityNumberForm'))
    return 'SocialSecurityNumberForm';
  const hasPerson = form.firstName && form.lastName && form.dateOfBirth && !findAgeProblem(form.dateOfBirth);
  if (!hasPerson || unseen.includes('NameAndDoBForm')) return 'NameAndDoBForm';
  if (!isValidPhoneNumber(form.phoneNumber)) return 'PhoneNumber';
  if (!form.addressLine1 || !form.city || !form.postalCode || !form.state) return 'SwipeAddressSearchForm';
  if (unseen.includes('SwipeAddressManualForm')) return 'SwipeAddressManualForm';
  if (!docs.proofOfAddress && !form.proofOfAddressImage) return 'ProofOfAddress';
  const hasId = (docs.idDocFront || form.frontIdImage) && (docs.idDocBack || form.backIdImage);
  const hasSelfie = docs.idSelfie || form.selfieImage;
  if (hasId && hasSelfie) return undefined;
  if (!isManual && isVendorOpen) return 'StripeCheckSwipe';
  return hasId ? 'Selfie' : 'VerifyIdentity';
}

/** What the introduction announces, by the keys of its texts. Photos taken in this flow do not count here. */
export const listQuestions = (form: SwipeSignupForm, docs: KycDocStatuses): string[] =>
  (
    [
      ['socialSecurityNumberSSN', !form.socialSecurityNumber],
      ['fullNameAndDoB', !form.firstName || !form.lastName || !form.dateOfBirth],
      ['form.placeholder.phoneNumber', true],
      [
        'homeAddressWithAProof',
        !form.addressLine1 || !form.city || !form.postalCode || !form.state || !docs.proofOfAddress,
      ],
      ['photoOfGovIssuedId', !docs.idDocFront || !docs.idDocBack],
    ] as const
  )
    .filter(([, isMissing]) => isMissing)
    .map(([text]) => text);
