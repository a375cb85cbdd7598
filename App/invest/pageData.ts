import { useCallback, useState } from 'react';
import { getSwipeStatus } from '../card/actions.ts';
import { selectHasGivenUpRegistration, waitForDeviceRegistration } from '../core/registration/run.ts';
import { unasked } from '../core/requests/exchange.ts';
import type { GetState, Thunk } from '../core/requests/types.ts';
import { selectSignedInExchangeSession, selectTrackerSession } from '../core/sessions/sessions.ts';
import { useAppSelector, useAppStore } from '../core/store/hooks.ts';
import type { RootState } from '../core/store/rootReducer.ts';
import { selectIsUserTovraAuthenticated, selectTovraRegion } from '../core/tovraUser/selectors.ts';
import { useAppState } from '../device/appState.ts';
import { getTotalYieldPayments, getYieldRates } from '../rewards/yield/actions.ts';
import { getCoinValuesInUSD } from '../wallet/prices/actions.ts';
import { getBalances, getPortfolioSnapShot, getWhitelistedAddresses } from '../wallet/wallets/actions.ts';
import { getCoinsAndStonks } from './coins/actions.ts';
import { getMarketSummaries } from './markets/actions.ts';
import { selectAuthorizedSession, useOnAuthorizedSession } from './useOnAuthorizedSession.ts';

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

/** For a pull and for "Retry": also where nothing has loaded because the device could not be registered. */
export const refreshInvestPage = (): Thunk<Promise<void>> => (dispatch) => {
  dispatch(waitForDeviceRegistration()).catch(() => undefined);
  return dispatch(getInvestPageData());
};

const selectOwner = (state: RootState) =>
  `${selectTovraRegion(state)} ${selectTrackerSession(state)} ${selectSignedInExchangeSession(state)}`;

const underWay = new WeakMap<GetState, { owner: string; end: Promise<void> }>();

/** What the app loads by itself. Both tabs ask for it at the same moments: the second one waits for the first one's. */
const loadForBoth = (): Thunk<Promise<void>> => (dispatch, getState) => {
  const owner = selectOwner(getState());
  const begun = underWay.get(getState);
  if (begun?.owner === owner) return begun.end;
  const end = dispatch(unasked(getInvestPageData())).finally(() => {
    if (underWay.get(getState)?.end === end) underWay.delete(getState);
  });
  underWay.set(getState, { owner, end });
  return end;
};

/** The device could not be registered, and nothing loads without that. */
const selectIsStuck = (state: RootState) => !selectAuthorizedSession(state) && selectHasGivenUpRegistration(state);

/**
 * Loads the page data each time the app comes to the front, and for every other user or region. True until the first load
 * for them has ended or cannot begin, unless there is something to show before.
 */
export function useUpdateInvestPageData(hasData = false): boolean {
  const { dispatch, getState } = useAppStore();
  const isActive = useAppState() === 'active';
  const owner = useAppSelector(selectOwner);
  const [loadedFor, setLoadedFor] = useState<string>();

  // Each of these brings on another load, and nothing else does.
  const cause = isActive && owner;
  const load = useCallback(() => {
    if (!cause) {
      // Phones cut the lines of apps that are left. Who comes back need not wait until that is noticed.
      underWay.delete(getState);
      return;
    }
    let isOver = false;
    dispatch(loadForBoth()).then(() => {
      // A late answer tells nothing of whoever is here now, nor of the load that has taken its place.
      if (!isOver && selectOwner(getState()) === cause) setLoadedFor(cause);
    });
    return () => {
      isOver = true;
    };
  }, [cause, dispatch, getState]);
  useOnAuthorizedSession(load);
  const isStuck = useAppSelector(selectIsStuck);
  return !hasData && loadedFor !== owner && !isStuck;
}
