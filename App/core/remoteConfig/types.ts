/**
 * The key of the remote config state, and its action types.
 */
export const STATE_KEY = 'firebase';

export const types = {
  REMOTE_CONFIG_REQUEST: 'firebase/REMOTE_CONFIG_REQUEST',
  REMOTE_CONFIG_SUCCESS: 'firebase/REMOTE_CONFIG_SUCCESS',
} as const;
