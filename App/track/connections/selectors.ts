import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectDoesExchangeHaveCoinPairThunk } from '../../markets/exchanges/selectors.ts';
import type { ExchangeConnection } from './types.ts';

interface Pair {
  baseCoinId: string;
  coinId: string;
}
interface ByExchange {
  exchangeId: string;
}

/** By name, and the older first of two with one name. */
const inConnectionOrder = (connections: ExchangeConnection[]) =>
  [...connections].sort((a, b) => a.name.localeCompare(b.name) || a.createdAt - b.createdAt);

export const selectConnections = (state: RootState) => state.exchangeIntegrations.connections;
export const selectHasErrored = (state: RootState) => state.exchangeIntegrations.hasErrored;
export const selectIsLoading = (state: RootState) => state.exchangeIntegrations.isLoading;

/** In the order of their ids. */
export const selectAllExchangeIntegrations = createSelector([selectConnections], (connections) =>
  Object.values(connections ?? {}).sort((a, b) => Number(a.id) - Number(b.id)),
);
export const selectSortedArrayOfConnections = createSelector([selectAllExchangeIntegrations], inConnectionOrder);
export const selectIntIdsOfAllExchangeIntegrations = createSelector([selectAllExchangeIntegrations], (connections) =>
  connections.map(({ id }) => Number.parseInt(id, 10)),
);

export const selectIntegrationByIdThunk = createSelector(
  [selectConnections],
  (connections) =>
    ({ connectionId }: { connectionId?: string | null }): ExchangeConnection | undefined =>
      connections[connectionId ?? ''],
);
export const selectConnectionsByPortfolioThunk = createSelector(
  [selectAllExchangeIntegrations],
  (connections) =>
    ({ portfolioId }: { portfolioId: string }) =>
      connections.filter(({ portfolioIds }) => portfolioIds.includes(portfolioId)),
);
export const selectConnectionsByExchangeIdThunk = createSelector(
  [selectSortedArrayOfConnections],
  (connections) =>
    ({ exchangeId }: ByExchange) =>
      connections.filter((connection) => connection.exchangeId === exchangeId),
);

/** The connections whose keys may place orders. */
export const selectTradeableConnections = createSelector([selectAllExchangeIntegrations], (connections) =>
  connections.filter(({ enableTrading }) => enableTrading),
);
export const selectTradeableConnectionExchangeIds = createSelector([selectTradeableConnections], (connections) => [
  ...new Set(connections.map(({ exchangeId }) => exchangeId)),
]);
export const selectTradeConnectionsByExchangeThunk = createSelector(
  [selectTradeableConnections],
  (connections) =>
    ({ exchangeId }: ByExchange) =>
      inConnectionOrder(connections.filter((connection) => connection.exchangeId === exchangeId)),
);
export const selectTradeConnectionsByExchangeCoinPairThunk = createSelector(
  [selectTradeConnectionsByExchangeThunk, selectDoesExchangeHaveCoinPairThunk],
  (getConnections, doesExchangeHaveCoinPair) => (pair: Pair & ByExchange) =>
    doesExchangeHaveCoinPair(pair) ? getConnections(pair) : [],
);
export const selectTradeConnectionsByCoinPairThunk = createSelector(
  [selectTradeableConnections, selectDoesExchangeHaveCoinPairThunk],
  (connections, doesExchangeHaveCoinPair) => (pair: Pair) =>
    connections.filter(({ exchangeId }) => doesExchangeHaveCoinPair({ ...pair, exchangeId })),
);
