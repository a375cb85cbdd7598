import { type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { usePreventCodePushUpdateWhileMounted } from '../../shell/open/codePushGate.ts';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { CheckEmailView } from '../resetPassword/CheckEmailView.tsx';
import { ForgotPasswordView } from '../resetPassword/ForgotPasswordView.tsx';
import { PasswordResetConfirmationView } from '../resetPassword/PasswordResetConfirmationView.tsx';
import { ResetPasswordView } from '../resetPassword/ResetPasswordView.tsx';
import { LoginEmailEnterCodeView } from './LoginEmailEnterCodeView.tsx';
import { LoginEmailSentView } from './LoginEmailSentView.tsx';
import type { LoginPages } from './pages.ts';
import { SignInHome } from './SignInHome.tsx';
import { UnknownDeviceEmailSent } from './UnknownDeviceEmailSent.tsx';

const Stack = createNativeStackNavigator<{ [Page in keyof LoginPages]: LoginPages[Page] }>();

export function LoginStack() {
  usePreventCodePushUpdateWhileMounted();
  const { params } = useRoute<RouteProp<{ LoginStack: LoginPages['Sign In Home'] }>>();
  return (
    <DismissContext value={useLeaveScreen()}>
      <NavigatorWrapper>
        <Stack.Navigator
          initialRouteName="Sign In Home"
          screenLayout={ScreenLayout}
          screenOptions={{ headerShown: false }}
        >
          <Stack.Screen name="Sign In Home" component={SignInHome} initialParams={params} />
          <Stack.Screen name="Check Email MFA" component={LoginEmailSentView} />
          <Stack.Screen name="Forgot Password" component={ForgotPasswordView} />
          <Stack.Screen name="Confirm Email" component={CheckEmailView} />
          <Stack.Screen name="Enter Login MFA Code" component={LoginEmailEnterCodeView} />
          <Stack.Screen name="ResetPasswordView" component={ResetPasswordView} />
          <Stack.Screen name="PasswordResetConfirmationView" component={PasswordResetConfirmationView} />
          <Stack.Screen name="UnknownDeviceEmailSent" component={UnknownDeviceEmailSent} />
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}
