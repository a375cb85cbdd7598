import { normalizeIsoDate } from '../../core/dates.ts';
import type { Candle, PriceHistoryPoint } from './types.ts';

export type CandleOrder = 'DESC' | 'ASC';

/** The end of the wick that sticks out farther from the body. */
function wickEnd({ open, close, high, low }: Candle) {
  const top = Math.max(open, close);
  const bottom = Math.min(open, close);
  return Math.abs(high - top) > Math.abs(low - bottom) ? high : low;
}

/** Adds a candle's two points: one at its opening, one in its middle with its close. */
export const reduceCandleToPriceHistoryDataPoint =
  (order: CandleOrder) =>
  (points: PriceHistoryPoint[], candle: Candle, index: number, candles: Candle[]): PriceHistoryPoint[] => {
    const opened = normalizeIsoDate(candle.dateOpened);
    const middle = (Date.parse(opened) + Date.parse(normalizeIsoDate(candle.dateClosed))) / 2;
    const isOldest = index === (order === 'DESC' ? candles.length - 1 : 0);
    const opening = { date: opened, price: isOldest ? candle.open : wickEnd(candle), volume: candle.coinVolume };
    const closing = { date: new Date(middle).toISOString(), price: candle.close, volume: candle.coinVolume };
    points.push(...(order === 'DESC' ? [closing, opening] : [opening, closing]));
    return points;
  };

/** The line that is drawn in place of candles: two points each, in the order of the candles. */
export const derivePriceHistoryFromCandles = (candles: Candle[], order: CandleOrder): PriceHistoryPoint[] =>
  candles.reduce(reduceCandleToPriceHistoryDataPoint(order), []);
