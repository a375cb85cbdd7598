import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

/** Gives back what ends the listening. */
export function onAppStateChange(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** The last moment to write something down: out of sight, an app may be ended without a word, and so may a web page. */
export function onLeaving(listener: () => void): void {
  onAppStateChange((state) => {
    if (state !== 'active') listener();
  });
  // When a page learns that it is hidden, it is too late for a database. This comes before the next page is asked for.
  if (process.env.EXPO_OS === 'web') globalThis.addEventListener?.('beforeunload', listener);
}

export const getAppState = () => (AppState.currentState ?? 'unknown') as AppStateStatus;

/** "active" while the app is in front. */
export const useAppState = () => useSyncExternalStore(onAppStateChange, getAppState, getAppState);

/** Each time the user comes back from another app, not when a call or the phone's own controls covered this one. */
export function onReturnToApp(listener: () => void): () => void {
  let wasAway = getAppState() === 'background';
  return onAppStateChange((state) => {
    if (state === 'active' && wasAway) listener();
    wasAway = state === 'background' || (wasAway && state !== 'active');
  });
}

let returnedAt = Number.NEGATIVE_INFINITY;
onReturnToApp(() => {
  returnedAt = performance.now();
});

/** Within five seconds of a return. */
export const isJustBack = () => performance.now() - returnedAt < 5000;

export function useReturnToApp(onReturn: () => void) {
  const report = useEffectEvent(onReturn);
  useEffect(() => onReturnToApp(() => report()), []);
}
