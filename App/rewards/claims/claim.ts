import type { RewardTier } from '../rewards/types.ts';

/** What a level pays, in words: one coin or one of several, a fixed amount or whatever chance gives. */
export function getClaimText({ rewards = [], multiplier }: Partial<RewardTier> = {}): string {
  if (rewards.length === 1)
    return multiplier === undefined ? 'rewards.receiveRandomAmountOfCoinForNPoints' : 'rewards.receiveCoinForNPoints';
  return multiplier === undefined
    ? 'rewards.receiveRandomAmountOfCoinFromListForNPoints'
    : 'rewards.receiveRandomCoinFromListForNPoints';
}

/** The same in the list of all levels, where its coins are drawn beside it. */
export function getPrizeKind({ rewards, multiplier }: RewardTier): string {
  if (!multiplier) return 'rewards.randomAmountOf';
  return rewards.length === 1 ? 'rewards.oneCoin' : 'rewards.oneRandomCoin';
}

/** How far the points are on the way from one level to the next, in percent. */
export function getProgress(points: number, reached?: RewardTier, next?: RewardTier): number {
  if (!next) return reached ? 100 : 0;
  const from = reached?.threshold ?? 0;
  return Math.min(100, Math.max(0, ((points - from) / (next.threshold - from)) * 100));
}
