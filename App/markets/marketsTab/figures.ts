import { createSelector } from 'reselect';
import { marketsSortTypes } from '../../core/settings/constants.ts';
import { selectMarketsSortParam } from '../../core/settings/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import {
  selectPortfolioDefaultBaseCoins,
  selectPortfolioDefaultFiatCoin,
  selectSelectedPortfolioId,
} from '../../track/portfolios/selectors.ts';
import { selectCoinSearchMarketsResults } from '../coinSearch/selectors.ts';
import { selectCoinsMap } from '../coins/selectors.ts';
import type { Coin } from '../coins/types.ts';
import {
  select24HrPriceThunk,
  selectExchangeCurrencyCoinId,
  selectExchangeCurrencySymbol,
  selectPriceThunk,
} from '../prices/selectors.ts';

/** Whoever has no portfolio yet sees prices, too: in the currency in which the server quotes them. */
export const selectFiatCoin = createSelector(
  [selectPortfolioDefaultFiatCoin, selectCoinsMap, selectExchangeCurrencyCoinId, selectExchangeCurrencySymbol],
  (fiatCoin, coins, id, symbol): Coin | undefined =>
    fiatCoin ?? coins[id] ?? (id ? { id, symbol, fiat: true, currencySign: symbol === 'USD' ? '$' : null } : undefined),
);

/** All that the rows are worked out from. Its fields keep their identity while nothing changes. */
export const selectMarkets = (state: RootState) => ({
  coins: selectCoinSearchMarketsResults(state),
  portfolioId: selectSelectedPortfolioId(state),
  fiatCoin: selectFiatCoin(state),
  baseCoin: selectPortfolioDefaultBaseCoins(state)?.[0],
  exchangeCurrencyId: selectExchangeCurrencyCoinId(state),
  priceOf: selectPriceThunk(state),
  price24hOf: select24HrPriceThunk(state),
  sort: selectMarketsSortParam(state),
});
export type Markets = ReturnType<typeof selectMarkets>;

/** A portfolio without a base coin stays with its fiat currency. */
export const getDisplayCoin = ({ fiatCoin, baseCoin }: Markets, showBitcoinPrices: boolean) =>
  (showBitcoinPrices && baseCoin) || fiatCoin;

/** Turns an amount in the portfolio's fiat currency into the display coin. The rows have a factor of their own. */
export const getHeaderRate = ({ priceOf, fiatCoin }: Markets, displayCoin?: Coin) =>
  1 / (priceOf({ coinId: displayCoin?.id, baseCoinId: fiatCoin?.id }) ?? 1);

const serverChangeOf = (coin?: Coin) => (coin?.percentChange24hr ?? Number.NaN) / 100;

/**
 * The change that a row shows. The server sorts by its own figures and the rows show ours, which differ a little: where
 * ours would break the order of the list, the server's is shown.
 */
export function getShownChange(coins: Coin[], index: number, ownChange: number, sort: string): number {
  if (!sort.includes(marketsSortTypes.PERCENT_CHANGE_24H)) return ownChange;
  const serverChange = serverChangeOf(coins[index]);
  if (index === 0 || index === coins.length - 1) return serverChange;
  const before = serverChangeOf(coins[index - 1]);
  const after = serverChangeOf(coins[index + 1]);
  const isBetween = ownChange >= Math.min(before, after) && ownChange <= Math.max(before, after);
  return isBetween ? ownChange : serverChange;
}

export function getRowFigures(
  { coins, exchangeCurrencyId, priceOf, price24hOf, sort }: Markets,
  index: number,
  displayCoin?: Coin,
) {
  const pair = { coinId: coins[index]?.id, baseCoinId: displayCoin?.id };
  const coinPrice = priceOf(pair) ?? Number.NaN;
  const coinPrice24h = price24hOf(pair) ?? Number.NaN;
  return {
    coinPrice,
    coinPrice24h,
    /** Turns the server's amounts, which are in the exchange currency, into the display coin. */
    fiatToExchangeCurrencyRate:
      1 / (priceOf({ coinId: displayCoin?.id, baseCoinId: exchangeCurrencyId }) ?? Number.NaN),
    percentChange: getShownChange(coins, index, (coinPrice - coinPrice24h) / coinPrice24h, sort),
  };
}
