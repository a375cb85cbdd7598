import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { AddWithdrawalAddressStack } from '../addresses/AddWithdrawalAddressStack.tsx';
import { EnableWhitelistingStack } from '../addresses/EnableWhitelistingStack.tsx';
import { WithdrawalAddresses } from './WithdrawalAddresses.tsx';

const Stack = createNativeStackNavigator<
  Pick<RootRoutes, 'AddWithdrawalAddressStack' | 'EnableWhitelistingStack'> & { WithdrawalAddresses: undefined }
>();

export const WithdrawalAddressesStack = () => (
  <NavigatorWrapper>
    <Stack.Navigator screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
      <Stack.Screen name="WithdrawalAddresses" component={WithdrawalAddresses} />
      <Stack.Screen
        name="EnableWhitelistingStack"
        component={EnableWhitelistingStack}
        options={{ animation: 'slide_from_bottom', gestureDirection: 'vertical' }}
      />
      <Stack.Screen name="AddWithdrawalAddressStack" component={AddWithdrawalAddressStack} />
    </Stack.Navigator>
  </NavigatorWrapper>
);
