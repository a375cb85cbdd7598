/*
 * Builds the requests about referral codes: two concern who invited the user, three the codes that
 * the user gives to friends. The functions return actions for the caller to dispatch, and the
 * order of steps is kept by thunks such as `changeCustomCode`.
 */
import { createTovraRSAA, optOut, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { pathOf } from '../../core/requests/path.ts';
import { type CustomReferralCode, type TovraUserRecord, types } from '../../core/tovraUser/types.ts';

export const getCanChangeReferrer = () =>
  createTovraRSAA<TovraAnswer<boolean>>({
    endpoint: '/api/user/can_change_referrer',
    types: requestOf(types, 'GET_CAN_CHANGE_REFERRER', { failure: optOut }),
  });

/** Send it by `enterReferralCode`. */
export const updateReferralCode = (referralCode: string) =>
  createTovraRSAA<TovraAnswer<TovraUserRecord>>({
    endpoint: '/api/user/referral_code',
    method: 'POST',
    body: { referralCode },
    types: requestOf(types, 'UPDATE_REFERRAL_CODE', { failure: optOut }),
  });

/**
 * The answer is a list, as a new code and the former one can exist side by side during a change.
 */
export const getCustomReferralCodes = () =>
  createTovraRSAA<TovraAnswer<CustomReferralCode[]>>({
    endpoint: '/api/custom_referral_codes',
    types: requestOf(types, 'GET_CUSTOM_REFERRAL_CODES'),
  });

/**
 * Does not remove the former code; `changeCustomCode` deletes that afterwards.
 */
export const updateCustomReferralCode = (code: string) =>
  createTovraRSAA({
    endpoint: '/api/custom_referral_codes',
    method: 'POST',
    body: { code },
    types: requestOf(types, 'UPDATE_CUSTOM_REFERRAL_CODE'),
  });

/**
 * `id` travels with the success action too.
 */
export const deleteCustomReferralCode = (id: string | number) =>
  createTovraRSAA({
    endpoint: pathOf`/api/custom_referral_codes/${id}`,
    method: 'DELETE',
    types: requestOf(types, 'DELETE_CUSTOM_REFERRAL_CODE', { success: { id } }),
  });
