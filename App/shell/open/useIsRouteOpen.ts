import { useSyncExternalStore } from 'react';
import { isRouteOpen, mainNavRef } from './mainNav.ts';
import type { RootRouteName } from './routes.ts';

const subscribe = (listener: () => void) => mainNavRef.addListener('state', listener);

/** Whether a route is anywhere in the navigation, covered or not; draws again when that changes. */
export const useIsRouteOpen = (name: RootRouteName) => useSyncExternalStore(subscribe, () => isRouteOpen(name));
