import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import type { UsLevel2 } from '../fields.ts';
import { useKycStack } from '../stack.ts';

/** The routes of the American identity stack, and what each asks for. */
export type UsKycPages = {
  StartKyc: { title?: string } | undefined;
  KycAddressForm: undefined;
  KycAddressSearch: undefined;
  BackDocumentPhoto: undefined;
  BackDocumentPhotoCheck: undefined;
  DepositStack: { subtext?: string } | undefined;
  FrontDocumentPhoto: undefined;
  FrontDocumentPhotoCheck: undefined;
  JumioCheck: undefined;
  KycPhoneNumber: undefined;
  Level1Submitted: undefined;
  Level2Submitted: undefined;
  Level2SubmittedSuccess: undefined;
  NameAndDoBForm: undefined;
  ProofOfAddress: undefined;
  ProofOfAddressExtraPhoto: undefined;
  ProofOfAddressExtraPhotoCheck: undefined;
  ProofOfAddressPhoto: undefined;
  ProofOfAddressPhotoCheck: undefined;
  SelfiePhoto: undefined;
  SelfiePhotoCheck: undefined;
  SMSVerification: undefined;
  /** `submitKyc1`: the number completes an application for level 1. */
  SocialSecurityNumberForm: { submitKyc1?: boolean } | undefined;
  StripeCheck: undefined;
  /** `uploadOnFinish`: nothing else is missing. */
  UserAttestationForm: { uploadOnFinish?: boolean } | undefined;
  VerifyForLevel3: undefined;
};

export const useUsKycNavigation = () => useNavigation<NativeStackNavigationProp<UsKycPages>>();
export const useUsKycStack = useKycStack<UsKycPages>;

export interface UsKycForm extends UsLevel2 {
  signedAttestation: boolean;
  /** The phone number is proven, and becomes the account's second factor. */
  updateMfa: boolean;
  /** The phone cannot prove where the applicant lives: level 1 is sent along with level 2. */
  requireKyc2From1?: boolean;
  proofOfAddressType?: string;
  idDocType?: string;
}

export const createUsKycForm = (level: KYCLevel): UsKycForm => ({
  backIdImage: null,
  frontIdImage: null,
  addressLine1: '',
  addressLine2: '',
  city: '',
  countryCode: level === KYCLevel.ZERO ? 'USA' : '',
  firstName: '',
  lastName: '',
  postalCode: '',
  phoneNumber: '',
  proofOfAddressImage: null,
  proofOfAddressFrontImage: null,
  selfieImage: null,
  signedAttestation: false,
  socialSecurityNumber: '',
  smsCode: '',
  state: '',
  telCountryCode: '',
  updateMfa: false,
});

/** Where the flow starts. Who comes from a deposit has read already what it is about. */
export function getFirstUsPage(level: KYCLevel, isDepositOpen: boolean): keyof UsKycPages {
  if (level === KYCLevel.ZERO) return 'NameAndDoBForm';
  return level === KYCLevel.ONE && isDepositOpen ? 'SocialSecurityNumberForm' : 'StartKyc';
}
