import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { getMarketSummary } from '../../invest/markets/actions.ts';
import { selectMarketByNameThunk } from '../../invest/markets/selectors.ts';
import { AllowedTovraMarketQuoteCurrency } from '../../invest/markets/types.ts';
import { usePaging } from '../../ui/utils/usePaging.ts';
import { getBalances } from '../wallets/actions.ts';
import { selectEarliestTransactionTimeBySymbol, selectTransactionsBySymbol } from '../wallets/selectors.ts';
import { familyOf, mergeHistories } from './family.ts';
import { getRowKind } from './rowKind.ts';
import { useGetTransactions, useTransactionsList } from './useTransactions.ts';

/** What the history of an asset shows, and how it gets longer and newer. */
export function useHistory(assetSymbol: string) {
  const { dispatch, getState } = useAppStore();
  const session = useAppSelector(selectSignedInExchangeSession);
  const isSignedIn = session !== null;
  const entries = useTransactionsList(assetSymbol).filter(getRowKind);
  const [loadFirstPage, loadNextPage] = useGetTransactions(assetSymbol);
  /** How the latest first page ended, and for whom it was. */
  const [latest, setLatest] = useState<{ session: number; hasFailed: boolean }>();
  const [isRefreshing, setIsRefreshing] = useState(false);

  const load = useCallback(
    async (isPulled?: boolean) => {
      if (session === null) return;
      // What is on its way again is no longer called failed.
      setLatest((held) => (held?.hasFailed ? undefined : held));
      const { error } = await loadFirstPage(isPulled);
      setLatest({ session, hasFailed: error });
    },
    [session, loadFirstPage],
  );
  useFocusEffect(
    useCallback(() => {
      void load();
    }, [load]),
  );

  const refresh = async () => {
    setIsRefreshing(true);
    const market = `${assetSymbol}/${AllowedTovraMarketQuoteCurrency}`;
    await Promise.all([
      ...(isSignedIn ? [load(true), dispatch(getBalances())] : []),
      selectMarketByNameThunk(getState())(market) && dispatch(getMarketSummary(market)),
    ]);
    setIsRefreshing(false);
  };

  /** How far back the histories reach, and how much of them is drawn. */
  const look = () => {
    const state = getState();
    const reach = familyOf(assetSymbol).map((coin) => selectEarliestTransactionTimeBySymbol(state)[coin]);
    const drawn = mergeHistories(selectTransactionsBySymbol(state), assetSymbol).filter(getRowKind);
    return { reach: reach.join(), length: drawn.length, isBegun: reach.some(Boolean) };
  };
  const paging = usePaging(async () => {
    let before = look();
    // Before the first page there is nothing that an older one could follow.
    if (!isSignedIn || !before.isBegun) return {};
    for (;;) {
      const page = await loadNextPage();
      const now = look();
      // The list asks for more only when it has grown: pages of which nothing is drawn are passed over.
      if (page.error || now.length > before.length || now.reach === before.reach) return page;
      before = now;
    }
  });

  return {
    entries,
    isLoading: isSignedIn && latest?.session !== session,
    hasFailed: isSignedIn && !!latest?.hasFailed,
    retry: () => void load(),
    isRefreshing,
    refresh,
    paging,
  };
}
