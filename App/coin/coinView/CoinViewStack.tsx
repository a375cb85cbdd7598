import { type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { CoinViewParams, RootRoutes } from '../../shell/open/routes.ts';
import { CoinNewsPage } from '../news/CoinNewsPage.tsx';
import { CoinView } from './CoinView.tsx';

type CoinViewRoutes = { CoinView: CoinViewParams; 'Coin News': { coinId: string } };

const Stack = createNativeStackNavigator<CoinViewRoutes>();

export function CoinViewStack() {
  const { params } = useRoute<RouteProp<RootRoutes, 'CoinView'>>();
  return (
    <Stack.Navigator initialRouteName="CoinView" screenOptions={{ headerShown: false }}>
      <Stack.Screen name="CoinView" component={CoinView} initialParams={params} />
      <Stack.Screen name="Coin News" component={CoinNewsPage} initialParams={{ coinId: params?.coinId ?? '' }} />
    </Stack.Navigator>
  );
}
