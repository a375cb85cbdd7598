import { subtract } from '../../ui/price/subtract.ts';
import type { Position, ProfitAndLoss } from '../coinWatches/types.ts';

interface Prices {
  /** Of the coin, in the display coin. */
  price?: number;
  /** Of the display coin, in the exchange currency. */
  displayRate?: number;
}

/**
 * What the portfolio holds of a coin, in the display coin. Costs, proceeds and fees are the server's own sums; amounts
 * in other coins are converted at today's rates. Whatever cannot be worked out is not a number.
 */
export function getOverviewFigures(
  { quantity = 0, netCostExchangeCurrency = 0, netProceedsExchangeCurrency = 0, profitsAndLosses }: Partial<Position>,
  displayCoinId: string | undefined,
  { price = Number.NaN, displayRate = Number.NaN }: Prices,
) {
  const marketValue = price * quantity;
  const [only, ...others] = profitsAndLosses ?? [];
  // All trades in the display coin need no conversion. Their fees have a sum of their own; the totals have none.
  const isExact = only?.coin && others.length === 0 && only.coin.id === displayCoinId;
  const cost = isExact ? only.netCost + (only.fees || 0) : netCostExchangeCurrency / displayRate;
  const proceeds = isExact ? only.netProceeds : netProceedsExchangeCurrency / displayRate;
  const netCost = subtract(cost, proceeds);
  return {
    marketValue,
    netCost,
    averageNetCost: quantity > 0 ? netCost / quantity : Number.NaN,
    /** All that was paid, and what it has become: what is held now with what sales brought. */
    cost,
    outcome: proceeds + marketValue,
  };
}

/** One trading pair, in its counter coin. */
export function getPairFigures(
  { quantity, netCost, netProceeds, fees }: Pick<ProfitAndLoss, 'quantity' | 'netCost' | 'netProceeds' | 'fees'>,
  price = Number.NaN,
) {
  return {
    netCost: subtract(netCost + (fees || 0), netProceeds),
    /** Without fees, as this list has always counted. */
    cost: netCost,
    outcome: quantity * price + netProceeds,
  };
}

/** Up to a million, a sum stands to the cent, to be held against a tax return. The digits of a price reach no further. */
export const isLong = (amount: number) => Math.abs(amount) >= 1_000_000;
