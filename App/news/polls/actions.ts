import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { type ServerPoll, types } from './types.ts';

interface PollAnswer {
  poll: ServerPoll;
}

export const getPoll = ({ pollId }: { pollId: string }) =>
  createPlatformRSAA<PollAnswer>({
    endpoint: pathOf`/api/v1/polls/${pollId}`,
    types: [types.GET_POLL_REQUEST, types.GET_POLL_SUCCESS, types.GET_POLL_FAILURE],
  });

export interface NewPoll {
  choices: string[];
  createdById: string;
  text: string;
  /** Both as ISO dates in UTC. */
  dateStarted: string;
  dateEnded: string;
}

export const createPoll = ({ choices, createdById, text, dateStarted, dateEnded }: NewPoll) =>
  createPlatformRSAA<PollAnswer>({
    endpoint: '/api/v1/polls',
    method: 'POST',
    body: { choices, createdById, text, dateStarted, dateEnded },
    types: [types.CREATE_POLL_REQUEST, types.CREATE_POLL_SUCCESS, types.CREATE_POLL_FAILURE],
  });

interface Vote {
  choiceId: number;
  pollId: string;
}

export const vote = ({ choiceId, pollId }: Vote) =>
  createPlatformRSAA<PollAnswer>({
    endpoint: pathOf`/api/v1/polls/${pollId}/vote`,
    method: 'PUT',
    body: { choiceId },
    types: [types.VOTE_REQUEST, types.VOTE_SUCCESS, types.VOTE_FAILURE],
  });

export const removeVote = ({ choiceId, pollId }: Vote) =>
  createPlatformRSAA<PollAnswer>({
    endpoint: pathOf`/api/v1/polls/${pollId}/vote`,
    method: 'DELETE',
    query: { choiceId },
    types: [types.REMOVE_VOTE_REQUEST, types.REMOVE_VOTE_SUCCESS, types.REMOVE_VOTE_FAILURE],
  });
