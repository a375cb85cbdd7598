import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { AnalyticsLegacy } from '../core/analytics/AnalyticsLegacy.ts';
import { NEWS_PAGE_KEY } from '../core/analytics/events.ts';
import { useRemoteConfigValue } from '../core/remoteConfig/useRemoteConfigValue.ts';
import { unaskedUnless } from '../core/requests/exchange.ts';
import type { RequestAction } from '../core/requests/types.ts';
import { selectTrackerSession } from '../core/sessions/sessions.ts';
import { useAppSelector, useAppStore } from '../core/store/hooks.ts';
import type { RootState } from '../core/store/rootReducer.ts';
import { useReturnToApp } from '../device/appState.ts';

/**
 * Loads a feed each time it comes into view, and when it is pulled down. Both functions must stay the same. Whoever knows
 * that something new has come sets `isOutdated`, and takes it back: then it is loaded, too.
 */
export function useFeed(
  request: () => RequestAction,
  selectFeed: (state: RootState) => readonly unknown[],
  isOutdated = false,
) {
  const { dispatch, getState } = useAppStore();
  const { isFocused } = useNavigation();
  const isRefreshTracked = useRemoteConfigValue('refreshTrackingEnabled');
  const owner = useAppSelector(selectTrackerSession);
  /** How the latest load ended, and for whom it was. It counts as failed only where there is nothing to read. */
  const [latest, setLatest] = useState<{ owner: number; hasFailed: boolean }>();
  const [isRefreshing, setIsRefreshing] = useState(false);
  // Whoever signs in follows other coins and sources.
  const isLoading = latest?.owner !== owner;

  const loads = useRef(0);
  const load = useCallback(
    async (isPressed = false) => {
      loads.current += 1;
      const own = loads.current;
      // What is on its way again is no longer called failed.
      setLatest((held) => (held?.hasFailed ? undefined : held));
      const { error } = await dispatch(unaskedUnless(isPressed, request()));
      // A late answer tells nothing about who is here by now, and a late failure nothing about what has come since.
      if (selectTrackerSession(getState()) !== owner || (error && own !== loads.current)) return;
      const hasFailed = !!error && selectFeed(getState()).length === 0;
      setLatest((held) => (error && held?.owner === owner ? held : { owner, hasFailed }));
    },
    [dispatch, getState, request, selectFeed, owner],
  );
  useFocusEffect(
    useCallback(() => {
      if (!isOutdated) void load();
    }, [load, isOutdated]),
  );

  // Phones cut the lines of apps that are left.
  useReturnToApp(() => {
    if (isLoading && isFocused()) void load();
  });

  const refresh = async () => {
    if (isRefreshTracked) AnalyticsLegacy.logPageView(NEWS_PAGE_KEY, { 'User Refreshed': true });
    setIsRefreshing(true);
    await load(true);
    setIsRefreshing(false);
  };
  return { isLoading, hasFailed: !isLoading && latest.hasFailed, isRefreshing, refresh, retry: () => void load(true) };
}
