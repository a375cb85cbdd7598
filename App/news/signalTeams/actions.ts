/*
 * Builds the requests for teams, their members and the writing of signals; each does its work only
 * when dispatched. The three types of each request are what the reducer listens to, and
 * `requestParams` carries along what the answer alone would not tell it. `loadOwnSignalTeams`
 * chains two of them: first the user's teams, then the members of each.
 */
import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { mergeRSAASuccessType, normalizeRSAASuccessType } from '../../core/requests/success.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { attributedAuthorList, signal, signalTeam, signalTeamList } from '../signals/entities.ts';
import { selectSignalTeamIds } from './selectors.ts';
import { types } from './types.ts';

/** The teams that the user writes for. */
export const getUserSignalTeams = () =>
  createPlatformRSAA({
    endpoint: '/api/v1/teams/self',
    types: [
      types.GET_USER_SIGNAL_TEAMS_REQUEST,
      normalizeRSAASuccessType(types.GET_USER_SIGNAL_TEAMS_SUCCESS, { results: attributedAuthorList }),
      types.GET_USER_SIGNAL_TEAMS_FAILURE,
    ],
  });
/**
 * A second name for the same function, so it loads the user's own teams and not the list of all.
 */
export const getSignalTeams = getUserSignalTeams;

/**
 * `start` goes into the query and also into the success action, where the reducer adds the number
 * of results to find the next offset.
 */
export const getSignalTeamsByOffset = ({ start = 0, limit }: { start?: number; limit?: number } = {}) =>
  createPlatformRSAA({
    endpoint: '/api/v1/teams',
    query: { start, limit },
    types: [
      types.GET_SIGNAL_TEAMS_REQUEST,
      normalizeRSAASuccessType(
        types.GET_SIGNAL_TEAMS_SUCCESS,
        { results: signalTeamList },
        { requestParams: { start } },
      ),
      types.GET_SIGNAL_TEAMS_FAILURE,
    ],
  });

/**
 * Same endpoint as the list, but asked by `slug`; here the payload holds a single `signalTeam` in
 * place of `results`.
 */
export const getSignalTeamBySlug = ({ slug }: { slug: string }) =>
  createPlatformRSAA({
    endpoint: '/api/v1/teams',
    query: { slug },
    types: [
      types.GET_SIGNAL_TEAM_REQUEST,
      normalizeRSAASuccessType(types.GET_SIGNAL_TEAM_SUCCESS, { signalTeam }),
      types.GET_SIGNAL_TEAM_FAILURE,
    ],
  });

/**
 * Asks for up to 1000 members at once, and no further page is requested here. `teamId` travels
 * with the success action because the reducer files the members under it.
 */
export const getSignalTeamUsers = ({ teamId }: { teamId: string }) =>
  createPlatformRSAA({
    endpoint: pathOf`/api/v1/teams/${teamId}/users`,
    query: { limit: '1000' },
    types: [
      types.GET_SIGNAL_TEAM_USERS_REQUEST,
      mergeRSAASuccessType(types.GET_SIGNAL_TEAM_USERS_SUCCESS, { requestParams: { teamId } }),
      types.GET_SIGNAL_TEAM_USERS_FAILURE,
    ],
  });

interface SignalFields {
  /** The member under whose name the signal is shown. */
  attributedAuthorId: string;
  category?: string;
  text: string;
}

/**
 * The poll is referred to by its id, so it has to exist before the signal is created; `null`
 * stands for none.
 */
export const createSignal = ({
  attributedAuthorId,
  category,
  pollId,
  sendAsPush,
  teamId,
  text,
}: SignalFields & { pollId: string | null; sendAsPush: boolean; teamId: string }) =>
  createPlatformRSAA<{ signal: { id: string } }>({
    endpoint: pathOf`/api/v1/teams/${teamId}/signals`,
    method: 'POST',
    body: { attributedAuthorId, category, pollId, sendAsPush: !!sendAsPush, text },
    types: [
      types.CREATE_SIGNAL_REQUEST,
      normalizeRSAASuccessType(types.CREATE_SIGNAL_SUCCESS, { signal }),
      types.CREATE_SIGNAL_FAILURE,
    ],
  });

/**
 * Sends author, category and text only: the poll, the team and the push are settled when a signal
 * is created.
 */
export const updateSignal = ({ attributedAuthorId, category, id, text }: SignalFields & { id: string }) =>
  createPlatformRSAA<{ signal: { id: string } }>({
    endpoint: pathOf`/api/v1/signals/${id}`,
    method: 'PATCH',
    body: { attributedAuthorId, category, text },
    types: [
      types.UPDATE_SIGNAL_REQUEST,
      normalizeRSAASuccessType(types.UPDATE_SIGNAL_SUCCESS, { signal }),
      types.UPDATE_SIGNAL_FAILURE,
    ],
  });

/** Who may write, and for whom, stands with the members of each of the user's teams. */
export const loadOwnSignalTeams = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  // Has to finish before the state is read, as its success puts the teams into the store.
  const { error } = await dispatch(getUserSignalTeams());
  // A failed request shows as `error` on the resolved action, not as a rejection, so it is checked
  // here; no members are then requested.
  if (error) return;
  // `getState()` is called only now, to see the new teams. Their members are requested side by
  // side, and the thunk resolves when all requests are done.
  await Promise.all(selectSignalTeamIds(getState()).map((teamId) => dispatch(getSignalTeamUsers({ teamId }))));
};
