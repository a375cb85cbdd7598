/*
 * Holds the pages of a registration together: one form around them, one navigator and one way to
 * leave. The outer component fills the form once from the store; Pages, inside the provider, picks
 * the first page and keeps the referral code up to date. The pages pass their values on through
 * that form, while referralInFocus travels as a route parameter.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useRef, useState } from 'react';
import { clearFirstOpenReferralCode, setLocalReferralCode } from '../../core/onboarding/actions.ts';
import { selectFirstOpenReferralCode, selectLocalReferralCode } from '../../core/onboarding/selectors.ts';
import { useAppDispatch, useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraCountry } from '../../core/tovraUser/selectors.ts';
import { usePreventCodePushUpdateWhileMounted } from '../../shell/open/codePushGate.ts';
import { hostedPages } from '../../shell/open/hostedPages.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { FormProvider } from '../../ui/form/FormProvider.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { RegionCheckPage } from '../platform/RegionCheckPage.tsx';
import { LoginEmailEnterCodeView } from '../signIn/LoginEmailEnterCodeView.tsx';
import { LoginEmailSentView } from '../signIn/LoginEmailSentView.tsx';
import { UnknownDeviceEmailSent } from '../signIn/UnknownDeviceEmailSent.tsx';
import { CreateAccount } from './CreateAccount.tsx';
import { PushNotificationsPrompt } from './PushNotificationsPrompt.tsx';
import { type RegistrationForm, type RegistrationPages, useRegistrationNavigation } from './pages.ts';
import { Register } from './Register.tsx';

/**
 * The mapped type copies the interface into a plain object type. The navigator wants a parameter
 * list with an index signature, which TypeScript grants to such a type but not to an interface.
 */
const Stack = createNativeStackNavigator<{ [Page in keyof RegistrationPages]: RegistrationPages[Page] }>();

function RegistrationRegionCheckView() {
  const { navigate } = useRegistrationNavigation();
  return <RegionCheckPage onNext={() => navigate('Register')} />;
}

/** An install link's code waits for the first sign-up. One that comes while the form is open goes into it. */
function useReferralCodes() {
  const dispatch = useAppDispatch();
  const firstOpenCode = useAppSelector(selectFirstOpenReferralCode);
  const localCode = useAppSelector(selectLocalReferralCode);
  const [, , setCode] = useForm<string>('referralCode');
  // Starts with the code found at mount, so the first run of the second effect changes nothing and
  // the form keeps its initial value.
  const known = useRef(localCode);

  // Stores the code under its new name before the old one is cleared, so it is never missing from
  // both places. Clearing it also ends the effect: at the next run there is nothing left to move.
  useEffect(() => {
    if (!firstOpenCode) return;
    dispatch(setLocalReferralCode(firstOpenCode));
    dispatch(clearFirstOpenReferralCode());
  }, [dispatch, firstOpenCode]);
  // Runs after each render, but the ref lets just a changed code through, so what the user types
  // is not overwritten by an unrelated render. Example: the form starts with 'ada' from the
  // install link while localCode is null; once the first effect has moved it, localCode is 'ada',
  // differs from the ref, and is set again without visible change. A code that is cleared empties
  // the field.
  useEffect(() => {
    if (known.current === localCode) return;
    known.current = localCode;
    setCode(localCode ?? '');
  });
}

type Params = RootRoutes['RegistrationStack'];

/**
 * A component of its own because useReferralCodes needs the form, which exists only below the
 * provider that RegistrationStack renders.
 */
function Pages({ referralInFocus }: NonNullable<Params>) {
  useReferralCodes();
  const { getState } = useAppStore();
  // Read once. If the country in the store changes later, the first page stays what it was. A
  // country that is not known counts as not American and gets the choice of a platform.
  const [initialRoute] = useState<keyof RegistrationPages>(() =>
    selectTovraCountry(getState()) === 'US' ? 'Register' : 'Registration Region Check',
  );
  return (
    <Stack.Navigator initialRouteName={initialRoute} screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Registration Region Check" component={RegistrationRegionCheckView} />
      <Stack.Screen name="Registration Create Account" component={CreateAccount} initialParams={{ referralInFocus }} />
      <Stack.Screen name="Register" component={Register} initialParams={{ referralInFocus }} />
      <Stack.Screen name="PushNotificationsPrompt" component={PushNotificationsPrompt} />
      <Stack.Screen
        name="KycStack"
        component={hostedPages.KycStackWithoutDismiss}
        options={{ gestureEnabled: false }}
      />
      <Stack.Screen
        name="IntlKycStack"
        component={hostedPages.IntlKycStackWithoutDismiss}
        options={{ gestureEnabled: false }}
      />
      <Stack.Screen name="Check Email MFA" component={LoginEmailSentView} />
      <Stack.Screen name="Enter Login MFA Code" component={LoginEmailEnterCodeView} />
      <Stack.Screen name="UnknownDeviceEmailSent" component={UnknownDeviceEmailSent} />
    </Stack.Navigator>
  );
}

/** From the choice of a platform to the identity check. */
export function RegistrationStack() {
  usePreventCodePushUpdateWhileMounted();
  const { getState } = useAppStore();
  const { attribution, referralInFocus } = useRoute<RouteProp<{ RegistrationStack: Params }>>().params ?? {};
  // Also read once, before the effects in Pages move the code of the install link. That code wins
  // over the stored one, and || instead of ?? lets an empty string fall through to the next
  // source. Outside the United States the region is a starting value.
  const [initialState] = useState((): RegistrationForm => {
    const state = getState();
    return {
      attribution,
      email: '',
      password: '',
      referralCode: selectFirstOpenReferralCode(state) || selectLocalReferralCode(state) || '',
      region: selectTovraCountry(state) === 'US' ? TOVRA_REGIONS.TOVRA_US : TOVRA_REGIONS.TOVRA_COM,
    };
  });
  // The provider for leaving is outermost, so a page such as CreateAccount can close the whole
  // registration and not just itself.
  return (
    <DismissContext value={useLeaveScreen()}>
      <FormProvider initialState={{ ...initialState }}>
        <NavigatorWrapper>
          <Pages referralInFocus={referralInFocus} />
        </NavigatorWrapper>
      </FormProvider>
    </DismissContext>
  );
}
