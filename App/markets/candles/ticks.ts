import { normalizeIsoDate } from '../../core/dates.ts';
import type { PriceTick } from '../feed/types.ts';
import { derivePriceHistoryFromCandles } from './history.ts';
import type { Candle, PriceHistoryPoint } from './types.ts';

export interface Series {
  /** Newest first. */
  candles: Candle[];
  /** Two points a candle, newest first. */
  points: PriceHistoryPoint[];
}

const MINUTE = 60_000;
/** A longer gap comes from a wrong clock or a chart left open for days: the next page request mends that. */
const MAX_NEW_CANDLES = 5000;

const iso = (time: number) => new Date(time).toISOString();

/** A live trade grows the newest candle, or opens new ones behind it. The same series when it changes nothing. */
export function applyTick(series: Series, candleSizeMinutes: number, { price, quantity, time }: PriceTick): Series {
  const newest = series.candles[0];
  if (!newest) return series;
  const traded = normalizeIsoDate(time);
  const at = Date.parse(traded);
  const closed = Date.parse(newest.dateClosed);
  if (at > closed) return openCandles(series, newest, candleSizeMinutes, { price, quantity, traded, at });
  if (!(at >= Date.parse(newest.dateOpened))) return series;

  const last = newest._dateUpdatedBurps;
  const isLatest = !last || Date.parse(last) < at;
  const grown: Candle = {
    ...newest,
    coinVolume: newest.coinVolume + quantity,
    high: Math.max(newest.high, price),
    low: Math.min(newest.low, price),
    ...(isLatest ? { close: price, _dateUpdatedBurps: traded } : undefined),
  };
  return {
    candles: [grown, ...series.candles.slice(1)],
    points: [...derivePriceHistoryFromCandles([grown], 'DESC'), ...series.points.slice(2)],
  };
}

function openCandles(
  series: Series,
  newest: Candle,
  candleSizeMinutes: number,
  { price, quantity, traded, at }: { price: number; quantity: number; traded: string; at: number },
): Series {
  const size = candleSizeMinutes * MINUTE;
  const closed = Date.parse(newest.dateClosed);
  const count = Math.ceil((at - closed) / size);
  if (!(count <= MAX_NEW_CANDLES)) return series;

  const { exchangeSlug, coinSymbol, baseCoinSymbol, close } = newest;
  const added = Array.from({ length: count }, (_, index): Candle => {
    // Newest first: the trade's own candle, then flat ones at the old close.
    const opened = closed + (count - 1 - index) * size;
    const level = index === 0 ? price : close;
    return {
      exchangeSlug,
      coinSymbol,
      baseCoinSymbol,
      dateOpened: iso(opened),
      dateClosed: iso(opened + size),
      open: level,
      high: level,
      low: level,
      close: level,
      coinVolume: index === 0 ? quantity : 0,
      tradeCount: 0,
      ...(index === 0 ? { _dateUpdatedBurps: traded } : undefined),
    };
  });
  return {
    candles: [...added, ...series.candles],
    points: [...derivePriceHistoryFromCandles(added, 'DESC'), ...series.points],
  };
}
