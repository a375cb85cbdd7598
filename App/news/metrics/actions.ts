import { pathOf } from '../../core/requests/path.ts';
import { createPlatformRSAA } from '../../core/requests/platform.ts';
import { mergeRSAASuccessType, normalizeRSAASuccessType } from '../../core/requests/success.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { signalMetricList } from '../signals/entities.ts';
import { selectSignalMetricsCursor, selectSignalMetricsForTeamId } from './selectors.ts';
import { types } from './types.ts';

interface OfTeam {
  signalTeamId: string;
}

export const getFollowersTrendingCount = ({ signalTeamId }: OfTeam) =>
  createPlatformRSAA({
    endpoint: pathOf`/api/v1/teams/${signalTeamId}/followers/trending`,
    types: [
      types.GET_METRIC_FOLLOWERS_TRENDING_COUNT_REQUEST,
      mergeRSAASuccessType(types.GET_METRIC_FOLLOWERS_TRENDING_COUNT_SUCCESS, { requestParams: { signalTeamId } }),
      types.GET_METRIC_FOLLOWERS_TRENDING_COUNT_FAILURE,
    ],
  });

export const getSummationOfMetricsForAllSignals = ({ signalTeamId }: OfTeam) =>
  createPlatformRSAA({
    endpoint: pathOf`/api/v1/teams/${signalTeamId}/signals/all/metrics`,
    types: [
      types.GET_METRICS_SUMMATION_REQUEST,
      mergeRSAASuccessType(types.GET_METRICS_SUMMATION_SUCCESS, { requestParams: { signalTeamId } }),
      types.GET_METRICS_SUMMATION_FAILURE,
    ],
  });

export const getSummationOfMetricsForAllSignalsBySignal = ({
  signalTeamId,
  cursor,
}: OfTeam & { cursor?: string | number }) =>
  createPlatformRSAA({
    endpoint: pathOf`/api/v1/teams/${signalTeamId}/signals/metrics`,
    query: { cursor },
    types: [
      types.GET_METRICS_SIGNALS_REQUEST,
      normalizeRSAASuccessType(
        types.GET_METRICS_SIGNALS_SUCCESS,
        { signalMetrics: signalMetricList },
        { requestParams: { signalTeamId, cursor } },
      ),
      types.GET_METRICS_SIGNALS_FAILURE,
    ],
  });

export const getNextSummationOfMetricsForAllSignalsBySignal =
  (): Thunk<Promise<unknown> | null> => (dispatch, getState) => {
    const { hasMore, next } = selectSignalMetricsCursor(getState());
    if (!hasMore) return null;
    const signalTeamId = selectSignalMetricsForTeamId(getState());
    return dispatch(getSummationOfMetricsForAllSignalsBySignal({ signalTeamId, cursor: next }));
  };

export const getSignalImpressions = ({
  interval,
  limit,
  signalId,
  signalTeamId,
}: OfTeam & { interval: string; limit?: number; signalId: string }) =>
  createPlatformRSAA({
    endpoint: pathOf`/api/v1/teams/${signalTeamId}/signals/${signalId}/impressions`,
    query: { interval, limit, offsetFromTodayInDays: '0' },
    types: [
      types.GET_METRICS_SIGNAL_IMPRESSIONS_REQUEST,
      mergeRSAASuccessType(types.GET_METRICS_SIGNAL_IMPRESSIONS_SUCCESS, {
        requestParams: { interval, limit, signalId },
      }),
      types.GET_METRICS_SIGNAL_IMPRESSIONS_FAILURE,
    ],
  });
