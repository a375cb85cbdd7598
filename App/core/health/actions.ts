/*
 * Builds the request for the platform's health; the status is optional in the answer, so the
 * reducer must cope without one.
 */
import { createPlatformRSAA } from '../requests/platform.ts';
import { type State, types } from './types.ts';

export const healthCheck = () =>
  createPlatformRSAA<{ status?: State['platformStatus'] }>({
    endpoint: '/healthcheck',
    _skipDeviceRegistration: true,
    types: [types.HEALTH_CHECK_REQUEST, types.HEALTH_CHECK_SUCCESS, types.HEALTH_CHECK_FAILURE],
  });
