import type { MODE_TYPES } from '../../track/transactionForm/types.ts';

// The values are those that the server knows.

export const PLATFORM_ALERT_TYPES = Object.freeze({
  GREATER_THAN_THRESHOLD: 'GREATER_THAN_THRESHOLD',
  LESS_THAN_THRESHOLD: 'LESS_THAN_THRESHOLD',
  PRICE_CHANGE: 'PRICE_CHANGE',
} as const);

/** How often a target alert fires. The keys are also those of its texts. */
export const PLATFORM_ALERT_FREQUENCY_TYPES = Object.freeze({
  ONE_TIME: 'ONE_TIME',
  EVERY_TIME: 'EVERY_TIME',
} as const);
export type AlertFrequency = keyof typeof PLATFORM_ALERT_FREQUENCY_TYPES;
export const FREQUENCY_TYPES_MAP = Object.freeze({ ONE_TIME: 'ONE_TIME', EVERY_TIME: 'PERSISTENT' } as const);

/** In seconds: how long a price may take to change. The keys are also those of its texts. */
export const PRICE_CHANGE_TIME_RANGES_MAP = Object.freeze({
  '15_MINUTES': 900,
  '30_MINUTES': 1800,
  '1_HOUR': 3600,
  '6_HOURS': 21_600,
  '12_HOURS': 43_200,
  '24_HOURS': 86_400,
} as const);
export type AlertTimeRange = keyof typeof PRICE_CHANGE_TIME_RANGES_MAP;
export const PLATFORM_PRICE_CHANGE_TIME_RANGES = Object.freeze(
  Object.keys(PRICE_CHANGE_TIME_RANGES_MAP) as AlertTimeRange[],
);

/** The pages of the form, by their place. */
export const ALERT_TABS = { TARGET_PRICE: 0, PRICE_CHANGE: 1 } as const;

/** Of "Alert Form" and of the stack that opens on it. */
export interface AlertFormParams {
  mode: MODE_TYPES;
  coinId: string;
  /** Empty or absent: the fiat coin of the selected portfolio. */
  baseCoinId?: string;
  /** Empty or absent: the global average. */
  exchangeId?: string;
  exchangeName?: string;
  initialTabIndex?: number;

  // Of the alert that is edited:
  alertId?: string;
  persistent?: boolean;
  /** As the user's region writes it. */
  formPrice?: string;
  changePercentage?: number;
  changeDurationInSeconds?: number;
}
