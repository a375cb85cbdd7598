import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectTovraCoinBySymbolThunk, selectTovraCoinsMapBySymbol } from '../../invest/coins/selectors.ts';
import { selectAreMarketsKnown, selectMarketByNameThunk } from '../../invest/markets/selectors.ts';
import { AllowedTovraMarketQuoteCurrency } from '../../invest/markets/types.ts';

/** About what one unit is worth, as the exchange says; currencies included. */
export const selectPricesInUSD = (state: RootState) => state.tovraPrices.pricesInUSD;

export const selectPriceInUSDBySymbolThunk = createSelector(
  selectPricesInUSD,
  (prices) =>
    (coin: string | null | undefined): number | undefined =>
      coin ? prices[coin] : undefined,
);

/** What one unit trades for: 0 for a coin without a market, 1 for a currency without a value. */
export const selectPriceInUSDWithMarketInUSD = createSelector(
  selectPriceInUSDBySymbolThunk,
  selectTovraCoinBySymbolThunk,
  selectMarketByNameThunk,
  (priceOf, coinOf, marketOf) =>
    (coin: string): number =>
      coinOf(coin)?.fiat ? priceOf(coin) || 1 : (marketOf(`${coin}/${AllowedTovraMarketQuoteCurrency}`)?.price ?? 0),
);

/** Whether the figure above is the exchange's word, and not a stand-in for what has not come yet. */
export const selectIsPriceKnown = createSelector(
  selectPricesInUSD,
  selectTovraCoinsMapBySymbol,
  selectMarketByNameThunk,
  selectAreMarketsKnown,
  (prices, coins, marketOf, areMarketsKnown) => {
    const arePricesKnown = Object.keys(prices).length > 0;
    const areCoinsKnown = Object.keys(coins).length > 0;
    return (coin: string): boolean =>
      coins[coin]?.fiat
        ? arePricesKnown || coin === AllowedTovraMarketQuoteCurrency
        : areCoinsKnown && (areMarketsKnown || !!marketOf(`${coin}/${AllowedTovraMarketQuoteCurrency}`));
  },
);
