import { useSyncExternalStore } from 'react';
import { mainNavRef } from './mainNav.ts';

const subscribe = (listener: () => void) => mainNavRef.addListener('state', listener);

/** Whether the Home tabs are in front, and not a page that a link or a button has opened. */
export function isAtHome() {
  const state = mainNavRef.isReady() ? mainNavRef.getRootState() : undefined;
  return !state || state.routes[state.index]?.name === 'Home';
}

/** For what comes up by itself: it waits until nobody is in the middle of something. */
export const useIsAtHome = () => useSyncExternalStore(subscribe, isAtHome);
