/*
 * Gives the parser one recipient with changing queries, and expects either a complete request or
 * undefined. Mints are looked up in a small map with one known token.
 */
import { expect, test } from 'vitest';
import { type PaymentRequest, readPaymentRequest } from './paymentRequest.ts';

const shop = '7Np41oeYqPefeNQEHSv1UDhYrehxin3NStELsSKCT4K2';
const coinsByMint = { dollarMint: 'USDC' };
const payment = (changes: Partial<PaymentRequest>) => ({
  assetSymbol: 'SOL',
  size: '1.5',
  destinationAddress: shop,
  data: {},
  ...changes,
});

// An empty `spl-token` counts as none and gives SOL, while `constructor` must not be found by way
// of the object's prototype. A repeated `reference` stays a list, but a repeated `amount` or
// `spl-token` refuses the whole code.
test.each<[string, PaymentRequest | undefined]>([
  ['?amount=1.5', payment({})],
  ['?amount=.5&spl-token=', payment({ size: '.5' })],
  [
    '?amount=20&spl-token=dollarMint&label=M%26T+Coffee&reference=a&reference=b',
    payment({ assetSymbol: 'USDC', size: '20', data: { label: 'M&T Coffee', reference: ['a', 'b'] } }),
  ],
  ['?amount=20&spl-token=unknown', undefined],
  ['?amount=20&spl-token=constructor', undefined],
  ['?amount=20&spl-token=dollarMint&spl-token=dollarMint', undefined],
  ['', undefined],
  ['?amount=', undefined],
  ['?amount=0.00', undefined],
  ['?amount=-1', undefined],
  ['?amount=1,5', undefined],
  ['?amount=1e3', undefined],
  ['?amount=1&amount=100', undefined],
])('the code "solana:...%s"', (query, expected) => {
  expect(readPaymentRequest(`solana:${shop}${query}`, coinsByMint)).toEqual(expected);
});
