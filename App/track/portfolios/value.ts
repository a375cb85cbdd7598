import { createSelector } from 'reselect';
import type { Coin } from '../../markets/coins/types.ts';
import { selectExchangeCurrencyCoinId, selectPrices, selectPrices24h } from '../../markets/prices/selectors.ts';
import type { PriceMap } from '../../markets/prices/types.ts';
import { computeCoinWatchDisplayPrice } from '../coinWatches/prices.ts';
import { selectCoinWatchByCoinIdThunk, selectPositionsThunk } from '../coinWatches/selectors.ts';
import type { CoinWatch, Position } from '../coinWatches/types.ts';
import { selectPortfolioDisplayCurrencyThunk, selectPortfolioIds } from './selectors.ts';

interface Holdings {
  exchangeCurrencyCoinId: string;
  /** The currency of the total. */
  displayCurrency: Pick<Coin, 'id'> | undefined;
  /** By coin id. */
  positions: Record<string, Position>;
  prices: PriceMap;
  /** For coins that have no price among those. */
  fallbackPrices?: PriceMap;
  /** The portfolio's own watch of a coin: it may name the base and the exchange that the coin is priced by. */
  getCoinWatch: (coinId: string) => CoinWatch | undefined;
}

/** What a portfolio is worth. A coin that has no price adds nothing. */
export function calculatePortfolioTotalValueThunk({
  exchangeCurrencyCoinId,
  displayCurrency,
  positions,
  prices,
  fallbackPrices,
  getCoinWatch,
}: Holdings): number {
  let total = 0;
  for (const [coinId, position] of Object.entries(positions)) {
    const priceIn = (map: PriceMap) => {
      const price = computeCoinWatchDisplayPrice({
        coinWatch: getCoinWatch(coinId) ?? { coin: { id: coinId, symbol: '' } },
        displayCoin: displayCurrency,
        exchangeCurrencyCoinId,
        prices: map,
        forceDisplayCoin: true,
      });
      return price && Number.isFinite(price) ? price : undefined;
    };
    const price = priceIn(prices) ?? (fallbackPrices && priceIn(fallbackPrices));
    const value = (position?.quantity ?? 0) * (price ?? Number.NaN);
    if (Number.isFinite(value)) total += value;
  }
  return total;
}

const selectTotals = (selectPriceMap: typeof selectPrices) =>
  createSelector(
    [selectPositionsThunk, selectCoinWatchByCoinIdThunk, selectExchangeCurrencyCoinId, selectPriceMap, selectPrices],
    (getPositions, getCoinWatch, exchangeCurrencyCoinId, prices, latest) =>
      (portfolioId: string, displayCurrency: Holdings['displayCurrency']) =>
        Object.keys(prices).length
          ? calculatePortfolioTotalValueThunk({
              exchangeCurrencyCoinId,
              displayCurrency,
              positions: getPositions(portfolioId),
              prices,
              // A coin that is new has not gained anything since yesterday.
              fallbackPrices: latest,
              getCoinWatch: (coinId) => getCoinWatch({ coinId, portfolioId }),
            })
          : 0,
  );

const selectTotalIn = selectTotals(selectPrices);
const selectTotalIn24HoursAgo = selectTotals(selectPrices24h);

/** Every row that shows its share asks for the same total. */
function rememberTotals(getTotal: (portfolioId: string) => number) {
  const known = new Map<string, number>();
  return (portfolioId: string): number => {
    const total = known.get(portfolioId) ?? getTotal(portfolioId);
    known.set(portfolioId, total);
    return total;
  };
}

/** A portfolio's worth in its display currency. */
export const selectTotalValueThunk = createSelector(
  [selectTotalIn, selectPortfolioDisplayCurrencyThunk],
  (getTotal, getCurrency) => rememberTotals((portfolioId) => getTotal(portfolioId, getCurrency(portfolioId))),
);
export const selectTotalValue24HoursAgoThunk = createSelector(
  [selectTotalIn24HoursAgo, selectPortfolioDisplayCurrencyThunk],
  (getTotal, getCurrency) => rememberTotals((portfolioId) => getTotal(portfolioId, getCurrency(portfolioId))),
);

/** All portfolios together, in the exchange currency. Its own record may never have come: all may be held in euros. */
export const selectTotalAccountValue = createSelector(
  [selectTotalIn, selectPortfolioIds, selectExchangeCurrencyCoinId],
  (getTotal, portfolioIds, id) => portfolioIds.reduce((sum, portfolioId) => sum + getTotal(portfolioId, { id }), 0),
);
