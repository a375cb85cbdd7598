import { useCallback, useState } from 'react';
import { getSwipeStatus } from '../card/actions.ts';
import type { Thunk } from '../core/requests/types.ts';
import { selectSignedInExchangeSession } from '../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated, selectTovraRegion } from '../core/tovraUser/selectors.ts';
import { useAppState } from '../device/appState.ts';
import { getTotalYieldPayments, getYieldRates } from '../rewards/yield/actions.ts';
import { getCoinValuesInUSD } from '../wallet/prices/actions.ts';
import { getBalances, getPortfolioSnapShot, getWhitelistedAddresses } from '../wallet/wallets/actions.ts';
import { getCoinsAndStonks } from './coins/actions.ts';
import { getMarketSummaries } from './markets/actions.ts';
import { useOnAuthorizedSession } from './useOnAuthorizedSession.ts';

/** Everything that the Invest and the Wallet tab show. Ends when all of it has come, or has failed. */
export const getInvestPageData = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const loads: Promise<unknown>[] = [
    dispatch(getYieldRates()),
    dispatch(getCoinsAndStonks()),
    dispatch(getCoinValuesInUSD()),
    dispatch(getMarketSummaries()),
  ];
  if (selectIsUserTovraAuthenticated(getState()))
    loads.push(
      dispatch(getTotalYieldPayments()),
      dispatch(getSwipeStatus()),
      dispatch(getBalances()),
      dispatch(getPortfolioSnapShot()),
      dispatch(getWhitelistedAddresses()),
    );
  await Promise.all(loads);
};

/**
 * Loads the page data each time the app comes to the front, and for every other user or region. True until the first
 * load has ended, for whom it should be.
 */
export function useUpdateInvestPageData(initialLoading = true): boolean {
  const dispatch = useAppDispatch();
  const [isFirst, setIsFirst] = useState(initialLoading);
  const isActive = useAppState() === 'active';
  const region = useAppSelector(selectTovraRegion);
  const session = useAppSelector(selectSignedInExchangeSession);

  // Each of these brings on another load, and nothing else does.
  const cause = isActive && `${region} ${session}`;
  const load = useCallback(() => {
    if (cause) dispatch(getInvestPageData()).then(() => setIsFirst(false));
  }, [cause, dispatch]);
  useOnAuthorizedSession(load);
  return isFirst;
}
