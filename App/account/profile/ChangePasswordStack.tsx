import { CommonActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { changePassword } from '../../core/auth/actions.ts';
import { NavigatorWrapper } from '../../shell/open/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../shell/open/ScreenLayout.tsx';
import { FormProvider } from '../../ui/form/FormProvider.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { PasswordInput } from '../../ui/inputs/PasswordInput.tsx';
import { checkValidPassword } from '../../ui/inputs/password.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { type PasswordPages, useProfileNavigation } from './pages.ts';

const Stack = createNativeStackNavigator<{ [Page in keyof PasswordPages]: PasswordPages[Page] }>();

function ChangePasswordCurrentScreen() {
  const { t } = useLocale();
  const { navigate } = useProfileNavigation();
  const [oldPassword, , setOldPassword] = useForm<string>('oldPassword');
  const goOn = () => oldPassword && navigate('Change Password new');
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('yourCurrentPassword')}
      button={{ children: t('form.next'), disabled: !oldPassword, onPress: goOn }}
    >
      <PasswordInput
        autoFocus
        showRequirements={false}
        password={oldPassword}
        setPassword={setOldPassword}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={goOn}
      />
    </FormPage>
  );
}

function ChangePasswordNewScreen() {
  const { t } = useLocale();
  const navigation = useProfileNavigation();
  const [{ oldPassword, newPassword }, , replace] = useForm<{ oldPassword: string; newPassword: string }>();
  const { send, isSending } = useDecisiveRequest();
  const [wasTried, setWasTried] = useState(false);

  const submit = async () => {
    setWasTried(true);
    if (!checkValidPassword(newPassword)) return;
    const { outcome } = await send(changePassword({ newPassword, oldPassword }), { subject: { kind: 'change' } });
    // Going back must not lead to the old password again.
    if (outcome === 'accepted')
      navigation.dispatch(CommonActions.reset({ routes: [{ name: 'Change Password Confirmed' }] }));
  };
  return (
    <FormPage
      heading={t('account.passwordReset')}
      button={{ children: t('form.setNewPassword'), loading: isSending, onPress: () => void submit() }}
    >
      <PasswordInput
        autoFocus
        newPassword
        nextPressed={wasTried}
        password={newPassword}
        setPassword={(text) => replace({ newPassword: text })}
        returnKeyType="done"
        onSubmitEditing={() => void submit()}
      />
    </FormPage>
  );
}

function ChangePasswordConfirmedScreen() {
  const navigation = useProfileNavigation();
  return (
    <ConfirmationPage
      textTranslationKey="account.passwordHasBeenReset"
      onDone={() => navigation.popTo('Profile Settings')}
    />
  );
}

/** Changes the password of the tracker's account. */
export function ChangePasswordStack() {
  return (
    <DismissContext value={useLeaveScreen()}>
      <FormProvider initialState={{ oldPassword: '', newPassword: '' }}>
        <NavigatorWrapper>
          <Stack.Navigator screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Change Password Current" component={ChangePasswordCurrentScreen} />
            <Stack.Screen name="Change Password new" component={ChangePasswordNewScreen} />
            <Stack.Screen name="Change Password Confirmed" component={ChangePasswordConfirmedScreen} />
          </Stack.Navigator>
        </NavigatorWrapper>
      </FormProvider>
    </DismissContext>
  );
}
