import { createTovraRSAA, optOut, requestOf, type TovraAnswer } from '../core/requests/exchange.ts';
import { types } from '../core/tovraUser/types.ts';
import type { SwipeCardDetailsRecord, SwipeStatusRecord } from './types.ts';

export const getSwipeParams = () =>
  createTovraRSAA<TovraAnswer<Record<string, unknown>>>({
    endpoint: '/api/swipe/signup/params',
    types: requestOf(types, 'GET_SWIPE_PARAMS', { failure: optOut }),
  });

export const getSwipeStatus = () =>
  createTovraRSAA<TovraAnswer<SwipeStatusRecord>>({
    endpoint: '/api/swipe/status',
    types: requestOf(types, 'GET_SWIPE_STATUS'),
  });

export const getSwipeCardDetails = () =>
  createTovraRSAA<TovraAnswer<SwipeCardDetailsRecord>>({
    endpoint: '/api/swipe/show_number',
    method: 'POST',
    types: requestOf(types, 'GET_SWIPE_CARD_DETAILS'),
  });

export const getSwipeCardLockedStatus = () =>
  createTovraRSAA<TovraAnswer<boolean>>({
    endpoint: '/api/swipe/locked',
    types: requestOf(types, 'GET_SWIPE_CARD_LOCKED_STATUS'),
  });

export const doLockSwipeCard = () =>
  createTovraRSAA<TovraAnswer<{ locked?: boolean }>>({
    endpoint: '/api/swipe/lock_card',
    method: 'POST',
    types: requestOf(types, 'DO_LOCK_SWIPE_CARD'),
  });

export const doUnlockSwipeCard = () =>
  createTovraRSAA<TovraAnswer<{ locked?: boolean }>>({
    endpoint: '/api/swipe/unlock_card',
    method: 'POST',
    types: requestOf(types, 'DO_UNLOCK_SWIPE_CARD'),
  });

/** `code` proves the second factor. */
export const changeSwipePin = ({ code, password, pin }: { code: string; password: string; pin: string }) =>
  createTovraRSAA({
    endpoint: '/api/swipe/set_card_pin',
    method: 'POST',
    body: { code, password, pin },
    types: requestOf(types, 'CHANGE_SWIPE_PIN'),
  });
