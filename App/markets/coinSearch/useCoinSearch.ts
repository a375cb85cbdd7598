import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useReturnToApp } from '../../device/appState.ts';
import { searchCoins } from './actions.ts';
import type { SearchLocation } from './types.ts';

interface Place {
  location: SearchLocation;
  isFiat?: boolean;
  sort?: string;
}

/**
 * Sees to it that a place lists what its field asks for. Other pages may search in the same place, and an early answer may
 * come late: then it searches again. Without a term it does nothing. Only what `isAnswered` may be said not to exist.
 */
export function useCoinSearch({ location, isFiat, sort }: Place, term: string | undefined) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { results, searchTerm: foundTerm } = useAppSelector((state) => state.coinSearch[location]);
  const isAnswered = foundTerm === term && (term !== '' || results.length > 0);

  const runs = useRef(0);
  const [latest, setLatest] = useState<{ term: string; isOver: boolean }>();
  const run = async (isPressed = false) => {
    if (term === undefined) return;
    runs.current += 1;
    const own = runs.current;
    setLatest({ term, isOver: false });
    const search = searchCoins({ location, isFiat, sort, searchTerm: term });
    await dispatch(unaskedUnless(isPressed, search));
    if (own === runs.current) setLatest({ term, isOver: true });
  };
  const start = useEffectEvent(() => void run());
  const isListed = useEffectEvent(() => runs.current > 0 && isAnswered);
  // What is found and what is typed start it, through the event.
  useEffect(() => {
    if (!isFocused || isListed()) return;
    // What was found here before may have been replaced by another page: that is no failure.
    setLatest(undefined);
    const timer = setTimeout(start, 250);
    return () => clearTimeout(timer);
  }, [isFocused, foundTerm, term]);

  // Phones cut the lines of apps that are left.
  useReturnToApp(() => {
    if (isFocused && !isAnswered) void run();
  });

  return {
    isAnswered,
    hasFailed: !isAnswered && latest?.isOver === true && latest.term === term,
    retry: () => void run(true),
  };
}
