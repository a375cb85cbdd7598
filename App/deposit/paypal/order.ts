/** What an amount can do wrong. Other problems are told in the words of the exchange. */
export const PayPalError = { EXCEEDS_LIMIT: 'EXCEEDS_LIMIT', MIN_REQUIREMENT: 'MIN_REQUIREMENT' } as const;
export type PayPalError = (typeof PayPalError)[keyof typeof PayPalError];

export const minimum = 1;

/** `limit` is that of a day. How much of it is left, the exchange judges, and all of it while it is not known. */
export function findPayPalError(amount: number, limit = Number.POSITIVE_INFINITY): PayPalError | undefined {
  if (!(amount >= minimum)) return PayPalError.MIN_REQUIREMENT;
  return amount > limit ? PayPalError.EXCEEDS_LIMIT : undefined;
}

export interface PayPalFees {
  feeRate?: number;
  coinInfo?: Record<string, { fixed_fee: number } | undefined>;
}

/** Rounded up to whole cents, and never more than the amount. Nothing while PayPal's conditions are unknown. */
export function estimateFee(amount: number, fiat: string, { feeRate, coinInfo }: PayPalFees): number | undefined {
  const fixed = coinInfo?.[fiat]?.fixed_fee;
  if (!feeRate || fixed === undefined || !(amount > 0)) return undefined;
  const fee = Math.min(amount, feeRate * amount + fixed);
  // 0.02 times 10 and 0.1 are a little more than 0.3.
  return Math.ceil(Number((100 * fee).toFixed(6))) / 100;
}

/**
 * What it means that PayPal's page goes there. It is over on any page of the exchange; the payment was approved when it
 * brings both along. Pages of PayPal name the exchange in their query, too.
 */
export function findPayPalEnd(address: string): 'approved' | 'failed' | undefined {
  const [page = '', ...query] = address.split('?');
  if (!page.includes('tovra')) return undefined;
  const given = new URLSearchParams(query.join('?'));
  return given.get('token') && given.get('PayerID') ? 'approved' : 'failed';
}
