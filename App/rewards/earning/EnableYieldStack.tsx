import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { StartEarningYieldView } from './StartEarningYieldView.tsx';
import { YieldEnabledConfirmation } from './YieldEnabledConfirmation.tsx';

const Stack = createNativeStackNavigator<{ StartEarningYieldView: undefined; YieldEnabledConfirmation: undefined }>();

/** Lets the user's balances earn. */
export function EnableYieldStack() {
  const leave = useLeaveScreen();
  return (
    <DismissContext value={leave}>
      <NavigatorWrapper>
        <Stack.Navigator screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
          <Stack.Screen name="StartEarningYieldView" component={StartEarningYieldView} />
          <Stack.Screen name="YieldEnabledConfirmation" component={YieldEnabledConfirmation} />
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}
