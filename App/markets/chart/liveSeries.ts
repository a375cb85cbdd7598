// The drawing of a chart that is moved and zoomed. Paths are written once, in units of their own, and a matrix puts them
// on the screen. Every entry keeps its x for good, so what comes before or after it moves nothing.

export interface LiveEntry {
  time: number;
  open: number;
  high: number;
  low: number;
  close: number;
  volume: number;
}

export interface LiveSeries {
  /** The x of the oldest entry; the others follow at 1 each. */
  start: number;
  times: number[];
  opens: number[];
  highs: number[];
  lows: number[];
  closes: number[];
  volumes: number[];
  /** Heights are told as parts of these: a satoshi and a billion keep all their digits. */
  priceUnit: number;
  volumeUnit: number;
}

/** The entry that still changes. */
export interface NewestEntry extends LiveEntry {
  x: number;
  /** Close of the entry before it, where the line comes from. */
  before: number;
}

/** Oldest first. */
export function createSeries(entries: readonly LiveEntry[], newestX = 0, like?: LiveSeries): LiveSeries {
  return {
    start: newestX - entries.length + 1,
    times: entries.map(({ time }) => time),
    opens: entries.map(({ open }) => open),
    highs: entries.map(({ high }) => high),
    lows: entries.map(({ low }) => low),
    closes: entries.map(({ close }) => close),
    volumes: entries.map(({ volume }) => volume),
    priceUnit: like?.priceUnit ?? (entries.at(-1)?.close || 1),
    volumeUnit: like?.volumeUnit ?? (Math.max(...entries.map(({ volume }) => volume)) || 1),
  };
}

export const newestX = ({ start, closes }: LiveSeries) => {
  'worklet';
  return start + closes.length - 1;
};

export const newestOf = (series: LiveSeries): NewestEntry => {
  const at = series.closes.length - 1;
  const [close = 0, open = close] = [series.closes[at], series.opens[at]];
  return {
    x: newestX(series),
    time: series.times[at] ?? 0,
    open,
    high: series.highs[at] ?? close,
    low: series.lows[at] ?? close,
    close,
    volume: series.volumes[at] ?? 0,
    before: series.closes[at - 1] ?? open,
  };
};

export interface Extent {
  low: number;
  high: number;
  volume: number;
}

/** What the entries between two places reach. */
export function extentOf(series: LiveSeries, newest: NewestEntry, from: number, to: number): Extent {
  'worklet';
  const { start, lows, highs, volumes } = series;
  let low = Number.POSITIVE_INFINITY;
  let high = Number.NEGATIVE_INFINITY;
  let volume = 0;
  const take = (entryLow: number, entryHigh: number, entryVolume: number) => {
    low = Math.min(low, entryLow);
    high = Math.max(high, entryHigh);
    volume = Math.max(volume, entryVolume);
  };
  const end = Math.min(Math.floor(to), newest.x - 1) - start;
  for (let at = Math.max(0, Math.ceil(from) - start); at <= end; at += 1)
    take(lows[at] as number, highs[at] as number, volumes[at] as number);
  if (newest.x >= from && newest.x <= to) take(newest.low, newest.high, newest.volume);
  if (low > high) take(newest.low, newest.high, newest.volume);
  const room = (high - low) * 0.05 || Math.abs(high) * 0.01 || 1;
  // No price is below 0.
  return { low: Math.max(0, low - room), high: high + room, volume: volume || 1 };
}

/** Fine enough for a coin that moves by a thousandth of a per cent. */
const FINE = 10_000;
export const priceScale = (unit: number) => {
  'worklet';
  return unit / FINE;
};

const height = (price: number, unit: number) => {
  'worklet';
  return Math.round((price / unit - 1) * FINE * 1000) / 1000;
};

export interface Drawing {
  rising: string;
  falling: string;
  still: string;
  line: string;
  bars: string;
}

export const emptyDrawing = (): Drawing => {
  'worklet';
  return { rising: '', falling: '', still: '', line: '', bars: '' };
};

/** Adds an entry's candle or its two points of the line, and its volume. */
export function drawEntry(
  drawing: Drawing,
  entry: Omit<NewestEntry, 'time'>,
  { priceUnit, volumeUnit }: Pick<LiveSeries, 'priceUnit' | 'volumeUnit'>,
  isLine: boolean,
) {
  'worklet';
  const { x, open, close, volume } = entry;
  const left = Math.round((x - 0.34) * 100) / 100;
  if (isLine) {
    drawing.line += `${drawing.line ? '' : `M${x - 1} ${height(entry.before, priceUnit)}`}L${x - 0.5} ${height(open, priceUnit)}L${x} ${height(close, priceUnit)}`;
  } else {
    // Narrower than its volume by the outline.
    const side = Math.round((x - 0.29) * 100) / 100;
    const top = height(Math.max(open, close), priceUnit);
    const bottom = height(Math.min(open, close), priceUnit);
    const candle = `M${x} ${height(entry.high, priceUnit)}V${top}M${x} ${bottom}V${height(entry.low, priceUnit)}M${side} ${top}h.58V${bottom}h-.58z`;
    if (close > open) drawing.rising += candle;
    else if (close < open) drawing.falling += candle;
    else drawing.still += candle;
  }
  if (volume > 0) drawing.bars += `M${left} 0h.68V${Math.round((volume / volumeUnit) * 10_000) / 10_000}h-.68z`;
}

/** The entries from one x up to, but without, another. */
export function drawRange(series: LiveSeries, from: number, to: number, isLine: boolean): Drawing {
  const drawing = emptyDrawing();
  for (let x = from; x < to; x += 1) {
    const at = x - series.start;
    const open = series.opens[at] as number;
    const entry = {
      x,
      open,
      high: series.highs[at] as number,
      low: series.lows[at] as number,
      close: series.closes[at] as number,
      volume: series.volumes[at] as number,
      before: series.closes[at - 1] ?? open,
    };
    drawEntry(drawing, entry, series, isLine);
  }
  return drawing;
}
