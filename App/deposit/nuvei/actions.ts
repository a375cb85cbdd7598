import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { type BillingAddress, type NuveiEurLimits, types } from './types.ts';

export const getEurLimits = () =>
  createTovraRSAA<TovraAnswer<NuveiEurLimits>>({
    endpoint: '/api/nuvei/get_eur_deposit_limits',
    types: requestOf(types, 'EUR_LIMITS'),
  });

/** Only whether it fails is read: a success may come without content. */
export const verifyIban = (iban: string) =>
  createTovraRSAA({
    endpoint: '/api/nuvei/verify_iban',
    query: { iban },
    isWrapped: false,
    types: requestOf(types, 'VERIFY_IBAN'),
  });

/** Begins a payment. `size` is what the user pays, `sizeToCredit` what he gets; the bank lies in `country`. */
export const getSessionToken = (size: number, sizeToCredit: number, coin: string, country: string) =>
  createTovraRSAA<TovraAnswer<{ sessionToken?: string; billingAddress?: BillingAddress } | null>>({
    endpoint: '/api/nuvei/get_session_token',
    method: 'POST',
    query: { size, sizeToCredit, coin, country },
    types: requestOf(types, 'GET_SESSION_TOKEN'),
  });
