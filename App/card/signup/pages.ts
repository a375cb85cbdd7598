import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

export type SignupPages = Record<
  | 'StartSignup'
  | 'SocialSecurityNumberForm'
  | 'SwipeProcessing'
  | 'NameAndDoBForm'
  | 'PhoneNumber'
  | 'SwipeAddressForm'
  | 'SwipeAddressSearchForm'
  | 'SwipeAddressManualForm'
  | 'Terms'
  | 'VerifyIdentity'
  | 'FrontDocumentPhoto'
  | 'FrontDocumentPhotoCheck'
  | 'BackDocumentPhoto'
  | 'BackDocumentPhotoCheck'
  | 'Selfie'
  | 'SelfiePhoto'
  | 'SelfiePhotoCheck'
  | 'ProofOfAddress'
  | 'ProofOfAddressPhoto'
  | 'ProofOfAddressPhotoCheck'
  | 'StripeCheckSwipe'
  | 'Submitted',
  undefined
>;

export const useSignupNavigation = () => useNavigation<NativeStackNavigationProp<SignupPages>>();
