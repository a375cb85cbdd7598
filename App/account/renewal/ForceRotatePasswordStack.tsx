import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUser, selectTovraUserNeedsPasswordReset } from '../../core/tovraUser/selectors.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { FormProvider } from '../../ui/form/FormProvider.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { CheckVerificationEmail } from '../../ui/pages/CheckVerificationEmail.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useDisableDismiss } from '../../ui/utils/useDisableDismiss.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { ForceRotatePassword } from './ForceRotatePassword.tsx';
import { type PasswordPages, useIsRenewalDue } from './pages.ts';
import { usePasswordMail } from './usePasswordMail.tsx';

const Stack = createNativeStackNavigator<{ [Page in keyof PasswordPages]: PasswordPages[Page] }>();

/** The link in the mail goes on from here. */
function ForceRotatePasswordCheckEmail() {
  const { t } = useLocale();
  const { send, view } = usePasswordMail();
  const resend = async () => {
    if (await send()) showVLSuccessBanner(t('emailSent'));
  };
  const isDue = useIsRenewalDue(selectTovraUserNeedsPasswordReset);
  const email = useAppSelector((state) => selectTovraUser(state)?.email);
  return (
    <FormProvider initialState={{ email }}>
      <CheckVerificationEmail
        textTranslationKey="account.pleaseCompleteThePassWordUpdateInstructionsWereSentTo"
        resendEmail={() => void resend()}
        disableDismiss={isDue}
      />
      {view}
    </FormProvider>
  );
}

/** The exchange wants a new password. Until it has one, the app waits here. */
export function ForceRotatePasswordStack() {
  useDisableDismiss(useIsRenewalDue(selectTovraUserNeedsPasswordReset));
  return (
    <DismissContext value={useLeaveScreen()}>
      <NavigatorWrapper>
        <Stack.Navigator screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
          <Stack.Screen name="ForceRotatePassword" component={ForceRotatePassword} />
          <Stack.Screen name="ForceRotatePasswordCheckEmail" component={ForceRotatePasswordCheckEmail} />
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}
