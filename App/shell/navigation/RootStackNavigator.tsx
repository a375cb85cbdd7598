import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, lazy, Suspense } from 'react';
import { NavigatorWrapper } from '../open/NavigatorWrapper.tsx';
import { type RootRouteName, type RootRoutes, rootRouteNames } from '../open/routes.ts';
import { HomeTabNavigator } from './HomeTabNavigator.tsx';
import { PlaceholderScreen } from './PlaceholderScreen.tsx';
import { cardRoutes, screens } from './routeTable.ts';

const Stack = createNativeStackNavigator<RootRoutes>();

const components = Object.fromEntries(
  rootRouteNames.map((name) => {
    const load = screens[name];
    return [name, load ? lazy(async () => ({ default: (await load()) as ComponentType })) : PlaceholderScreen];
  }),
) as unknown as Record<RootRouteName, ComponentType>;

export function RootStackNavigator() {
  return (
    <NavigatorWrapper>
      <Stack.Navigator
        initialRouteName="Home"
        screenLayout={({ children }) => <Suspense fallback={null}>{children}</Suspense>}
        screenOptions={{ headerShown: false, presentation: 'modal', fullScreenGestureEnabled: false }}
      >
        <Stack.Screen name="Home" component={HomeTabNavigator} />
        {rootRouteNames.map(
          (name) =>
            name !== 'Home' && (
              <Stack.Screen
                key={name}
                name={name}
                component={components[name]}
                options={cardRoutes.has(name) ? { presentation: 'card' } : undefined}
              />
            ),
        )}
      </Stack.Navigator>
    </NavigatorWrapper>
  );
}
