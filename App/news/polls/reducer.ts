import { createReducer } from '../../core/createReducer.ts';
import type { Action } from '../../core/requests/types.ts';
import { types as metrics } from '../metrics/types.ts';
import { types as signals } from '../signals/types.ts';
import { transformPoll } from './transformPoll.ts';
import { type Poll, types } from './types.ts';

export interface State {
  pollsMap: Record<string, Poll>;
}

export const initialState: State = { pollsMap: {} };

function takePolls(state: State, { payload }: Action): State {
  const polls = payload?.normalized?.entities?.polls;
  return polls ? { pollsMap: { ...state.pollsMap, ...polls } } : state;
}

function takePoll(state: State, { payload }: Action): State {
  const poll = payload?.poll;
  return poll ? { pollsMap: { ...state.pollsMap, [poll.id]: transformPoll(poll) } } : state;
}

export const reducer = createReducer<State>(initialState, {
  [signals.GET_SIGNALS_SUCCESS]: takePolls,
  [signals.GET_COIN_SIGNALS_SUCCESS]: takePolls,
  [signals.GET_SIGNALS_BY_TEAM_ID_SUCCESS]: takePolls,
  [signals.GET_SIGNAL_BY_ID_SUCCESS]: takePolls,
  [metrics.GET_METRICS_SIGNALS_SUCCESS]: takePolls,
  [types.GET_POLL_SUCCESS]: takePoll,
  [types.CREATE_POLL_SUCCESS]: takePoll,
  [types.VOTE_SUCCESS]: takePoll,
  [types.REMOVE_VOTE_SUCCESS]: takePoll,
});
