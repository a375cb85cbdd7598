/*
 * Joins the request types for redeeming a code with the plain type that stores one.
 */
import { requestTypes } from '../requests/types.ts';

export const STATE_KEY = 'promo';

export const types = {
  ...requestTypes(STATE_KEY, 'REDEEM_PROMO'),
  UPDATE_PROMO_CODE: 'promo/UPDATE_PROMO_CODE',
} as const;
