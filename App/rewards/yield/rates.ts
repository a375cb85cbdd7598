import type { YieldRateTier } from './types.ts';

/** 0.07 * 100 is not quite 7, and what is cut off then would take a whole tenth along. */
const tidy = (value: number) => Number(value.toPrecision(9));

/** The best that balances can earn in a year, in percent. */
export const getHighestRate = (tiers: YieldRateTier[]) =>
  tiers.length ? tidy(100 * Math.max(0, ...tiers.map(({ rate }) => rate))) : undefined;

/** What balances of this value earn in a year, in percent: cut off after one digit, so that nobody is promised more. */
export function getBlendedRate(tiers: YieldRateTier[], value: number): number {
  if (!(value > 0)) return 0;
  const earned = tiers
    .filter(({ lowerBound }) => value >= lowerBound)
    .reduce(
      (sum, { lowerBound, upperBound, rate }) => sum + (Math.min(value, upperBound || value) - lowerBound) * rate,
      0,
    );
  return Math.floor(tidy((earned / value) * 1000)) / 10;
}
