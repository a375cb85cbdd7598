import { mainNavRef, type NavigationRouteLike, type NavigationStateLike } from '../open/mainNav.ts';

/** The same places without any route of that name, wherever it lies. A navigator left with none goes with it. */
export function withoutRoute<State extends NavigationStateLike>(state: State, name: string): State | undefined {
  const focused = state.routes[state.index ?? state.routes.length - 1];
  let index = 0;
  const routes = state.routes.flatMap((route): NavigationRouteLike[] => {
    const nested = route.state && withoutRoute(route.state, name);
    const isGone = route.name === name || (route.state && !nested && route.name !== 'Home');
    if (isGone) return [];
    if (route !== focused) index += isBefore(state.routes, route, focused) ? 1 : 0;
    return [route.state ? { ...route, state: nested } : route];
  });
  if (!routes.length) return undefined;
  return { ...state, routes, index: Math.min(index, routes.length - 1) };
}

const isBefore = (routes: NavigationRouteLike[], route: NavigationRouteLike, focused?: NavigationRouteLike) =>
  !focused || routes.indexOf(route) < routes.indexOf(focused);

/** A link names what it makes superfluous; the Home tabs always stay. */
export function resetNavigationwithoutRoute(name: string | undefined) {
  if (!name || name === 'Home' || !mainNavRef.isReady()) return;
  const state = mainNavRef.getRootState() as NavigationStateLike;
  mainNavRef.reset((withoutRoute(state, name) ?? { index: 0, routes: [{ name: 'Home' }] }) as never);
}
