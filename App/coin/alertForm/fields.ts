import { MODE_TYPES } from '../../track/transactionForm/types.ts';
import type { LocaleState } from '../../ui/locale/context.ts';
import { isNumeric } from '../../ui/utils/isNumeric.ts';
import type { AlertFields } from '../alerts/actions.ts';
import { type Alert, alertTypeMap } from '../alerts/types.ts';
import {
  ALERT_TABS,
  type AlertFormParams,
  type AlertFrequency,
  type AlertTimeRange,
  FREQUENCY_TYPES_MAP,
  PLATFORM_ALERT_TYPES,
  PLATFORM_PRICE_CHANGE_TIME_RANGES,
  PRICE_CHANGE_TIME_RANGES_MAP,
} from './types.ts';

type Numbers = Pick<LocaleState, 'formatPrice' | 'localizeNumber' | 'parseLocalizedNumber'>;

/** What the form holds. Amounts are texts in the number format of the device. */
export interface AlertValues {
  baseCoinId?: string;
  exchangeId?: string;
  /** Nothing while the field follows the current price. */
  price?: string;
  changePercentage: string;
  frequency: AlertFrequency;
  timeRange: AlertTimeRange;
}

export function getInitialAlert(
  { baseCoinId, changeDurationInSeconds, changePercentage, exchangeId, formPrice, persistent }: AlertFormParams,
  defaultFiatCoinId: string | undefined,
  { localizeNumber }: Pick<Numbers, 'localizeNumber'>,
): AlertValues {
  const timeRange = PLATFORM_PRICE_CHANGE_TIME_RANGES.find(
    (range) => PRICE_CHANGE_TIME_RANGES_MAP[range] === changeDurationInSeconds,
  );
  return {
    baseCoinId: baseCoinId || defaultFiatCoinId,
    exchangeId: exchangeId ?? '',
    price: formPrice || undefined,
    changePercentage: changePercentage ? localizeNumber(changePercentage) : '5',
    frequency: persistent ? 'EVERY_TIME' : 'ONE_TIME',
    timeRange: timeRange ?? '15_MINUTES',
  };
}

/** The parameters with which the form opens on a stored alert. */
export function getEditParams(
  { base, coin, exchange, id, persistent, triggerCondition }: Alert,
  { localizeNumber }: Pick<Numbers, 'localizeNumber'>,
): AlertFormParams {
  const { changeDurationInSeconds, changePercentage, thresholdPrice, type } = triggerCondition;
  return {
    mode: MODE_TYPES.EDIT,
    alertId: id,
    coinId: coin.id,
    baseCoinId: base.id,
    exchangeId: exchange?.id ?? '',
    persistent,
    formPrice: thresholdPrice ? localizeNumber(thresholdPrice) : undefined,
    changePercentage,
    changeDurationInSeconds,
    initialTabIndex: type === alertTypeMap.PERCENT_PRICE_CHANGE ? ALERT_TABS.PRICE_CHANGE : ALERT_TABS.TARGET_PRICE,
  };
}

/** For a field that holds a price. A very small one keeps all its digits: rounded, it would be another price. */
export function writeTargetPrice(
  price: number | undefined,
  isFiat: boolean | undefined,
  { formatPrice, localizeNumber }: Pick<Numbers, 'formatPrice' | 'localizeNumber'>,
): string {
  if (!price || !Number.isFinite(price)) return '';
  return price < 1e-6
    ? localizeNumber(price)
    : formatPrice(price, { isFiat, useAbbreviation: false, useGrouping: false });
}

export const isTarget = (target: number) => isNumeric(target) && target > 0;

interface Context {
  tab: number;
  /** Of the pair as it is chosen in the form, at this moment. */
  currentPrice?: number;
}

/** What is sent: the page in front decides the kind, and nothing of the other page counts. */
export function getAlertFields(
  { baseCoinId, changePercentage, exchangeId, frequency, price = '', timeRange }: AlertValues,
  { tab, currentPrice }: Context,
  { parseLocalizedNumber }: Pick<Numbers, 'parseLocalizedNumber'>,
): AlertFields {
  const pair = { baseCoinId, exchangeId: exchangeId ?? '' };
  if (tab === ALERT_TABS.PRICE_CHANGE) {
    return {
      ...pair,
      type: PLATFORM_ALERT_TYPES.PRICE_CHANGE,
      target: parseLocalizedNumber(changePercentage),
      frequency: FREQUENCY_TYPES_MAP.EVERY_TIME,
      changeDuration: PRICE_CHANGE_TIME_RANGES_MAP[timeRange],
    };
  }
  const target = parseLocalizedNumber(price);
  const isAbove = currentPrice !== undefined && target >= currentPrice;
  return {
    ...pair,
    type: isAbove ? PLATFORM_ALERT_TYPES.GREATER_THAN_THRESHOLD : PLATFORM_ALERT_TYPES.LESS_THAN_THRESHOLD,
    target,
    frequency: FREQUENCY_TYPES_MAP[frequency],
  };
}
