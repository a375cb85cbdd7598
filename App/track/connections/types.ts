import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'exchangeIntegrations';

export const types = {
  ...requestTypes('exchangeIntegrations', 'SYNC_TRANSACTIONS', 'VERIFY_TRADING'),
  REMOVE_ALL_INTEGRATIONS: 'exchangeIntegrations/REMOVE_ALL_INTEGRATIONS',
  REMOVE_INTEGRATION: 'exchangeIntegrations/REMOVE_INTEGRATION',
  REMOVE_INTEGRATION_PORTFOLIOS: 'exchangeIntegrations/REMOVE_INTEGRATION_PORTFOLIOS',
  REMOVE_PORTFOLIO_FROM_INTEGRATION: 'exchangeIntegrations/REMOVE_PORTFOLIO_FROM_INTEGRATION',
} as const;

/** The values of an exchange's credential parameters, by their keys. */
export type Credentials = Record<string, string>;

/** An exchange account's keys, and the portfolios that its transactions go to. Lives on the device alone. */
export interface ExchangeConnection {
  /** Milliseconds since 1970; never changes after the first success. */
  createdAt: number;
  credentials: Credentials;
  exchangeId: string;
  /** Milliseconds since 1970. */
  dateLastSynced: number;
  enableTrading: boolean;
  id: string;
  name: string;
  portfolioIds: string[];
  reconcileBalances: boolean;
  syncTransfers: boolean;
  /** Fixed by the first success, like `removeExistingTransactions`. */
  importPastTransactions: boolean;
  removeExistingTransactions: boolean;
}

export interface SyncParams {
  connectionId: string;
  connectionName: string;
  credentials: Credentials;
  /** Asks the server to keep a copy of the portfolio as it is before the import. */
  duplicatePortfolioBeforeSync?: boolean;
  enableTrading?: boolean;
  exchangeId: string;
  importPastTransactions?: boolean;
  portfolioId: string;
  reconcileBalances?: boolean;
  removeExistingTransactions?: boolean;
  syncTransfers?: boolean;
}
