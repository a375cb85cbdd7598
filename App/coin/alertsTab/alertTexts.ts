import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { formatAge } from '../../ui/locale/age.ts';
import type { LocaleState } from '../../ui/locale/context.ts';
import { PLATFORM_PRICE_CHANGE_TIME_RANGES, PRICE_CHANGE_TIME_RANGES_MAP } from '../alertForm/types.ts';
import { type Alert, alertTypeMap } from '../alerts/types.ts';

/** "5% in the last hour" */
export function getPriceChangeText(
  { changeDurationInSeconds = 0, changePercentage = 0 }: Alert['triggerCondition'],
  locale: Pick<LocaleState, 'appLanguage' | 'formatNumber' | 'formatTimeFromNow' | 'tLegacy'>,
): string {
  const { appLanguage, formatNumber, formatTimeFromNow, tLegacy } = locale;
  const range = PLATFORM_PRICE_CHANGE_TIME_RANGES.find(
    (name) => PRICE_CHANGE_TIME_RANGES_MAP[name] === changeDurationInSeconds,
  );
  const duration = range
    ? tLegacy(range)
    : formatTimeFromNow(Date.now() - changeDurationInSeconds * 1000, { suffix: false });
  return tLegacy('price_change_text', {
    percent_change: formatNumber(changePercentage),
    // "In the last 1 hour" is what nobody says, and in English a day is shorter than its hours. Elsewhere the 1 stays.
    time_duration: ['en', 'de'].includes(appLanguage)
      ? duration.replace(/^1 /, '').replace(/^24 hours$/, 'day')
      : duration,
  });
}

/** "Created 2 hours ago", or when it fired. */
export function getAlertAgeText(
  { dateCreated, dateTriggered, triggered }: Alert,
  locale: Pick<LocaleState, 'formatTimeFromNow' | 'tLegacy'>,
): string {
  const date = triggered && dateTriggered ? dateTriggered : dateCreated;
  return locale.tLegacy(triggered ? 'coinview_alerts_tab_alert_triggered' : 'coinview_alerts_tab_alert_created', {
    date: formatAge(date, locale),
  });
}

/** What a screen reader calls the alert's switch: "BTC ≥ 70,000 USD". */
export function getAlertLabel(
  { base, coin, triggerCondition }: Alert,
  locale: Pick<LocaleState, 'appLanguage' | 'formatNumber' | 'formatPrice' | 'formatTimeFromNow' | 'tLegacy'>,
): string {
  const { thresholdPrice, type } = triggerCondition;
  if (type === alertTypeMap.PERCENT_PRICE_CHANGE) return getPriceChangeText(triggerCondition, locale);
  const price = locale.formatPrice(thresholdPrice ?? Number.NaN, { isFiat: base.fiat, useAbbreviation: false });
  return `${getCoinDisplaySymbol(coin)} ${getTargetSign(type)} ${price} ${getCoinDisplaySymbol(base)}`;
}

export const getTargetSign = (type: Alert['triggerCondition']['type']) =>
  type === alertTypeMap.TARGET_GREATER_THAN ? '≥' : '≤';
