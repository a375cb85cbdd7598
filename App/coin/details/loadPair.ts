import { getOutcome, type Outcome } from '../../core/requests/outcome.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { coinPairTimeFrames } from '../../core/settings/constants.ts';
import { selectCoinPairTimeFrame } from '../../core/settings/selectors.ts';
import { getCandles } from '../../markets/candles/actions.ts';
import { candleSizeMinutesMapV2 } from '../../markets/candles/constants.ts';
import { getCoinPriceMatrix } from '../../markets/coins/actions.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';

interface Pair {
  coinId: string;
  baseCoinId: string;
  /** Empty: the average over all exchanges. */
  exchangeId: string;
}

/** Asks for a pair's price and its candles. Settles when both have come or failed, and tells how it went with the candles. */
export const loadPair =
  (pair: Pair): Thunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    // The answer names the currency in which coins are priced, and with it there is a pair to ask for.
    if (!pair.baseCoinId) return getOutcome(await dispatch(getCoinPriceMatrix({ pairIds: [] })));
    const loadCandles = (timeFrame: keyof typeof candleSizeMinutesMapV2) =>
      dispatch(getCandles({ ...pair, candleSizeMinutes: candleSizeMinutesMapV2[timeFrame], limit: 100 }));
    const timeFrame = selectCoinPairTimeFrame(getState());
    // The statistics always tell the volume of one day.
    if (timeFrame !== coinPairTimeFrames.DAY) void loadCandles(coinPairTimeFrames.DAY);
    const prices = dispatch(getCoinPriceMatrix({ pairIds: [getCoinPairId(pair)] }));
    const [candles] = await Promise.all([loadCandles(timeFrame), prices]);
    return getOutcome(candles);
  };
