/*
 * Photographs the papers of the American application: proof of address, identity document and,
 * without a tax number, a selfie. Each photo page names the form field for its picture and leads
 * to a check page, which sends the user on. Several check pages can be the last one, so they share
 * a hook that either uploads the application or opens the attestation first.
 */
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PhotoCheck, PhotoPage, SelfiePhotoPage } from '../../ui/pages/PhotoPages.tsx';
import { DocumentPage, identityDocuments, proofsOfAddress } from '../DocumentPage.tsx';
import { GovIdDoc, ProofOfAddress as Proof } from '../enums.ts';
import { useShouldShowAttestationForm } from '../useShouldShowAttestationForm.ts';
import { type UsKycForm, useUsKycNavigation } from './pages.ts';
import { useOpenIdentityCheck } from './useOpenIdentityCheck.ts';
import { useUploadUSKycLevel2 } from './useUploadUSKycLevel2.ts';

export function ProofOfAddress() {
  const { t } = useLocale();
  const { navigate } = useUsKycNavigation();
  // The phone page sets requireKyc2From1 when the number was foreign or skipped; then there is an
  // arrow back. False and undefined both hide it.
  const [{ requireKyc2From1, proofOfAddressType }] = useForm<UsKycForm>();
  return (
    <DocumentPage
      header={{ showBackArrow: !!requireKyc2From1 }}
      heading={t('proofOfAddress')}
      subtext={t('selectDocumentToUploadWhichMustBeWithinLast3Months')}
      field="proofOfAddressType"
      documents={proofsOfAddress}
      onNext={() =>
        navigate(proofOfAddressType === Proof.GOVERNAMENT_ID ? 'ProofOfAddressExtraPhoto' : 'ProofOfAddressPhoto')
      }
    />
  );
}

/** The front of an identity card. Its back is the proof itself: the address stands there. */
export function ProofOfAddressExtraPhoto() {
  const { navigate } = useUsKycNavigation();
  return (
    <PhotoPage
      field="proofOfAddressFrontImage"
      photoName="proofOfAddressBack"
      textTranslationKey="takePhotoOfFrontOfId"
      onTaken={() => navigate('ProofOfAddressExtraPhotoCheck')}
    />
  );
}

/**
 * An identity card takes two rounds: after this check of the front, the ordinary proof page asks
 * for the back.
 */
export function ProofOfAddressExtraPhotoCheck() {
  const { navigate } = useUsKycNavigation();
  return <PhotoCheck field="proofOfAddressFrontImage" onNext={() => navigate('ProofOfAddressPhoto')} />;
}

export function ProofOfAddressPhoto() {
  const { navigate } = useUsKycNavigation();
  // For an identity card this is the second photo and asks for the back; for other papers it is
  // the only one. The text has to follow the same test that ProofOfAddress uses to choose the
  // page.
  const [{ proofOfAddressType }] = useForm<UsKycForm>();
  return (
    <PhotoPage
      field="proofOfAddressImage"
      photoName="proofOfAddress"
      textTranslationKey={
        proofOfAddressType === Proof.GOVERNAMENT_ID ? 'takePhotoOfBackOfId' : 'placeTheDocumentWithinFrame'
      }
      onTaken={() => navigate('ProofOfAddressPhotoCheck')}
    />
  );
}

/**
 * The hook runs during the render and returns the handler. Moved into an arrow function it would
 * run at the tap, where hooks may not be called.
 */
export const ProofOfAddressPhotoCheck = () => (
  <PhotoCheck field="proofOfAddressImage" onNext={useOpenIdentityCheck()} />
);

export function VerifyForLevel3() {
  const { t } = useLocale();
  // Only the kind of document is settled here. FrontDocumentPhotoCheck reads idDocType later to
  // decide whether a back has to be photographed.
  const { navigate } = useUsKycNavigation();
  return (
    <DocumentPage
      heading={t('governmentIssuedIdWhichWay')}
      subtext={t('selectADocumentToSubmit')}
      field="idDocType"
      documents={identityDocuments}
      onNext={() => navigate('FrontDocumentPhoto')}
    />
  );
}

