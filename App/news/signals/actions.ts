import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { normalizeRSAASuccessType } from '../../core/requests/success.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { signal, signalList } from './entities.ts';
import { selectCursorByTeamIdThunk, selectSignalFeedByCoinIdCursorThunk, selectSignalFeedCursor } from './selectors.ts';
import { types } from './types.ts';

export const resetSignalUnreadCount = () => ({ type: types.RESET_SIGNAL_COUNT, payload: { unreadFeedCount: 0 } });

interface OfCoin {
  coinId: string;
  limit?: number;
}
interface OfTeam {
  teamId: string;
  limit?: number;
}

type Query = object | ((state: RootState) => object);

const coinSignals = (coinId: string, query: Query, appendToFeed: boolean) =>
  createPlatformRSAA({
    endpoint: pathOf`/api/v1/coins/${coinId}/signals`,
    query,
    types: [
      types.GET_COIN_SIGNALS_REQUEST,
      normalizeRSAASuccessType(
        types.GET_COIN_SIGNALS_SUCCESS,
        { results: signalList },
        { requestParams: { coinId, appendToFeed } },
      ),
      types.GET_COIN_SIGNALS_FAILURE,
    ],
  });

export const getCoinSignals = ({ coinId, limit }: OfCoin) => coinSignals(coinId, { limit }, false);
export const getNextCoinSignals = ({ coinId, limit }: OfCoin) =>
  coinSignals(coinId, (state) => ({ cursor: selectSignalFeedByCoinIdCursorThunk(state)(coinId).next, limit }), true);

const userSignals = (query: Query, appendToFeed: boolean) =>
  createPlatformRSAA({
    endpoint: '/api/v1/profiles/self/signals',
    query,
    types: [
      types.GET_SIGNALS_REQUEST,
      normalizeRSAASuccessType(types.GET_SIGNALS_SUCCESS, { results: signalList }, { requestParams: { appendToFeed } }),
      types.GET_SIGNALS_FAILURE,
    ],
  });

export const getSignals = ({ limit }: { limit?: number } = {}) => userSignals({ limit }, false);
export const getNextSignals = ({ limit }: { limit?: number } = {}) =>
  userSignals((state) => ({ afterCursor: selectSignalFeedCursor(state).next, limit }), true);

export const getUnreadSignalCount = () =>
  createPlatformRSAA({
    endpoint: '/api/v1/profiles/self/signals/unread_count',
    types: [types.SIGNAL_COUNT_REQUEST, types.SIGNAL_COUNT_SUCCESS, types.SIGNAL_COUNT_FAILURE],
  });

export const getSignalById = ({ id }: { id: string }) =>
  createPlatformRSAA({
    endpoint: '/api/v1/signals',
    query: { id },
    types: [
      types.GET_SIGNAL_BY_ID_REQUEST,
      normalizeRSAASuccessType(types.GET_SIGNAL_BY_ID_SUCCESS, { signal }),
      types.GET_SIGNAL_BY_ID_FAILURE,
    ],
  });

const teamSignals = (teamId: string, query: Query, requestParams: { start?: number; appendToFeed: boolean }) =>
  createPlatformRSAA({
    endpoint: pathOf`/api/v1/teams/${teamId}/signals`,
    query,
    types: [
      types.GET_SIGNALS_BY_TEAM_ID_REQUEST,
      normalizeRSAASuccessType(
        types.GET_SIGNALS_BY_TEAM_ID_SUCCESS,
        { results: signalList },
        { requestParams: { teamId, ...requestParams } },
      ),
      types.GET_SIGNALS_BY_TEAM_ID_FAILURE,
    ],
  });

export const getSignalTeamSignals = ({ teamId, limit }: OfTeam) =>
  teamSignals(teamId, { limit }, { appendToFeed: false });
export const getNextSignalTeamSignals = ({ teamId, limit }: OfTeam) =>
  teamSignals(teamId, (state) => ({ cursor: selectCursorByTeamIdThunk(state)(teamId).next, limit }), {
    appendToFeed: true,
  });
export const getSignalTeamSignalsByOffset = ({ teamId, start = 0, limit }: OfTeam & { start?: number }) =>
  teamSignals(teamId, { start, limit }, { start, appendToFeed: true });

export const updateSignalRating = ({
  id,
  factuallyIncorrect,
  shilling,
}: {
  id: string;
  factuallyIncorrect?: boolean;
  shilling?: boolean;
}) =>
  createPlatformRSAA({
    endpoint: pathOf`/api/v1/signals/${id}/rating`,
    method: 'PUT',
    query: { factuallyIncorrect, shilling },
    types: [
      types.UPDATE_SIGNAL_RATING_REQUEST,
      normalizeRSAASuccessType(types.UPDATE_SIGNAL_RATING_SUCCESS, { signal }),
      types.UPDATE_SIGNAL_RATING_FAILURE,
    ],
  });
