import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import { types } from '../wallets/types.ts';

export const getPayPalEnabled = () =>
  createTovraRSAA<TovraAnswer<boolean>>({
    endpoint: '/api/paypal/enabled',
    types: requestOf(types, 'GET_PAYPAL_ENABLED'),
  });

export const getSupportedPayPalCurrencies = () =>
  createTovraRSAA<TovraAnswer<string[]>>({
    endpoint: '/api/paypal/supported_fiat',
    types: requestOf(types, 'PAYPAL_SUPPORTED_CURRENCIES'),
  });

export const getPayPalFeeParams = () =>
  createTovraRSAA<TovraAnswer<{ coinInfo: Record<string, { fixed_fee: number } | undefined>; feeRate: number }>>({
    endpoint: '/api/paypal/coin_info',
    types: requestOf(types, 'PAYPAL_FEE_PARAMS'),
  });

/** Of a day. */
export interface PayPalLimits {
  limit: number;
  remaining: number;
  exhausted?: number;
}

export const getPayPalLimits = () =>
  createTovraRSAA<TovraAnswer<PayPalLimits>>({
    endpoint: '/api/paypal/limits',
    types: requestOf(types, 'PAYPAL_LIMITS'),
  });

/** The link whose `rel` is "approve" leads to the page where the user agrees. Nothing is paid before that. */
export const createPayPalOrder = ({ coin, size }: { coin: string; size: number }) =>
  createTovraRSAA<TovraAnswer<{ id: string; links: { rel: string; href: string }[] }>>({
    endpoint: '/api/paypal/create_order',
    method: 'POST',
    body: { coin, size },
    types: requestOf(types, 'CREATE_PAYPAL_ORDER'),
  });

/** Takes the money of an order that the user has approved. A success with a `failureReason` is a refusal. */
export const registerPayPalOrder = ({ orderID, coin, size }: { orderID: string; coin: string; size: number }) =>
  createTovraRSAA<TovraAnswer<{ failureReason?: string } | null>>({
    endpoint: '/api/paypal/register',
    method: 'POST',
    body: { orderID, coin, size },
    types: requestOf(types, 'REGISTER_PAYPAL_ORDER', { failure: decisive }),
  });
