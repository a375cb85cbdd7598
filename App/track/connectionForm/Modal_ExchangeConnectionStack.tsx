import { useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { ConnectionExchangePicker } from './ConnectionExchangePicker.tsx';
import { ConnectionPortfolioPicker } from './ConnectionPortfolioPicker.tsx';
import { ExchangeConnectionForm } from './ExchangeConnectionForm.tsx';
import { ExchangeConnectionHome } from './ExchangeConnectionHome.tsx';
import type { ConnectionRoutes } from './types.ts';

const Stack = createNativeStackNavigator<ConnectionRoutes>();

export function Modal_ExchangeConnectionStack() {
  const { params } = useRoute();
  return (
    <NavigatorWrapper>
      <DismissContext value={useLeaveScreen()}>
        <Stack.Navigator initialRouteName="Exchange Connection Home" screenOptions={{ headerShown: false }}>
          <Stack.Screen name="AddConnection" component={ConnectionExchangePicker} />
          <Stack.Screen name="Select Portfolio to Connect" component={ConnectionPortfolioPicker} />
          <Stack.Screen name="Connection Details" component={ExchangeConnectionForm} />
          <Stack.Screen name="Exchange Connection Home" component={ExchangeConnectionHome} initialParams={params} />
        </Stack.Navigator>
      </DismissContext>
    </NavigatorWrapper>
  );
}
