/*
 * Sets up the navigator of the international KYC flow: its pages, the form they share and the page
 * it opens on. That first page is worked out once, from the store, the route's params and whether
 * the deposit stack is open. The params travel on as initial params to the pages that need them.
 * The stacks for the EU, Japan and additional documents are screens of this navigator too, each
 * behind its own import. The flow can be used bare, inside another one, or wrapped in
 * LeaveConfirmation.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useAppStore } from '../../core/store/hooks.ts';
import { hostedPages } from '../../shell/open/hostedPages.ts';
import { isRouteOpen } from '../../shell/open/mainNav.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { lazyPart } from '../../ui/utils/lazyPart.ts';
import { KycStackFrame } from '../KycStackFrame.tsx';
import { KycStackLayout } from '../KycStackLayout.tsx';
import { LeaveConfirmation } from '../LeaveConfirmation.tsx';
import { DozeDiTerms } from './DozeDiTerms.tsx';
import { IntlIdVerification } from './IntlIdVerification.tsx';
import { IntlKycAddressForm } from './IntlKycAddressForm.tsx';
import { IntlStartKyc } from './IntlStartKyc.tsx';
import { IntlAddressSearch, IntlNameAndDoBForm } from './NameAndSearchPages.tsx';
import { IntlKycPhoneNumber, IntlSMSVerification } from './PhonePages.tsx';
import {
  IntlProofOfAddress,
  IntlProofOfAddressPhoto,
  IntlProofOfAddressPhotoCheck,
  IntlProofOfInvestorPhoto,
  IntlProofOfInvestorPhotoCheck,
  IntlSelfie,
  IntlSelfiePhoto,
  IntlSelfiePhotoCheck,
  IntlUserAttestationForm,
  IntlVerifyIdentity,
  IntlVerifyIdentityBackPhoto,
  IntlVerifyIdentityBackPhotoCheck,
  IntlVerifyIdentityFrontPhoto,
  IntlVerifyIdentityFrontPhotoCheck,
} from './PhotoPages.tsx';
import { getFirstIntlPage, type IntlKycPages, initialIntlKycForm } from './pages.ts';
import { IntlLevel1Submitted, IntlSubmitted } from './ResultPages.tsx';
import { IntlProofOfInvestor, IntlSourceOfFunds } from './SourceOfFundsPages.tsx';

/**
 * Made once for the module: a navigator created during a render would be a new component type each
 * time, and its pages would lose their state. IntlKycPages ties the names and params of the
 * screens to what the pages navigate to.
 */
const Stack = createNativeStackNavigator<IntlKycPages>();

/**
 * These three are kept at module level for the same reason as the navigator: a wrapper made during
 * a render would mount its stack anew. The callback picks the named export out of the loaded
 * module.
 */
const EUKycStack = lazyPart(() => import('../eu/EUKycStack.tsx').then((m) => m.EUKycStack));
const JpKycStack = lazyPart(() => import('../jp/JpKycStack.tsx').then((m) => m.JpKycStack));
const AdditionalKycStack = lazyPart(() => import('../docs/AdditionalKycStack.tsx').then((m) => m.AdditionalKycStack));

