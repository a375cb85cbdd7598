import { type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { selectUser } from '../../core/auth/selectors.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { FormProvider } from '../../ui/form/FormProvider.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { CheckVerificationEmail } from '../../ui/pages/CheckVerificationEmail.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useDisableDismiss } from '../../ui/utils/useDisableDismiss.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { ChangeEmailScreen, type EmailForm } from './ChangeEmailScreen.tsx';
import { findFixedEmail } from './email.ts';
import { type EmailPages, useProfileNavigation } from './pages.ts';

const Stack = createNativeStackNavigator<{ [Page in keyof EmailPages]: EmailPages[Page] }>();

/** The mailed link goes on from here, and closes the flow. */
function ConfirmNewEmailScreen() {
  const { goBack } = useProfileNavigation();
  const isForced = useForm<EmailForm['attribution']>('attribution')[0] === 'authMigration';
  return (
    <CheckVerificationEmail
      textTranslationKey="account.verificationNewEmailSent"
      // Nothing else leads away from here, should no mail arrive.
      changeEmail={isForced ? goBack : undefined}
      disableDismiss={isForced}
    />
  );
}

/** Gives an account its e-mail address, or confirms the one that it has. */
export function NewEmailStack() {
  const { getState } = useAppStore();
  const { attribution } = useRoute<RouteProp<Pick<RootRoutes, 'NewEmailStack'>>>().params ?? {};
  const [user] = useState(() => selectUser(getState()));
  useDisableDismiss(attribution === 'authMigration');
  return (
    <DismissContext value={useLeaveScreen()}>
      <FormProvider
        initialState={{ attribution, email: user?.email ?? '', fixedEmail: findFixedEmail(user, attribution) }}
      >
        <NavigatorWrapper>
          <Stack.Navigator screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Change Email" component={ChangeEmailScreen} />
            <Stack.Screen name="Confirm New Email" component={ConfirmNewEmailScreen} />
          </Stack.Navigator>
        </NavigatorWrapper>
      </FormProvider>
    </DismissContext>
  );
}
