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

/** An approved one, if there is any. */
export function selectFirstAchAccount(state: RootState): CircleAchAccountRecord | undefined {
  const accounts = selectCircleAchAccountsList(state);
  return accounts.find(({ status }) => status === ACHAccountStatus.APPROVED) ?? accounts[0];
}

/** Where a deposit or a withdrawal starts: the account that was used last, else the first. */
function selectDefaultAchAccount(state: RootState) {
  const lastId = selectLastFundsTransferMethodId(state);
  return lastId === null ? selectFirstAchAccount(state) : selectCircleAchAccounts(state)[lastId];
}

export const useDefaultAchAccount = () => useAppSelector(selectDefaultAchAccount);
