import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'trading';

export const types = requestTypes(
  'trading',
  'CANCEL_ORDER',
  'CREATE_MARKET_ORDER',
  'CREATE_LIMIT_ORDER',
  'GET_ACCOUNT_BALANCE',
  'GET_ORDER_PREVIEW',
  'GET_ORDERS',
  'GET_PAIRS',
);

export const ORDER_SIDES = { BUY: 'BUY', SELL: 'SELL' } as const;
export type ORDER_SIDES = (typeof ORDER_SIDES)[keyof typeof ORDER_SIDES];

export const ORDER_TYPES = { MARKET: 'MARKET', LIMIT: 'LIMIT' } as const;
export type ORDER_TYPES = (typeof ORDER_TYPES)[keyof typeof ORDER_TYPES];

export const ORDER_STATES = {
  CANCELLED: 'CANCELLED',
  COMPLETED: 'COMPLETED',
  OPEN: 'OPEN',
  REJECTED: 'REJECTED',
} as const;
export type ORDER_STATES = (typeof ORDER_STATES)[keyof typeof ORDER_STATES];

export const ERROR_TYPES = {
  CONNECTION_ERROR: 'CONNECTION_ERROR',
  INSUFFICIENT_FUNDS: 'INSUFFICIENT_FUNDS',
  INSUFFICIENT_PERMISSIONS: 'INSUFFICIENT_PERMISSIONS',
  TRADING_DISABLED: 'TRADING_DISABLED',
  INVALID_LOT_SIZE: 'INVALID_LOT_SIZE',
  MIN_NOTIONAL_VALUE: 'MIN_NOTIONAL_VALUE',
  INVALID_ORDER: 'INVALID_ORDER',
} as const;
export type ERROR_TYPES = (typeof ERROR_TYPES)[keyof typeof ERROR_TYPES];

/** An order as the slice keeps it: the server's, with ids in place of the coins and the exchange. */
export interface Order {
  id: string;
  coinId: string;
  baseCoinId: string;
  exchangeId: string;
  feeCoinId?: string;
  [field: string]: unknown;
}

/** What an order would cost; kept as the server sends it, less its prices. */
export type OrderPreview = Record<string, unknown>;
