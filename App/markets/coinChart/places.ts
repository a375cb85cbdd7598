import type { Candle, PriceHistoryPoint } from '../candles/types.ts';

interface Places {
  /** Newest first. Empty places keep the candles clear of both sides, and stand for time before the coin was traded. */
  candles: (Candle | undefined)[];
  points: (PriceHistoryPoint | undefined)[];
  /** The coin is younger than the time frame. */
  isShort: boolean;
}

/** Spreads what there is over the `count` candles of a time frame. */
export function placeCandles(candles: Candle[], points: PriceHistoryPoint[], count: number): Places {
  if (!candles.length) return { candles: [], points: [], isShort: false };
  const missing = Math.max(0, count - candles.length);
  const empty = (length: number) => Array<undefined>(length).fill(undefined);
  return {
    candles: [undefined, ...candles, undefined, ...empty(missing)],
    points: [...points, ...empty(2 * missing)],
    isShort: missing > 0,
  };
}

/** For every place, when its candle opened or would have. */
export function placeTimes(candles: Candle[], count: number, candleSizeMinutes: number): number[] {
  const size = candleSizeMinutes * 60_000;
  const opened = candles.map(({ dateOpened }) => Date.parse(dateOpened));
  const [newest = 0, oldest = newest] = [opened[0], opened.at(-1)];
  return Array.from(
    { length: count },
    (_, place) => opened[place - 1] ?? (place ? oldest - (place - opened.length) * size : newest + size),
  );
}
