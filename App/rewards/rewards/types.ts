import { requestTypes } from '../../core/requests/types.ts';
import type { Prize } from '../../invest/quotes/types.ts';

export const STATE_KEY = 'rewards';

export const types = requestTypes(
  STATE_KEY,
  'CLAIM_REWARD',
  'GET_REWARD_HISTORY',
  'GET_REWARD_POINTS',
  'GET_REWARD_TIERS',
);

/** The coin that stands for points in the exchange's histories. */
export const VL_POINTS_ID = 'VL_POINT';

/** A level: `threshold` points reach it. */
export interface RewardTier {
  /** 1 is the first; the list holds them in this order. */
  tier: number;
  /** A claim spends as many points. */
  threshold: number;
  /** One of them is paid out. */
  rewards: { coin: string }[];
  /** Absent: how much is paid out is left to chance. */
  multiplier?: number;
}

export interface RewardPrize extends Prize {
  /** What is left after the claim. */
  points: number;
}
