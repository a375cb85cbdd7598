import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { mergeRSAASuccessType } from '../../core/requests/success.ts';
import { type ExchangeConnection, type SyncParams, types } from './types.ts';

/** Rises with everything that changes a connection: an answer may come after what was asked later. */
let turn = 0;
const nextTurn = () => {
  turn += 1;
  return turn;
};

const receivedIn = (turn: number) => () => ({ receivedAt: Date.now(), turn });

/** Has the server bring the exchange account's transactions into a portfolio. A success stores the connection. */
export const syncExchangeTransactions = ({
  connectionId,
  connectionName,
  credentials,
  duplicatePortfolioBeforeSync,
  enableTrading,
  exchangeId,
  importPastTransactions,
  portfolioId,
  reconcileBalances,
  removeExistingTransactions,
  syncTransfers,
}: SyncParams) => {
  const options = {
    duplicatePortfolioBeforeSync,
    enableTrading,
    importPastTransactions,
    reconcileBalances,
    removeExistingTransactions,
    syncTransfers,
  };
  return createPlatformRSAA({
    endpoint: pathOf`/api/v1/portfolios/${portfolioId}/exchanges/${exchangeId}/sync`,
    method: 'PUT',
    body: { ...credentials, ...options, uid: connectionId },
    types: [
      types.SYNC_TRANSACTIONS_REQUEST,
      mergeRSAASuccessType(
        types.SYNC_TRANSACTIONS_SUCCESS,
        { requestParams: { connectionId, connectionName, credentials, exchangeId, portfolioId, ...options } },
        receivedIn(nextTurn()),
      ),
      { type: types.SYNC_TRANSACTIONS_FAILURE, meta: { connectionId, portfolioId } },
    ],
    // No server could give the keys back.
    isStoredFirst: true,
  });
};

/** For a connection that is stored: adds what is new in its account, and removes nothing. */
export const resyncConnection = (connection: ExchangeConnection, portfolioId: string) =>
  syncExchangeTransactions({
    ...connection,
    connectionId: connection.id,
    connectionName: connection.name,
    importPastTransactions: true,
    portfolioId,
    removeExistingTransactions: false,
  });

export const verifyTrading = (requestParams: Omit<SyncParams, 'portfolioId'>) =>
  createPlatformRSAA({
    endpoint: pathOf`/api/v1/trading/${requestParams.exchangeId}/verify`,
    method: 'PUT',
    body: requestParams.credentials,
    types: [
      types.VERIFY_TRADING_REQUEST,
      mergeRSAASuccessType(types.VERIFY_TRADING_SUCCESS, { requestParams }, receivedIn(nextTurn())),
      types.VERIFY_TRADING_FAILURE,
    ],
  });

// Removing is local: nothing is sent, and what was imported stays in the portfolios.

export const removeAllIntegrations = () => ({ type: types.REMOVE_ALL_INTEGRATIONS });
export const removeExchangeIntegration = ({ connectionId }: { connectionId: string }) => ({
  type: types.REMOVE_INTEGRATION,
  payload: { connectionId },
});
export const removePortfoliosFromConnection = ({ connectionId }: { connectionId: string }) => ({
  type: types.REMOVE_INTEGRATION_PORTFOLIOS,
  payload: { connectionId },
  meta: { turn: nextTurn() },
});
export const removePortfolioFromConnection = ({
  connectionId,
  portfolioId,
}: {
  connectionId: string;
  portfolioId: string;
}) => ({
  type: types.REMOVE_PORTFOLIO_FROM_INTEGRATION,
  payload: { connectionId, portfolioId },
  meta: { turn: nextTurn() },
});
