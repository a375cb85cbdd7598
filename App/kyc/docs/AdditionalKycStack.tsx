import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserKycFields } from '../../core/tovraUser/selectors.ts';
import { ErrorIcon } from '../../images/ErrorIcon.tsx';
import { goHome } from '../../shell/open/mainNav.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { PhotoCheck, PhotoPage } from '../../ui/pages/PhotoPages.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { IntlKycAddressForm } from '../intl/IntlKycAddressForm.tsx';
import { IntlKycPhoneNumber, IntlSMSVerification } from '../intl/PhonePages.tsx';
import { ProofOfAddressPage } from '../intl/ProofOfAddressPage.tsx';
import { type IntlKycFormState, useIntlKycNavigation } from '../intl/pages.ts';
import { KycStackLayout } from '../KycStackLayout.tsx';
import { type AdditionalKycPages, getCountry } from './additional.ts';
import { DoBOnlyFormPage } from './DoBOnlyFormPage.tsx';
import { useUploadAdditionalKycInfo } from './useUploadAdditionalKycInfo.ts';

const Stack = createNativeStackNavigator<AdditionalKycPages>();
const useAdditionalKycNavigation = () => useNavigation<NativeStackNavigationProp<AdditionalKycPages>>();

function AdditionalKycIntro() {
  const { t } = useLocale();
  const [next, { nameSatisfied, ...others }, isSubmitting, stored] = useUploadAdditionalKycInfo();
  const hasStored = Object.keys(useAppSelector(selectTovraUserKycFields)).length > 0;
  const isNothingMissing = Object.values(others).every(Boolean);
  const canGoOn = nameSatisfied && !isNothingMissing;
  const text = !nameSatisfied
    ? 'kyc.weDoNotHaveALegalNameOnFileForYou'
    : isNothingMissing
      ? 'kyc.pleaseContactSupportToProvideMissingInfo'
      : 'kyc.weAreMissingInfoForYou';
  const page = { header: { showBackArrow: false }, heading: t('kyc.additionalInfoRequired') };
  // Nobody can tell yet what is missing.
  if (stored.isLoading) return <FormPage {...page} button={{ loading: true, loadingText: t('loading...') }} />;
  if (stored.hasFailed && !hasStored)
    return (
      <FormPage
        {...page}
        subtext={t('somethingWentWrongAlert.pleaseTryAgain')}
        button={{ onPress: stored.retry, children: t('retry') }}
      />
    );
  return (
    <FormPage
      {...page}
      subtext={t(text)}
      button={{
        loading: isSubmitting,
        onPress: canGoOn ? next : () => goHome(),
        children: t(canGoOn ? 'continue' : 'okay'),
      }}
    />
  );
}

function AdditionalKycAddress() {
  const [next, , isSubmitting] = useUploadAdditionalKycInfo();
  return <IntlKycAddressForm onAdditionalKycNext={next} loading={isSubmitting} />;
}

const usePhoneCountry = () => {
  const [form] = useForm<IntlKycFormState>();
  return getCountry(form, useAppSelector(selectTovraUserKycFields));
};
function AdditionalKycPhone() {
  const { navigate } = useAdditionalKycNavigation();
  return (
    <IntlKycPhoneNumber onAdditionalKycNext={() => navigate('AdditionalKycSMS')} countryCode={usePhoneCountry()} />
  );
}
function AdditionalKycSMS() {
  const [next, , isSubmitting] = useUploadAdditionalKycInfo();
  return <IntlSMSVerification onAdditionalKycNext={next} countryCode={usePhoneCountry()} loading={isSubmitting} />;
}

function AdditionalKycDOB() {
  const [next, , isSubmitting] = useUploadAdditionalKycInfo();
  return <DoBOnlyFormPage onAdditionalKycNext={next} loading={isSubmitting} />;
}

function AdditionalKycProofOfAddress() {
  const { navigate } = useAdditionalKycNavigation();
  return <ProofOfAddressPage onNext={() => navigate('AdditionalKycProofOfAddressPhoto')} />;
}
function AdditionalKycProofOfAddressPhoto() {
  const { navigate } = useAdditionalKycNavigation();
  return (
    <PhotoPage
      field="proofOfAddressImage"
      photoName="proofOfAddress"
      textTranslationKey="placeTheDocumentWithinFrame"
      onTaken={() => navigate('AdditionalKycProofOfAddressPhotoCheck')}
    />
  );
}
function AdditionalKycProofOfAddressPhotoCheck() {
  const [next, , isSubmitting] = useUploadAdditionalKycInfo();
  return <PhotoCheck field="proofOfAddressImage" onNext={next} loading={isSubmitting} />;
}

function AdditionalKycComplete() {
  // The deposit page of the stack around this one.
  const { navigate } = useIntlKycNavigation();
  return (
    <ConfirmationPage
      textTranslationKey="kyc.additionalKycComplete"
      subtextTranslationKey="kyc.thanksForProvidingAdditionalInfoItShouldBeReflectedInOurSystemShortly"
      onDoneText="finished"
      onDone={() => navigate('DepositStack')}
    />
  );
}

const AdditionalKycFailed = () => (
  <ConfirmationPage
    svg={<ErrorIcon />}
    textTranslationKey="kyc.additionalKycFailed"
    subtextTranslationKey="kyc.pleaseContactSupportToProvideMissingInfo"
    onDoneText="okay"
    onDone={() => goHome()}
  />
);

/** Asks for what the exchange does not know of somebody yet. Its form is that of the identity stack around it. */
export function AdditionalKycStack() {
  return (
    <DismissContext value={useLeaveScreen()}>
      <NavigatorWrapper>
        <Stack.Navigator
          layout={(props) => <KycStackLayout {...props} />}
          screenLayout={ScreenLayout}
          screenOptions={{ headerShown: false }}
        >
          <Stack.Screen name="AdditionalKycIntro" component={AdditionalKycIntro} />
          <Stack.Screen name="AdditionalKycAddress" component={AdditionalKycAddress} />
          <Stack.Screen name="AdditionalKycPhone" component={AdditionalKycPhone} />
          <Stack.Screen name="AdditionalKycDOB" component={AdditionalKycDOB} />
          <Stack.Screen name="AdditionalKycComplete" component={AdditionalKycComplete} />
          <Stack.Screen name="AdditionalKycFailed" component={AdditionalKycFailed} />
          <Stack.Screen name="AdditionalKycProofOfAddress" component={AdditionalKycProofOfAddress} />
          <Stack.Screen
            name="AdditionalKycProofOfAddressPhotoCheck"
            component={AdditionalKycProofOfAddressPhotoCheck}
          />
          <Stack.Screen name="AdditionalKycProofOfAddressPhoto" component={AdditionalKycProofOfAddressPhoto} />
          <Stack.Screen name="AdditionalKycSMS" component={AdditionalKycSMS} />
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}
