import { useCallback } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import {
  selectIsTovraEu,
  selectIsUserTovraAuthenticated,
  selectIsUserTradingEnabled,
} from '../../core/tovraUser/selectors.ts';
import { getJapanBankAccounts } from '../../wallet/rails/japan.ts';
import { getOfflinePaySafeAccounts } from '../../wallet/rails/paysafe.ts';

const canTrade = (state: RootState) => selectIsUserTovraAuthenticated(state) && selectIsUserTradingEnabled(state);

/** The European user's account for SEPA transfers. */
export const loadPaySafeOfflineAccount = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  if (canTrade(getState()) && selectIsTovraEu(getState())) await dispatch(unasked(getOfflinePaySafeAccounts()));
};

export const loadJapanAccounts = (): Thunk<Promise<{ error?: boolean }>> => async (dispatch, getState) =>
  canTrade(getState()) ? dispatch(getJapanBankAccounts()) : {};

// Always the same functions, for effects.

export function useGetPaySafeOfflineAccounts() {
  const dispatch = useAppDispatch();
  return useCallback(() => dispatch(loadPaySafeOfflineAccount()), [dispatch]);
}

export function useGetJapanAccounts() {
  const dispatch = useAppDispatch();
  return useCallback(() => dispatch(loadJapanAccounts()), [dispatch]);
}
