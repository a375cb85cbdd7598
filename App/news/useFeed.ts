import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { AnalyticsLegacy } from '../core/analytics/AnalyticsLegacy.ts';
import { NEWS_PAGE_KEY } from '../core/analytics/events.ts';
import { useRemoteConfigValue } from '../core/remoteConfig/useRemoteConfigValue.ts';
import type { RequestAction } from '../core/requests/types.ts';
import { useAppDispatch } from '../core/store/hooks.ts';

/**
 * Loads a feed each time it comes into view, and when it is pulled down. `request` must stay the same function. Whoever
 * knows that something new has come sets `isOutdated`, and takes it back: then it is loaded, too.
 */
export function useFeed(request: () => RequestAction, isOutdated = false) {
  const dispatch = useAppDispatch();
  const isRefreshTracked = useRemoteConfigValue('refreshTrackingEnabled');
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const [isRefreshing, setIsRefreshing] = useState(false);

  const load = useCallback(async () => {
    const { error } = await dispatch(request());
    setHasFailed(!!error);
    setIsLoading(false);
  }, [dispatch, request]);
  useFocusEffect(
    useCallback(() => {
      if (!isOutdated) void load();
    }, [load, isOutdated]),
  );

  const refresh = async () => {
    if (isRefreshTracked) AnalyticsLegacy.logPageView(NEWS_PAGE_KEY, { 'User Refreshed': true });
    setIsRefreshing(true);
    await load();
    setIsRefreshing(false);
  };
  const retry = () => {
    setIsLoading(true);
    void load();
  };
  return { isLoading, hasFailed, isRefreshing, refresh, retry };
}
