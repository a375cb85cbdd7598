import { useEffect, useState } from 'react';
import { getUser } from '../core/auth/actions.ts';
import { hasPassed } from '../core/data.ts';
import { regionCheck } from '../core/region/actions.ts';
import { quietly, unasked } from '../core/requests/exchange.ts';
import { poll } from '../core/requests/poll.ts';
import type { Thunk } from '../core/requests/types.ts';
import { selectSignedInExchangeSession } from '../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { KYCLevel } from '../core/tovraUser/enums.ts';
import {
  selectIsTrackerUser,
  selectIsUserPartiallyAuthenticated,
  selectTovraUser,
} from '../core/tovraUser/selectors.ts';
import { useAppState } from '../device/appState.ts';
import { getKycDocsStatus, getUserKycFields } from '../kyc/actions.ts';
import { getUnreadSignalCount } from '../news/signals/actions.ts';
import { getCanChangeReferrer } from '../rewards/referral/actions.ts';
import { getVellarinPoints } from '../rewards/rewards/actions.ts';
import { getUserYieldSettings } from '../rewards/yield/actions.ts';
import { getSupportTickets } from '../settings/support/actions.ts';
import { resyncConnection } from '../track/connections/actions.ts';
import { selectAllExchangeIntegrations } from '../track/connections/selectors.ts';
import { getPayPalEnabled } from '../wallet/rails/paypal.ts';
import { getRemoteConfig } from './getRemoteConfig.ts';

const HOUR = 3_600_000;

/** Brings in what happened at the connected exchanges since an hour or longer. Reads the connections when it runs. */
export const syncStaleConnections =
  (now = Date.now()): Thunk =>
  (dispatch, getState) => {
    for (const connection of selectAllExchangeIntegrations(getState())) {
      if (!hasPassed(HOUR, connection.dateLastSynced, now)) continue;
      for (const portfolioId of connection.portfolioIds) dispatch(unasked(resyncConnection(connection, portfolioId)));
    }
  };

/** Always the same function: a finished sync must not bring on the next refresh. */
export function useSyncExchangeIntegrations() {
  const dispatch = useAppDispatch();
  const [sync] = useState(() => () => {
    dispatch(syncStaleConnections());
  });
  return sync;
}

/** Each time the app comes to the front. A sign-in that waits for its second factor would be refused all of it. */
export function useAppActiveRefresh() {
  const dispatch = useAppDispatch();
  const isActive = useAppState() === 'active';
  const isUser = useAppSelector(selectIsTrackerUser);
  const isHalfSignedIn = useAppSelector(selectIsUserPartiallyAuthenticated);
  const sync = useSyncExchangeIntegrations();

  useEffect(() => {
    if (!isActive || isHalfSignedIn) return;
    dispatch(unasked(getPayPalEnabled()));
    dispatch(unasked(getUnreadSignalCount()));
    dispatch(getRemoteConfig());
    if (isUser) dispatch(unasked(getUser()));
    dispatch(unasked(regionCheck()));
    sync();
  }, [dispatch, isActive, isHalfSignedIn, isUser, sync]);
}

export function useRefreshTovraUserOnActive() {
  const dispatch = useAppDispatch();
  const isActive = useAppState() === 'active';
  const session = useAppSelector(selectSignedInExchangeSession);

  useEffect(() => {
    if (!isActive) return;
    dispatch(unasked(getLoginStatus()));
    if (session === null) return;
    dispatch(unasked(getUserKycFields()));
    dispatch(unasked(getCanChangeReferrer()));
    dispatch(unasked(getVellarinPoints()));
    dispatch(unasked(getUserYieldSettings()));
    dispatch(unasked(getSupportTickets()));
  }, [dispatch, isActive, session]);

  // Without a record verified people pass for newcomers, and would be led through another identity check.
  const isUnknown = useAppSelector((state) => !selectTovraUser(state));
  useEffect(() => {
    if (!isActive || session === null || !isUnknown) return;
    const stop = poll(
      5000,
      () => dispatch(quietly(getLoginStatus())),
      ({ error }) => error || stop(),
    );
    return stop;
  }, [dispatch, isActive, session, isUnknown]);

  // Which documents the exchange holds decides where every way to tokenized stocks leads.
  const isVerified = useAppSelector((state) => (selectTovraUser(state)?.kycLevel ?? KYCLevel.ZERO) >= KYCLevel.TWO);
  useEffect(() => {
    if (isActive && isVerified && session !== null) dispatch(unasked(getKycDocsStatus()));
  }, [dispatch, isActive, isVerified, session]);
}
