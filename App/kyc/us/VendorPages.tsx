import { type RouteProp, useRoute } from '@react-navigation/native';
import { UserAttestationFormPage } from '../../ui/pages/UserAttestationFormPage.tsx';
import { JumioKycPage } from '../vendors/JumioKycPage.tsx';
import { StripeKycPage } from '../vendors/StripeKycPage.tsx';
import { type UsKycPages, useUsKycNavigation } from './pages.ts';
import { useUploadUSKycLevel2 } from './useUploadUSKycLevel2.ts';

export function StripeCheck() {
  const { navigate } = useUsKycNavigation();
  const [upload, isUploading] = useUploadUSKycLevel2();
  return (
    <StripeKycPage
      isRestBehind
      navToManual={() => navigate('VerifyForLevel3')}
      uploadAndNav={upload}
      uploading={isUploading}
    />
  );
}

export function JumioCheck() {
  const { navigate } = useUsKycNavigation();
  const [upload, isUploading] = useUploadUSKycLevel2();
  return <JumioKycPage navToManual={() => navigate('VerifyForLevel3')} onUpload={upload} uploading={isUploading} />;
}

export function UserAttestationForm() {
  const { navigate } = useUsKycNavigation();
  const { uploadOnFinish = false } = useRoute<RouteProp<UsKycPages, 'UserAttestationForm'>>().params ?? {};
  const [upload, isUploading] = useUploadUSKycLevel2();
  return (
    <UserAttestationFormPage
      onNext={() => (uploadOnFinish ? void upload() : navigate('StripeCheck'))}
      loading={isUploading}
    />
  );
}
