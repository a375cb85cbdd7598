import { createSelector } from 'reselect';
import { priceDeltaTypes } from '../../core/settings/constants.ts';
import { selectPriceDeltaType } from '../../core/settings/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { CoinMap } from '../../markets/coins/types.ts';
import type { Exchange } from '../../markets/exchanges/types.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import {
  selectExchangeCurrencyCoinId,
  selectPrices,
  selectPrices24h,
  selectPriceThunk,
} from '../../markets/prices/selectors.ts';
import {
  selectHideSmallBalancesModeByIdThunk,
  selectHideZeroBalancesModeByIdThunk,
  selectPortfolioDefaultFiatCoinThunk,
  selectPortfolioDisplayCurrencyThunk,
  selectPortfolioSortByIdThunk,
  selectSelectedPortfolioId,
} from '../portfolios/selectors.ts';
import { extractSortDirection, extractSortType } from '../portfolios/sort.ts';
import { addPrices, filterSmallBalance, filterZeroBalance } from './rows.ts';
import { getSymbolOrder, orderByHoldings, orderByPriceChange, orderBySymbol, sortCoinWatches } from './sort.ts';
import {
  type CoinWatch,
  type CoinWatchData,
  type CoinWatchWithPrice,
  coinWatchDataInitialState,
  type Position,
  type ProfitAndLoss,
  pnlSortDirections,
} from './types.ts';

interface OfPortfolio {
  /** The selected portfolio when absent. */
  portfolioId?: string;
}
interface ByCoin extends OfPortfolio {
  coinId: string;
}

const noPosition: Partial<Position> = {};

export const selectByPortfolioId = (state: RootState) => state.coinWatches.byPortfolioId;
export const selectHasErrored = (state: RootState) => state.coinWatches.hasErrored;
/** Whether the portfolio's coins did not come, and are not on their way. Those of others say nothing of it. */
export const selectHaveCoinWatchesFailed = ({ coinWatches }: RootState, portfolioId: string) =>
  coinWatches.failures[portfolioId] === true && !coinWatches.isLoading;
export const selectIsLoading = (state: RootState) => state.coinWatches.isLoading;
export const selectPNLSortDirection = (state: RootState) => state.coinWatches.pnlSortDirection;

export const selectPricesThunk = createSelector([selectPrices], (prices) => (_?: unknown) => prices);
export const selectPrices24hThunk = createSelector([selectPrices24h], (prices) => (_?: unknown) => prices);

export const selectCoinWatchDataByPortfolioIdThunk = createSelector(
  [selectByPortfolioId, selectSelectedPortfolioId],
  (byPortfolioId, selectedId) =>
    ({ portfolioId = selectedId }: OfPortfolio): CoinWatchData =>
      byPortfolioId[portfolioId] ?? coinWatchDataInitialState,
);
export const selectCoinWatchIdsThunk = createSelector(
  [selectCoinWatchDataByPortfolioIdThunk],
  (getData) => (portfolioId?: string) => getData({ portfolioId }).coinWatchIds,
);
export const selectCoinWatchMapThunk = createSelector(
  [selectCoinWatchDataByPortfolioIdThunk],
  (getData) => (portfolioId?: string) => getData({ portfolioId }).coinWatchMap,
);
/** What the portfolio holds, by coin id. */
export const selectPositionsThunk = createSelector(
  [selectCoinWatchDataByPortfolioIdThunk],
  (getData) => (portfolioId?: string) => getData({ portfolioId }).positions,
);
/** Whether the portfolio's worth can be told. One whose coins are still to come is not worth 0. */
export const selectAreCoinWatchesKnownThunk = createSelector(
  [selectCoinWatchDataByPortfolioIdThunk],
  (getData) => (portfolioId?: string) => {
    const { isKnown, coinWatchIds } = getData({ portfolioId });
    return isKnown || coinWatchIds.length > 0;
  },
);

const inOrder = ({ coinWatchIds, coinWatchMap }: CoinWatchData): CoinWatch[] =>
  coinWatchIds.flatMap((id) => coinWatchMap[id] ?? []);

/** In the user's own order. */
export const selectCoinWatchesThunk = createSelector(
  [selectCoinWatchDataByPortfolioIdThunk],
  (getData) => (portfolioId?: string) => inOrder(getData({ portfolioId })),
);
export const selectCoinWatchByIdThunk = createSelector(
  [selectCoinWatchDataByPortfolioIdThunk],
  (getData) =>
    ({ coinWatchId, portfolioId }: OfPortfolio & { coinWatchId?: string | null }): CoinWatch | undefined =>
      getData({ portfolioId }).coinWatchMap[coinWatchId ?? ''],
);

