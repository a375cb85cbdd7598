import { requestTypes } from '../../core/requests/types.ts';
import type { Coin } from '../../markets/coins/types.ts';
import type { Exchange } from '../../markets/exchanges/types.ts';

export const STATE_KEY = 'alerts';

export const types = {
  ...requestTypes(
    'alerts',
    'CREATE',
    'UPDATE',
    'DELETE',
    'PAUSE_ALERT',
    'RESET',
    'GET_ALERTS_BY_COIN',
    'GET_PORTFOLIO_ALERTS',
  ),
  CLEAR_ALERTS_BY_COIN: 'alerts/CLEAR_ALERTS_BY_COIN',
} as const;

export const alertTypeMap = Object.freeze({
  TARGET_GREATER_THAN: 'GreaterThanAlertCondition',
  TARGET_LESS_THAN: 'LessThanAlertCondition',
  PERCENT_PRICE_CHANGE: 'PriceChangeAlertCondition',
  PORTFOLIO_VALUE_CHANGE: 'ValueChangeAlertCondition',
} as const);
export type AlertConditionType = (typeof alertTypeMap)[keyof typeof alertTypeMap];

export interface Alert {
  id: string;
  coin: Coin;
  /** The coin in which the price is counted. */
  base: Coin;
  /** Absent: the global average. */
  exchange?: Exchange | null;
  portfolioId: string;
  /** Fires every time, and not only once. */
  persistent: boolean;
  paused: boolean;
  triggered: boolean;
  dateCreated: string;
  dateTriggered?: string | null;
  dateUpdated?: string;
  triggerCondition: {
    type: AlertConditionType;
    /** The target price of the two target kinds. */
    thresholdPrice?: number;
    /** Percentage and time window of the price-change kind. */
    changePercentage?: number;
    changeDurationInSeconds?: number;
  };
}

export interface AlertsData {
  alertIds: string[];
  alertsMap: Record<string, Alert>;
  /** By coin and base, whatever the exchange. A pair keeps its key when its last alert goes. */
  alertIdsByCoinPair: Record<string, string[]>;
  /** The paging record of the last full list. */
  cursor: Record<string, unknown>;
  /** The full list has come. */
  isKnown?: boolean;
}

export const alertsDataInitialState: AlertsData = { alertIds: [], alertsMap: {}, alertIdsByCoinPair: {}, cursor: {} };
