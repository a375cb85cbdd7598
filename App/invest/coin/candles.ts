import type { MarketCandle } from '../markets/types.ts';

export interface LinePoint {
  /** In milliseconds. */
  time: number;
  price: number;
  volume: number;
}

/** In another currency. Without a rate there is nothing to show. */
export function denominateCandles(candles: readonly MarketCandle[], perUSD: number): readonly MarketCandle[] {
  if (perUSD === 1) return candles;
  if (Number.isNaN(perUSD)) return [];
  return candles.map((candle) => ({
    ...candle,
    open: candle.open * perUSD,
    high: candle.high * perUSD,
    low: candle.low * perUSD,
    close: candle.close * perUSD,
    volume: candle.volume * perUSD,
  }));
}

/** The end of the longer wick: the price that stands out most within a candle. */
function peakOf({ open, high, low, close }: MarketCandle): number {
  const [bottom, top] = open <= close ? [open, close] : [close, open];
  return high - top > bottom - low ? high : low;
}

/** Two points a candle, oldest first: how far it went, then, in its middle, where it ended. */
export const convetTovraCandlesToLine = (candles: readonly MarketCandle[], resolution: number): LinePoint[] =>
  candles.flatMap((candle, index) => {
    const { time, open, close, volume } = candle;
    return [
      { time, price: index ? peakOf(candle) : open, volume },
      { time: time + (resolution * 1000) / 2, price: close, volume },
    ];
  });

/** Since the first candle ended: as an amount, and as a part of the price then. */
export function getChange(price: number | undefined, candles: readonly MarketCandle[]) {
  const start = candles[0]?.close;
  if (price === undefined || !start) return {};
  return { change: price - start, ratio: price / start - 1 };
}
