import type { RewardPrize, RewardTier } from '../rewards/types.ts';

export type ClaimPages = {
  /** Without a level: the highest that the user has reached. */
  ClaimReward: { reward?: RewardTier } | undefined;
  PrizeRewarded: { prize: RewardPrize };
};
