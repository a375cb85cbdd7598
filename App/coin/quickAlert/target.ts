import { FREQUENCY_TYPES_MAP, PLATFORM_ALERT_TYPES } from '../alertForm/types.ts';
import type { AlertFields } from '../alerts/actions.ts';

/** To what a finger can aim at, and the price beside the slider shows whole. */
export const roundTarget = (price: number) => Number(price.toPrecision(5));

interface Pair {
  baseCoinId: string;
  exchangeId: string;
}

/** An alert that fires at every crossing, from the side on which the price is now. */
export const getQuickAlertFields = (
  target: number,
  { baseCoinId, exchangeId }: Pair,
  currentPrice: number | undefined,
): AlertFields => ({
  baseCoinId,
  exchangeId: exchangeId || null,
  frequency: FREQUENCY_TYPES_MAP.EVERY_TIME,
  target,
  type:
    currentPrice !== undefined && target > currentPrice
      ? PLATFORM_ALERT_TYPES.GREATER_THAN_THRESHOLD
      : PLATFORM_ALERT_TYPES.LESS_THAN_THRESHOLD,
});
