import { PORTFOLIO_USD_DUST_THRESHOLD } from '../../invest/portfolioValue.ts';
import type { PortfolioSnapshot } from '../wallets/records.ts';

/** What the chart draws: the newest value is the live one. */
export const withLiveTotal = (snapshots: readonly PortfolioSnapshot[], total: number): readonly PortfolioSnapshot[] =>
  snapshots.length ? [{ usdValue: total }, ...snapshots.slice(1)] : snapshots;

/** Dust counts as nothing, and so does a debt. */
const counted = (value: number) => (value < PORTFOLIO_USD_DUST_THRESHOLD ? 0 : value);

/** From the oldest value to the newest: in dollars, and as a part of the oldest. Unknown without values. */
export function getValueChange(values: readonly PortfolioSnapshot[]): { change?: number; relative?: number } {
  const [newest, oldest] = [values[0], values.at(-1)];
  if (!newest || !oldest) return {};
  const before = counted(oldest.usdValue);
  const change = counted(newest.usdValue) - before;
  return { change, relative: change / before };
}
