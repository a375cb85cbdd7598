import { priceDeltaTypes } from '../../core/settings/constants.ts';
import { selectCoinPairTimeFrame, selectPriceDeltaType } from '../../core/settings/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { candleCountMapV2, candleSizeMinutesMapV2 } from '../../markets/candles/constants.ts';
import { selectAggregatedCandleThunk } from '../../markets/candles/selectors.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { selectFiatCoin } from '../../markets/marketsTab/figures.ts';
import {
  select24HrPriceThunk,
  selectExchangeCurrencyCoinId,
  selectPrices,
  selectPriceThunk,
} from '../../markets/prices/selectors.ts';
import { getPriceThunk } from '../../track/coinWatches/prices.ts';

export interface FigurePair {
  coinId: string;
  /** The portfolio's own fiat currency when absent. */
  baseCoinId?: string;
  /** Empty: the average over all exchanges. */
  exchangeId?: string;
  /** In the portfolio's own fiat currency, whatever the pair is quoted in. */
  displayInFiat?: boolean;
}

/** The coin in which the figures of a pair are written. */
export function selectFigureCoin(state: RootState, { baseCoinId, displayInFiat }: FigurePair): Coin | undefined {
  const fiat = selectFiatCoin(state);
  return displayInFiat || !baseCoinId ? fiat : selectCoinByIdThunk(state)({ coinId: baseCoinId });
}

/** Not a number when a price on the way is missing. */
export function selectDisplayPrice(state: RootState, { coinId, exchangeId, displayInFiat, ...pair }: FigurePair) {
  const fiatId = selectFiatCoin(state)?.id;
  const baseCoinId = pair.baseCoinId || fiatId;
  const displayCoinId = displayInFiat ? fiatId : baseCoinId;
  const priceOf = getPriceThunk(selectPrices(state));
  // Until the pair's own price has come, that of both coins in the exchange currency tells it nearly as well.
  const price =
    priceOf(coinId, baseCoinId, exchangeId) ||
    (selectPriceThunk(state)({ coinId, baseCoinId, exchangeId }) ?? Number.NaN);
  if (displayCoinId === baseCoinId) return price;
  const exchangeCurrencyId = selectExchangeCurrencyCoinId(state);
  const rateOf = (id?: string) => priceOf(id, exchangeCurrencyId) ?? Number.NaN;
  return (price * rateOf(baseCoinId)) / rateOf(displayCoinId);
}

export interface PriceChange {
  price: number;
  previousPrice: number;
}
const unknownChange: PriceChange = { price: 0, previousPrice: 0 };

/** From the start of the chosen time frame to now; 0 to 0 when one of the two prices is unknown. */
export function selectTimeFramePrices(state: RootState, { displayInFiat, ...pair }: FigurePair): PriceChange {
  const fiatId = selectFiatCoin(state)?.id;
  const { coinId, baseCoinId = fiatId ?? '', exchangeId } = pair;
  const timeFrame = selectCoinPairTimeFrame(state);
  const priceNow = selectPriceThunk(state);
  const priceYesterday = select24HrPriceThunk(state);

  let price: number | undefined;
  let previousPrice: number | undefined;
  if (timeFrame === '1D') {
    price = priceNow({ coinId, baseCoinId, exchangeId });
    previousPrice = priceYesterday({ coinId, baseCoinId, exchangeId });
  } else {
    const candle = selectAggregatedCandleThunk(state)({
      coinId,
      baseCoinId,
      exchangeId,
      candleSizeMinutes: candleSizeMinutesMapV2[timeFrame],
      end: candleCountMapV2[timeFrame],
    });
    price = candle.close;
    previousPrice = candle.open;
  }
  if (!price || !previousPrice) return unknownChange;

  if (displayInFiat && fiatId !== baseCoinId) {
    const exchangeCurrencyId = selectExchangeCurrencyCoinId(state);
    const rate = (lookup: typeof priceNow) =>
      (lookup({ coinId: baseCoinId, baseCoinId: exchangeCurrencyId }) ?? Number.NaN) /
      (lookup({ coinId: fiatId, baseCoinId: exchangeCurrencyId }) ?? Number.NaN);
    price *= rate(priceNow);
    previousPrice *= rate(priceYesterday);
  }
  return price && previousPrice ? { price, previousPrice } : unknownChange;
}

export const selectFigureDeltaType = (state: RootState) => selectPriceDeltaType(state) ?? priceDeltaTypes.PERCENT;

export interface CoinStats {
  /** Of the last day, in the display coin, like the capitalisation. Not a number when a price is missing. */
  volume: number;
  marketCap: number;
}

export function selectCoinStats(
  state: RootState,
  { coinId, baseCoinId = '', exchangeId, displayInFiat }: FigurePair,
): CoinStats {
  const coin = selectCoinByIdThunk(state)({ coinId });
  const priceOf = selectPriceThunk(state);
  const exchangeCurrencyId = selectExchangeCurrencyCoinId(state);
  const fiatId = selectFiatCoin(state)?.id;
  const rateOf = (id?: string) => priceOf({ coinId: id, baseCoinId: exchangeCurrencyId, exchangeId }) ?? Number.NaN;

  const displayCoinId = displayInFiat ? fiatId : baseCoinId;
  const fromExchangeCurrency = 1 / rateOf(displayCoinId);
  const fromBase = displayCoinId === baseCoinId ? 1 : rateOf(baseCoinId) * fromExchangeCurrency;

  const pairPrice = priceOf({ coinId, baseCoinId, exchangeId }) ?? Number.NaN;
  const { coinVolume = Number.NaN } = selectAggregatedCandleThunk(state)({
    coinId,
    baseCoinId,
    exchangeId,
    candleSizeMinutes: candleSizeMinutesMapV2['1D'],
    end: candleCountMapV2['1D'],
  });
  // What the server knows of a coin counts over all exchanges.
  const averageVolume = exchangeId ? 0 : (coin?.volume24hr ?? 0);
  return {
    volume: averageVolume > 0 ? averageVolume * fromExchangeCurrency : coinVolume * pairPrice * fromBase,
    marketCap: coin?.marketCapExc
      ? coin.marketCapExc * fromExchangeCurrency
      : (coin?.circulatingSupply ?? Number.NaN) * pairPrice * fromBase,
  };
}
