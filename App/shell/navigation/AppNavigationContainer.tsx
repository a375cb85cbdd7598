import { NavigationContainer } from '@react-navigation/native';
import { useRef } from 'react';
import { useStore } from 'react-redux';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import type { Dispatch, GetState } from '../../core/requests/types.ts';
import { LoadingScreen } from '../LoadingScreen.tsx';
import { useLinking } from '../links/useLinking.ts';
import { getTabIndexFromRootNavigation, mainNavRef, type NavigationStateLike } from '../open/mainNav.ts';
import { updateNavigationTabIndex } from '../open/navigation/actions.ts';
import { selectNavigationTabIndex } from '../open/navigation/selectors.ts';
import { pushNotificationManager } from '../push/pushNotificationManager.ts';
import { RootStackNavigator } from './RootStackNavigator.tsx';
import { getRouteAnalyticsProperties, trackScreen } from './screenTracking.ts';

export function AppNavigationContainer() {
  const { dispatch, getState } = useStore() as unknown as { dispatch: Dispatch; getState: GetState };
  const linking = useLinking();
  const lastRouteName = useRef<string>(undefined);

  const onReady = () => {
    pushNotificationManager.initialize({ dispatch, getState });
    const route = mainNavRef.getCurrentRoute();
    lastRouteName.current = route?.name;
    if (route) AnalyticsLegacy.logPageView(route.name, getRouteAnalyticsProperties(route, getState()));
  };

  const onStateChange = () => {
    const tabIndex = getTabIndexFromRootNavigation(mainNavRef.getRootState() as NavigationStateLike);
    if (tabIndex !== undefined && tabIndex !== selectNavigationTabIndex(getState()))
      dispatch(updateNavigationTabIndex(tabIndex));
    const route = mainNavRef.getCurrentRoute();
    if (lastRouteName.current && route) trackScreen(lastRouteName.current, route, getState());
    lastRouteName.current = route?.name;
  };

  return (
    <NavigationContainer
      ref={mainNavRef}
      linking={linking}
      fallback={<LoadingScreen />}
      onReady={onReady}
      onStateChange={onStateChange}
      documentTitle={{ enabled: false }}
    >
      <RootStackNavigator />
    </NavigationContainer>
  );
}
