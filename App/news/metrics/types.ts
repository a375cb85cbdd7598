import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'metrics';

export const types = requestTypes(
  'metrics',
  'GET_METRIC_FOLLOWERS_TRENDING_COUNT',
  'GET_METRICS_SIGNALS',
  'GET_METRICS_SIGNAL_IMPRESSIONS',
  'GET_METRICS_SUMMATION',
);

export interface SeriesPoint {
  count: number;
  /** As the server sent it; null for a point that fills a gap. */
  date: string | null;
  /** Milliseconds since the epoch. */
  timestamp?: number;
}

export type Metrics = Record<string, number>;
