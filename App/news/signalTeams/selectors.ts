import { createSelector } from 'reselect';
import { selectUser } from '../../core/auth/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectSignalsMap } from '../signals/selectors.ts';
import type { SignalTeam } from '../signals/types.ts';
import type { TeamMember } from './types.ts';

const noMembers: TeamMember[] = [];

export const selectHasErrored = (state: RootState) => state.signalTeams.hasErrored;
export const selectHasLoadedSignalTeams = (state: RootState) => state.signalTeams.hasLoadedSignalTeams;
export const selectIsLoading = (state: RootState) => state.signalTeams.isLoading;
export const selectSignalTeamsCursor = (state: RootState) => state.signalTeams.signalTeamsCursor;
export const selectSignalTeamsMap = (state: RootState) => state.signalTeams.signalTeamsMap;
export const selectSignalTeamsUsersMap = (state: RootState) => state.signalTeams.signalTeamsUsersMap;
export const selectSignalTeamsWithNoUsers = (state: RootState) => state.signalTeams.signalTeamsWithNoUsers;

export const selectSignalTeamIds = createSelector([selectSignalTeamsMap], (teams) => Object.keys(teams));

export const selectSignalTeamByIdThunk = createSelector(
  [selectSignalTeamsMap],
  (teams) =>
    (teamId?: string | null): SignalTeam | null =>
      (teamId && teams[teamId]) || null,
);
export const selectSignalTeamBySlugThunk = createSelector(
  [selectSignalTeamsMap],
  (teams) => (slug: string) => Object.values(teams).find((team) => team.slug === slug),
);

export const selectSignalTeamUsersByIdThunk = createSelector(
  [selectSignalTeamsUsersMap],
  (members) =>
    (teamId?: string | null): TeamMember[] =>
      (teamId && members[teamId]) || noMembers,
);
export const selectSignalTeamUserByTeamIdAndUserIdThunk = createSelector(
  [selectSignalTeamUsersByIdThunk],
  (membersOf) => (teamId?: string | null, userId?: string | null) =>
    membersOf(teamId).find(({ user }) => user?.id === userId) ?? null,
);
export const selectSignalTeamAuthorsByIdThunk = createSelector([selectSignalTeamUsersByIdThunk], (membersOf) => {
  const authors = new Map<TeamMember[], TeamMember[]>();
  return (teamId?: string | null) => {
    const members = membersOf(teamId);
    const found = authors.get(members) ?? members.filter(({ author }) => author);
    authors.set(members, found);
    return found;
  };
});

/** The signed-in user's own place in a team; null when they have none. */
export const selectAuthenticatedUserAsSignalTeamUserByTeamIdThunk = createSelector(
  [selectSignalTeamUserByTeamIdAndUserIdThunk, selectUser],
  (memberOf, user) => (teamId?: string | null) => (user?.id && teamId ? memberOf(teamId, user.id) : null),
);

/** The user writes for at least one team. */
export const selectIsSignalWriter = createSelector(
  [selectAuthenticatedUserAsSignalTeamUserByTeamIdThunk, selectSignalTeamIds],
  (selfIn, teamIds) =>
    teamIds.some((teamId) => {
      const member = selfIn(teamId);
      return !!member && (member.writer || member.ghostwriter);
    }),
);

/** Ghostwriters may edit every signal of their team, writers their own. The caller names the signal's team. */
export const selectCanAuthenticatedUserEditSignalByIdThunk = createSelector(
  [selectAuthenticatedUserAsSignalTeamUserByTeamIdThunk, selectSignalsMap],
  (selfIn, signals) =>
    (signalId?: string | null, teamId?: string | null): boolean => {
      const member = selfIn(teamId);
      const signal = signalId ? signals[signalId] : undefined;
      if (!member?.user?.id || !signal) return false;
      return member.ghostwriter || (member.writer && signal.attributedAuthor?.user.id === member.user.id);
    },
);
