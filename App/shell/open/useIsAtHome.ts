import { useSyncExternalStore } from 'react';
import { mainNavRef } from './mainNav.ts';

const subscribe = (listener: () => void) => mainNavRef.addListener('state', listener);

/** Whether the Home tabs are in front, and not a page that a link or a button has opened. */
export const useIsAtHome = () =>
  useSyncExternalStore(subscribe, () => {
    const state = mainNavRef.isReady() ? mainNavRef.getRootState() : undefined;
    return !state || state.routes[state.index]?.name === 'Home';
  });
