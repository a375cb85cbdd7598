import { normalizeIsoDate } from '../../core/dates.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import type { PriceMap } from '../../markets/prices/types.ts';
import type { Portfolio, ValuePoint } from './types.ts';

export interface ValueHistory {
  /** What was held at each date. */
  positions?: Record<string, { coinId: string; quantity: number }[]> | null;
  prices?: Record<string, { prices?: PriceMap }> | null;
}

export const getSeriesKey = (timeFrame: string, currencyId: string) => `${timeFrame}-${currencyId}`;

/** One series per currency of the portfolio, newest first, by series key. Nothing for an answer without figures. */
export function getValueSeries(
  { positions, prices }: ValueHistory,
  { defaultFiatCoin, defaultBaseCoins }: Pick<Portfolio, 'defaultFiatCoin' | 'defaultBaseCoins'>,
  timeFrame: string,
): Record<string, ValuePoint[]> | undefined {
  if (!positions || !prices || !Object.keys(positions).length || !Object.keys(prices).length) return undefined;
  // The newest date is left out: the live total is drawn in its place.
  const dates = Object.keys(positions).sort().reverse().slice(1);
  const currencies = [defaultFiatCoin, ...(defaultBaseCoins ?? [])].flatMap((coin) => (coin ? [coin.id] : []));

  const valueAt = (date: string, currencyId: string) =>
    (positions[date] ?? []).reduce((sum, { coinId, quantity }) => {
      const price =
        coinId === currencyId ? 1 : prices[date]?.prices?.[getCoinPairId({ coinId, baseCoinId: currencyId })];
      return sum + quantity * (price || 0);
    }, 0);

  return Object.fromEntries(
    currencies.map((id) => [
      getSeriesKey(timeFrame, id),
      dates.map((date) => ({ date: normalizeIsoDate(date), value: valueAt(date, id) })),
    ]),
  );
}
