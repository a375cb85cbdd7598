import { useEffect, useEffectEvent } from 'react';
import { selectAccessTokenIsUser } from '../../core/auth/selectors.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { selectAreExchangeConnectionsMismatchedWithProfile } from '../../core/tovraUser/selectors.ts';
import { selectAllExchangeIntegrations } from '../../track/connections/selectors.ts';
import { getPortfolios } from '../../track/portfolios/actions.ts';

/**
 * Whoever was sent here because of exchange connections that are not his, and leaves, is told what becomes of them. A
 * user's own ones stay: his portfolios, read anew, tell whose they are.
 */
export function useConnectionWarning(isWanted = false) {
  const { dispatch, getState } = useAppStore();
  const warn = useEffectEvent(async () => {
    if (!isWanted || !selectAllExchangeIntegrations(getState()).length) return;
    if (!selectAccessTokenIsUser(getState())) {
      dispatch(showGlobalDialog('exchangeConnectionsFoundDeviceDialog'));
      return;
    }
    const { error } = await dispatch(getPortfolios());
    if (!error && selectAreExchangeConnectionsMismatchedWithProfile(getState()))
      dispatch(showGlobalDialog('exchangeConnectionsFoundUserDialog'));
  });
  useEffect(() => () => void warn(), []);
}
