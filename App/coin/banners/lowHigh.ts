import { selectCoinPairTimeFrame } from '../../core/settings/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { candleCountMapV2 } from '../../markets/candles/constants.ts';
import { selectAggregatedCandleThunk } from '../../markets/candles/selectors.ts';
import { selectFiatCoin } from '../../markets/marketsTab/figures.ts';
import { selectExchangeCurrencyCoinId, selectPriceThunk } from '../../markets/prices/selectors.ts';

interface Pair {
  coinId: string;
  baseCoinId: string;
  exchangeId: string;
  displayInFiat: boolean;
  candleSizeMinutes: number;
}

/** Of all candles of the time frame, in the coin that the figures are shown in. */
const selectExtreme = (
  state: RootState,
  { coinId, baseCoinId, exchangeId, displayInFiat, candleSizeMinutes }: Pair,
  which: 'low' | 'high',
): number | undefined => {
  const end = candleCountMapV2[selectCoinPairTimeFrame(state)];
  const extreme = selectAggregatedCandleThunk(state)({ coinId, baseCoinId, exchangeId, candleSizeMinutes, end })[which];
  const fiatId = selectFiatCoin(state)?.id;
  if (extreme === undefined || !displayInFiat || fiatId === baseCoinId) return extreme;
  const exchangeCurrencyId = selectExchangeCurrencyCoinId(state);
  const rateOf = (id?: string) =>
    selectPriceThunk(state)({ coinId: id, baseCoinId: exchangeCurrencyId, exchangeId }) ?? Number.NaN;
  return (extreme * rateOf(baseCoinId)) / rateOf(fiatId);
};

export const selectLow = (state: RootState, pair: Pair) => selectExtreme(state, pair, 'low');
export const selectHigh = (state: RootState, pair: Pair) => selectExtreme(state, pair, 'high');
