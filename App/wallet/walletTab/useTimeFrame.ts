import { useEffect } from 'react';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { PortfolioTimeframes } from '../enums.ts';
import { getPortfolioSnapShot, updatePortfolioTimeframe } from '../wallets/actions.ts';
import { selectPortfolioTimeframe, selectPortfolioValuesTimeframe } from '../wallets/selectors.ts';

/**
 * The span of the value chart, whose values it loads. `isLoading` means that those which are stored are of another span:
 * under this one's name they would tell of a change that never was.
 */
export function useTimeFrame() {
  const { dispatch, getState } = useAppStore();
  const session = useAppSelector(selectSignedInExchangeSession);
  const timeframe = useAppSelector(selectPortfolioTimeframe);
  const known = useAppSelector(selectPortfolioValuesTimeframe);

  useEffect(() => {
    if (session === null) return;
    let isCurrent = true;
    const before = selectPortfolioValuesTimeframe(getState());
    const isChosen = before !== null && before !== timeframe;
    dispatch(unaskedUnless(isChosen, getPortfolioSnapShot())).then(({ error }) => {
      const stored = selectPortfolioValuesTimeframe(getState());
      if (isCurrent && error && stored) dispatch(updatePortfolioTimeframe(stored));
    });
    return () => {
      isCurrent = false;
    };
  }, [dispatch, getState, session, timeframe]);

  const choose = (next: PortfolioTimeframes) => {
    dispatch(updatePortfolioTimeframe(next));
  };
  return { timeframe, choose, isLoading: session !== null && known !== null && known !== timeframe };
}
