import { createSelector, weakMapMemoize } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { FeedCursor } from '../signals/types.ts';
import type { State } from './reducer.ts';
import { convertPeriodicCountsToRunningTotal } from './series.ts';
import type { Metrics, SeriesPoint } from './types.ts';

const noPoints: SeriesPoint[] = [];
const noCursor: FeedCursor = {};
const noMetrics: Metrics = {};
const noSignalMetrics: State['signalMetrics'] = [];

export const selectFollowersTrendingCounts = (state: RootState) => state.metrics.followersTrendingCounts;
export const selectFollowersTrendingCountsForTeamId = (state: RootState) =>
  state.metrics.followersTrendingCountsForTeamId;
export const selectSignalMetrics = (state: RootState) => state.metrics.signalMetrics;
export const selectSignalMetricsCursor = (state: RootState) => state.metrics.signalMetricsCursor;
export const selectSignalMetricsForTeamId = (state: RootState) => state.metrics.signalMetricsForTeamId;
export const selectSignalImpressionsDaily = (state: RootState) => state.metrics.signalImpressionsDaily;
export const selectSignalImpressionsHourly = (state: RootState) => state.metrics.signalImpressionsHourly;
export const selectSignalImpressionsForSignalId = (state: RootState) => state.metrics.signalImpressionsForSignalId;
export const selectSummationMetrics = (state: RootState) => state.metrics.summationMetrics;
export const selectSummationMetricsForTeamId = (state: RootState) => state.metrics.summationMetricsForTeamId;

export const selectFollowersTrendingCountsForSignalTeamThunk = createSelector(
  [selectFollowersTrendingCounts, selectFollowersTrendingCountsForTeamId],
  (counts, ofTeam) => (teamId: string) => (teamId === ofTeam ? counts : noPoints),
);
export const selectSignalMetricsForSignalTeamThunk = createSelector(
  [selectSignalMetrics, selectSignalMetricsForTeamId],
  (metrics, ofTeam) => (teamId: string) => (teamId === ofTeam ? metrics : noSignalMetrics),
);
export const selectSignalMetricsCursorForSignalTeamThunk = createSelector(
  [selectSignalMetricsCursor, selectSignalMetricsForTeamId],
  (cursor, ofTeam) => (teamId: string) => (teamId === ofTeam ? cursor : noCursor),
);
export const selectSignalMetricsForSignalThunk = createSelector(
  [selectSignalMetrics],
  (all) => (signalId: string) => all.find((one) => one.signalId === signalId)?.metrics ?? null,
);
export const selectSummationMetricsForSignalTeamThunk = createSelector(
  [selectSummationMetrics, selectSummationMetricsForTeamId],
  (metrics, ofTeam) => (teamId: string) => (teamId === ofTeam ? metrics : noMetrics),
);

export const selectSignalImpressionsForSignalThunk = createSelector(
  [selectSignalImpressionsDaily, selectSignalImpressionsHourly, selectSignalImpressionsForSignalId],
  (daily, hourly, ofSignal) =>
    weakMapMemoize((signalId: string, interval: string, limit?: number): SeriesPoint[] => {
      if (signalId !== ofSignal) return noPoints;
      const series = interval === 'hourly' ? hourly : daily;
      return limit && series.length > limit ? series.slice(-limit) : series;
    }),
);
export const selectSignalImpressionsDeltaForSignalThunk = createSelector(
  [selectSignalImpressionsForSignalThunk],
  (impressionsOf) => (signalId: string, interval: string, limit?: number) =>
    impressionsOf(signalId, interval, limit).reduce((sum, { count }) => sum + (count || 0), 0),
);
export const selectSignalImpressionsAsRunningTotalForSignalThunk = createSelector(
  [selectSignalImpressionsForSignalThunk, selectSignalMetricsForSignalThunk],
  (impressionsOf, metricsOf) =>
    weakMapMemoize((signalId: string, interval: string, limit?: number) =>
      convertPeriodicCountsToRunningTotal(impressionsOf(signalId, interval, limit), {
        endingValue: metricsOf(signalId)?.impressions ?? 0,
      }),
    ),
);
