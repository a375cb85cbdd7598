import { createTovraRSAA, optOut, requestOf, type TovraAnswer, withoutBanner } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import type { RequestAction } from '../../core/requests/types.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import type { WalletTransaction } from '../../wallet/wallets/records.ts';
import { type RewardPrize, type RewardTier, types, VL_POINTS_ID } from './types.ts';

/** Whoever is signed out, or on the tracker alone, is not told to sign in again: they asked for nothing of their own. */
const failure = (_request: RequestAction, state: RootState) =>
  selectIsUserTovraAuthenticated(state) ? undefined : optOut;

/** Spends the points of a level, named by its number. Its page looks at the points before it tells of a refusal. */
export const claimReward = (tier: number) =>
  createTovraRSAA<TovraAnswer<RewardPrize>>({
    endpoint: '/api/vellarin/rewards',
    method: 'POST',
    body: { tier },
    types: requestOf(types, 'CLAIM_REWARD', { failure: { ...decisive, ...withoutBanner } }),
  });

export const getVellarinPoints = () =>
  createTovraRSAA<TovraAnswer<number>>({
    endpoint: '/api/vellarin/points',
    types: requestOf(types, 'GET_REWARD_POINTS', { failure }),
  });

export const getRewardTiers = () =>
  createTovraRSAA<TovraAnswer<RewardTier[]>>({
    endpoint: '/api/vellarin/point_tiers',
    types: requestOf(types, 'GET_REWARD_TIERS', { failure }),
  });

/** How points came and went. `endTime` is in seconds; without it, the newest. Ask by `loadRewardHistory`. */
export const getRewardHistory = (endTime?: number, limit = 50) =>
  createTovraRSAA<TovraAnswer<WalletTransaction[]>>({
    endpoint: '/api/wallet/transactions',
    query: { coin: VL_POINTS_ID, end_time: endTime, limit },
    types: requestOf(types, 'GET_REWARD_HISTORY', { success: { endTime } }),
  });
