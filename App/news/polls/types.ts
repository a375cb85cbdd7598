import { requestTypes } from '../../core/requests/types.ts';
import type { RichText, RichTextRun } from '../signals/richText.ts';

export const STATE_KEY = 'polls';

export const types = requestTypes('polls', 'GET_POLL', 'CREATE_POLL', 'VOTE', 'REMOVE_VOTE');

export interface PollCounter {
  id: string;
  count: number;
  choiceIndex: number;
}

/** A poll as the server sends it. A choice's place in `choices` is its id. */
export interface ServerPoll {
  id: string;
  text: string;
  richText: RichText;
  choices: string[];
  /** Votes by "poll:ID:choice:N"; keys without a choice part count the poll as a whole. */
  counts?: Record<string, number>;
  counters?: PollCounter[];
  dateStarted?: string;
  dateActive?: string;
  dateEnded?: string;
  /** The user's own vote. Absent until they have voted. */
  status?: { choiceId?: number } | null;
  createdById?: string;
}

export interface PollChoice {
  choiceIndex: number;
  count: number;
  /** Whole, and 100 together once somebody has voted. */
  percentage: number;
  text: string;
  winning: boolean;
}

export interface Poll extends ServerPoll {
  counters: PollCounter[];
  totalVoteCount: number;
  transformedChoices: PollChoice[];
  transformedRichText: RichTextRun[];
}
