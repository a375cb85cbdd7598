import { getActionFromState, type InitialState, StackActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { appLock } from '../open/appLock.ts';
import { dispatchToRoot, mainNavRef } from '../open/mainNav.ts';
import type { AppLinking } from './useLinking.ts';
import { whenNavigatorReady } from './whenNavigatorReady.ts';

/** Phones may report one tap twice, once as what started the app and once as an event. */
const SAME_TAP_MS = 1500;
let last = { url: '', time: 0 };
function isNew(url: string) {
  const now = Date.now();
  const isRepeated = url === last.url && now - last.time < SAME_TAP_MS;
  last = { url, time: now };
  return !isRepeated;
}

/** What follows our scheme, without a "/" in front, or our web site, with one. Any other address has no path here. */
function pathOf(url: string, { prefixes }: AppLinking) {
  const prefix = prefixes.find((one) => url.toLowerCase().startsWith(one.toLowerCase()));
  if (prefix === undefined) return undefined;
  const path = url.slice(prefix.length);
  if (/:(\/\/)?$/.test(prefix)) return path.replace(/^\/+/, '');
  // "https://our.site.evil.example" begins like ours.
  return /^([/?#]|$)/.test(path) ? path : undefined;
}

function stateOf(url: string, linking: AppLinking) {
  const path = pathOf(url, linking);
  return path === undefined ? undefined : linking.getStateFromPath(path);
}

/** Whoever closes what a link opened finds the tab that they know. */
function above(home: InitialState, state: InitialState = home): InitialState {
  const [first, ...others] = state.routes;
  return first?.name === 'Home' && !first.state ? { ...state, routes: [...home.routes, ...others] } : state;
}

function open(url: string, linking: AppLinking) {
  const state = stateOf(url, linking);
  const route = state?.routes.at(-1);
  if (!state || !route) return;
  // Navigating to the route that is already in front would only change its parameters: a second coin opens above the first.
  if (route.name !== 'Home' && route.name === mainNavRef.getRootState()?.routes.at(-1)?.name)
    return dispatchToRoot(StackActions.push(route.name, route.params));
  const action = getActionFromState(state, linking.config);
  if (action) dispatchToRoot(action);
  else mainNavRef.reset(state as never);
}

/**
 * Where the app opens, and every later link. We do this ourselves, not the navigation library: it would ask again for
 * what a path leads to, and our links also act; in the browser it would go by the page's address.
 */
export function useLinkedState(linking: AppLinking): InitialState | null {
  const [initialState, setInitialState] = useState<InitialState | null>(null);

  useEffect(() => {
    let isWanted = true;
    const openWhenPossible = (url: string) => appLock.whenUnlocked(() => whenNavigatorReady(() => open(url, linking)));
    const stop = linking.subscribe((url) => {
      if (isNew(url)) openWhenPossible(url);
    });
    linking.getInitialURL().then((url) => {
      if (!isWanted) return;
      const home = linking.getHomeState();
      const link = url && isNew(url) ? url : null;
      if (link && appLock.isLocked()) {
        setInitialState(home);
        openWhenPossible(link);
      } else setInitialState(above(home, link ? stateOf(link, linking) : undefined));
    });
    return () => {
      isWanted = false;
      stop();
    };
  }, [linking]);

  return initialState;
}
