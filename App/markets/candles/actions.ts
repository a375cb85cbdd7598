import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { mergeRSAASuccessType } from '../../core/requests/success.ts';
import type { Cursor } from '../coins/types.ts';
import { getCoinPairId } from '../prices/coinPairId.ts';
import { type Candle, type CandleSeries, types } from './types.ts';

interface CandlesQuery extends CandleSeries {
  /** Of the series as it is held: the page then lengthens it. Without one the series starts anew. */
  cursor?: string;
  from?: string;
  limit?: number;
}

/** The final action's `meta.found` is false when the pair has no candles at all. */
export const getCandles = ({ coinId, baseCoinId, exchangeId, candleSizeMinutes, cursor, from, limit }: CandlesQuery) =>
  createPlatformRSAA<{ results: Candle[]; cursor: Cursor }>({
    endpoint: pathOf`/api/v1/candles/${getCoinPairId({ coinId, baseCoinId, exchangeId })}`,
    query: { cursor, from, limit, candleSizeMinutes },
    types: [
      types.GET_CANDLES_REQUEST,
      mergeRSAASuccessType(
        types.GET_CANDLES_SUCCESS,
        { requestParams: { baseCoinId, coinId, candleSizeMinutes, cursor, exchangeId } },
        (json) => ({ found: Boolean(cursor || json.results?.length) }),
      ),
      types.GET_CANDLES_FAILURE,
    ],
  });
