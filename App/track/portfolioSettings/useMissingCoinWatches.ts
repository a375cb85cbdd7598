import { useEffect, useState } from 'react';
import { useAppStore } from '../../core/store/hooks.ts';
import { getCoinWatches } from '../coinWatches/actions.ts';
import { selectCoinWatchIdsThunk } from '../coinWatches/selectors.ts';
import { selectPortfolioIds } from '../portfolios/selectors.ts';

/** Loads the coins of portfolios that were never opened. Gives the ids of those that are still to come. */
export function useMissingCoinWatches(): ReadonlySet<string> {
  const { dispatch, getState } = useAppStore();
  const [missing, setMissing] = useState(() => {
    const getIds = selectCoinWatchIdsThunk(getState());
    return new Set(selectPortfolioIds(getState()).filter((portfolioId) => !getIds(portfolioId).length));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, for those that were missing at the start.
  useEffect(() => {
    for (const portfolioId of missing) {
      void dispatch(getCoinWatches({ portfolioId })).then(({ error }) => {
        if (!error) setMissing((last) => new Set([...last].filter((id) => id !== portfolioId)));
      });
    }
  }, []);
  return missing;
}
