import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { RootState } from '../../core/store/rootReducer.ts';
import { KYCApplicationStatus, KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectIsTovraJp, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import type { ProofOfAddress, SourceOfFunds } from '../enums.ts';
import type { IntlLevel2 } from '../fields.ts';
import { useKycStack } from '../stack.ts';

export type IntlKycParams = NonNullable<RootRoutes['Modal_IntlKycStack']>;
type FullKyc = Pick<IntlKycParams, 'fullKYC'> | undefined;

/** The routes of the international identity stack, and what each asks for. */
export type IntlKycPages = {
  DepositStack: { subtext?: string } | undefined;
  EUKycStack: undefined;
  JpKycStack: undefined;
  AdditionalKycStack: undefined;
  DozeDiTerms: undefined;
  IntlAddressSearch: undefined;
  IntlStartKyc: IntlKycParams | undefined;
  IntlIdVerification: undefined;
  IntlKycAddressForm: undefined;
  IntlKycPhoneNumber: undefined;
  IntlLevel1Submitted: undefined;
  IntlNameAndDoBForm: undefined;
  IntlProofOfAddress: undefined;
  IntlProofOfAddressPhoto: undefined;
  IntlProofOfAddressPhotoCheck: FullKyc;
  IntlSelfie: undefined;
  IntlSelfiePhoto: undefined;
  IntlSelfiePhotoCheck: undefined;
  IntlSMSVerification: FullKyc;
  IntlSourceOfFunds: undefined;
  IntlProofOfInvestor: undefined;
  IntlProofOfInvestorPhoto: undefined;
  IntlProofOfInvestorPhotoCheck: undefined;
  IntlSubmitted: undefined;
  IntlUserAttestationForm: undefined;
  IntlVerifyIdentity: undefined;
  IntlVerifyIdentityBackPhoto: undefined;
  IntlVerifyIdentityBackPhotoCheck: undefined;
  IntlVerifyIdentityFrontPhoto: undefined;
  IntlVerifyIdentityFrontPhotoCheck: undefined;
};

export const useIntlKycNavigation = () => useNavigation<NativeStackNavigationProp<IntlKycPages>>();
export const useIntlKycStack = useKycStack<IntlKycPages>;

export interface IntlKycFormState extends IntlLevel2 {
  idDocType?: string;
  proofOfAddressType?: ProofOfAddress;
  sourceOfFunds?: SourceOfFunds;
  signedAttestation: boolean;
  /** A document proves where the applicant lives, in place of the phone: level 1 is sent along with level 2. */
  requireKyc2From1?: boolean;
}

export const initialIntlKycForm: IntlKycFormState = {
  addressLine1: '',
  addressLine2: '',
  city: '',
  countryCode: '',
  firstName: '',
  idBackImage: null,
  idFrontImage: null,
  lastName: '',
  phoneNumber: '',
  postalCode: '',
  proofOfAddressImage: null,
  proofOfInvestorFile: null,
  provinceOrRegion: '',
  selfieImage: null,
  smsCode: '',
  telCountryCode: '',
  signedAttestation: false,
};

/** Australians deal with a partner of the exchange, too, and accept that first. */
export const getPageAfterAddress = (countryCode: string) =>
  countryCode === 'AUS' ? 'DozeDiTerms' : 'IntlKycPhoneNumber';

/** Level 2 begins here; for Europeans with the questionnaire, also when they left before its first answer. */
export function selectFirstLevel2Page(state: RootState): 'EUKycStack' | 'IntlSourceOfFunds' {
  const { kycLevel, isTovraEu, kycApplicationStatus } = selectTovraUser(state) ?? {};
  const isAsked = kycLevel === KYCLevel.ONE && isTovraEu && kycApplicationStatus === KYCApplicationStatus.NOT_STARTED;
  return isAsked ? 'EUKycStack' : 'IntlSourceOfFunds';
}

/** Where the flow starts. Who comes from a deposit has read already what it is about. */
export function getFirstIntlPage(
  state: RootState,
  { triggerAdditionalKyc }: IntlKycParams,
  isDepositOpen: boolean,
): keyof IntlKycPages {
  if (triggerAdditionalKyc) return 'AdditionalKycStack';
  if (selectIsTovraJp(state)) return 'JpKycStack';
  const level = selectTovraUser(state)?.kycLevel ?? KYCLevel.ZERO;
  if (level === KYCLevel.ZERO) return 'IntlNameAndDoBForm';
  return level === KYCLevel.ONE && isDepositOpen ? selectFirstLevel2Page(state) : 'IntlStartKyc';
}
