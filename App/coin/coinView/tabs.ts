import {
  COIN_ALERTS,
  COIN_ORDER_BOOK,
  COIN_PROFILE,
  COIN_TRADE_HISTORY,
  PROFIT_LOSS,
} from '../../core/analytics/events.ts';

export const DETAILS_TAB = 'Coin View Details Tab';
export const PNL_TAB = PROFIT_LOSS;
export const HOLDINGS_TAB = 'Coin View Holdings Tab';
export const ALERTS_TAB = COIN_ALERTS;

/** The page keys of the coin view's tabs, from left to right. */
export const TAB_ORDER = [
  DETAILS_TAB,
  COIN_PROFILE,
  PNL_TAB,
  HOLDINGS_TAB,
  ALERTS_TAB,
  COIN_ORDER_BOOK,
  COIN_TRADE_HISTORY,
] as const;
export type CoinViewTab = (typeof TAB_ORDER)[number];