const freeWatches = new WeakMap<object, Map<string, CoinWatch>>();

/** The watches without a fixed base by their coin: the first of each. */
function getFreeWatches(coinWatchMap: Record<string, CoinWatch>) {
  let byCoinId = freeWatches.get(coinWatchMap);
  if (!byCoinId) {
    byCoinId = new Map();
    for (const coinWatch of Object.values(coinWatchMap)) {
      if (!coinWatch.base && !byCoinId.has(coinWatch.coin.id)) byCoinId.set(coinWatch.coin.id, coinWatch);
    }
    freeWatches.set(coinWatchMap, byCoinId);
  }
  return byCoinId;
}

/** The watch of the coin itself; pairs that a portfolio follows do not count. */
export const selectCoinWatchByCoinIdThunk = createSelector(
  [selectCoinWatchMapThunk],
  (getCoinWatchMap) =>
    ({ coinId, portfolioId }: ByCoin): CoinWatch | undefined =>
      getFreeWatches(getCoinWatchMap(portfolioId)).get(coinId),
);

function findPairWatch(coinWatches: CoinWatch[], coinPairId: string) {
  const isOnExchange = coinPairId.split('-').length === 3;
  return coinWatches.find(({ coin, base, exchange }) => {
    if (!base || (isOnExchange && !exchange)) return false;
    const exchangeId = isOnExchange ? exchange?.id : undefined;
    return getCoinPairId({ coinId: coin.id, baseCoinId: base.id, exchangeId }) === coinPairId;
  });
}

/** A pair id without exchange also finds a watch that is bound to one. */
export const selectCoinWatchByCoinPairIdThunk = createSelector([selectCoinWatchMapThunk], (getCoinWatchMap) => {
  let last: { coinPairId: string; portfolioId?: string; found?: CoinWatch } | undefined;
  return ({ coinPairId, portfolioId }: OfPortfolio & { coinPairId: string }): CoinWatch | undefined => {
    if (last?.coinPairId !== coinPairId || last.portfolioId !== portfolioId) {
      const found = findPairWatch(Object.values(getCoinWatchMap(portfolioId)), coinPairId);
      last = { coinPairId, portfolioId, found };
    }
    return last.found;
  };
});

export const selectPositionByCoinIdThunk = createSelector(
  [selectPositionsThunk],
  (getPositions) =>
    ({ coinId, portfolioId }: ByCoin): Partial<Position> =>
      getPositions(portfolioId)[coinId] ?? noPosition,
);
/** What the selected portfolio holds of a coin. */
export const selectPositionQuantityByCoinIdThunk = createSelector(
  [selectPositionByCoinIdThunk],
  (getPosition) =>
    ({ coinId }: { coinId: string }) =>
      getPosition({ coinId }).quantity ?? 0,
);

/** What was traded against each base coin, in the selected portfolio. */
export const selectProfitAndLossArrayByCoinThunk = createSelector(
  [selectPositionByCoinIdThunk, selectPNLSortDirection],
  (getPosition, direction) =>
    ({ coinId }: { coinId: string }): ProfitAndLoss[] => {
      const sign = direction === pnlSortDirections.DESCENDING ? -1 : 1;
      return (getPosition({ coinId }).profitsAndLosses ?? [])
        .filter((entry) => entry?.coin && (entry.netCost || entry.netProceeds))
        .sort((a, b) => sign * a.coin.symbol.localeCompare(b.coin.symbol));
    },
);

export const selectCoinWatchWithPriceByIdThunk = createSelector(
  [
    selectCoinWatchByIdThunk,
    selectPortfolioDisplayCurrencyThunk,
    selectPortfolioDefaultFiatCoinThunk,
    selectExchangeCurrencyCoinId,
    selectPrices,
    selectPrices24h,
  ],
  (getCoinWatch, getDisplayCurrency, getDefaultFiatCoin, exchangeCurrencyCoinId, prices, prices24h) =>
    ({ coinWatchId, portfolioId }: OfPortfolio & { coinWatchId?: string | null }): CoinWatchWithPrice | undefined => {
      const coinWatch = getCoinWatch({ coinWatchId, portfolioId });
      if (!coinWatch) return undefined;
      return addPrices(coinWatch, {
        displayCoin: getDisplayCurrency(portfolioId),
        defaultFiatCoin: getDefaultFiatCoin(portfolioId),
        exchangeCurrencyCoinId,
        prices,
        prices24h,
      });
    },
);

