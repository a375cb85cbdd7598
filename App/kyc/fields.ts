import { KYCType } from '../core/tovraUser/enums.ts';
import type { FileRecord } from '../device/files.ts';
import { toCalendarDay } from '../ui/locale/dates.ts';

// What each identity form becomes on its way to the exchange: its fields in the order in which they are sent. The
// exchange takes a field without a value for an answer, so those are left out.

type Photo = FileRecord | null;

interface Applicant {
  firstName: string;
  lastName: string;
  /** The picked day on this phone's calendar; the time of day says nothing. */
  dateOfBirth?: Date;
  addressLine1: string;
  addressLine2: string;
  city: string;
  postalCode: string;
  /** With a plus, "+44". */
  telCountryCode: string;
  phoneNumber: string;
  smsCode: string;
}

/** Countries have three letters. */
export interface UsLevel1 extends Applicant {
  country: string;
  stateProvinceRegion: string;
  socialSecurityNumber: string;
  updateMfa: boolean;
}
export interface IntlLevel1 extends Applicant {
  countryCode: string;
  provinceOrRegion: string;
  proofOfAddressImage: Photo;
}

interface Level2 extends Applicant {
  countryCode: string;
  runWorldCheck?: boolean;
  proofOfAddressImage: Photo;
  selfieImage: Photo;
}
export interface UsLevel2 extends Level2 {
  state: string;
  socialSecurityNumber: string;
  frontIdImage: Photo;
  backIdImage: Photo;
  proofOfAddressFrontImage: Photo;
}
export interface IntlLevel2 extends Level2 {
  provinceOrRegion: string;
  sourceOfFunds?: string;
  idFrontImage: Photo;
  idBackImage: Photo;
  proofOfInvestorFile: Photo;
}

export interface KycDocs {
  idFrontImage?: Photo;
  idBackImage?: Photo;
  selfieImage?: Photo;
  proofOfAddressImage?: Photo;
}

const toUtcDay = (date: Date) => date.toISOString().slice(0, 10);

const nameOf = ({ firstName, lastName }: Applicant) => `${firstName} ${lastName}`;
const streetOf = ({ addressLine1, addressLine2, city }: Applicant) => `${addressLine1} ${addressLine2} ${city}`;

const phoneFields = ({ telCountryCode, phoneNumber, smsCode }: Applicant) => ({
  phoneNumber: phoneNumber ? `${telCountryCode}${phoneNumber}` : undefined,
  smsCode: (phoneNumber && smsCode) || undefined,
});

const level1 = (form: Applicant, stateProvinceRegion: string, country: string) => ({
  kycType: KYCType.INDIVIDUAL,
  fullLegalName: nameOf(form),
  oldDateOfBirth: form.dateOfBirth && toUtcDay(form.dateOfBirth),
  dateOfBirth: form.dateOfBirth && toCalendarDay(form.dateOfBirth),
  streetAddress: streetOf(form),
  addressLine1: form.addressLine1,
  city: form.city,
  addressLine2: form.addressLine2 || undefined,
  stateProvinceRegion,
  postalCode: form.postalCode,
  country,
  runWorldcheck: true,
  ...phoneFields(form),
});

export const usLevel1 = (form: UsLevel1) => ({
  ...level1(form, form.stateProvinceRegion, form.country),
  socialSecurityNumber: form.socialSecurityNumber || undefined,
  updateMfa: form.updateMfa || undefined,
});

export const intlLevel1 = (form: IntlLevel1) => ({
  ...level1(form, form.provinceOrRegion, form.countryCode),
  proofOfAddress: form.proofOfAddressImage,
});

// Who holds level 1 already has told all this before: only what was typed this time is sent.
const nameField = (form: Applicant) => ({
  fullLegalName: form.firstName || form.lastName ? nameOf(form) : undefined,
});
const addressFields = (form: Level2, region: string) => ({
  ...(form.addressLine1 &&
    form.city && {
      addressLine1: form.addressLine1,
      city: form.city,
      streetAddress: streetOf(form),
      addressLine2: form.addressLine2 || undefined,
    }),
  stateProvinceRegion: region || undefined,
  postalCode: form.postalCode || undefined,
  country: form.countryCode || undefined,
  runWorldcheck: form.runWorldCheck || undefined,
});

export const usLevel2 = (form: UsLevel2) => ({
  kycType: KYCType.INDIVIDUAL,
  ...nameField(form),
  oldDateOfBirth: form.dateOfBirth && toUtcDay(form.dateOfBirth),
  dateOfBirth: form.dateOfBirth && toCalendarDay(form.dateOfBirth),
  ...addressFields(form, form.state),
  ...phoneFields(form),
  idDocFront: form.frontIdImage,
  socialSecurityNumber: form.socialSecurityNumber || undefined,
  idDocBack: form.backIdImage,
  idSelfie: form.selfieImage,
  proofOfAddressFront: form.proofOfAddressFrontImage,
  proofOfAddress: form.proofOfAddressImage,
});

export const intlLevel2 = (form: IntlLevel2) => ({
  kycType: KYCType.INDIVIDUAL,
  ...nameField(form),
  dateOfBirth: form.dateOfBirth && toUtcDay(form.dateOfBirth),
  ...addressFields(form, form.provinceOrRegion),
  ...phoneFields(form),
  proofOfAddress: form.proofOfAddressImage,
  sourceOfFunds: form.sourceOfFunds,
  idDocFront: form.idFrontImage,
  idDocBack: form.idBackImage,
  idSelfie: form.selfieImage,
  proofOfInvestorFile: form.proofOfInvestorFile,
});

export const kycDocs = (form: KycDocs) => ({
  idDocFront: form.idFrontImage,
  idDocBack: form.idBackImage,
  idSelfie: form.selfieImage,
  proofOfAddress: form.proofOfAddressImage,
});
