import { useState, useSyncExternalStore } from 'react';
import { appLock } from '../../shell/open/appLock.ts';

/** While the app is locked no window opens: on a phone it would lie above the lock. One that is open stays. */
export function useOpening(isWanted: boolean): boolean {
  const isLocked = useSyncExternalStore(appLock.onChange, appLock.isLocked);
  const [wasOpen, setWasOpen] = useState(false);
  const isOpen = isWanted && (wasOpen || !isLocked);
  if (isOpen !== wasOpen) setWasOpen(isOpen);
  return isOpen;
}
