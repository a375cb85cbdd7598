import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { NavigatorWrapper } from '../../ui/screens/NavigatorWrapper.tsx';
import { lazyPart } from '../../ui/utils/lazyPart.ts';
import { type RootRoutes, rootRouteNames } from '../open/routes.ts';
import { HomeTabNavigator } from './HomeTabNavigator.tsx';
import './hostedPageTable.ts';
import { layOutPages } from './ownedPages.tsx';
import { pageOwners } from './pageOwners.ts';
import { cardRoutes, screens } from './routeTable.ts';

const Stack = createNativeStackNavigator<RootRoutes>();

const components = Object.fromEntries(
  Object.entries(screens).map(([name, load]) => [name, lazyPart(load as () => Promise<ComponentType>)]),
) as unknown as Record<keyof typeof screens, ComponentType>;

const pageLayout = layOutPages(pageOwners);

/** Not the phone's own modal presentation: what the app draws over its screens would disappear behind it. */
const fromBelow: NativeStackNavigationOptions = {
  headerShown: false,
  animation: 'slide_from_bottom',
  gestureDirection: 'vertical',
  // A swipe further down scrolls.
  gestureResponseDistance: { bottom: 135 },
};
const fromTheSide: NativeStackNavigationOptions = {
  animation: 'default',
  gestureDirection: 'horizontal',
  gestureResponseDistance: undefined,
  fullScreenGestureEnabled: false,
};

export function RootStackNavigator() {
  return (
    <NavigatorWrapper>
      <Stack.Navigator initialRouteName="Home" screenLayout={pageLayout} screenOptions={fromBelow}>
        <Stack.Screen name="Home" component={HomeTabNavigator} />
        {rootRouteNames.map(
          (name) =>
            name !== 'Home' && (
              <Stack.Screen
                key={name}
                name={name}
                component={components[name]}
                options={cardRoutes.has(name) ? fromTheSide : undefined}
              />
            ),
        )}
      </Stack.Navigator>
    </NavigatorWrapper>
  );
}
