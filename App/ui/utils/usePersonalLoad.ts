import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef, useState } from 'react';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import type { RequestAction, Thunk } from '../../core/requests/types.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { useReturnToApp } from '../../device/appState.ts';

/** Another value means another person; null, that there is nobody to load for. */
type SelectOwner = (state: RootState) => number | string | null;

type Read = RequestAction | Thunk<Promise<{ error?: boolean }>>;

/** For what those who are not signed in may see, too. */
export const selectAnybody: SelectOwner = (state) => selectSignedInExchangeSession(state) ?? 'visitor';

/**
 * For what the exchange keeps for each of its users: loads when the screen comes into view, and again for whoever signs in
 * next. Before `isLoading` ends, and after `hasFailed`, an empty store says nothing of what the user has: `EmptyList`. Only a
 * press or a pull is answered by an error banner.
 */
export function usePersonalLoad(createReads: () => Read[], selectOwner: SelectOwner = selectSignedInExchangeSession) {
  const { dispatch, getState } = useAppStore();
  const { isFocused } = useNavigation();
  const owner = useAppSelector(selectOwner);
  /** How the latest load ended, and for whom it was. */
  const [latest, setLatest] = useState<{ owner: typeof owner; hasFailed: boolean }>();
  const [isRefreshing, setIsRefreshing] = useState(false);

  const loads = useRef(0);
  const load = async (isPressed = false) => {
    if (owner === null) return;
    loads.current += 1;
    const own = loads.current;
    // What is on its way again is no longer called failed.
    setLatest((held) => (held?.hasFailed ? undefined : held));
    const send = dispatch as (read: Read) => Promise<{ error?: boolean }>;
    const answers = await Promise.all(createReads().map((read) => send(unaskedUnless(isPressed, read))));
    const hasFailed = answers.some(({ error }) => error);
    // A late answer tells nothing about the next user, and a late failure nothing about the load after it.
    if (selectOwner(getState()) !== owner || (hasFailed && own !== loads.current)) return;
    setLatest({ owner, hasFailed });
  };
  const begin = useEffectEvent(load);
  // Each user has data of their own.
  useFocusEffect(useCallback(() => void begin(), [owner]));

  const isOwn = owner !== null && latest?.owner === owner;
  // Phones cut the lines of apps that are left.
  useReturnToApp(() => {
    if (!isOwn && isFocused()) void load();
  });
  return {
    isLoading: owner !== null && !isOwn,
    hasFailed: isOwn && latest.hasFailed,
    retry: () => {
      void load(true);
    },
    isRefreshing,
    refresh: async () => {
      setIsRefreshing(true);
      await load(true);
      setIsRefreshing(false);
    },
  };
}