/** Sends the application, after the attestation where that is asked for. */
function useFinishApplication() {
  const { navigate } = useUsKycNavigation();
  const needsAttestation = useShouldShowAttestationForm();
  const [upload, isUploading] = useUploadUSKycLevel2();
  // When the attestation comes first, nothing is sent from here, and the param tells that page to
  // upload at its end. The promise of a direct upload is dropped, as the pages follow isUploading
  // instead.
  const finish = () => (needsAttestation ? navigate('UserAttestationForm', { uploadOnFinish: true }) : void upload());
  // isLast speaks of finish alone. A page must add its own test of whether its button calls finish
  // at all.
  return { finish, isUploading, isLast: !needsAttestation };
}

const labelOf = (isLast: boolean) => (isLast ? 'submit' : 'form.next');

export function FrontDocumentPhoto() {
  const { navigate } = useUsKycNavigation();
  return (
    <PhotoPage
      field="frontIdImage"
      photoName="idFront"
      textTranslationKey="takePhotoOfFrontOfId"
      onTaken={() => navigate('FrontDocumentPhotoCheck')}
    />
  );
}

/** A passport has one side. Who gave a tax number needs no selfie. */
export function FrontDocumentPhotoCheck() {
  const { navigate } = useUsKycNavigation();
  const [{ idDocType, socialSecurityNumber }] = useForm<UsKycForm>();
  const { finish, isUploading, isLast } = useFinishApplication();
  const isPassport = idDocType === GovIdDoc.PASSPORT;
  const next = () => {
    // Any document but a passport goes on to its back, with or without a tax number. A passport
    // with the number finishes here; one without it needs the selfie.
    if (!isPassport) navigate('BackDocumentPhoto');
    else if (socialSecurityNumber) finish();
    else navigate('SelfiePhoto');
  };
  // The label repeats the conditions of next, and the two must change together. A passport with a
  // tax number says submit, but if the attestation is still due, isLast is false and it says next.
  return (
    <PhotoCheck
      field="frontIdImage"
      onNext={next}
      loading={isUploading}
      buttonTextTranslationKey={labelOf(isPassport && !!socialSecurityNumber && isLast)}
    />
  );
}

export function BackDocumentPhoto() {
  const { navigate } = useUsKycNavigation();
  return (
    <PhotoPage
      field="backIdImage"
      photoName="idBack"
      textTranslationKey="takePhotoOfBackOfId"
      onTaken={() => navigate('BackDocumentPhotoCheck')}
    />
  );
}

export function BackDocumentPhotoCheck() {
  const { navigate } = useUsKycNavigation();
  const [{ socialSecurityNumber }] = useForm<UsKycForm>();
  // With the back taken, the tax number alone decides: given, the application is finished here;
  // missing, the selfie comes first.
  const { finish, isUploading, isLast } = useFinishApplication();
  return (
    <PhotoCheck
      field="backIdImage"
      onNext={() => (socialSecurityNumber ? finish() : navigate('SelfiePhoto'))}
      loading={isUploading}
      buttonTextTranslationKey={labelOf(!!socialSecurityNumber && isLast)}
    />
  );
}

export function SelfiePhoto() {
  const { navigate } = useUsKycNavigation();
  return <SelfiePhotoPage onTaken={() => navigate('SelfiePhotoCheck')} />;
}

export function SelfiePhotoCheck() {
  // No photo follows the selfie, so the button finishes in any case and only the attestation
  // decides its label.
  const { finish, isUploading, isLast } = useFinishApplication();
  return (
    <PhotoCheck field="selfieImage" onNext={finish} loading={isUploading} buttonTextTranslationKey={labelOf(isLast)} />
  );
}
