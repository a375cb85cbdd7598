import { useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { SelectionSheet } from '../../track/selection/SelectionSheet.tsx';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { AlertForm } from './AlertForm.tsx';

const Stack = createNativeStackNavigator();

export function Modal_AlertStack() {
  const { params } = useRoute();
  return (
    <NavigatorWrapper>
      <DismissContext value={useLeaveScreen()}>
        <Stack.Navigator initialRouteName="Alert Form" screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Alert Form" component={AlertForm} initialParams={params} />
          <Stack.Screen name="SelectionSheet" component={SelectionSheet} />
        </Stack.Navigator>
      </DismissContext>
    </NavigatorWrapper>
  );
}
