import { type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { PhotoCheck, PhotoPage, SelfiePhotoPage } from '../../ui/pages/PhotoPages.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { getKycDocsStatus } from '../actions.ts';
import type { KycDocs } from '../fields.ts';
import { ProofOfAddressPage } from '../intl/ProofOfAddressPage.tsx';
import { SelfiePage } from '../intl/SelfiePage.tsx';
import { VerifyIdentityPage } from '../intl/VerifyIdentityPage.tsx';
import { KycStackFrame } from '../KycStackFrame.tsx';
import { KycStackLayout } from '../KycStackLayout.tsx';
import { StepsPage } from '../StepsPage.tsx';
import { EuropeanStockFlowStackWithoutDismiss } from '../stocks/EuropeanStockFlowStack.tsx';
import { MissingDocContext, type MissingDocsPages, useMissingDocsNavigation } from './pages.ts';
import { useOnNextMissingDoc } from './useOnNextMissingDoc.ts';

const Stack = createNativeStackNavigator<MissingDocsPages>();

function MissingDocsStart() {
  const { t } = useLocale();
  const [next, , isUploading] = useOnNextMissingDoc();
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('resubmitMissingDocumentation')}
      subtext={t('weSeemToBeMissingSomeDocumentsPleaseResubmit')}
      button={{ loading: isUploading, onPress: next, children: t('letsStart') }}
    />
  );
}

function MissingDocsDAGStart() {
  const { t } = useLocale();
  const [next, , isUploading] = useOnNextMissingDoc();
  return (
    <StepsPage
      title={t('enableStockTradingOnYourAccount')}
      steps={[
        t('provideAdditionalDocumentation'),
        t('submitInfoToCMAndAwaitApproval'),
        t('completeBriefQuestionnaire'),
      ]}
      onNext={next}
      isBusy={isUploading}
    />
  );
}

/** Leads to the next document, or sends them all. */
function LastCheck({ field }: { field: keyof KycDocs }) {
  const [next, isComplete, isUploading] = useOnNextMissingDoc();
  return (
    <PhotoCheck
      field={field}
      onNext={next}
      loading={isUploading}
      buttonTextTranslationKey={isComplete ? 'submit' : undefined}
    />
  );
}

function MissingDocsProofOfAddress() {
  const { navigate } = useMissingDocsNavigation();
  return <ProofOfAddressPage onNext={() => navigate('MissingDocsProofOfAddressPhoto')} />;
}
function MissingDocsProofOfAddressPhoto() {
  const { navigate } = useMissingDocsNavigation();
  return (
    <PhotoPage
      field="proofOfAddressImage"
      photoName="proofOfAddress"
      textTranslationKey="placeTheDocumentWithinFrame"
      onTaken={() => navigate('MissingDocsProofOfAddressPhotoCheck')}
    />
  );
}
const MissingDocsProofOfAddressPhotoCheck = () => <LastCheck field="proofOfAddressImage" />;

function MissingDocsVerifyIdentity() {
  const { navigate } = useMissingDocsNavigation();
  return <VerifyIdentityPage hidePassPort onNext={() => navigate('MissingDocsVerifyIdentityFrontPhoto')} />;
}
function MissingDocsVerifyIdentityFrontPhoto() {
  const { navigate } = useMissingDocsNavigation();
  return (
    <PhotoPage
      field="idFrontImage"
      photoName="proofOfId"
      textTranslationKey="takePhotoOfFrontOfId"
      onTaken={() => navigate('MissingDocsVerifyIdentityFrontPhotoCheck')}
    />
  );
}
function MissingDocsVerifyIdentityFrontPhotoCheck() {
  const { navigate } = useMissingDocsNavigation();
  return <PhotoCheck field="idFrontImage" onNext={() => navigate('MissingDocsVerifyIdentityBackPhoto')} />;
}
function MissingDocsVerifyIdentityBackPhoto() {
  const { navigate } = useMissingDocsNavigation();
  return (
    <PhotoPage
      field="idBackImage"
      photoName="proofOfIdBack"
      textTranslationKey="takePhotoOfBackOfId"
      onTaken={() => navigate('MissingDocsVerifyIdentityBackPhotoCheck')}
    />
  );
}
const MissingDocsVerifyIdentityBackPhotoCheck = () => <LastCheck field="idBackImage" />;

