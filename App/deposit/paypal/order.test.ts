import { expect, test } from 'vitest';
import { estimateFee, findPayPalEnd, findPayPalError } from './order.ts';

test.each([
  [Number.NaN, 500, 'MIN_REQUIREMENT'],
  [0.99, 500, 'MIN_REQUIREMENT'],
  [500, 500, undefined],
  [501, 500, 'EXCEEDS_LIMIT'],
  [1, undefined, undefined],
])('%d with a limit of %s: %s', (amount, limit, error) => expect(findPayPalError(amount, limit)).toBe(error));

const fees = { feeRate: 0.05, coinInfo: { USD: { fixed_fee: 0.5 } } };
test.each([
  [20, 'USD', fees, 1.5],
  [20.1, 'USD', fees, 1.51],
  [10, 'USD', { feeRate: 0.02, coinInfo: { USD: { fixed_fee: 0.1 } } }, 0.3],
  [0.4, 'USD', fees, 0.4],
  [20, 'EUR', fees, undefined],
  [20, 'USD', {}, undefined],
  [Number.NaN, 'USD', fees, undefined],
])('%d %s costs %j: %s', (amount, fiat, known, fee) => {
  const estimated = estimateFee(amount, fiat, known);
  if (fee === undefined) expect(estimated).toBeUndefined();
  else expect(estimated).toBeCloseTo(fee, 10);
});

test.each([
  ['https://tovra.example/paypal?token=1&PayerID=2', 'approved'],
  ['https://tovra.example/paypal?token=1', 'failed'],
  ['https://tovra.example/paypal', 'failed'],
  ['https://paypal.example/approve?token=1&PayerID=2', undefined],
  ['https://paypal.example/signin?return=https://tovra.example/paypal', undefined],
])('%s means %s', (address, end) => expect(findPayPalEnd(address)).toBe(end));
