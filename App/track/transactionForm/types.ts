import type { Transaction } from '../portfolios/types.ts';

/** The tabs of the transaction form, by their place. */
export const TAB_TYPES = { BUY: 0, SELL: 1, TRANSFER: 2 } as const;
export type TAB_TYPES = (typeof TAB_TYPES)[keyof typeof TAB_TYPES];

/** Whether a form makes something new or changes what is stored. */
export const MODE_TYPES = { CREATE: 'CREATE', EDIT: 'EDIT' } as const;
export type MODE_TYPES = (typeof MODE_TYPES)[keyof typeof MODE_TYPES];

/** What the typed price stands for: one coin, or the whole quantity. The values are keys of the legacy catalogue. */
export const PRICE_MODES = { PER_COIN: 'per_coin', IN_TOTAL: 'in_total' } as const;
export type PRICE_MODES = (typeof PRICE_MODES)[keyof typeof PRICE_MODES];

/** The parameters of "Transaction Form" and of the stack that opens on it. */
export interface TransactionFormParams {
  coinId: string;
  /** Proposed: the coin paid or received. */
  baseCoinId?: string | null;
  /** Proposed. Absent or empty for the global average. */
  exchangeId?: string | null;
  mode: MODE_TYPES;
  /** Buy when absent. */
  currentTab?: TAB_TYPES;
  /** The stored transaction to edit. */
  transaction?: Transaction;
  /** Set by the coin search, to which the form then leads back. */
  fromCoinSearchModal?: boolean;
}
