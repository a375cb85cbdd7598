import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  StackActions,
} from '@react-navigation/native';
import type { RootRouteName, RootRoutes, RouteArguments } from './routes.ts';

/** Filled by the navigation container when it mounts; whoever asks earlier gets nothing and changes nothing. */
export const mainNavRef = createNavigationContainerRef<RootRoutes>();

type Arguments<Name extends RootRouteName> = RouteArguments<RootRoutes, Name>;

/** To the root itself: a stack in front would take a route that it knows by the same name, or lose its own page. */
export const dispatchToRoot = (action: NavigationAction) => {
  if (mainNavRef.isReady()) mainNavRef.dispatch({ ...action, target: mainNavRef.getRootState()?.key });
};

export const resetNavigator = () => dispatchToRoot(CommonActions.reset({ index: 0, routes: [{ name: 'Home' }] }));

/** The root navigator for code that has no navigation of its own. */
export const mainNav = {
  navigate: <Name extends RootRouteName>(...[name, params]: Arguments<Name>) =>
    dispatchToRoot(CommonActions.navigate(name, params as object | undefined)),
  /** A new copy of the route, even when one is open. */
  push: <Name extends RootRouteName>(...[name, params]: Arguments<Name>) =>
    dispatchToRoot(StackActions.push(name, params as object | undefined)),
  pop: () => dispatchToRoot(StackActions.pop()),
  /** Back to that route as it was. Unless one is open, it takes the place of the route in front. */
  popTo: <Name extends RootRouteName>(...[name, params]: Arguments<Name>) =>
    dispatchToRoot(StackActions.popTo(name, params as object | undefined, { merge: true })),
  popToTop: () => dispatchToRoot(StackActions.popToTop()),
  reset: resetNavigator,
};

/** For what lies over all pages: its parts may ask whether their page is in front, and always are. */
export const overPages = { ...mainNav, isFocused: () => true, addListener: () => () => undefined };

/** Back to the tabs that are open: `navigate` would lay a second set over a flow. */
export const goHome = (screen?: string) => mainNav.popTo('Home', screen ? { screen } : undefined);

/** As the navigators keep it; what a link opens comes without keys and index. */
export interface NavigationStateLike {
  type?: string;
  index?: number;
  routes: NavigationRouteLike[];
}
export interface NavigationRouteLike {
  name: string;
  key?: string;
  params?: object;
  state?: NavigationStateLike;
}

/** Only a number while the Home tabs are on the focused branch: with a modal on top there is none. */
export function getTabIndexFromRootNavigation(state?: NavigationStateLike): number | undefined {
  if (!state) return undefined;
  if (state.type === 'tab') return state.index;
  return getTabIndexFromRootNavigation(state.routes[state.index ?? state.routes.length - 1]?.state);
}

/** The first route of that name, depth first: covered ones count. */
export function getRouteFromNavigation(
  state: NavigationStateLike | undefined,
  name: string,
): NavigationRouteLike | undefined {
  for (const route of state?.routes ?? []) {
    const found = route.name === name ? route : getRouteFromNavigation(route.state, name);
    if (found) return found;
  }
  return undefined;
}

export const isRouteInHistory = (state: NavigationStateLike | undefined, name: string) =>
  getRouteFromNavigation(state, name) !== undefined;

export const isRouteOpen = (name: RootRouteName) =>
  mainNavRef.isReady() && isRouteInHistory(mainNavRef.getRootState() as NavigationStateLike, name);
