/*
 * Joins the shared photo pages into three chains: proof of address, proof of investor and
 * identity. In each, a camera page puts a picture into a field of the form and a check page shows
 * that field before the user goes on. The address chain ends in the level 1 application or leads
 * on to level 2, the investor chain leads to the ID verification, and the identity chain ends in
 * the level 2 upload, by way of the attestation form if one is due.
 */
import { useForm } from '../../ui/form/useForm.ts';
import { PhotoCheck, PhotoPage, SelfiePhotoPage } from '../../ui/pages/PhotoPages.tsx';
import { UserAttestationFormPage } from '../../ui/pages/UserAttestationFormPage.tsx';
import { GovIdDoc } from '../enums.ts';
import { useShouldShowAttestationForm } from '../useShouldShowAttestationForm.ts';
import { ProofOfAddressPage } from './ProofOfAddressPage.tsx';
import { type IntlKycFormState, useIntlKycNavigation } from './pages.ts';
import { SelfiePage } from './SelfiePage.tsx';
import { useSubmitIntlKYCLevel1 } from './useSubmitIntlKYCLevel1.ts';
import { useUploadIntlKycLevel2 } from './useUploadIntlKycLevel2.ts';
import { VerifyIdentityPage } from './VerifyIdentityPage.tsx';

export function IntlProofOfAddress() {
  const { navigate } = useIntlKycNavigation();
  return <ProofOfAddressPage onNext={() => navigate('IntlProofOfAddressPhoto')} />;
}

/**
 * The field ties the camera to its check page: both must name the same one, or the check would be
 * about another picture. The same holds for the pairs below.
 */
export function IntlProofOfAddressPhoto() {
  const { navigate } = useIntlKycNavigation();
  return (
    <PhotoPage
      field="proofOfAddressImage"
      photoName="proofOfAddress"
      textTranslationKey="placeTheDocumentWithinFrame"
      onTaken={() => navigate('IntlProofOfAddressPhotoCheck')}
    />
  );
}

/**
 * With requireKyc2From1, set when the phone number did not fit the country, level 1 is not applied
 * for here: the user goes on to the source of funds and the button says so. Otherwise this press
 * submits level 1.
 */
export function IntlProofOfAddressPhotoCheck() {
  const { navigate } = useIntlKycNavigation();
  const [{ requireKyc2From1 }] = useForm<IntlKycFormState>();
  const [apply, isApplying] = useSubmitIntlKYCLevel1();
  return (
    <PhotoCheck
      field="proofOfAddressImage"
      onNext={() => (requireKyc2From1 ? navigate('IntlSourceOfFunds') : void apply())}
      loading={isApplying}
      buttonTextTranslationKey={requireKyc2From1 ? 'form.next' : 'submit'}
    />
  );
}

export function IntlProofOfInvestorPhoto() {
  const { navigate } = useIntlKycNavigation();
  return (
    <PhotoPage
      field="proofOfInvestorFile"
      photoName="proofOfInvestorPhoto"
      textTranslationKey="placeTheDocumentWithinFrame"
      onTaken={() => navigate('IntlProofOfInvestorPhotoCheck')}
    />
  );
}

/**
 * Meets the way of those who need no such proof, as the source of funds sends them to the same
 * page.
 */
export function IntlProofOfInvestorPhotoCheck() {
  const { navigate } = useIntlKycNavigation();
  return <PhotoCheck field="proofOfInvestorFile" onNext={() => navigate('IntlIdVerification')} />;
}

/**
 * The manual way in, taken from the vendor's page in IntlIdVerification.
 */
export function IntlVerifyIdentity() {
  const { navigate } = useIntlKycNavigation();
  return <VerifyIdentityPage onNext={() => navigate('IntlVerifyIdentityFrontPhoto')} />;
}

export function IntlVerifyIdentityFrontPhoto() {
  const { navigate } = useIntlKycNavigation();
  return (
    <PhotoPage
      field="idFrontImage"
      photoName="proofOfId"
      textTranslationKey="takePhotoOfFrontOfId"
      onTaken={() => navigate('IntlVerifyIdentityFrontPhotoCheck')}
    />
  );
}

export function IntlVerifyIdentityFrontPhotoCheck() {
  const { navigate } = useIntlKycNavigation();
  // A passport goes from the front straight to the selfie. Any other value, also one not yet set,
  // takes the two pages for the back first.
  const [{ idDocType }] = useForm<IntlKycFormState>();
  return (
    <PhotoCheck
      field="idFrontImage"
      onNext={() => navigate(idDocType === GovIdDoc.PASSPORT ? 'IntlSelfie' : 'IntlVerifyIdentityBackPhoto')}
    />
  );
}

export function IntlVerifyIdentityBackPhoto() {
  const { navigate } = useIntlKycNavigation();
  return (
    <PhotoPage
      field="idBackImage"
      photoName="proofOfIdBack"
      textTranslationKey="takePhotoOfBackOfId"
      onTaken={() => navigate('IntlVerifyIdentityBackPhotoCheck')}
    />
  );
}

/**
 * From here on the way is the same as for a passport.
 */
export function IntlVerifyIdentityBackPhotoCheck() {
  const { navigate } = useIntlKycNavigation();
  return <PhotoCheck field="idBackImage" onNext={() => navigate('IntlSelfie')} />;
}

export function IntlSelfie() {
  const { navigate } = useIntlKycNavigation();
  return <SelfiePage onNext={() => navigate('IntlSelfiePhoto')} />;
}

export function IntlSelfiePhoto() {
  const { navigate } = useIntlKycNavigation();
  return <SelfiePhotoPage onTaken={() => navigate('IntlSelfiePhotoCheck')} />;
}

/**
 * The last photo of the manual way. If an attestation is due the upload is left to its form, so it
 * is started from one of the two pages and not from both.
 */
export function IntlSelfiePhotoCheck() {
  const { navigate } = useIntlKycNavigation();
  const needsAttestation = useShouldShowAttestationForm();
  const [upload, isUploading] = useUploadIntlKycLevel2();
  return (
    <PhotoCheck
      field="selfieImage"
      onNext={() => (needsAttestation ? navigate('IntlUserAttestationForm') : void upload())}
      loading={isUploading}
      buttonTextTranslationKey="submit"
    />
  );
}

/**
 * Reached from the selfie check and from the vendor's page alike; the upload that those two held
 * back starts here.
 */
export function IntlUserAttestationForm() {
  const [upload, isUploading] = useUploadIntlKycLevel2();
  return <UserAttestationFormPage onNext={() => void upload()} loading={isUploading} />;
}
