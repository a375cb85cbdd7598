import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { selectTovraUserNeedsMFAReset } from '../../core/tovraUser/selectors.ts';
import { FormProvider } from '../../ui/form/FormProvider.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useDisableDismiss } from '../../ui/utils/useDisableDismiss.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { AuthenticatorInput } from './AuthenticatorInput.tsx';
import { AuthenticatorSecret } from './AuthenticatorSecret.tsx';
import { PrevAuthenticatorInput } from './PrevAuthenticatorInput.tsx';
import { type AuthenticatorPages, useAuthenticatorNavigation, useIsRenewalDue } from './pages.ts';

const Stack = createNativeStackNavigator<{ [Page in keyof AuthenticatorPages]: AuthenticatorPages[Page] }>();

function ForceRotateAuthenticator() {
  const { t } = useLocale();
  const { navigate } = useAuthenticatorNavigation();
  const isDue = useIsRenewalDue(selectTovraUserNeedsMFAReset);
  return (
    <FormPage
      header={{ showBackArrow: false, showDismiss: !isDue }}
      heading={t('account.updateAuthenticator')}
      subtext={t('account.rotateAuthenticator')}
      button={{ children: t('continue'), onPress: () => navigate('PrevAuthenticatorInput') }}
    />
  );
}

const AuthenticatorResetComplete = () => <ConfirmationPage textTranslationKey="security.authenticatorAppUpdated" />;

/** The exchange wants a new key in the user's authenticator app. Until it has one, the app waits here. */
export function ForceUpdateAuthenticatorMFAStack() {
  useDisableDismiss(useIsRenewalDue(selectTovraUserNeedsMFAReset));
  return (
    <DismissContext value={useLeaveScreen()}>
      <FormProvider>
        <NavigatorWrapper>
          <Stack.Navigator
            initialRouteName="ForceRotateAuthenticator"
            screenLayout={ScreenLayout}
            screenOptions={{ headerShown: false }}
          >
            <Stack.Screen name="ForceRotateAuthenticator" component={ForceRotateAuthenticator} />
            <Stack.Screen name="PrevAuthenticatorInput" component={PrevAuthenticatorInput} />
            <Stack.Screen name="AuthenticatorSecret" component={AuthenticatorSecret} />
            <Stack.Screen name="AuthenticatorInput" component={AuthenticatorInput} />
            <Stack.Screen name="AuthenticatorResetComplete" component={AuthenticatorResetComplete} />
          </Stack.Navigator>
        </NavigatorWrapper>
      </FormProvider>
    </DismissContext>
  );
}
