/*
 * Decides when the withdrawal password pages may open, and with which one. Until the user of a
 * signed-in session is in the store, a loading screen stands in their place, because an unknown
 * user would look like one without a password. Once open, the pages stay mounted whatever the
 * session does. The inner part then reads the store a single time to choose between the status
 * page and the one that creates a password, and hands a link's code on to the reset page.
 */
import { useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import {
  selectIsUserTovraAuthenticated,
  selectTovraUser,
  selectTovraUserWithdrawalPasswordEnabled,
} from '../../core/tovraUser/selectors.ts';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext, useDismiss } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { ChangeWithdrawalPassword, CreateWithdrawalPassword, WithdrawalPasswordDisable } from './PasswordPages.tsx';
import type { WithdrawalPasswordPages } from './pages.ts';
import { WithdrawalPasswordResetConfirmation, WithdrawalPasswordResetPage } from './ResetPages.tsx';
import { WithdrawalPasswordStatus } from './StatusPage.tsx';

/**
 * The mapped type copies the interface into a plain object type. An interface has no implicit
 * index signature, so the navigator's param list constraint would turn it down.
 */
const Stack = createNativeStackNavigator<{ [Page in keyof WithdrawalPasswordPages]: WithdrawalPasswordPages[Page] }>();

/** The second password that the exchange asks for before money leaves. Stands in the settings, and where links land. */
export function WithdrawalPasswordStack() {
  const { t } = useLocale();
  // Signed out counts as known, as there is no user to wait for. Signed in without a user gives
  // false, signed in with one gives true.
  const isKnown = useAppSelector((state) => !selectIsUserTovraAuthenticated(state) || !!selectTovraUser(state));
  // What is typed stays while somebody signs in over it.
  const [isOpen, setIsOpen] = useState(isKnown);
  // Setting state while rendering makes React render again at once, and the check of isOpen ends
  // that after one round. Nothing sets it back to false: a sign-in that makes isKnown false for a
  // while leaves the pages mounted.
  if (isKnown && !isOpen) setIsOpen(true);
  if (isOpen) return <Pages />;
  return (
    <SafeAreaScreen>
      <ScreenHeader title={t('withdrawalPassword')} />
      <LoadingOverlay animate />
    </SafeAreaScreen>
  );
}

function Pages() {
  const { getState } = useAppStore();
  // This component stands outside the navigator below, so useRoute yields the route of the whole
  // stack. A code found there becomes the initial param of the reset page.
  const params = useRoute().params as WithdrawalPasswordPages['WithdrawalPasswordResetPage'];
  const leave = useLeaveScreen();
  const dismiss = useDismiss() ?? leave;
  // Read once through getState, without subscribing: the navigator needs its initial route only
  // when it mounts, and a password set or removed later must not choose anew.
  const [hasPassword] = useState(
    () => selectIsUserTovraAuthenticated(getState()) && selectTovraUserWithdrawalPasswordEnabled(getState()),
  );
  return (
    <DismissContext value={dismiss}>
      <NavigatorWrapper>
        <Stack.Navigator
          initialRouteName={hasPassword ? 'WithdrawalPassword' : 'CreateWithdrawalPassword'}
          screenLayout={ScreenLayout}
          screenOptions={{ headerShown: false }}
        >
          <Stack.Screen name="WithdrawalPassword" component={WithdrawalPasswordStatus} />
          <Stack.Screen name="CreateWithdrawalPassword" component={CreateWithdrawalPassword} />
          <Stack.Screen name="ChangeWithdrawalPassword" component={ChangeWithdrawalPassword} />
          <Stack.Screen name="WithdrawalPasswordDisable" component={WithdrawalPasswordDisable} />
          <Stack.Screen name="WithdrawalPasswordResetConfirmation" component={WithdrawalPasswordResetConfirmation} />
          <Stack.Screen
            name="WithdrawalPasswordResetPage"
            component={WithdrawalPasswordResetPage}
            initialParams={{ reset_token: params?.reset_token }}
          />
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}
