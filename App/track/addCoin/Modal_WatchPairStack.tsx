import { useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { SelectionSheet } from '../selection/SelectionSheet.tsx';
import { WatchPair } from './WatchPair.tsx';

const Stack = createNativeStackNavigator();

export function Modal_WatchPairStack() {
  const { params } = useRoute();
  return (
    <NavigatorWrapper>
      <DismissContext value={useLeaveScreen()}>
        <Stack.Navigator initialRouteName="WatchPair" screenOptions={{ headerShown: false }}>
          <Stack.Screen name="WatchPair" component={WatchPair} initialParams={params} />
          <Stack.Screen name="SelectionSheet" component={SelectionSheet} />
        </Stack.Navigator>
      </DismissContext>
    </NavigatorWrapper>
  );
}
