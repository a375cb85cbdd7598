import type { Candle, PriceHistoryPoint } from '../candles/types.ts';
import { createSeries, type LiveEntry, type LiveSeries, newestX } from '../chart/liveSeries.ts';

/** Both newest first, with two points a candle: its close, then its opening. */
export interface History {
  candles: Candle[];
  points: PriceHistoryPoint[];
}

const candleEntry = (candle: Candle): LiveEntry => ({
  time: Date.parse(candle.dateOpened),
  open: candle.open,
  high: candle.high,
  low: candle.low,
  close: candle.close,
  volume: candle.coinVolume,
});

/** The line has no wicks: its heights are those of its two points. */
function lineEntry(candle: Candle, index: number, points: PriceHistoryPoint[]): LiveEntry {
  const close = points[2 * index]?.price ?? candle.close;
  const open = points[2 * index + 1]?.price ?? candle.open;
  return { ...candleEntry(candle), open, close, high: Math.max(open, close), low: Math.min(open, close) };
}

export const entryAt = ({ candles, points }: History, index: number, isLine: boolean): LiveEntry | undefined => {
  const candle = candles[index];
  return candle && (isLine ? lineEntry(candle, index, points) : candleEntry(candle));
};

export interface Drawn {
  history: History;
  series: LiveSeries;
  /** Raised when nothing of what is drawn can stay. */
  revision: number;
}

const write = (history: History, isLine: boolean, x?: number, like?: LiveSeries) => {
  const entries = history.candles.map((_, index) => entryAt(history, index, isLine) as LiveEntry);
  return createSeries(entries.reverse(), x, like);
};

export const drawHistory = (history: History, isLine: boolean): Drawn => ({
  history,
  series: write(history, isLine),
  revision: 0,
});

/**
 * What to draw after the store has news. The series stays the same while only the newest candle changes: the chart moves
 * that one by itself. Newer and older candles join the drawn ones in their places.
 */
export function redraw(drawn: Drawn, history: History, isLine: boolean): Drawn {
  const { candles } = drawn.history;
  const newest = candles[0]?.dateOpened;
  const added = history.candles.findIndex(({ dateOpened }) => dateOpened === newest);
  if (added === 0 && candles.length === history.candles.length) return { ...drawn, history };
  if (added < 0) return { history, series: write(history, isLine), revision: drawn.revision + 1 };
  const x = newestX(drawn.series) + added;
  return { history, series: write(history, isLine, x, drawn.series), revision: drawn.revision };
}

/** Whether the line goes up over its first screen; a shorter history counts as falling. */
export const isRising = (candles: Candle[], count: number) => {
  const oldest = candles[count - 1];
  return oldest !== undefined && (candles[0]?.close ?? 0) >= oldest.open;
};
