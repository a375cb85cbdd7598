/*
 * Reads the platform's status, with UNKNOWN for a missing slice or status.
 */
import type { RootState } from '../store/rootReducer.ts';
import { PLATFORM_STATUSES } from './types.ts';

export const selectPlatformStatus = (state: RootState) => state.health?.platformStatus ?? PLATFORM_STATUSES.UNKNOWN;
