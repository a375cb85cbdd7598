import { useCallback } from 'react';
import type { Thunk } from '../../core/requests/types.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectIsUserTradingEnabled } from '../../core/tovraUser/selectors.ts';
import { ACHAccountStatus } from '../../wallet/enums.ts';
import { getCircleACHAccounts } from '../../wallet/rails/ach.ts';
import type { CircleAchAccountRecord } from '../../wallet/wallets/records.ts';
import {
  selectCircleAchAccounts,
  selectCircleAchAccountsList,
  selectLastFundsTransferMethodId,
} from '../../wallet/wallets/selectors.ts';

/** The linked bank accounts. Settles when they are there, or have failed; without trading there are none. */
export const loadAchAccounts = (): Thunk<Promise<{ error?: boolean }>> => async (dispatch, getState) =>
  selectIsUserTradingEnabled(getState()) ? dispatch(getCircleACHAccounts()) : {};

/** Always the same function, for effects. */
export function useGetAchAccounts() {
  const dispatch = useAppDispatch();
  return useCallback(() => dispatch(loadAchAccounts()), [dispatch]);
}

/** Where a deposit or a withdrawal starts: the account that was used last, else an approved one. */
function selectDefaultAchAccount(state: RootState): CircleAchAccountRecord | undefined {
  const lastId = selectLastFundsTransferMethodId(state);
  if (lastId !== null) return selectCircleAchAccounts(state)[lastId];
  const accounts = selectCircleAchAccountsList(state);
  return accounts.find(({ status }) => status === ACHAccountStatus.APPROVED) ?? accounts[0];
}

export const useDefaultAchAccount = () => useAppSelector(selectDefaultAchAccount);
