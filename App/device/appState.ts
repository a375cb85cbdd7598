import { useSyncExternalStore } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

/** Gives back what ends the listening. */
export function onAppStateChange(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

export const getAppState = () => (AppState.currentState ?? 'unknown') as AppStateStatus;

/** "active" while the app is in front. */
export const useAppState = () => useSyncExternalStore(onAppStateChange, getAppState, getAppState);
