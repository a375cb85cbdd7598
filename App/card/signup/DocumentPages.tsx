import { DocumentPage, proofsOfAddress } from '../../kyc/DocumentPage.tsx';
import { ProofOfAddress as Proof } from '../../kyc/enums.ts';
import { SelfiePage } from '../../kyc/intl/SelfiePage.tsx';
import { VerifyIdentityPage } from '../../kyc/intl/VerifyIdentityPage.tsx';
import { StripeKycPage } from '../../kyc/vendors/StripeKycPage.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PhotoCheck, PhotoPage, SelfiePhotoPage } from '../../ui/pages/PhotoPages.tsx';
import { useSignupNavigation } from './pages.ts';
import { useNavNextSwipeInput } from './useNavNextSwipeInput.ts';

export function ProofOfAddress() {
  const { t } = useLocale();
  const { navigate } = useSignupNavigation();
  return (
    <DocumentPage
      header={{ showBackArrow: false }}
      heading={t('proofOfAddress')}
      subtext={t('selectDocumentToUploadWhichMustBeWithinLast3Months')}
      field="proofOfAddressType"
      documents={proofsOfAddress.filter(([, kind]) => kind !== Proof.GOVERNAMENT_ID)}
      onNext={() => navigate('ProofOfAddressPhoto')}
    />
  );
}

export function ProofOfAddressPhoto() {
  const { navigate } = useSignupNavigation();
  return (
    <PhotoPage
      field="proofOfAddressImage"
      photoName="proofOfAddress"
      textTranslationKey="placeTheDocumentWithinFrame"
      onTaken={() => navigate('ProofOfAddressPhotoCheck')}
    />
  );
}

export function VerifyIdentity() {
  const { navigate } = useSignupNavigation();
  return <VerifyIdentityPage hidePassPort onNext={() => navigate('FrontDocumentPhoto')} />;
}

export function FrontDocumentPhoto() {
  const { navigate } = useSignupNavigation();
  return (
    <PhotoPage
      field="frontIdImage"
      photoName="idFront"
      textTranslationKey="takePhotoOfFrontOfId"
      onTaken={() => navigate('FrontDocumentPhotoCheck')}
    />
  );
}

export function FrontDocumentPhotoCheck() {
  const { navigate } = useSignupNavigation();
  return <PhotoCheck field="frontIdImage" onNext={() => navigate('BackDocumentPhoto')} />;
}

export function BackDocumentPhoto() {
  const { navigate } = useSignupNavigation();
  return (
    <PhotoPage
      field="backIdImage"
      photoName="idBack"
      textTranslationKey="takePhotoOfBackOfId"
      onTaken={() => navigate('BackDocumentPhotoCheck')}
    />
  );
}

export function Selfie() {
  const { navigate } = useSignupNavigation();
  return <SelfiePage onNext={() => navigate('SelfiePhoto')} />;
}

export function SelfiePhoto() {
  const { navigate } = useSignupNavigation();
  return <SelfiePhotoPage onTaken={() => navigate('SelfiePhotoCheck')} />;
}

/** The last of them sends the application. */
function LastCheck({ field }: { field: string }) {
  const { goToNextInput, allInputsPresent, submitting } = useNavNextSwipeInput();
  return (
    <PhotoCheck
      field={field}
      onNext={() => goToNextInput()}
      loading={submitting}
      buttonTextTranslationKey={allInputsPresent ? 'submit' : 'form.next'}
    />
  );
}
export const ProofOfAddressPhotoCheck = () => <LastCheck field="proofOfAddressImage" />;
export const BackDocumentPhotoCheck = () => <LastCheck field="backIdImage" />;
export const SelfiePhotoCheck = () => <LastCheck field="selfieImage" />;

export function StripeCheckSwipe() {
  const { goToNextInput, submitSignup, submitting } = useNavNextSwipeInput();
  return (
    <StripeKycPage
      isRestBehind
      uploadAndNav={submitSignup}
      uploading={submitting}
      navToManual={() => goToNextInput(true)}
    />
  );
}
