/*
 * Keeps the teams, the members of each and the state of the requests about them. Requests and
 * failures touch only the flags, so data already loaded stays visible meanwhile; successes also
 * store what came. Teams and members are held in maps by team id. All requests share `isLoading`
 * and `hasErrored`, whereas `hasLoadedSignalTeams` follows only those for teams.
 */
import { types as auth } from '../../core/auth/types.ts';
import { createReducer } from '../../core/createReducer.ts';
import { keyBy } from '../../core/data.ts';
import { types as settings } from '../../core/settings/types.ts';
import type { AttributedAuthor, FeedCursor, SignalTeam } from '../signals/types.ts';
import { type TeamMember, types } from './types.ts';

export interface State {
  hasErrored: boolean;
  hasLoadedSignalTeams: boolean;
  isLoading: boolean;
  /**
   * Where the next page of the list begins and whether there is one; empty until a first page has
   * come.
   */
  signalTeamsCursor: FeedCursor;
  signalTeamsMap: Record<string, SignalTeam>;
  signalTeamsUsersMap: Record<string, TeamMember[]>;
  /**
   * Ids of teams whose members were loaded and turned out to be none, as opposed to teams not
   * asked about yet.
   */
  signalTeamsWithNoUsers: string[];
}

export const initialState: State = {
  hasErrored: false,
  hasLoadedSignalTeams: false,
  isLoading: false,
  signalTeamsCursor: {},
  signalTeamsMap: {},
  signalTeamsUsersMap: {},
  signalTeamsWithNoUsers: [],
};

const loadingTeams = (state: State) => ({
  ...state,
  hasErrored: false,
  hasLoadedSignalTeams: false,
  isLoading: true,
});
/**
 * Unlike `loadingTeams`, leaves `hasLoadedSignalTeams` alone: writing a signal or loading members
 * does not make the teams count as unloaded.
 */
const loading = (state: State) => ({ ...state, hasErrored: false, isLoading: true });
const done = (state: State) => ({ ...state, hasErrored: false, isLoading: false });
const failedTeams = (state: State) => ({ ...state, hasErrored: true, hasLoadedSignalTeams: false, isLoading: false });
const failed = (state: State) => ({ ...state, hasErrored: true, isLoading: false });
const loadedTeams = { hasErrored: false, hasLoadedSignalTeams: true, isLoading: false };

/**
 * Replaces the list of roles by two flags. A member without `roles` gets false for both, and one
 * may have both.
 */
const memberOf = ({ roles = [], ...member }: TeamMember & { roles?: string[] }): TeamMember => ({
  ...member,
  writer: roles.includes('TEAM_ROLE_WRITER'),
  ghostwriter: roles.includes('TEAM_ROLE_GHOSTWRITER'),
});

export const reducer = createReducer<State>(initialState, {
  // Signing out and refreshing the device drop everything, the cursor included.
  [auth.CLEAR_USER_DATA]: () => initialState,
  [settings.REFRESH_DEVICE]: () => initialState,
  [types.GET_SIGNAL_TEAM_REQUEST]: loadingTeams,
  [types.GET_SIGNAL_TEAMS_REQUEST]: loadingTeams,
  [types.GET_USER_SIGNAL_TEAMS_REQUEST]: loadingTeams,
  [types.CREATE_SIGNAL_REQUEST]: loading,
  [types.UPDATE_SIGNAL_REQUEST]: loading,
  [types.GET_SIGNAL_TEAM_USERS_REQUEST]: loading,
  [types.CREATE_SIGNAL_SUCCESS]: done,
  [types.UPDATE_SIGNAL_SUCCESS]: done,
  // An answer without a team still counts as loaded and leaves the map as it was.
  [types.GET_SIGNAL_TEAM_SUCCESS]: (state, { payload: { signalTeam } }) => ({
    ...state,
    ...loadedTeams,
    signalTeamsMap: signalTeam ? { ...state.signalTeamsMap, [signalTeam.id]: signalTeam } : state.signalTeamsMap,
  }),
  [types.GET_SIGNAL_TEAMS_SUCCESS]: (state, { payload: { results = [], totalCount, requestParams } }) => {
    // From a start of 20 with 10 results out of 45, the next page begins at 30. After the last
    // one, 40 + 5 = 45 is no longer below the total, so `hasMore` turns false.
    const next = requestParams.start + results.length;
    return {
      ...state,
      ...loadedTeams,
      signalTeamsMap: { ...state.signalTeamsMap, ...keyBy<SignalTeam>(results, 'id') },
      signalTeamsCursor: { next, hasMore: next < totalCount, totalCount },
    };
  },
  // Replaces the map instead of adding to it, so teams loaded otherwise disappear from it. Each
  // result is an author: those without a team are dropped, and several of one team leave a single
  // entry.
  [types.GET_USER_SIGNAL_TEAMS_SUCCESS]: (state, { payload: { results = [] } }) => ({
    ...state,
    ...loadedTeams,
    signalTeamsMap: keyBy(
      results.flatMap(({ signalTeam }: AttributedAuthor) => signalTeam ?? []),
      'id',
    ),
  }),
  [types.GET_SIGNAL_TEAM_USERS_SUCCESS]: (state, { payload: { results = [], requestParams } }) => {
    const { teamId } = requestParams;
    // The team is taken out first and put back only if it has no members, so its id is never
    // listed twice and goes away once members appear.
    const others = state.signalTeamsWithNoUsers.filter((id) => id !== teamId);
    return {
      ...done(state),
      signalTeamsUsersMap: { ...state.signalTeamsUsersMap, [teamId]: results.map(memberOf) },
      signalTeamsWithNoUsers: results.length ? others : [...others, teamId],
    };
  },
  [types.GET_SIGNAL_TEAM_FAILURE]: failedTeams,
  [types.GET_SIGNAL_TEAMS_FAILURE]: failedTeams,
  [types.GET_USER_SIGNAL_TEAMS_FAILURE]: failedTeams,
  [types.CREATE_SIGNAL_FAILURE]: failed,
  [types.UPDATE_SIGNAL_FAILURE]: failed,
  [types.GET_SIGNAL_TEAM_USERS_FAILURE]: failed,
});
