import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { type RewardTier, types } from './types.ts';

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
