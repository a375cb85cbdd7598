import { useEffect, useState } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { selectBalancesByIdThunk } from '../../wallet/wallets/selectors.ts';

/** What the user holds of an asset on the exchange: [balance, isLoading]. Signed out, nothing is asked for. */
export function useAssetBalance(assetSymbol: string) {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(false);
  const session = useAppSelector(selectSignedInExchangeSession);
  const balance = useAppSelector(selectBalancesByIdThunk)(assetSymbol);
  // Another asset is read anew, too.
  useEffect(() => {
    if (session === null) return;
    setIsLoading(true);
    void dispatch(unasked(getBalances())).then(() => setIsLoading(false));
  }, [dispatch, session, assetSymbol]);
  return [balance, isLoading] as const;
}
