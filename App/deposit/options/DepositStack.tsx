import { type ParamListBase, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraState } from '../../core/tovraUser/selectors.ts';
import { LeaveConfirmation } from '../../kyc/LeaveConfirmation.tsx';
import { hostedPages } from '../../shell/open/hostedPages.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { useDisableDismiss } from '../../ui/utils/useDisableDismiss.ts';
import { DepositPage } from './DepositPage.tsx';

const Stack = createNativeStackNavigator<ParamListBase>();

/** The options, and beside them the identity checks that some ask for: their user comes back to the options. */
export const DepositStack = () => (
  <NavigatorWrapper>
    <Stack.Navigator screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
      <Stack.Screen name="DepositPage" component={DepositPage} initialParams={useRoute().params} />
      <Stack.Screen name="Modal_IntlKycStack" component={hostedPages.IntlKycStackWithoutDismiss} />
      <Stack.Screen name="Modal_KycStack" component={hostedPages.KycStackWithoutDismiss} />
    </Stack.Navigator>
  </NavigatorWrapper>
);

/** The same as a route of its own. New Yorkers have nothing to lose there. */
export function DepositStackScreen() {
  const { disableDismiss } = (useRoute().params ?? {}) as NonNullable<RootRoutes['DepositStack']>;
  useDisableDismiss(disableDismiss === true);
  return (
    <LeaveConfirmation isFree={useAppSelector(selectTovraState) === 'NY'}>
      <DepositStack />
    </LeaveConfirmation>
  );
}
