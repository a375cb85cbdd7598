/*
 * Finds the tier that a points total has reached and the one after it; the tiers must come in
 * ascending order of threshold.
 */
import { useAppSelector } from '../core/store/hooks.ts';
import { selectRewardTiers, selectVellarinPoints } from './rewards/selectors.ts';
import type { RewardTier } from './rewards/types.ts';

/** At the top there is no next level. */
export function findRewardTier(points: number, tiers: RewardTier[]): [reached?: RewardTier, next?: RewardTier] {
  const next = tiers.findIndex(({ threshold }) => threshold > points);
  // With thresholds 100 and 500, 50 points give `next` 0, and `tiers[-1]` is undefined: no tier is
  // reached yet.
  return next < 0 ? [tiers.at(-1), undefined] : [tiers[next - 1], tiers[next]];
}

export const useRewardTier = () =>
  findRewardTier(useAppSelector(selectVellarinPoints), useAppSelector(selectRewardTiers));