/** The way to a verified identity outside the United States. The cross of its pages is the flow's around it. */
export function IntlKycStackWithoutDismiss() {
  // useRoute finds the nearest screen around this component, which is the one of the outer flow
  // and not a page of the navigator below. So the component has to be rendered inside a screen. A
  // route opened without params gives an empty object, and fullKYC is then undefined.
  const params = useRoute<RouteProp<RootRoutes, 'Modal_IntlKycStack'>>().params ?? {};
  // The store itself and not a selector: the state is read once below, and later changes need not
  // render the whole navigator again.
  const { getState } = useAppStore();
  // The initializer function runs on the first render alone. Pages of this flow refresh the user
  // while it is open, and a level that changes on the way must not bring up another starting page.
  const [firstPage] = useState(() => getFirstIntlPage(getState(), params, isRouteOpen('DepositStack')));
  // For the two pages that can apply for level 1, the SMS code and the check of the address photo.
  // The start page gets the full params instead, because it also shows the title.
  const full = { fullKYC: params.fullKYC };
  // The initial form is copied, so the module's constant is not itself handed to the frame. The
  // order of the screens has no effect on where the flow starts, as initialRouteName is given; a
  // page that somebody navigates to must be registered here, though.
  return (
    <KycStackFrame initialState={{ ...initialIntlKycForm }}>
      <Stack.Navigator
        initialRouteName={firstPage}
        layout={(props) => <KycStackLayout {...props} />}
        screenLayout={ScreenLayout}
        screenOptions={{ headerShown: false }}
      >
        <Stack.Screen name="DepositStack" component={hostedPages.DepositStack} />
        <Stack.Screen name="EUKycStack" component={EUKycStack} />
        <Stack.Screen name="JpKycStack" component={JpKycStack} />
        <Stack.Screen name="AdditionalKycStack" component={AdditionalKycStack} />
        <Stack.Screen name="DozeDiTerms" component={DozeDiTerms} />
        <Stack.Screen name="IntlAddressSearch" component={IntlAddressSearch} />
        <Stack.Screen name="IntlStartKyc" component={IntlStartKyc} initialParams={params} />
        <Stack.Screen name="IntlIdVerification" component={IntlIdVerification} />
        <Stack.Screen name="IntlKycAddressForm" component={IntlKycAddressForm} />
        <Stack.Screen name="IntlKycPhoneNumber" component={IntlKycPhoneNumber} />
        <Stack.Screen name="IntlLevel1Submitted" component={IntlLevel1Submitted} />
        <Stack.Screen name="IntlNameAndDoBForm" component={IntlNameAndDoBForm} />
        <Stack.Screen name="IntlProofOfAddress" component={IntlProofOfAddress} />
        <Stack.Screen name="IntlProofOfAddressPhoto" component={IntlProofOfAddressPhoto} />
        <Stack.Screen
          name="IntlProofOfAddressPhotoCheck"
          component={IntlProofOfAddressPhotoCheck}
          initialParams={full}
        />
        <Stack.Screen name="IntlSelfie" component={IntlSelfie} />
        <Stack.Screen name="IntlSelfiePhoto" component={IntlSelfiePhoto} />
        <Stack.Screen name="IntlSelfiePhotoCheck" component={IntlSelfiePhotoCheck} />
        <Stack.Screen name="IntlSMSVerification" component={IntlSMSVerification} initialParams={full} />
        <Stack.Screen name="IntlSourceOfFunds" component={IntlSourceOfFunds} />
        <Stack.Screen name="IntlProofOfInvestor" component={IntlProofOfInvestor} />
        <Stack.Screen name="IntlProofOfInvestorPhoto" component={IntlProofOfInvestorPhoto} />
        <Stack.Screen name="IntlProofOfInvestorPhotoCheck" component={IntlProofOfInvestorPhotoCheck} />
        <Stack.Screen name="IntlSubmitted" component={IntlSubmitted} />
        <Stack.Screen name="IntlUserAttestationForm" component={IntlUserAttestationForm} />
        <Stack.Screen name="IntlVerifyIdentity" component={IntlVerifyIdentity} />
        <Stack.Screen name="IntlVerifyIdentityBackPhoto" component={IntlVerifyIdentityBackPhoto} />
        <Stack.Screen name="IntlVerifyIdentityBackPhotoCheck" component={IntlVerifyIdentityBackPhotoCheck} />
        <Stack.Screen name="IntlVerifyIdentityFrontPhoto" component={IntlVerifyIdentityFrontPhoto} />
        <Stack.Screen name="IntlVerifyIdentityFrontPhotoCheck" component={IntlVerifyIdentityFrontPhotoCheck} />
      </Stack.Navigator>
    </KycStackFrame>
  );
}

/**
 * The wrapper sits outside the navigator and so spans all its pages, the nested stacks included. A
 * flow that embeds the bare stack brings its own way of leaving.
 */
export const Modal_IntlKycStack = () => (
  <LeaveConfirmation>
    <IntlKycStackWithoutDismiss />
  </LeaveConfirmation>
);
