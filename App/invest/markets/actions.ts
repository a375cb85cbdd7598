/*
 * Builds the requests for market data and the plain action that sets the time frame of the chart.
 */
import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { pathOf } from '../../core/requests/path.ts';
import { type MarketCandle, type TimeFrames, type TovraMarketSummary, types } from './types.ts';

/** Any link can name a market. The "/" in a name is one of the path, whatever stands around it is not. */
const marketPath = (name: string) => name.split('/').reduce((path, part) => path + pathOf`/${part}`, '/api/markets');

export const getMarketSummaries = () =>
  createTovraRSAA<TovraAnswer<TovraMarketSummary[]>>({
    endpoint: '/api/markets',
    types: requestOf(types, 'MARKET_SUMMARIES'),
  });

export const getMarketSummary = (name: string) =>
  createTovraRSAA<TovraAnswer<TovraMarketSummary>>({
    endpoint: marketPath(name),
    types: requestOf(types, 'GET_MARKET_SUMMARY'),
  });

/**
 * The candle selector falls back on the same number, so a chart that names no limit still finds
 * its candles.
 */
export const defaultCandleLimit = 50;

/**
 * Name, resolution and limit travel with the success action, because the reducer stores them
 * beside the candles and the selector compares all three.
 */
export const getMarketCandles = (name: string, resolution: number, limit = defaultCandleLimit) =>
  createTovraRSAA<TovraAnswer<MarketCandle[]>>({
    endpoint: `${marketPath(name)}/candles`,
    query: { resolution, limit },
    types: requestOf(types, 'MARKET_CANDLES', { success: { name, resolution, limit } }),
  });

export const setTimeFrame = (timeFrame: TimeFrames) => ({
  type: types.MARKET_SET_TIME_FRAME,
  payload: { timeFrame },
});