function MissingDocsSelfie() {
  const { navigate } = useMissingDocsNavigation();
  return <SelfiePage onNext={() => navigate('MissingDocsSelfiePhoto')} />;
}
function MissingDocsSelfiePhoto() {
  const { navigate } = useMissingDocsNavigation();
  return <SelfiePhotoPage onTaken={() => navigate('MissingDocsSelfiePhotoCheck')} />;
}
const MissingDocsSelfiePhotoCheck = () => <LastCheck field="selfieImage" />;

const MissingDocsSubmitted = () => <ConfirmationPage textTranslationKey="wereVerifyingNow" />;

const noPhotos: KycDocs = { proofOfAddressImage: null, idFrontImage: null, idBackImage: null, selfieImage: null };

/** Asks for the documents that the exchange lacks, and for no others. */
export function MissingDocsStack() {
  const dispatch = useAppDispatch();
  const { dagEntry = false } = useRoute<RouteProp<RootRoutes, 'MissingDocsStack'>>().params ?? {};
  useEffect(() => {
    dispatch(getKycDocsStatus());
  }, [dispatch]);
  return (
    <DismissContext value={useLeaveScreen()}>
      <MissingDocContext value={dagEntry}>
        <KycStackFrame initialState={{ ...noPhotos }}>
          <Stack.Navigator
            initialRouteName={dagEntry ? 'MissingDocsDAGStart' : 'MissingDocsStart'}
            layout={(props) => <KycStackLayout {...props} />}
            screenLayout={ScreenLayout}
            screenOptions={{ headerShown: false }}
          >
            <Stack.Screen name="MissingDocsStart" component={MissingDocsStart} />
            <Stack.Screen name="MissingDocsDAGStart" component={MissingDocsDAGStart} />
            <Stack.Screen name="MissingDocsProofOfAddress" component={MissingDocsProofOfAddress} />
            <Stack.Screen name="MissingDocsProofOfAddressPhoto" component={MissingDocsProofOfAddressPhoto} />
            <Stack.Screen name="MissingDocsProofOfAddressPhotoCheck" component={MissingDocsProofOfAddressPhotoCheck} />
            <Stack.Screen name="MissingDocsSelfie" component={MissingDocsSelfie} />
            <Stack.Screen name="MissingDocsSelfiePhoto" component={MissingDocsSelfiePhoto} />
            <Stack.Screen name="MissingDocsSelfiePhotoCheck" component={MissingDocsSelfiePhotoCheck} />
            <Stack.Screen name="MissingDocsSubmitted" component={MissingDocsSubmitted} />
            <Stack.Screen name="MissingDocsVerifyIdentity" component={MissingDocsVerifyIdentity} />
            <Stack.Screen name="MissingDocsVerifyIdentityBackPhoto" component={MissingDocsVerifyIdentityBackPhoto} />
            <Stack.Screen
              name="MissingDocsVerifyIdentityBackPhotoCheck"
              component={MissingDocsVerifyIdentityBackPhotoCheck}
            />
            <Stack.Screen name="MissingDocsVerifyIdentityFrontPhoto" component={MissingDocsVerifyIdentityFrontPhoto} />
            <Stack.Screen
              name="MissingDocsVerifyIdentityFrontPhotoCheck"
              component={MissingDocsVerifyIdentityFrontPhotoCheck}
            />
            <Stack.Screen name="EuropeanStockFlowStack" component={EuropeanStockFlowStackWithoutDismiss} />
          </Stack.Navigator>
        </KycStackFrame>
      </MissingDocContext>
    </DismissContext>
  );
}
