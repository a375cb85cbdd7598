import type { KycDocStatuses, KycFields } from '../../core/tovraUser/types.ts';
import { toCalendarDay } from '../../ui/locale/dates.ts';
import type { IntlKycFormState } from '../intl/pages.ts';
import { isPostalCodeValid } from '../intl/postalCode.ts';

/** The way to complete what the exchange knows of somebody. */
export type AdditionalKycPages = {
  AdditionalKycIntro: undefined;
  AdditionalKycAddress: undefined;
  AdditionalKycPhone: undefined;
  AdditionalKycDOB: undefined;
  AdditionalKycComplete: undefined;
  AdditionalKycFailed: undefined;
  AdditionalKycProofOfAddress: undefined;
  AdditionalKycProofOfAddressPhotoCheck: undefined;
  AdditionalKycProofOfAddressPhoto: undefined;
  AdditionalKycSMS: undefined;
};

export interface Known {
  displayName?: string;
  fields: KycFields;
  docs: KycDocStatuses;
}

function isStoredAddressComplete(form: IntlKycFormState, { fields }: Known) {
  const { city, streetAddress, stateProvinceRegion, postalCode } = fields.parsedAddress ?? {};
  const hasCode = isPostalCodeValid(getCountry(form, fields), postalCode ?? '');
  return !!city && !!streetAddress && !!stateProvinceRegion && hasCode;
}

/** What the exchange holds, or the form does. */
export function judgeAdditional(form: IntlKycFormState, known: Known, needsProofOfAddress = false) {
  const { displayName, fields, docs } = known;
  // Whoever never gave a name is shown by the e-mail address.
  const name = displayName && !displayName.includes('@') ? displayName : fields.fullLegalName;
  const isFormAddressComplete =
    isPostalCodeValid(form.countryCode, form.postalCode) &&
    !!form.provinceOrRegion &&
    !!form.countryCode &&
    !!form.city &&
    !!form.addressLine1;
  return {
    nameSatisfied: !!name,
    addressSatisfied: isFormAddressComplete || isStoredAddressComplete(form, known),
    dobSatisfied: !!form.dateOfBirth || !!fields.dateOfBirthYear,
    phoneSatisfied: !!(form.phoneNumber && form.smsCode && form.telCountryCode) || !!fields.verifiedPhoneNumberCountry,
    proofOfAddressSatisfied: !needsProofOfAddress || !!form.proofOfAddressImage || !!docs.proofOfAddress,
  };
}
export type Judgement = ReturnType<typeof judgeAdditional>;

/**
 * Where the next piece is asked for; nothing once all can be sent. A name cannot be given here. A phone always begins with
 * its number, also one that was typed before: that page alone has a code texted.
 */
export function findMissingPiece(judgement: Judgement) {
  if (!judgement.addressSatisfied) return 'AdditionalKycAddress';
  if (!judgement.dobSatisfied) return 'AdditionalKycDOB';
  if (!judgement.proofOfAddressSatisfied) return 'AdditionalKycProofOfAddress';
  return judgement.phoneSatisfied ? undefined : 'AdditionalKycPhone';
}

/** What the exchange does not hold yet; nothing when it holds all. */
export function toAdditionalInfo(form: IntlKycFormState, known: Known) {
  const { fields } = known;
  const [line1, line2] = [form.addressLine1.trim(), form.addressLine2.trim()];
  const info = {
    phoneInfo: fields.verifiedPhoneNumberCountry
      ? undefined
      : {
          country: getCountry(form, fields),
          phoneNumber: `${form.telCountryCode}${form.phoneNumber}`,
          smsCode: form.smsCode,
          state: form.provinceOrRegion || fields.stateProvinceRegion || null,
        },
    addressInfo: isStoredAddressComplete(form, known)
      ? undefined
      : {
          postalCode: form.postalCode,
          streetAddress: line1 ? `${line1} ${line2}` : undefined,
          address: line1,
          'address-2': line2,
          city: form.city,
          stateProvinceRegion: form.provinceOrRegion,
        },
    dateOfBirth: form.dateOfBirth && !fields.dateOfBirthYear ? toCalendarDay(form.dateOfBirth) : undefined,
    proofOfAddressFile: form.proofOfAddressImage ?? null,
  };
  return Object.values(info).some(Boolean) ? info : undefined;
}

/** Of the address and the phone number: the form has none while the exchange seems to hold the address. */
export const getCountry = ({ countryCode }: Pick<IntlKycFormState, 'countryCode'>, { jurisdiction = '' }: KycFields) =>
  countryCode || jurisdiction;