type RowsOf = (portfolioId?: string) => CoinWatchWithPrice[];

/** Works a portfolio's rows out once, until something that they are made of changes. */
function rememberRows(getRows: RowsOf): RowsOf {
  const known = new Map<string | undefined, CoinWatchWithPrice[]>();
  return (portfolioId) => {
    let rows = known.get(portfolioId);
    if (!rows) {
      rows = getRows(portfolioId);
      known.set(portfolioId, rows);
    }
    return rows;
  };
}

export const selectCoinWatchesWithPricesThunk = createSelector(
  [selectCoinWatchIdsThunk, selectCoinWatchWithPriceByIdThunk],
  (getIds, getRow) =>
    rememberRows((portfolioId) =>
      getIds(portfolioId).flatMap((coinWatchId) => getRow({ coinWatchId, portfolioId }) ?? []),
    ),
);

const selectDirectionThunk = createSelector(
  [selectPortfolioSortByIdThunk, selectSelectedPortfolioId],
  (getSort, selectedId) =>
    (portfolioId = selectedId) =>
      extractSortDirection(getSort({ portfolioId })),
);

/** A price change as the app shows it: in money or in percent. */
const selectChangeOf = createSelector(
  [selectPriceDeltaType],
  (type) => (row: CoinWatchWithPrice) =>
    type === priceDeltaTypes.PRICE ? row._displayPriceDelta : row._displayPriceDeltaPercentage,
);

export const selectCoinWatchesSortedBySymbolThunk = createSelector(
  [selectCoinWatchesWithPricesThunk, selectDirectionThunk],
  (getRows, getDirection): RowsOf =>
    (portfolioId) =>
      orderBySymbol(getRows(portfolioId), getDirection(portfolioId)),
);
export const selectCoinWatchesSortedByHoldingsThunk = createSelector(
  [selectCoinWatchesWithPricesThunk, selectDirectionThunk],
  (getRows, getDirection): RowsOf =>
    (portfolioId) =>
      orderByHoldings(getRows(portfolioId), getDirection(portfolioId)),
);
export const selectCoinWatchesSortedByPriceChangeThunk = createSelector(
  [selectCoinWatchesWithPricesThunk, selectDirectionThunk, selectChangeOf],
  (getRows, getDirection, changeOf): RowsOf =>
    (portfolioId) =>
      orderByPriceChange(getRows(portfolioId), getDirection(portfolioId), changeOf),
);

/** In the portfolio's own sort. */
export const selectSortedCoinWatchesThunk = createSelector(
  [
    selectCoinWatchesWithPricesThunk,
    selectPortfolioSortByIdThunk,
    selectChangeOf,
    selectCoinWatchMapThunk,
    selectSelectedPortfolioId,
  ],
  (getRows, getSort, changeOf, getCoinWatchMap, selectedId) =>
    rememberRows((portfolioId = selectedId) => {
      const sort = getSort({ portfolioId });
      return sortCoinWatches(getRows(portfolioId), {
        type: extractSortType(sort),
        direction: extractSortDirection(sort),
        changeOf,
        compareSymbols: getSymbolOrder(getCoinWatchMap(portfolioId)),
      });
    }),
);

const shownRows = new WeakMap<object, CoinWatchWithPrice[]>();

/** The list as it was, when nothing in it has changed: a page then redraws only for its own coins. */
function keepList(owner: object, rows: CoinWatchWithPrice[]) {
  const last = shownRows.get(owner);
  if (last?.length === rows.length && last.every((row, index) => row === rows[index])) return last;
  shownRows.set(owner, rows);
  return rows;
}

