/*
 * Builds the exchange requests about earning: the user's setting, the rates and the total
 * payments. Each is tied to a name in `types`, under which the yield reducer stores the successful
 * answer.
 */
import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { type AccruedYieldRecord, types, type YieldRateTier } from './types.ts';

/**
 * `enabled` may be missing from the answer: the reducer then takes it as off.
 */
export const getUserYieldSettings = () =>
  createTovraRSAA<TovraAnswer<{ enabled?: boolean }>>({
    endpoint: '/api/vellarin/interest/settings',
    types: requestOf(types, 'GET_USER_YIELD_SETTINGS'),
  });

/** Lets the user's balances earn, or stop. */
export const updateUserYieldSettings = (enabled: boolean) =>
  createTovraRSAA<TovraAnswer<{ enabled?: boolean }>>({
    endpoint: '/api/vellarin/interest/settings',
    method: 'POST',
    body: { enabled },
    types: requestOf(types, 'UPDATE_USER_YIELD_SETTINGS'),
  });

export const getYieldRates = () =>
  createTovraRSAA<TovraAnswer<YieldRateTier[]>>({
    endpoint: '/api/vellarin/interest/rates',
    types: requestOf(types, 'GET_YIELD_RATES'),
  });

/**
 * The reducer keys this list by `coin`, so later lookups go by coin and not by position.
 */
export const getTotalYieldPayments = () =>
  createTovraRSAA<TovraAnswer<AccruedYieldRecord[]>>({
    endpoint: '/api/vellarin/interest/payments/total',
    types: requestOf(types, 'GET_YIELD_PAYMENTS_TOTAL'),
  });
