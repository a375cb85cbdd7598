import { lookUp } from '../../core/data.ts';

/** The least that is sent, in US dollars. */
const minimums: Record<string, number | undefined> = { ETH: 4, BTC: 2 };

/** [whether an amount is worth sending, the least in units of the asset]. An asset without a value cannot be sent. */
export function checkMinimum(assetSymbol: string, amount: number, price: number | undefined): [boolean, number] {
  if (!price) return [false, 0];
  const least = lookUp(minimums, assetSymbol) ?? 0.5;
  return [price * amount >= least, least / price];
}

/** What is shown of a limit must pass when it is typed: a maximum ends below the limit, a minimum above it. */
export function roundLimit(told: number | string, towards: 'min' | 'max', decimals: number): number {
  // The exchange may write an amount as a text.
  const limit = Number(told);
  // Of large amounts the sums below would lose the end.
  if (Number(limit.toFixed(decimals)) === limit) return limit;
  const scale = 10 ** decimals;
  const scaled = limit * scale;
  const nearest = Math.round(scaled);
  // 0.29 times 100 is a little less than 29.
  const isWhole = Math.abs(scaled - nearest) < 1e-6;
  return (isWhole ? nearest : towards === 'min' ? Math.ceil(scaled) : Math.floor(scaled)) / scale;
}
