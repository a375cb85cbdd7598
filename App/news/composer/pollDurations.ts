/*
 * Holds the selectable poll durations and turns a number of hours into a label. Values are strings
 * so that they compare directly with the draft's selectedPollDurationInHours.
 */
import type { Translate } from '../../ui/locale/LocaleManager.ts';

/** In hours. */
export const POLL_DURATION_OPTIONS = [
  { name: 'six_hours', value: '6' },
  { name: 'twelve_hours', value: '12' },
  { name: 'twenty_four_hours', value: '24' },
  { name: 'two_days', value: '48' },
  { name: 'three_days', value: '72' },
  { name: 'four_days', value: '96' },
  { name: 'five_days', value: '120' },
  { name: 'six_days', value: '144' },
  { name: 'seven_days', value: '168' },
] as const;

/** A poll that is out already may run for any time. */
export function getDurationLabel(hours: string, tLegacy: Translate): string {
  const option = POLL_DURATION_OPTIONS.find(({ value }) => value === hours);
  // '48' finds two_days; '5' has no option and is written out with the plural, '1' with the
  // singular.
  return option ? tLegacy(option.name) : `${hours} ${tLegacy(hours === '1' ? 'hour' : 'hours')}`;
}
