import { useCallback } from 'react';
import { createSelector } from 'reselect';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectTransactionsBySymbol } from '../wallets/selectors.ts';
import { familyOf, hasOlderPages, mergeHistories } from './family.ts';
import { loadLatestTransactions, loadOlderTransactions } from './pages.ts';

/**
 * [loadFirstPage, loadNextPage] of an asset and its family. Both stay the same functions while the asset does, and end
 * when all has come or failed; `error` says that something has. Only after a pull a first page fails with a banner.
 */
export function useGetTransactions(assetSymbol: string) {
  const dispatch = useAppDispatch();
  const loadFirstPage = useCallback(
    (isPulled = false) =>
      allOf(
        familyOf(assetSymbol).map((coin) => {
          return dispatch(unaskedUnless(isPulled, loadLatestTransactions(coin)));
        }),
      ),
    [dispatch, assetSymbol],
  );
  const loadNextPage = useCallback(
    () =>
      allOf(
        familyOf(assetSymbol)
          .filter(hasOlderPages)
          .map((coin) => dispatch(loadOlderTransactions(coin))),
      ),
    [dispatch, assetSymbol],
  );
  return [loadFirstPage, loadNextPage] as const;
}

const allOf = async (pages: Promise<{ error?: boolean }>[]) => ({
  error: (await Promise.all(pages)).some(({ error }) => error),
});

const selectTransactionsList = createSelector(
  selectTransactionsBySymbol,
  (_state: RootState, assetSymbol: string) => assetSymbol,
  mergeHistories,
);

/** What is known of an asset and its family, newest first. */
export const useTransactionsList = (assetSymbol: string) =>
  useAppSelector((state) => selectTransactionsList(state, assetSymbol));
