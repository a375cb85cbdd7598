/*
 * Builds the stack of the American identity check and the form its pages share. At the first
 * render it reads the user's level from the store and derives from it both the form's starting
 * values and the first page. The modal version adds a confirmation before leaving and can switch
 * dismissing off; the bare one leaves that to its surroundings. Both take their settings from the
 * route they are rendered under.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectTovraState, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { hostedPages } from '../../shell/open/hostedPages.ts';
import { isRouteOpen } from '../../shell/open/mainNav.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { useDisableDismiss } from '../../ui/utils/useDisableDismiss.ts';
import { getUserKycFields } from '../actions.ts';
import { FullKycProvider } from '../fullKyc.ts';
import { KycStackFrame } from '../KycStackFrame.tsx';
import { KycStackLayout } from '../KycStackLayout.tsx';
import { LeaveConfirmation } from '../LeaveConfirmation.tsx';
import { KycAddressForm, KycAddressSearch } from './AddressPages.tsx';
import { KycPhoneNumber } from './KycPhoneNumber.tsx';
import { NameAndDoBForm } from './NameAndDoBForm.tsx';
import {
  BackDocumentPhoto,
  BackDocumentPhotoCheck,
  FrontDocumentPhoto,
  FrontDocumentPhotoCheck,
  ProofOfAddress,
  ProofOfAddressExtraPhoto,
  ProofOfAddressExtraPhotoCheck,
  ProofOfAddressPhoto,
  ProofOfAddressPhotoCheck,
  SelfiePhoto,
  SelfiePhotoCheck,
  VerifyForLevel3,
} from './PhotoPages.tsx';
import { createUsKycForm, getFirstUsPage, type UsKycPages } from './pages.ts';
import { Level1Submitted, Level2Submitted, Level2SubmittedSuccess } from './ResultPages.tsx';
import { SMSVerification } from './SMSVerification.tsx';
import { SocialSecurityNumberForm } from './SocialSecurityNumberForm.tsx';
import { StartKyc } from './StartKyc.tsx';
import { JumioCheck, StripeCheck, UserAttestationForm } from './VendorPages.tsx';

const Stack = createNativeStackNavigator<UsKycPages>();

/**
 * The type is only asserted: useRoute returns the route of the nearest screen around, whatever its
 * name. The empty object stands in when that route was opened without params, so callers can
 * destructure and set their defaults.
 */
const useParams = () => useRoute<RouteProp<RootRoutes, 'Modal_KycStack'>>().params ?? {};

/** The American way to a verified identity. The cross of its pages is the flow's around it. */
export function KycStackWithoutDismiss() {
  // These reach the pages in two ways: fullKYC through the provider, `title` and uploadOnFinish as
  // initial params of the one page that wants each.
  const { title, fullKYC = false, uploadOnFinish } = useParams();
  // The store itself rather than a selector: the level is read once, and a subscription would
  // render the whole navigator again whenever the user's record changes.
  const { dispatch, getState } = useAppStore();
  // Both count at the start alone: level 1 comes while the flow is open.
  const [{ form, firstPage }] = useState(() => {
    // A user whose record is not there yet counts as level ZERO.
    const level = selectTovraUser(getState())?.kycLevel ?? KYCLevel.ZERO;
    // DepositStack is also a page of this stack, so whether it is open is asked now, before the
    // flow can open one itself.
    return { form: createUsKycForm(level), firstPage: getFirstUsPage(level, isRouteOpen('DepositStack')) };
  });
  // Neither answer is awaited. The first page shows at once and was chosen from what the store
  // held before, so a level that arrives through these requests does not move the user to another
  // page.
  useEffect(() => {
    dispatch(getLoginStatus());
    dispatch(getUserKycFields());
  }, [dispatch]);
  // Provider and frame stand outside the navigator, so what they hold outlives the single pages.
  // initialRouteName counts only when the navigator mounts, which fits a firstPage that never
  // changes. Initial params are mere defaults: when a photo page opens UserAttestationForm with
  // uploadOnFinish true, that value wins over the one from the route.
  return (
    <FullKycProvider value={fullKYC}>
      <KycStackFrame initialState={{ ...form }}>
        <Stack.Navigator
          initialRouteName={firstPage}
          layout={(props) => <KycStackLayout {...props} />}
          screenLayout={ScreenLayout}
          screenOptions={{ headerShown: false }}
        >
          <Stack.Screen name="StartKyc" component={StartKyc} initialParams={{ title }} />
          <Stack.Screen name="KycAddressForm" component={KycAddressForm} />
          <Stack.Screen name="KycAddressSearch" component={KycAddressSearch} />
          <Stack.Screen name="BackDocumentPhoto" component={BackDocumentPhoto} />
          <Stack.Screen name="BackDocumentPhotoCheck" component={BackDocumentPhotoCheck} />
          <Stack.Screen name="DepositStack" component={hostedPages.DepositStack} />
          <Stack.Screen name="FrontDocumentPhoto" component={FrontDocumentPhoto} />
          <Stack.Screen name="FrontDocumentPhotoCheck" component={FrontDocumentPhotoCheck} />
          <Stack.Screen name="JumioCheck" component={JumioCheck} />
          <Stack.Screen name="KycPhoneNumber" component={KycPhoneNumber} />
          <Stack.Screen name="Level1Submitted" component={Level1Submitted} />
          <Stack.Screen name="Level2Submitted" component={Level2Submitted} />
          <Stack.Screen name="Level2SubmittedSuccess" component={Level2SubmittedSuccess} />
          <Stack.Screen name="NameAndDoBForm" component={NameAndDoBForm} />
          <Stack.Screen name="ProofOfAddress" component={ProofOfAddress} />
          <Stack.Screen name="ProofOfAddressExtraPhoto" component={ProofOfAddressExtraPhoto} />
          <Stack.Screen name="ProofOfAddressExtraPhotoCheck" component={ProofOfAddressExtraPhotoCheck} />
          <Stack.Screen name="ProofOfAddressPhoto" component={ProofOfAddressPhoto} />
          <Stack.Screen name="ProofOfAddressPhotoCheck" component={ProofOfAddressPhotoCheck} />
          <Stack.Screen name="SelfiePhoto" component={SelfiePhoto} />
          <Stack.Screen name="SelfiePhotoCheck" component={SelfiePhotoCheck} />
          <Stack.Screen name="SMSVerification" component={SMSVerification} />
          <Stack.Screen name="SocialSecurityNumberForm" component={SocialSecurityNumberForm} />
          <Stack.Screen name="StripeCheck" component={StripeCheck} />
          <Stack.Screen name="UserAttestationForm" component={UserAttestationForm} initialParams={{ uploadOnFinish }} />
          <Stack.Screen name="VerifyForLevel3" component={VerifyForLevel3} />
        </Stack.Navigator>
      </KycStackFrame>
    </FullKycProvider>
  );
}

export function Modal_KycStack() {
  const { disableDismiss = false } = useParams();
  // The exchange takes nobody from there: no progress can be lost.
  const isInNewYork = useAppSelector(selectTovraState) === 'NY';
  // Called with false as well, since a hook may not stand behind a condition.
  useDisableDismiss(disableDismiss);
  // One confirmation around the navigator serves every page in it, which is why the stack inside
  // sets no dismiss action of its own.
  return (
    <LeaveConfirmation isFree={isInNewYork}>
      <KycStackWithoutDismiss />
    </LeaveConfirmation>
  );
}
