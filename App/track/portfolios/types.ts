import { requestTypes } from '../../core/requests/types.ts';
import type { Coin, Cursor } from '../../markets/coins/types.ts';
import type { Exchange } from '../../markets/exchanges/types.ts';

export const STATE_KEY = 'portfolios';

export const types = {
  ...requestTypes(
    'portfolios',
    'GET_PORTFOLIO',
    'GET_PORTFOLIOS',
    'CREATE_PORTFOLIO',
    'DELETE_PORTFOLIO',
    'DUPLICATE_PORTFOLIO',
    'PORTFOLIO_VALUES',
    'PATCH_PORTFOLIO',
    'PUT_PORTFOLIOS_SORT_ORDER',
  ),
  GET_TRANSACTIONS_REQUEST: 'portfolios/GET_TRANSACTIONS_REQUEST',
  GET_TRANSACTIONS_SUCCESS: 'portfolios/GET_TRANSACTIONS_SUCCESS',
  LOAD_MORE_TRANSACTIONS_REQUEST: 'portfolios/LOAD_MORE_TRANSACTIONS_REQUEST',
  LOAD_MORE_TRANSACTIONS_SUCCESS: 'portfolios/LOAD_MORE_TRANSACTIONS_SUCCESS',
  ADD_TRANSACTION_REQUEST: 'portfolios/ADD_TRANSACTION_REQUEST',
  ADD_TRANSACTION_SUCCESS: 'portfolios/ADD_TRANSACTION_SUCCESS',
  DELETE_TRANSACTION_REQUEST: 'portfolios/DELETE_TRANSACTION_REQUEST',
  DELETE_TRANSACTION_SUCCESS: 'portfolios/DELETE_TRANSACTION_SUCCESS',
  UPDATE_TRANSACTION_REQUEST: 'portfolios/UPDATE_TRANSACTION_REQUEST',
  UPDATE_TRANSACTION_SUCCESS: 'portfolios/UPDATE_TRANSACTION_SUCCESS',
  /** Shared by the five transaction requests. */
  TRANSACTION_FAILURE: 'portfolios/TRANSACTION_FAILURE',
  SET_SELECTED_PORTFOLIO: 'portfolios/SET_SELECTED_PORTFOLIO',
  SET_CUSTOM_SORT_ORDER: 'portfolios/SET_CUSTOM_SORT_ORDER',
} as const;

export const sortTypes = { NAME: 'NAME', HOLDINGS: 'HOLDINGS', PRICE_CHANGE: 'PRICE_CHANGE' } as const;
export type sortTypes = (typeof sortTypes)[keyof typeof sortTypes];

export const sortDirections = {
  ASCENDING: 'ASCENDING',
  DESCENDING: 'DESCENDING',
  CUSTOM_SORT: 'CUSTOM_SORT',
} as const;
export type sortDirections = (typeof sortDirections)[keyof typeof sortDirections];

export const TransactionTypes = { BUY: 'BUY', FEE: 'FEE', SELL: 'SELL', TRANSFER: 'TRANSFER' } as const;
export type TransactionTypes = (typeof TransactionTypes)[keyof typeof TransactionTypes];

/** The kind of each end of a transfer. */
export const TransactionSourceTypes = { EXCHANGE: 'EXCHANGE', WALLET: 'WALLET', EXTERNAL: 'EXTERNAL' } as const;
export type TransactionSourceTypes = (typeof TransactionSourceTypes)[keyof typeof TransactionSourceTypes];

/** The progress of one exchange connection's import into a portfolio. */
export interface PortfolioSync {
  /** The connection's id. */
  uid?: string;
  /** "COMPLETE" when done; absent counts as done. */
  status?: string | null;
  /** Set once a sync of the connection has ever finished. */
  lastSyncDate?: string | null;
}

export interface PortfolioSettings {
  colorArray?: string[];
  hideSmallBalances?: boolean;
  hideZeroBalances?: boolean;
  /** How the coin list is ordered, see sort.ts. */
  sort?: string;
}

export interface Portfolio {
  id: string;
  name: string;
  order: number;
  dateCreated: string;
  profileId?: string;
  defaultFiatCoin?: Coin;
  /** Further currencies in which the portfolio can be shown. */
  defaultBaseCoins?: Coin[];
  portfolioSettings?: PortfolioSettings;
  portfolioSyncs?: PortfolioSync[];
}

export interface Transaction {
  id: string;
  /** UTC. */
  dateTransacted: string;
  dateUpdated?: string;
  transactionType: TransactionTypes;
  coin: Coin;
  baseCoin?: Coin | null;
  exchange?: Exchange | null;
  fromExchange?: Exchange | null;
  /** Negative for a sale. */
  quantity: number;
  price?: number;
  fee?: number | null;
  feeCoin?: Coin | null;
  deductFromBase?: boolean;
  leverage?: number;
  note?: string | null;
  customSymbol?: string | null;
  netCostExchangeCurrency?: number;
  netProceedsExchangeCurrency?: number;
  netFeesExchangeCurrency?: number;
  originSource?: TransactionSourceTypes | null;
  destinationSource?: TransactionSourceTypes | null;
  originWalletAddress?: string | null;
  destinationWalletAddress?: string | null;
}

/** What is loaded of a coin's transactions. */
export interface TransactionPage {
  transactions: Transaction[];
  cursor: Cursor;
}

/** A portfolio's worth at a moment, in the currency of its series. */
export interface ValuePoint {
  date: string;
  value: number;
}
