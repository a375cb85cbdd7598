import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { Poll } from './types.ts';

export const selectPollsMap = (state: RootState) => state.polls.pollsMap;

export const selectPollByIdThunk = createSelector(
  [selectPollsMap],
  (polls) =>
    (pollId?: string | null): Poll | undefined =>
      pollId ? polls[pollId] : undefined,
);
export const selectPollById = selectPollByIdThunk;

/** The choice that the user has voted for; 0 is one, nothing is none. */
export const selectVoteChoiceByPollIdThunk = createSelector(
  [selectPollsMap],
  (polls) => (pollId: string) => polls[pollId]?.status?.choiceId,
);
export const selectVoteChoiceByPollId = selectVoteChoiceByPollIdThunk;
