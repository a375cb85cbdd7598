import { createTovraRSAA, optOut, requestOf, type TovraAnswer, withoutBanner } from '../core/requests/exchange.ts';
import { decisive } from '../core/requests/outcome.ts';
import type { FailureAction, Thunk } from '../core/requests/types.ts';
import { types } from '../core/tovraUser/types.ts';
import { type ApplicationFields, applicationOf } from './signup/application.ts';
import type { SwipeCardDetailsRecord, SwipeSignupParams, SwipeStatusRecord } from './types.ts';

export const getSwipeParams = () =>
  createTovraRSAA<TovraAnswer<SwipeSignupParams | undefined>>({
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
    types: requestOf(types, 'DO_LOCK_SWIPE_CARD', { failure: decisive }),
  });

export const doUnlockSwipeCard = () =>
  createTovraRSAA<TovraAnswer<{ locked?: boolean }>>({
    endpoint: '/api/swipe/unlock_card',
    method: 'POST',
    types: requestOf(types, 'DO_UNLOCK_SWIPE_CARD', { failure: decisive }),
  });

/** `code` proves the second factor; the withdrawal password is empty for an account without one. */
export const changeSwipePin = ({ code, password, pin }: { code: string; password: string; pin: string }) =>
  createTovraRSAA({
    endpoint: '/api/swipe/set_card_pin',
    method: 'POST',
    body: { code, password, pin },
    types: requestOf(types, 'CHANGE_SWIPE_PIN', { failure: decisive }),
  });

/** The exchange knows another CVV: its page asks to compare the card. */
export const isWrongCvv = ({ payload }: FailureAction) =>
  payload.name === 'ApiError' && /incorrect cvv/i.test(String(payload.response.error ?? ''));

/** With the CVV on its back, and the PIN that its owner has chosen. Whoever sends it tells of a refusal. */
export const activateSwipeCard = ({ cvv, pin }: { cvv: string; pin: string }) =>
  createTovraRSAA<TovraAnswer<SwipeStatusRecord>>({
    endpoint: '/api/swipe/activate',
    method: 'POST',
    body: { cvv, pin },
    types: requestOf(types, 'ACTIVATE_SWIPE_CARD', { failure: { ...decisive, ...optOut } }),
  });

/** Asks for the new number of a card whose old one ends. */
export const updateSwipeCardNumber = () =>
  createTovraRSAA<TovraAnswer<SwipeStatusRecord>>({
    endpoint: '/api/swipe/upgrade_to_new_card',
    method: 'POST',
    types: requestOf(types, 'UPDATE_SWIPE_CARD_NUM', { failure: { ...decisive, ...withoutBanner } }),
  });

export const doSwipeSignup = (form: ApplicationFields) =>
  createTovraRSAA({
    endpoint: '/api/swipe/signup',
    method: 'POST',
    body: applicationOf(form),
    types: requestOf(types, 'DO_SWIPE_SIGNUP', { failure: { ...decisive, ...withoutBanner } }),
  });

/** All that the card's page shows, after a change whose end nobody knows. */
export const refreshCard = (): Thunk => (dispatch) => {
  dispatch(getSwipeStatus());
  dispatch(getSwipeCardDetails());
  dispatch(getSwipeCardLockedStatus());
};
