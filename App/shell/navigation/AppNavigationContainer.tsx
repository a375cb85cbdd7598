import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useRef } from 'react';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useLinkedState } from '../links/useLinkedState.ts';
import { useLinking } from '../links/useLinking.ts';
import { openWaitingRoutes } from '../links/whenNavigatorReady.ts';
import { getTabIndexFromRootNavigation, mainNavRef, type NavigationStateLike } from '../open/mainNav.ts';
import { updateNavigationTabIndex } from '../open/navigation/actions.ts';
import { selectNavigationTabIndex } from '../open/navigation/selectors.ts';
import { asViewed, getRouteAnalyticsProperties, trackScreen } from '../open/screenTracking.ts';
import { PushNotificationManager } from '../push/pushNotificationManager.ts';
import { RootStackNavigator } from './RootStackNavigator.tsx';

/** `onOpen`: the first screen stands. */
export function AppNavigationContainer({ onOpen }: { onOpen: () => void }) {
  const { dispatch, getState } = useAppStore();
  const { background } = useThemeColors();
  const initialState = useLinkedState(useLinking());
  const lastRouteName = useRef<string>(undefined);

  /** The app starts there the next time. */
  const rememberTab = () => {
    const tabIndex = getTabIndexFromRootNavigation(mainNavRef.getRootState() as NavigationStateLike);
    if (tabIndex !== undefined && tabIndex !== selectNavigationTabIndex(getState()))
      dispatch(updateNavigationTabIndex(tabIndex));
  };

  const onReady = () => {
    requestAnimationFrame(onOpen);
    rememberTab();
    openWaitingRoutes();
    PushNotificationManager.initialize({ dispatch, getState });
    const route = asViewed(mainNavRef.getCurrentRoute());
    lastRouteName.current = route?.name;
    if (route) AnalyticsLegacy.logPageView(route.name, getRouteAnalyticsProperties(route, getState()));
  };

  const onStateChange = () => {
    rememberTab();
    const route = asViewed(mainNavRef.getCurrentRoute());
    if (lastRouteName.current && route) trackScreen(lastRouteName.current, route, getState());
    lastRouteName.current = route?.name;
  };

  // The splash picture still covers this moment.
  if (!initialState) return null;
  return (
    <NavigationContainer
      // What shows of a screen while its code is still on the way.
      theme={{ ...DefaultTheme, colors: { ...DefaultTheme.colors, background } }}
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
