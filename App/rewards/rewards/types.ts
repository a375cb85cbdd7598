import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'rewards';

export const types = requestTypes(STATE_KEY, 'GET_REWARD_POINTS', 'GET_REWARD_TIERS');

/** The coin that stands for points in the exchange's histories. */
export const VL_POINTS_ID = 'VL_POINT';

/** A level: `threshold` points reach it. */
export interface RewardTier {
  /** 1 is the first; the list holds them in this order. */
  tier: number;
  threshold: number;
  rewards: { coin: string }[];
  multiplier?: number;
}
