/*
 * Reads the portfolios' part of the store and derives from it what belongs to one portfolio, coin
 * or time frame. Selectors ending in Thunk dispatch nothing: they are memoized and return a lookup
 * function that takes the id or other key. Such a function stays the same until an input selector
 * yields a new value, so it can in turn be the input of further selectors, as the lookup by id is
 * for the settings. Many selectors fall back on the selected portfolio, and missing entries become
 * shared empty constants, defaults or undefined.
 */
import { createSelector } from 'reselect';
import { selectDisplayCurrencyByPortfolio } from '../../core/settings/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { getSeriesKey } from './history.ts';
import { CUSTOM_SORT, extractSortDirection, extractSortType } from './sort.ts';
import type { Portfolio, Transaction, TransactionPage, ValuePoint } from './types.ts';

interface ById {
  portfolioId?: string | null;
}
interface ByTimeFrame {
  timeFrame: string;
}
/** Stands for a coin whose transactions were never loaded. */
type NoTransactions = never[] & { transactions?: undefined; cursor?: undefined };

/**
 * The fallbacks are constants because a fresh array on each call would look like a change to
 * whatever compares by reference, and cause needless renders. Every caller gets the same instance,
 * so none may be modified.
 */
const noColors: string[] = [];
const noCoins: Coin[] = [];
const noPoints: ValuePoint[] = [];
/**
 * Reading transactions from this bare array gives undefined, while a loaded page without entries
 * gives an empty list. That is how a caller tells "never loaded" from "loaded and empty".
 */
const noTransactions: NoTransactions = [];
const noPages: Record<string, TransactionPage> = {};

export const selectPortfolioIds = (state: RootState) => state.portfolios.portfolioIds;
export const selectPortfoliosMap = (state: RootState) => state.portfolios.portfoliosMap;
export const selectHasErrored = (state: RootState) => state.portfolios.hasErrored;
export const selectIsLoading = (state: RootState) => state.portfolios.isLoading;
/** Whether it can be told that there are none. */
export const selectArePortfoliosKnown = ({ portfolios }: RootState) =>
  portfolios.isKnown || portfolios.portfolioIds.length > 0;
/** Empty while none is selected. */
export const selectSelectedPortfolioId = (state: RootState) => state.portfolios.selectedPortfolioId;
/**
 * Nested by portfolio id, then by coin id.
 */
export const selectTransactionsMatrix = (state: RootState) => state.portfolios.transactionsByPortfolioAndCoin;
/**
 * Nested by portfolio id, then by a key made of time frame and currency id, so series in different
 * currencies stay apart.
 */
export const selectHistoricalValues = (state: RootState) => state.portfolios.historicalValuesByPortfolioAndResolution;

/**
 * A null or missing id is looked up as an empty string, so callers may pass one that is not chosen
 * yet.
 */
export const selectPortfolioByIdThunk = createSelector(
  [selectPortfoliosMap],
  (portfolios) =>
    ({ portfolioId }: ById): Portfolio | undefined =>
      portfolios[portfolioId ?? ''],
);
export const selectPortfolioNameByIdThunk = createSelector(
  [selectPortfolioByIdThunk],
  (getPortfolio) => (by: ById) => getPortfolio(by)?.name,
);
export const selectPortfolioColorArrayByIdThunk = createSelector(
  [selectPortfolioByIdThunk],
  (getPortfolio) => (by: ById) => getPortfolio(by)?.portfolioSettings?.colorArray ?? noColors,
);
export const selectHideSmallBalancesModeByIdThunk = createSelector(
  [selectPortfolioByIdThunk],
  (getPortfolio) => (by: ById) => getPortfolio(by)?.portfolioSettings?.hideSmallBalances ?? false,
);
export const selectHideZeroBalancesModeByIdThunk = createSelector(
  [selectPortfolioByIdThunk],
  (getPortfolio) => (by: ById) => getPortfolio(by)?.portfolioSettings?.hideZeroBalances ?? false,
);

/** How the portfolio's coin list is ordered, see sort.ts. */
export const selectPortfolioSortByIdThunk = createSelector(
  [selectPortfolioByIdThunk],
  (getPortfolio) => (by: ById) => getPortfolio(by)?.portfolioSettings?.sort || CUSTOM_SORT,
);
/**
 * A portfolio without a sort has NAME:CUSTOM_SORT and so gives NAME. This lookup takes the bare
 * id, not an object like the ones above.
 */
export const selectPortfolioSortTypeByIdThunk = createSelector(
  [selectPortfolioSortByIdThunk],
  (getSort) => (portfolioId: string) => extractSortType(getSort({ portfolioId })),
);
/**
 * Gives CUSTOM_SORT for a portfolio without a sort, and undefined when the stored text has no
 * colon.
 */
export const selectPortfolioSortDirectionByIdThunk = createSelector(
  [selectPortfolioSortByIdThunk],
  (getSort) => (portfolioId: string) => extractSortDirection(getSort({ portfolioId })),
);

/**
 * Needs no memoizing: it hands out the object held in the map, not a copy.
 */
