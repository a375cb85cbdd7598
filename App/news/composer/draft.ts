import { normalizeIsoDate } from '../../core/dates.ts';
import type { Poll } from '../polls/types.ts';
import type { Signal } from '../signals/types.ts';

export const MAX_SIGNAL_LENGTH = 1400;
export const LONG_SIGNAL_LENGTH = 300;

const MOST_CHOICES = 4;
const HOUR = 3_600_000;

/** What is being written. */
export interface Draft {
  /** Empty until somebody picks one: then it is the first of the user's teams. */
  selectedTeamId: string;
  selectedAuthorId: string;
  selectedCategoryId: string;
  signalText: string;
  sendPushNotification: boolean;
  /** Only of a signal that is out already: its poll can no longer change. */
  pollId: string;
  pollEnabled: boolean;
  pollText: string;
  /** Those behind the shown ones are empty. */
  pollChoices: string[];
  numberOfPollChoices: number;
  /** The one typed into last, or -1. */
  pollChoiceFocused: number;
  selectedPollDurationInHours: string;
}

const hoursOf = ({ dateActive, dateStarted, dateEnded }: Partial<Poll>) => {
  const timeOf = (date?: string) => Date.parse(normalizeIsoDate(date) ?? '');
  const hours = Math.floor((timeOf(dateEnded) - timeOf(dateActive ?? dateStarted)) / HOUR);
  return String(hours || 24);
};

export function createDraft(signal?: Signal | null, poll?: Poll): Draft {
  const { signalTeam, user } = signal?.attributedAuthor ?? {};
  const pollChoices = poll?.choices ?? Array<string>(MOST_CHOICES).fill('');
  return {
    selectedTeamId: signalTeam?.id ?? '',
    selectedAuthorId: user?.id ?? '',
    selectedCategoryId: signal?.category?.id ?? '',
    signalText: signal?.text ?? '',
    sendPushNotification: !!signal?.sendAsPush,
    pollId: signal?.pollId ?? '',
    pollEnabled: !!signal?.pollId,
    pollText: poll?.text ?? '',
    pollChoices,
    numberOfPollChoices: signal?.pollId ? pollChoices.length : 2,
    pollChoiceFocused: -1,
    selectedPollDurationInHours: poll ? hoursOf(poll) : '24',
  };
}

type PollDraft = Pick<Draft, 'pollId' | 'pollText' | 'pollChoices' | 'numberOfPollChoices' | 'pollChoiceFocused'>;

/** Every choice that is shown must be filled, or removed. */
export const isPollComplete = ({ pollText, pollChoices, numberOfPollChoices }: PollDraft) =>
  pollText !== '' && pollChoices.filter(Boolean).length === numberOfPollChoices;

export const isComplete = (draft: Draft) =>
  !!(draft.selectedAuthorId && draft.selectedCategoryId && draft.signalText) &&
  (!draft.pollEnabled || isPollComplete(draft));

/** What the button beside a choice does; without one there is no button. */
export function getChoiceAction(draft: PollDraft, index: number): 'add' | 'remove' | undefined {
  const { pollId, pollChoices, numberOfPollChoices: shown, pollChoiceFocused } = draft;
  if (pollId) return undefined;
  const isEmpty = !pollChoices[index];
  if (!isEmpty && index === shown - 1 && shown < MOST_CHOICES) return 'add';
  const canSpare = shown > 2 && pollChoices.filter(Boolean).length >= 2;
  return canSpare && (isEmpty || pollChoiceFocused === index) ? 'remove' : undefined;
}

/** The others keep their order, and an empty one waits at the end. */
export const removeChoice = (choices: string[], index: number) => [...choices.filter((_, at) => at !== index), ''];