/** What a portfolio page lists: sorted, without the balances that the portfolio hides. */
export const selectUnhiddenSortedCoinWatchesThunk = createSelector(
  [
    selectSortedCoinWatchesThunk,
    selectHideSmallBalancesModeByIdThunk,
    selectHideZeroBalancesModeByIdThunk,
    selectPriceThunk,
    selectExchangeCurrencyCoinId,
    selectCoinWatchMapThunk,
  ],
  (getSorted, getHidesSmall, getHidesZero, getPrice, exchangeCurrencyCoinId, getCoinWatchMap) => {
    const getRows = rememberRows((portfolioId) => {
      const hidesSmall = getHidesSmall({ portfolioId });
      const hidesZero = getHidesZero({ portfolioId });
      const rows = getSorted(portfolioId).filter((coinWatch) => {
        if (hidesZero && !filterZeroBalance({ coinWatch })) return false;
        if (!hidesSmall) return true;
        const coinPriceInExchangeCurrency = getPrice({
          coinId: coinWatch.coin.id,
          baseCoinId: exchangeCurrencyCoinId,
        });
        return filterSmallBalance({ coinWatch, coinPriceInExchangeCurrency });
      });
      return keepList(getCoinWatchMap(portfolioId), rows);
    });
    return ({ portfolioId }: { portfolioId: string }) => getRows(portfolioId);
  },
);

const selectSelectedSort = (state: RootState) =>
  selectPortfolioSortByIdThunk(state)({ portfolioId: selectSelectedPortfolioId(state) });
export const selectSortType = (state: RootState) => extractSortType(selectSelectedSort(state));
export const selectSortDirection = (state: RootState) => extractSortDirection(selectSelectedSort(state));

export const selectCoinWatchesWithPrices = (state: RootState) => selectCoinWatchesWithPricesThunk(state)();
export const selectCoinWatchesSortedBySymbol = createSelector([selectCoinWatchesSortedBySymbolThunk], (get) => get());
export const selectCoinWatchesSortedByHoldings = createSelector([selectCoinWatchesSortedByHoldingsThunk], (get) =>
  get(),
);
export const selectCoinWatchesSortedByPriceChange = createSelector([selectCoinWatchesSortedByPriceChangeThunk], (get) =>
  get(),
);
export const selectSortedCoinWatches = (state: RootState) => selectSortedCoinWatchesThunk(state)();

const selectSelectedCoinWatchMap = (state: RootState) => selectCoinWatchMapThunk(state)();

export const selectWatchedCoinIdSet = createSelector(
  [selectSelectedCoinWatchMap],
  (coinWatchMap): ReadonlySet<string> => new Set(getFreeWatches(coinWatchMap).keys()),
);
export const selectIsCoinWatchedByCoinIdThunk = createSelector(
  [selectWatchedCoinIdSet],
  (coinIds) =>
    ({ coinId }: { coinId: string }) =>
      coinIds.has(coinId),
);

/** The selected portfolio's pair watches: pair id without exchange to watch id. */
export const selectWatchedCoinPairIdMap = createSelector(
  [selectSelectedCoinWatchMap],
  (coinWatchMap): Record<string, string> =>
    Object.fromEntries(
      Object.values(coinWatchMap).flatMap(({ id, coin, base }) =>
        base ? [[getCoinPairId({ coinId: coin.id, baseCoinId: base.id }), id]] : [],
      ),
    ),
);
export const selectCoinWatchIdByCoinPairIdThunk = createSelector(
  [selectWatchedCoinPairIdMap],
  (ids) =>
    ({ coinPairId }: { coinPairId: string }): string | undefined =>
      ids[coinPairId],
);

/** A store state, or a stored one that is being restored. */
interface Watching {
  coinWatches?: { byPortfolioId?: Record<string, Partial<CoinWatchData>> };
}
const getAllWatches = (state: Watching | null | undefined) => {
  const byPortfolioId = state?.coinWatches?.byPortfolioId;
  const watches = Object.values(byPortfolioId ?? {}).flatMap((data) => Object.values(data?.coinWatchMap ?? {}));
  return byPortfolioId && watches.filter(Boolean);
};

/** Every coin that any portfolio's watches name; nothing before any load. */
export function selectAllCoinWatchCoins(state: Watching | null | undefined): CoinMap | undefined {
  const coins = getAllWatches(state)?.flatMap(({ coin, base, preferredBase }) => [coin, base, preferredBase]);
  return coins && Object.fromEntries(coins.flatMap((coin) => (coin ? [[coin.id, coin]] : [])));
}
export function selectAllCoinWatchExchanges(state: Watching | null | undefined): Record<string, Exchange> | undefined {
  const exchanges = getAllWatches(state)?.map(({ exchange }) => exchange);
  return exchanges && Object.fromEntries(exchanges.flatMap((exchange) => (exchange ? [[exchange.id, exchange]] : [])));
}
