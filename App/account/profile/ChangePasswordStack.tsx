import { CommonActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { changePassword } from '../../core/auth/actions.ts';
import { quietly } from '../../core/requests/exchange.ts';
import { isVerdict } from '../../core/requests/outcome.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getServerText } from '../../ui/banners/errors.ts';
import { FormProvider } from '../../ui/form/FormProvider.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { PasswordInput } from '../../ui/inputs/PasswordInput.tsx';
import { checkValidPassword } from '../../ui/inputs/password.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { type PasswordPages, useProfileNavigation } from './pages.ts';

interface PasswordForm {
  oldPassword: string;
  newPassword: string;
  /** Why the last change was refused, until the current password is typed anew. */
  refusal: string;
}

const Stack = createNativeStackNavigator<{ [Page in keyof PasswordPages]: PasswordPages[Page] }>();

function ChangePasswordCurrentScreen() {
  const { t } = useLocale();
  const { navigate } = useProfileNavigation();
  const [{ oldPassword, refusal }, , replace] = useForm<PasswordForm & Record<string, unknown>>();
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
        setPassword={(text) => replace({ oldPassword: text, refusal: '' })}
        highlightBorder={!!refusal}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={goOn}
      />
      <FormError visible={!!refusal}>{refusal}</FormError>
    </FormPage>
  );
}

function ChangePasswordNewScreen() {
  const { t } = useLocale();
  const navigation = useProfileNavigation();
  const [{ oldPassword, newPassword }, , replace] = useForm<PasswordForm & Record<string, unknown>>();
  const dispatch = useAppDispatch();
  const { send, isSending } = useDecisiveRequest();
  const [wasTried, setWasTried] = useState(false);

  /** Phones send a request again when its connection breaks. Only the password that counts can take its own place. */
  const isChanged = async () => {
    const answer = await dispatch(quietly(changePassword({ newPassword, oldPassword: newPassword })));
    return answer.error && !isVerdict(answer.payload) ? answer : !answer.error;
  };
  const submit = async () => {
    setWasTried(true);
    if (!checkValidPassword(newPassword)) return;
    const { outcome, result } = await send(changePassword({ newPassword, oldPassword }), {
      subject: { kind: 'change' },
      watch: () => isChanged,
    });
    // Going back must not lead to the old password again.
    if (outcome === 'accepted')
      navigation.dispatch(CommonActions.reset({ routes: [{ name: 'Change Password Confirmed' }] }));
    if (outcome === 'refused' && result?.error) {
      replace({ refusal: getServerText(result) || t('somethingWentWrongAlert.pleaseTryAgain') });
      navigation.popTo('Change Password Current');
    }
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
      <FormProvider initialState={{ oldPassword: '', newPassword: '', refusal: '' }}>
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
