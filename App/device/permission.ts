import type { PermissionResponse } from 'expo';

/** "denied" may still be asked for; "blocked" only the phone's settings can change. */
export type PermissionState = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export function permissionState({ granted, canAskAgain }: Pick<PermissionResponse, 'granted' | 'canAskAgain'>) {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}
