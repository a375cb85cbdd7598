import { createTovraRSAA, optOut, requestOf, type TovraAnswer } from '../requests/exchange.ts';
import { decisive } from '../requests/outcome.ts';
import { pathOf } from '../requests/path.ts';
import { types } from './types.ts';

export const updatePromoCode = (code: string) => ({
  type: types.UPDATE_PROMO_CODE,
  payload: { code, timestamp: Date.now() },
});

export interface RedeemedPromo {
  promo?: { type: 'nft-drop' | 'crypto' | (string & {}); name?: string };
  redeemed?: { coin?: string };
}

/** The caller knows the texts with which the exchange refuses a code, and words its own. */
export const redeemPromoCode = (code: string) =>
  createTovraRSAA<TovraAnswer<RedeemedPromo>>({
    endpoint: pathOf`/api/promos/${code.toLowerCase()}`,
    method: 'POST',
    types: requestOf(types, 'REDEEM_PROMO', { failure: { ...optOut, ...decisive } }),
  });
