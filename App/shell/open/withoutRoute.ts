import { mainNavRef, type NavigationStateLike } from './mainNav.ts';

/** The same places without any route of that name, wherever it lies. A navigator left with none goes with it. */
export function withoutRoute<State extends NavigationStateLike>(state: State, name: string): State | undefined {
  const focus = state.index ?? state.routes.length - 1;
  const kept = state.routes.flatMap((route, position) => {
    const nested = route.state && withoutRoute(route.state, name);
    const isGone = route.name === name || (route.state && !nested && route.name !== 'Home');
    return isGone ? [] : [{ position, route: route.state ? { ...route, state: nested } : route }];
  });
  if (!kept.length) return undefined;
  const before = kept.filter(({ position }) => position < focus).length;
  return { ...state, routes: kept.map(({ route }) => route), index: Math.min(before, kept.length - 1) };
}

/** A link names what it makes superfluous; the Home tabs always stay. */
export function resetNavigationwithoutRoute(name: string | undefined) {
  if (!name || name === 'Home' || !mainNavRef.isReady()) return;
  const state = mainNavRef.getRootState() as NavigationStateLike;
  mainNavRef.reset((withoutRoute(state, name) ?? { index: 0, routes: [{ name: 'Home' }] }) as never);
}
