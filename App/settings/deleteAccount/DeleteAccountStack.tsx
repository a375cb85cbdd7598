import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { combinedLogout, selectSignedInAs } from '../../account/useCombinedLogout.ts';
import { deleteUser, getUser } from '../../core/auth/actions.ts';
import { quietly } from '../../core/requests/exchange.ts';
import { isSignedOut } from '../../core/requests/outcome.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { removeAllIntegrations } from '../../track/connections/actions.ts';
import { ButtonVariant } from '../../ui/buttons/types.ts';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext, useDismiss } from '../../ui/utils/DismissContext.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';

type Pages = { DeleteAccount: undefined; DeleteAccountConfirmation: undefined };

const Stack = createNativeStackNavigator<Pages>();

const useHead = () => {
  const { t } = useLocale();
  return {
    header: { showBackArrow: false },
    heading: t('settings.deleteAccount'),
    subtext: t('settings.deleteAccount.noLongerAccessible'),
  };
};

function DeleteAccount() {
  const { t } = useLocale();
  const { navigate } = useNavigation<NavigationProp<Pages>>();
  return (
    <FormPage
      {...useHead()}
      button={{
        variant: ButtonVariant.secondary,
        children: t('yesImSure'),
        onPress: () => navigate('DeleteAccountConfirmation'),
      }}
    />
  );
}

function DeleteAccountConfirmation() {
  const { t } = useLocale();
  const { dispatch, getState } = useAppStore();
  const dismiss = useDismiss();
  const { send, isSending } = useDecisiveRequest();
  const { run, isRunning } = useStayingTask();
  const [typed, setTyped] = useState('');
  const [wasWrong, setWasWrong] = useState(false);
  const [isSigningOut, setIsSigningOut] = useState(false);
  const word = t('delete');

  const isGone = async () => {
    const answer = await dispatch(quietly(getUser()));
    if (!answer.error) return false;
    return isSignedOut(answer) || 'unknown';
  };
  const remove = async () => {
    if (typed !== word) return setWasWrong(true);
    const name = selectSignedInAs(getState());
    // Of a session that has run out, the tracker says the same as of a user who is gone.
    const user = await run(() => dispatch(getUser()));
    if (!user || user.error) return;
    const { outcome } = await send(deleteUser(), { subject: { kind: 'change' }, watch: () => isGone });
    if (outcome !== 'accepted') return;
    setIsSigningOut(true);
    // Their portfolios are gone. The keys must not pass on to whoever signs in next.
    dispatch(removeAllIntegrations());
    await dispatch(combinedLogout({ name }));
    dismiss?.(true);
  };
  return (
    <FormPage
      {...useHead()}
      button={{
        variant: ButtonVariant.secondary,
        children: word,
        loading: isRunning || isSending || isSigningOut,
        onPress: () => void remove(),
      }}
    >
      <WellInput
        variant={WellVariants.SingleField}
        autoCapitalize="characters"
        placeholder={t('settings.deleteAccount.typeDelete')}
        value={typed}
        onChangeText={setTyped}
        highlightBorder={wasWrong}
      />
      <FormError visible={wasWrong}>{t('allRequiredFieldsMustHaveValidInput')}</FormError>
    </FormPage>
  );
}

/** Deletes the account on the tracker, with its portfolios. */
export function DeleteAccountStack() {
  return (
    <DismissContext value={useLeaveScreen()}>
      <NavigatorWrapper>
        <Stack.Navigator
          initialRouteName="DeleteAccount"
          screenLayout={ScreenLayout}
          screenOptions={{ headerShown: false }}
        >
          <Stack.Screen name="DeleteAccount" component={DeleteAccount} />
          <Stack.Screen name="DeleteAccountConfirmation" component={DeleteAccountConfirmation} />
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}
