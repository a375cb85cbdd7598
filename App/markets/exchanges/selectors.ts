import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { Cursor } from '../coins/types.ts';
import { getCoinPairId } from '../prices/coinPairId.ts';
import { getExchangeCoinPairCursorKey, getSearchCoinPairsCursorKey } from './keys.ts';
import type { Exchange, ExchangeIntegration } from './types.ts';

type Id = string | null | undefined;
interface Pair {
  baseCoinId: string;
  coinId: string;
}

const none: string[] = [];

export const selectExchangeIds = (state: RootState) => state.exchanges.exchangeIds;
export const selectExchangeIdsByCoinId = (state: RootState) => state.exchanges.exchangeIdsByCoinId;
export const selectExchangeCoinCursors = (state: RootState) => state.exchanges.exchangeCoinCursors;
export const selectExchangeCoinPairCursors = (state: RootState) => state.exchanges.exchangeCoinPairCursors;
export const selectExchangesMap = (state: RootState) => state.exchanges.exchangesMap;
export const selectExchangePairsMap = (state: RootState) => state.exchanges.exchangePairsMap;
export const selectHasErrored = (state: RootState) => state.exchanges.hasErrored;
export const selectIsLoading = (state: RootState) => state.exchanges.isLoading;
export const selectSearchCoinPairsCursors = (state: RootState) => state.exchanges.searchCoinPairsCursors;
export const selectIntegrationDetailsCursor = (state: RootState) => state.exchanges.integrationDetailsCursor;
export const selectIntegrationDetailsCursorByCoinId = (state: RootState) =>
  state.exchanges.integrationDetailsCursorByCoinId;
export const selectSupportedExchangeIdsByCoinId = (state: RootState) => state.exchanges.supportedExchangeIdsByCoinId;
export const selectSupportedExchangeIds = (state: RootState) => state.exchanges.supportedExchangeIds;
export const selectSupportedExchangesMap = (state: RootState) => state.exchanges.supportedExchangesMap;

export const selectExchangeSelectorCursor = (state: RootState) => state.exchanges.exchangeSelector.cursor;
export const selectExchangeSelectorQuery = (state: RootState) => state.exchanges.exchangeSelector.query;
export const selectExchangeSelectorResults = (state: RootState) => state.exchanges.exchangeSelector.results;

export const selectThunkGetExchangeById = createSelector(
  [selectExchangesMap],
  (exchanges) =>
    (exchangeId: Id): Exchange | undefined =>
      exchangeId ? exchanges[exchangeId] : undefined,
);

/** Takes a coin id or a pair id without exchange. An exchange whose record is not known yet is undefined. */
export const selectThunkGetExchangesByCoin = createSelector(
  [selectExchangesMap, selectExchangeIdsByCoinId],
  (exchanges, idsByCoin) =>
    (key: string): (Exchange | undefined)[] =>
      (idsByCoin[key] ?? none).map((id) => exchanges[id]),
);
export const selectThunkGetExchangesByCoinPair = createSelector(
  [selectThunkGetExchangesByCoin],
  (getExchangesByCoin) =>
    ({ baseCoinId, coinId }: Pair) =>
      getExchangesByCoin(getCoinPairId({ baseCoinId, coinId })),
);

export const selectThunkGetExchangesByCoinIdCursor = createSelector(
  [selectExchangeCoinCursors],
  (cursors) =>
    ({ coinId }: { coinId: string }): Cursor | undefined =>
      cursors[coinId],
);
export const selectThunkGetExchangeCoinPairsCursor = createSelector(
  [selectExchangeCoinPairCursors],
  (cursors) =>
    (pair: { coinId?: Id; exchangeId?: Id }): Cursor | undefined =>
      cursors[getExchangeCoinPairCursorKey(pair)],
);
export const selectThunkSearchCoinPairsCursor = createSelector(
  [selectSearchCoinPairsCursors],
  (cursors) =>
    (search: { baseCoinId?: Id; coinId?: Id; searchTerm?: Id }): Cursor | undefined =>
      cursors[getSearchCoinPairsCursorKey(search)],
);

export const selectThunkGetExchangePairBaseIds = createSelector(
  [selectExchangePairsMap],
  (pairs) =>
    ({ coinId, exchangeId }: { coinId?: Id; exchangeId?: Id }): string[] =>
      (exchangeId && coinId && pairs[exchangeId]?.[coinId]) || none,
);

export const selectDoesExchangeHaveCoinPairThunk = createSelector(
  [selectExchangeIdsByCoinId],
  (idsByCoin) =>
    ({ baseCoinId, coinId, exchangeId }: Pair & { exchangeId: string }) =>
      (idsByCoin[getCoinPairId({ baseCoinId, coinId })] ?? none).includes(exchangeId),
);

export const selectIntegrationByExchangeIdThunk = createSelector(
  [selectSupportedExchangesMap],
  (integrations) =>
    (exchangeId: Id): ExchangeIntegration | undefined =>
      exchangeId ? integrations[exchangeId] : undefined,
);

/** Whether orders can be placed there through a connection. */
const isTradeEnabled = (integration: ExchangeIntegration | undefined) =>
  Boolean(integration?.exchangeIntegration?.orderTypes?.length && integration.exchange.tradingEnabled);

export const selectTradeEnabledExchangeIds = createSelector(
  [selectSupportedExchangeIds, selectSupportedExchangesMap],
  (ids, integrations) => ids.filter((id) => isTradeEnabled(integrations[id])),
);
export const selectTradingSupportedExchangeByCoinIdThunk = createSelector(
  [selectSupportedExchangeIdsByCoinId, selectSupportedExchangesMap],
  (idsByCoin, integrations) =>
    ({ coinId }: { coinId: string }) =>
      (idsByCoin[coinId] ?? none).filter((id) => isTradeEnabled(integrations[id])),
);
export const selectTradingSupportedForCoinPairThunk = createSelector(
  [selectTradeEnabledExchangeIds, selectDoesExchangeHaveCoinPairThunk],
  (ids, doesExchangeHaveCoinPair) => (pair: Pair) =>
    ids.some((exchangeId) => doesExchangeHaveCoinPair({ ...pair, exchangeId })),
);
