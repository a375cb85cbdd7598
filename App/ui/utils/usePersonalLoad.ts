import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useState } from 'react';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';

/**
 * For what the exchange keeps for each of its users: loads when the screen comes into view, and again for whoever signs in
 * next. Before `isLoading` ends, and after `hasFailed`, an empty store says nothing of what the user has: `EmptyList`.
 * With `hasVisitors` it loads for whoever is not signed in, too.
 */
export function usePersonalLoad(start: () => Promise<{ error?: boolean }>[], hasVisitors = false) {
  const { getState } = useAppStore();
  const session = useAppSelector(selectSignedInExchangeSession);
  /** How the latest load ended, and for whom it was. */
  const [latest, setLatest] = useState<{ session: number | null; hasFailed: boolean }>();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const isAwaited = session !== null || hasVisitors;

  const load = async () => {
    if (!isAwaited) return;
    const answers = await Promise.all(start());
    // A late answer tells nothing about the next user.
    if (selectSignedInExchangeSession(getState()) === session)
      setLatest({ session, hasFailed: answers.some(({ error }) => error) });
  };
  const begin = useEffectEvent(load);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each user has data of their own.
  useFocusEffect(useCallback(() => void begin(), [session]));

  const isOwn = latest?.session === session;
  return {
    isLoading: isAwaited && !isOwn,
    hasFailed: isAwaited && isOwn && latest.hasFailed,
    /** From the start: what stood there says that it failed. */
    retry: () => {
      setLatest(undefined);
      void load();
    },
    isRefreshing,
    refresh: async () => {
      setIsRefreshing(true);
      await load();
      setIsRefreshing(false);
    },
  };
}