export const selectSelectedPortfolio = (state: RootState): Portfolio | undefined =>
  selectPortfoliosMap(state)[selectSelectedPortfolioId(state)];
export const selectPortfolioDefaultFiatCoin = (state: RootState) => selectSelectedPortfolio(state)?.defaultFiatCoin;
/**
 * The same function under a second name: it ignores the display currency chosen in the settings.
 */
export const selectPortfolioDefaultCurrency = selectPortfolioDefaultFiatCoin;
export const selectPortfolioDefaultFiatCoinId = (state: RootState) => selectPortfolioDefaultFiatCoin(state)?.id;
export const selectPortfolioDefaultCurrencyCoinId = selectPortfolioDefaultFiatCoinId;
export const selectPortfolioDefaultBaseCoins = (state: RootState) =>
  selectSelectedPortfolio(state)?.defaultBaseCoins ?? noCoins;

/**
 * The default applies only when the id is left out or undefined; any other id is looked up as
 * given.
 */
export const selectPortfolioDefaultFiatCoinThunk = createSelector(
  [selectPortfoliosMap, selectSelectedPortfolioId],
  (portfolios, selectedId) =>
    (portfolioId = selectedId) =>
      portfolios[portfolioId]?.defaultFiatCoin,
);

export const selectTransactionsByCoinForSelectedPortfolio = (state: RootState) =>
  selectTransactionsMatrix(state)[selectSelectedPortfolioId(state)] ?? noPages;
/**
 * Memoized because flatMap builds a new array on each run. The list goes coin by coin, not by
 * date, and holds only the pages loaded so far.
 */
export const selectAllTransactionsForSelectedPortfolio = createSelector(
  [selectTransactionsByCoinForSelectedPortfolio],
  (pages): Transaction[] => Object.values(pages).flatMap(({ transactions }) => transactions),
);
/**
 * False can also mean that no transactions have been loaded yet.
 */
export const selectSelectedPortfolioHasTransactions = (state: RootState) =>
  selectAllTransactionsForSelectedPortfolio(state).length > 0;

export const selectTransactionsByPortfolioIdAndCoinIdThunk = createSelector(
  [selectTransactionsMatrix],
  (matrix) =>
    ({ coinId, portfolioId }: { coinId: string; portfolioId: string }): TransactionPage | NoTransactions =>
      matrix[portfolioId]?.[coinId] ?? noTransactions,
);
/**
 * Selecting another portfolio replaces the lookup function, even if the transactions stay the
 * same.
 */
export const selectTransactionsByCoinIdThunk = createSelector(
  [selectTransactionsByPortfolioIdAndCoinIdThunk, selectSelectedPortfolioId],
  (getTransactions, portfolioId) =>
    ({ coinId }: { coinId: string }) =>
      getTransactions({ coinId, portfolioId }),
);

/** The coin in which a portfolio is shown: one of its base coins, or its fiat coin. */
export const selectPortfolioDisplayCurrencyThunk = createSelector(
  [selectPortfoliosMap, selectSelectedPortfolioId, selectDisplayCurrencyByPortfolio],
  (portfolios, selectedId, indexes) =>
    (portfolioId = selectedId): Coin | undefined => {
      const portfolio = portfolios[portfolioId];
      // The stored index counts within the base coins: with two of them, index 1 shows the second.
      // No index becomes -1, which matches no element, so the fiat coin is taken; an index of 2,
      // past the end, leads there too.
      return portfolio?.defaultBaseCoins?.[indexes?.[portfolioId] ?? -1] ?? portfolio?.defaultFiatCoin;
    },
);
export const selectPortfolioDisplayCurrency = (state: RootState) => selectPortfolioDisplayCurrencyThunk(state)();
export const selectPortfolioDisplayCurrencyCoinId = (state: RootState) => selectPortfolioDisplayCurrency(state)?.id;
/**
 * One more than the base coins, for the fiat coin: two base coins give 3, and no selected
 * portfolio gives 1.
 */
export const selectPortfolioDisplayCurrenciesLength = (state: RootState) =>
  selectPortfolioDefaultBaseCoins(state).length + 1;

/** The selected portfolio's worth over time in its display currency, newest first. */
export const selectPortfolioValuesForTimeFrameThunk = createSelector(
  [selectHistoricalValues, selectSelectedPortfolioId, selectPortfolioDisplayCurrencyCoinId],
  (values, portfolioId, currencyId) =>
    ({ timeFrame }: ByTimeFrame) =>
      values[portfolioId]?.[getSeriesKey(timeFrame, currencyId ?? '')] ?? noPoints,
);
export const selectEarliestPortfolioValueForTimeFrameThunk = createSelector(
  [selectPortfolioValuesForTimeFrameThunk],
  (getValues) => (by: ByTimeFrame) => {
    const points = getValues(by);
    // Points come newest first, so the walk starts at the end, with the oldest, and skips those
    // without a positive worth: values of 500, 300, 0, 0 give 300.
    for (let index = points.length - 1; index >= 0; index -= 1) {
      const value = points[index]?.value ?? 0;
      if (value > 0) return value;
    }
    // No point has a positive worth, or none is loaded; a caller that divides by the result must
    // allow for 0.
    return 0;
  },
);
