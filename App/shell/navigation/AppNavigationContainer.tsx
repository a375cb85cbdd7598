import { NavigationContainer } from '@react-navigation/native';
import { useRef } from 'react';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { LoadingScreen } from '../LoadingScreen.tsx';
import { useLinkedState } from '../links/useLinkedState.ts';
import { useLinking } from '../links/useLinking.ts';
import { openWaitingRoutes } from '../links/whenNavigatorReady.ts';
import { getTabIndexFromRootNavigation, mainNavRef, type NavigationStateLike } from '../open/mainNav.ts';
import { updateNavigationTabIndex } from '../open/navigation/actions.ts';
import { selectNavigationTabIndex } from '../open/navigation/selectors.ts';
import { PushNotificationManager } from '../push/pushNotificationManager.ts';
import { RootStackNavigator } from './RootStackNavigator.tsx';
import { getRouteAnalyticsProperties, trackScreen } from './screenTracking.ts';

export function AppNavigationContainer() {
  const { dispatch, getState } = useAppStore();
  const initialState = useLinkedState(useLinking());
  const lastRouteName = useRef<string>(undefined);

  const onReady = () => {
    openWaitingRoutes();
    PushNotificationManager.initialize({ dispatch, getState });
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

  if (!initialState) return <LoadingScreen />;
  return (
    <NavigationContainer
      ref={mainNavRef}
      initialState={initialState}
      onReady={onReady}
      onStateChange={onStateChange}
      documentTitle={{ enabled: false }}
    >
      <RootStackNavigator />
    </NavigationContainer>
  );
}
