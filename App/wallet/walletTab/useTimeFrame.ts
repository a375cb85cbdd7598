import { useEffect, useRef, useState } from 'react';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import type { PortfolioTimeframes } from '../enums.ts';
import { getPortfolioSnapShot, updatePortfolioTimeframe } from '../wallets/actions.ts';
import { selectPortfolioTimeframe } from '../wallets/selectors.ts';

/**
 * The span of the value chart, whose values it loads. `isLoading` is for another span: what is stored at the start may be
 * shown until it is renewed.
 */
export function useTimeFrame() {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  const timeframe = useAppSelector(selectPortfolioTimeframe);
  const [isLoading, setIsLoading] = useState(false);
  const hasLoaded = useRef(false);
  /** The span of the values that are stored, and whose they are. */
  const known = useRef({ session, timeframe });

  useEffect(() => {
    if (session === null) return;
    let isCurrent = true;
    setIsLoading(hasLoaded.current);
    dispatch(getPortfolioSnapShot()).then(({ error }) => {
      hasLoaded.current = true;
      if (!isCurrent) return;
      // Old values under a new name would tell of a change that never was.
      if (!error) known.current = { session, timeframe };
      else if (known.current.session === session) dispatch(updatePortfolioTimeframe(known.current.timeframe));
      setIsLoading(false);
    });
    return () => {
      isCurrent = false;
    };
  }, [dispatch, session, timeframe]);

  const choose = (next: PortfolioTimeframes) => {
    dispatch(updatePortfolioTimeframe(next));
  };
  return { timeframe, choose, isLoading };
}
