/*
 * Builds the platform requests for the states with trading disabled and for the detected region.
 * The types go in the order request, success, failure; swapped, a failure would be taken for a
 * success.
 */
import { createPlatformRSAA } from '../requests/platform.ts';
import type { TOVRA_REGIONS } from '../tovraUser/enums.ts';
import { types } from './types.ts';

export const getFeatureSupport = () =>
  createPlatformRSAA<{ tradingDisabledStates: string[] }>({
    endpoint: '/api/v1/balance/feature-support',
    types: [types.GET_FEATURE_SUPPORT_REQUEST, types.GET_FEATURE_SUPPORT_SUCCESS, types.GET_FEATURE_SUPPORT_FAILURE],
  });

export const regionCheck = () =>
  createPlatformRSAA<{ detectedRegion: TOVRA_REGIONS }>({
    endpoint: '/api/v1/region',
    types: [types.REGION_CHECK_REQUEST, types.REGION_CHECK_SUCCESS, types.REGION_CHECK_FAILURE],
  });
