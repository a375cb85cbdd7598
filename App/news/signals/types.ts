import { requestTypes } from '../../core/requests/types.ts';
import type { Coin, Logo } from '../../markets/coins/types.ts';
import type { RichText, RichTextRun } from './richText.ts';

export const STATE_KEY = 'signals';

export const types = {
  ...requestTypes(
    'signals',
    'GET_COIN_SIGNALS',
    'GET_SIGNAL_BY_ID',
    'GET_SIGNALS',
    'GET_SIGNALS_BY_TEAM_ID',
    'UPDATE_SIGNAL_RATING',
    'SIGNAL_COUNT',
  ),
  RESET_SIGNAL_COUNT: 'signals/RESET_SIGNAL_COUNT',
} as const;

export interface SignalTeam {
  id: string;
  name: string;
  slug?: string;
  useTeamNameForSignals?: boolean;
  logoLight?: Logo | null;
  logoDark?: Logo | null;
  coin?: Coin | null;
}

/** One user writing for one team. */
export interface AttributedAuthor {
  user: { id: string; displayName?: string; username?: string };
  title?: string;
  signalTeam?: SignalTeam;
}

export interface Signal {
  id: string;
  text: string;
  richText: RichText;
  transformedRichText: RichTextRun[];
  /** A date and time in UTC. */
  dateCreated: string;
  category?: { id: string; description: string } | null;
  sendAsPush?: boolean;
  feedEntryType?: string | null;
  rating?: { factuallyIncorrect?: boolean; shilling?: boolean } | null;
  attributedAuthor?: AttributedAuthor;
  pollId: string | null;
}

/** Where the next page begins. Feeds paged by offset also tell how many entries there are. */
export interface FeedCursor {
  next?: string | number;
  hasMore?: boolean;
  totalCount?: number;
}
