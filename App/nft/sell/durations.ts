/*
 * Gives the auction durations in seconds and their translated labels, under the same keys.
 */
import type { LocaleState } from '../../ui/locale/context.ts';

const day = 86_400;
/** How long an auction may run, in seconds. */
export const durations = { '1d': day, '3d': 3 * day, '5d': 5 * day, '7d': 7 * day, '10d': 10 * day } as const;
export type Duration = keyof typeof durations;

const texts: Record<Duration, string> = {
  '1d': 'nft.1day',
  '3d': 'nft.3days',
  '5d': 'nft.5days',
  '7d': 'nft.7days',
  '10d': 'nft.10days',
};

/**
 * Takes any string: `Object.hasOwn` keeps inherited names such as 'toString' from passing as keys.
 */
export const getDurationText = (value: string, { t }: Pick<LocaleState, 't'>): string | undefined =>
  Object.hasOwn(texts, value) ? t(texts[value as Duration]) : undefined;
