import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { ClaimReward } from './ClaimReward.tsx';
import { PrizeRewarded } from './PrizeRewarded.tsx';
import type { ClaimPages } from './pages.ts';

const Stack = createNativeStackNavigator<ClaimPages>();

/** Points become a coin. */
export function ClaimRewardsStack() {
  const leave = useLeaveScreen();
  return (
    <DismissContext value={leave}>
      <NavigatorWrapper>
        <Stack.Navigator screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
          <Stack.Screen name="ClaimReward" component={ClaimReward} />
          <Stack.Screen name="PrizeRewarded" component={PrizeRewarded} />
        </Stack.Navigator>
      </NavigatorWrapper>
    </DismissContext>
  );
}
