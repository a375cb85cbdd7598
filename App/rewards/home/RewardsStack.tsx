/*
 * Sets up the referral code pages and the rewards page as one stack, which starts at the form for
 * the code. The way out is provided above the navigator, so all three pages share it.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../../ui/screens/ScreenLayout.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import type { ReferralCodePageParams } from '../referral/pages.ts';
import { ReferralCodeApplied, ReferralCodeForm } from '../referral/ReferralCodePages.tsx';
import { Rewards } from './Rewards.tsx';

/**
 * `Rewards` takes no params; the referral pages bring their own types. A new page needs its name
 * here too, or its `Stack.Screen` does not type-check.
 */
const Stack = createNativeStackNavigator<ReferralCodePageParams & { Rewards: undefined }>();

/** Takes the code of whoever invited the user. */
export const RewardsStack = () => (
  <DismissContext value={useLeaveScreen()}>
    <NavigatorWrapper>
      <Stack.Navigator
        initialRouteName="ReferralCodeForm"
        screenLayout={ScreenLayout}
        screenOptions={{ headerShown: false }}
      >
        <Stack.Screen name="ReferralCodeApplied" component={ReferralCodeApplied} />
        <Stack.Screen name="ReferralCodeForm" component={ReferralCodeForm} />
        <Stack.Screen name="Rewards" component={Rewards} />
      </Stack.Navigator>
    </NavigatorWrapper>
  </DismissContext>
);
