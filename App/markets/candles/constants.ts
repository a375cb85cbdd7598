import type { coinPairTimeFrames } from '../../core/settings/constants.ts';

type TimeFrame = (typeof coinPairTimeFrames)[keyof typeof coinPairTimeFrames];

/** Minutes of the candles that a time frame is drawn with. */
export const candleSizeMinutesMapV2: Readonly<Record<TimeFrame, number>> = Object.freeze({
  '1H': 1,
  '12H': 15,
  '1D': 30,
  '3D': 90,
  '1W': 180,
  '1M': 720,
  '3M': 2880,
  '6M': 4320,
  '1Y': 10080,
  '2Y': 20160,
  '3Y': 30240,
});

/** How many of the newest candles make up a time frame. */
export const candleCountMapV2: Readonly<Record<TimeFrame, number>> = Object.freeze({
  '1H': 60,
  '12H': 48,
  '1D': 48,
  '3D': 48,
  '1W': 56,
  '1M': 60,
  '3M': 45,
  '6M': 60,
  '1Y': 52,
  '2Y': 52,
  '3Y': 52,
});

/** A chart whose setting is not "candle" draws the line. */
export const chartTypeMap = Object.freeze({ CANDLE: 'candle', CHART: 'chart' } as const);
