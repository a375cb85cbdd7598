import type { NuveiEurLimits } from './types.ts';

const toCents = (amount: number) => Math.round(amount * 100) / 100;

/** Small deposits cost something: less than 100 dollars' worth, 26 cents' worth. In a currency with this price. */
export const smallDeposits = (priceInUSD: number) => ({
  below: toCents(100 / (priceInUSD || 1)),
  fee: toCents(0.26 / (priceInUSD || 1)),
});

/** What the user pays, so that the amount arrives. */
export function addFee(amount: number, priceInUSD: number) {
  const { below, fee } = smallDeposits(priceInUSD);
  return amount < below ? toCents(amount + fee) : amount;
}

/** The most that can be deposited now; nothing while the limits are unknown. */
export const findMaximum = (limits: NuveiEurLimits | null) =>
  limits
    ? Math.max(0, toCents(Math.min(limits.pastDayLimit - limits.pastDay, limits.pastMonthLimit - limits.pastMonth)))
    : undefined;
