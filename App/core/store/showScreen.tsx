import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { onTestFinished } from 'vitest';
import { layOutPages } from '../../shell/navigation/ownedPages.tsx';
import { pageOwners } from '../../shell/navigation/pageOwners.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { settingsPageOwners } from '../../shell/settings/pageOwners.ts';
import type { startApp } from './startApp.ts';

const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, bottom: 0, left: 0, right: 0 } };

/** Pages of the settings are opened by themselves, too. */
const pageLayout = layOutPages({ ...settingsPageOwners, ...pageOwners });

/**
 * For tests: opens a screen over an empty page, as the root stack does, and closes it with its owner. Other routes that
 * it leads to stand beside it, by name; `mainNavRef` tells where the user is.
 */
export async function showScreen(
  app: Pick<ReturnType<typeof startApp>, 'dispatch' | 'getState' | 'subscribe'>,
  name: string,
  screens: Record<string, ComponentType>,
  params?: object,
) {
  const Stack = createNativeStackNavigator<Record<string, object | undefined>>();
  const view = render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Provider store={app as unknown as Store}>
        <NavigationContainer ref={mainNavRef}>
          <Stack.Navigator screenLayout={pageLayout} screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Home">{() => null}</Stack.Screen>
            {Object.entries(screens).map(([route, component]) => (
              <Stack.Screen key={route} name={route} component={component} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    </SafeAreaProvider>,
  );
  onTestFinished(view.unmount);
  await act(async () => mainNavRef.dispatch(CommonActions.navigate(name, params)));
  return view;
}
