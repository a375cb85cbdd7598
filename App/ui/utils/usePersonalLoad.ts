import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useState } from 'react';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';

/** Another value means another person; null, that there is nobody to load for. */
type SelectOwner = (state: RootState) => number | string | null;

/** For what those who are not signed in may see, too. */
export const selectAnybody: SelectOwner = (state) => selectSignedInExchangeSession(state) ?? 'visitor';

/**
 * For what the exchange keeps for each of its users: loads when the screen comes into view, and again for whoever signs in
 * next. Before `isLoading` ends, and after `hasFailed`, an empty store says nothing of what the user has: `EmptyList`.
 */
export function usePersonalLoad(
  start: () => Promise<{ error?: boolean }>[],
  selectOwner: SelectOwner = selectSignedInExchangeSession,
) {
  const { getState } = useAppStore();
  const owner = useAppSelector(selectOwner);
  /** How the latest load ended, and for whom it was. */
  const [latest, setLatest] = useState<{ owner: typeof owner; hasFailed: boolean }>();
  const [isRefreshing, setIsRefreshing] = useState(false);

  const load = async () => {
    if (owner === null) return;
    const answers = await Promise.all(start());
    // A late answer tells nothing about the next user.
    if (selectOwner(getState()) === owner) setLatest({ owner, hasFailed: answers.some(({ error }) => error) });
  };
  const begin = useEffectEvent(load);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each user has data of their own.
  useFocusEffect(useCallback(() => void begin(), [owner]));

  const isOwn = owner !== null && latest?.owner === owner;
  return {
    isLoading: owner !== null && !isOwn,
    hasFailed: isOwn && latest.hasFailed,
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
