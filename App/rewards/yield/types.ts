import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'yield';

export const types = requestTypes(
  STATE_KEY,
  'GET_USER_YIELD_SETTINGS',
  'UPDATE_USER_YIELD_SETTINGS',
  'GET_YIELD_PAYMENTS_TOTAL',
  'GET_YIELD_RATES',
);

/** What balances earn whose value lies between two bounds, in US dollars. */
export interface YieldRateTier {
  lowerBound: number;
  /** Absent or 0: there is none. */
  upperBound?: number | null;
  /** For a year: 0.08 is 8 %. */
  rate: number;
}

/** What one coin has earned so far. */
export interface AccruedYieldRecord {
  coin: string;
  size: number;
  sizeUsd: number;
}
