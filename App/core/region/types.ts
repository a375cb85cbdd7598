import { requestTypes } from '../requests/types.ts';
import type { TOVRA_REGIONS } from '../tovraUser/enums.ts';

export const STATE_KEY = 'region';

export const types = requestTypes(STATE_KEY, 'GET_FEATURE_SUPPORT', 'REGION_CHECK');

export interface RegionState {
  /** Codes of the US states in which trading is switched off. */
  tradingDisabledStates: string[];
  /** Where the platform thinks this device is; null until it has said. */
  detectedRegion: TOVRA_REGIONS | null;
}
