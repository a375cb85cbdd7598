import { requestTypes } from '../requests/types.ts';

export const STATE_KEY = 'health';

export const types = requestTypes('health', 'HEALTH_CHECK');

export const PLATFORM_STATUSES = {
  UP: 'UP',
  DOWN: 'DOWN',
  UNKNOWN: 'UNKNOWN',
  OUT_OF_SERVICE: 'OUT_OF_SERVICE',
} as const;

export interface State {
  /** As the platform's health check last answered; absent when the answer had none. */
  platformStatus?: keyof typeof PLATFORM_STATUSES;
}
