import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import type { WalletTransaction } from '../../wallet/wallets/records.ts';
import { type RewardPrize, type RewardTier, types, VL_POINTS_ID } from './types.ts';

/** Spends the points of a level, named by its number. */
export const claimReward = (tier: number) =>
  createTovraRSAA<TovraAnswer<RewardPrize>>({
    endpoint: '/api/vellarin/rewards',
    method: 'POST',
    body: { tier },
    types: requestOf(types, 'CLAIM_REWARD', { failure: decisive }),
  });

export const getVellarinPoints = () =>
  createTovraRSAA<TovraAnswer<number>>({
    endpoint: '/api/vellarin/points',
    types: requestOf(types, 'GET_REWARD_POINTS'),
  });

export const getRewardTiers = () =>
  createTovraRSAA<TovraAnswer<RewardTier[]>>({
    endpoint: '/api/vellarin/point_tiers',
    types: requestOf(types, 'GET_REWARD_TIERS'),
  });

/** How points came and went. `endTime` is in seconds; without it, the newest. Ask by `loadRewardHistory`. */
export const getRewardHistory = (endTime?: number, limit = 50) =>
  createTovraRSAA<TovraAnswer<WalletTransaction[]>>({
    endpoint: '/api/wallet/transactions',
    query: { coin: VL_POINTS_ID, end_time: endTime, limit },
    types: requestOf(types, 'GET_REWARD_HISTORY', { success: { endTime } }),
  });
