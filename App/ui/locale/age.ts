import { normalizeIsoDate } from '../../core/dates.ts';
import type { LocaleState } from './context.ts';
import { toDate } from './dates.ts';

/** "2 hours ago", for what has happened: it never lies ahead, though the phone's clock may be behind the server's. */
export const formatAge = (date: string, { formatTimeFromNow }: Pick<LocaleState, 'formatTimeFromNow'>) =>
  formatTimeFromNow(Math.min(toDate(normalizeIsoDate(date)).getTime(), Date.now()));
