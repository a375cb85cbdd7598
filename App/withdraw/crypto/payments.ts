import { createTovraRSAA, requestOf, withoutBanner } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import { requestTypes } from '../../core/requests/types.ts';
import { WalletMethod } from '../../wallet/enums.ts';

const types = requestTypes('tovraPay', 'SEND_EXTERNAL_PAYMENT');

/** Pays a merchant from the exchange wallet. `data` is all that the request for the payment says of it. */
export const sendExternalPayment = (payment: {
  address: string;
  /** Proves the second factor. */
  code: string;
  coin: string;
  data?: Record<string, unknown>;
  memo?: string;
  method?: WalletMethod;
  /** The withdrawal password of a user who has set one. */
  password?: string;
  quoteId?: string | number;
  reference?: unknown;
  size: number;
  sizeToAcceptQuote?: number;
  tag?: string;
}) =>
  createTovraRSAA({
    endpoint: '/api/tovrapay/external',
    method: 'POST',
    body: {
      address: payment.address,
      code: payment.code,
      coin: payment.coin,
      data: payment.data,
      memo: payment.memo,
      method: payment.method ?? WalletMethod.SOL,
      password: payment.password,
      quoteId: payment.quoteId,
      reference: payment.reference,
      size: payment.size,
      sizeToAcceptQuote: payment.sizeToAcceptQuote,
      tag: payment.tag,
    },
    types: requestOf(types, 'SEND_EXTERNAL_PAYMENT', { failure: { ...decisive, ...withoutBanner } }),
  });
