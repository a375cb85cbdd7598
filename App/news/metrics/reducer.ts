import { types as auth } from '../../core/auth/types.ts';
import { createReducer } from '../../core/createReducer.ts';
import { types as settings } from '../../core/settings/types.ts';
import type { FeedCursor } from '../signals/types.ts';
import { DAY_IN_MS, HOUR_IN_MS, padSparseDataArray } from './series.ts';
import { type Metrics, type SeriesPoint, types } from './types.ts';

/** The figures of one team and one signal at a time. */
export interface State {
  followersTrendingCounts: SeriesPoint[];
  followersTrendingCountsForTeamId: string;
  signalImpressionsDaily: SeriesPoint[];
  signalImpressionsHourly: SeriesPoint[];
  signalImpressionsForSignalId: string;
  signalMetrics: { signalId: string; metrics: Metrics }[];
  signalMetricsCursor: FeedCursor;
  signalMetricsForTeamId: string;
  summationMetrics: Metrics;
  summationMetricsForTeamId: string;
}

export const initialState: State = {
  followersTrendingCounts: [],
  followersTrendingCountsForTeamId: '',
  signalImpressionsDaily: [],
  signalImpressionsHourly: [],
  signalImpressionsForSignalId: '',
  signalMetrics: [],
  signalMetricsCursor: {},
  signalMetricsForTeamId: '',
  summationMetrics: {},
  summationMetricsForTeamId: '',
};

export const reducer = createReducer<State>(initialState, {
  [auth.CLEAR_USER_DATA]: () => initialState,
  [settings.REFRESH_DEVICE]: () => initialState,
  [types.GET_METRIC_FOLLOWERS_TRENDING_COUNT_SUCCESS]: (state, { payload }) => ({
    ...state,
    followersTrendingCounts: padSparseDataArray(payload.metrics ?? []),
    followersTrendingCountsForTeamId: payload.requestParams.signalTeamId,
  }),
  [types.GET_METRICS_SIGNAL_IMPRESSIONS_SUCCESS]: (state, { payload }) => {
    const { interval, limit, signalId } = payload.requestParams;
    const isHourly = interval === 'hourly';
    const series = padSparseDataArray(payload.metrics ?? [], {
      isSortedAscending: true,
      padInterval: isHourly ? HOUR_IN_MS : DAY_IN_MS,
      padToMinLength: limit,
      padWithOldestValue: false,
    });
    const isSameSignal = state.signalImpressionsForSignalId === signalId;
    return {
      ...state,
      signalImpressionsHourly: isHourly ? series : isSameSignal ? state.signalImpressionsHourly : [],
      signalImpressionsDaily: isHourly ? (isSameSignal ? state.signalImpressionsDaily : []) : series,
      signalImpressionsForSignalId: signalId,
    };
  },
  [types.GET_METRICS_SIGNALS_SUCCESS]: (state, { payload }) => {
    const { signalTeamId, cursor } = payload.requestParams;
    const found = (payload.signalMetrics ?? []).map(
      ({ signal, metrics }: { signal: { id: string }; metrics: Metrics }) => ({
        signalId: signal.id,
        metrics,
      }),
    );
    const isNextPage = cursor && state.signalMetricsForTeamId === signalTeamId;
    return {
      ...state,
      signalMetrics: isNextPage ? [...state.signalMetrics, ...found] : found,
      signalMetricsCursor: { hasMore: payload.cursor?.hasMore, next: payload.cursor?.next },
      signalMetricsForTeamId: signalTeamId,
    };
  },
  [types.GET_METRICS_SUMMATION_SUCCESS]: (state, { payload }) => ({
    ...state,
    summationMetrics: payload.metrics ?? {},
    summationMetricsForTeamId: payload.requestParams.signalTeamId,
  }),
});
