/** What the database holds, by kind. */
export interface Records {
  /** Facts about the database itself: when its market began, the key that signs its tokens. */
  meta: { id: string; value: string };
  device: { id: string; profileId: string; platform: string; model: string; pushToken?: string };
  session: Session;
  portfolio: Portfolio;
  watch: Watch;
  transaction: Transaction;
}

/** Whom a token speaks for. */
export interface Session {
  id: string;
  deviceId: string;
  userId?: string;
  profileId: string;
  roles: string[];
  since: number;
}

export interface Portfolio {
  id: string;
  profileId: string;
  name: string;
  order: number;
  dateCreated: string;
  fiatId: string;
  baseIds: string[];
  settings: { colorArray: string[]; hideSmallBalances: boolean; hideZeroBalances: boolean; sort: string };
  syncs: { uid: string; exchangeId: string; status: string; lastSyncDate?: string; ready: number }[];
}

export interface Watch {
  id: string;
  portfolioId: string;
  coinId: string;
  baseId?: string;
  preferredBaseId?: string;
  exchangeId?: string;
  customSymbol?: string;
  order: number;
}

export type TransactionType = 'BUY' | 'SELL' | 'FEE' | 'TRANSFER';

export interface Transaction {
  id: string;
  portfolioId: string;
  transactionType: TransactionType;
  coinId: string;
  /** Negative for a sale. */
  quantity: number;
  baseId?: string;
  price: number;
  fee: number;
  feeCoinId?: string;
  /** The trade also moves what is held of the base coin and of the fee coin. */
  deductFromBase: boolean;
  exchangeId?: string;
  fromExchangeId?: string;
  originSource?: string;
  destinationSource?: string;
  originWalletAddress?: string;
  destinationWalletAddress?: string;
  customSymbol?: string;
  leverage: number;
  note: string;
  time: number;
  updated: number;
  /** Dollars for one base coin, and for one fee coin, when it was traded. */
  baseRate: number;
  feeRate: number;
}
