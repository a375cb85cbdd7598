import { useCallback } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import {
  selectIsTovraEu,
  selectIsUserTovraAuthenticated,
  selectIsUserTradingEnabled,
} from '../../core/tovraUser/selectors.ts';
import { getPaySafeRapidTransferAccounts } from '../../wallet/rails/paysafe.ts';

/** Loads the banks that are linked for payments in real time, where there can be any. Always the same function. */
export function useGetPaySafeRealTimeAccounts() {
  const { dispatch, getState } = useAppStore();
  return useCallback(async (): Promise<{ error?: boolean }> => {
    const state = getState();
    const canHaveAny =
      selectIsUserTovraAuthenticated(state) && selectIsUserTradingEnabled(state) && selectIsTovraEu(state);
    return canHaveAny ? dispatch(unasked(getPaySafeRapidTransferAccounts())) : {};
  }, [dispatch, getState]);
}
