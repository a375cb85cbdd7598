import { type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent } from 'react';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import type { ResetPages } from '../signIn/pages.ts';
import { PasswordResetConfirmationView } from './PasswordResetConfirmationView.tsx';
import { ResetPasswordView } from './ResetPasswordView.tsx';

const Stack = createNativeStackNavigator<{ [Page in keyof ResetPages]: ResetPages[Page] }>();

/** Opened by a mailed link. */
export function ResetPasswordStack() {
  const { t } = useLocale();
  const leave = useLeaveScreen();
  const { params } = useRoute<RouteProp<Pick<RootRoutes, 'ResetPasswordStack'>>>();
  const { vl, region = TOVRA_REGIONS.TOVRA_US, token } = params ?? {};
  // A "+" in the address comes out of the link as a space.
  const email = params?.email?.replace(/\s/g, '+');

  const isUsable = !!vl || !!email;
  const refuse = useEffectEvent(() => {
    showVLErrorBanner({ message: t('emailVerificationLinkExpired') });
    leave();
  });
  useEffect(() => {
    if (!isUsable) refuse();
  }, [isUsable]);

  return (
    <DismissContext value={leave}>
      <NavigatorWrapper>
        {isUsable && (
          <Stack.Navigator
            initialRouteName="ResetPasswordView"
            screenLayout={ScreenLayout}
            screenOptions={{ headerShown: false }}
          >
            <Stack.Screen
              name="ResetPasswordView"
              component={ResetPasswordView}
              initialParams={{ vl: !!vl, email, region: region as TOVRA_REGIONS, token }}
            />
            <Stack.Screen name="PasswordResetConfirmationView" component={PasswordResetConfirmationView} />
          </Stack.Navigator>
        )}
      </NavigatorWrapper>
    </DismissContext>
  );
}
