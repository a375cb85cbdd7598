import { useEffect } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getCoinById } from '../../markets/coins/actions.ts';
import { useVLCoin } from '../../track/transactionInputs/useVLCoin.ts';

/** The coin, which is asked for when the store lacks it. */
export function useKnownCoin(coinId?: string) {
  const dispatch = useAppDispatch();
  const coin = useVLCoin(coinId);
  const isMissing = coin === undefined;
  useEffect(() => {
    if (isMissing && coinId) void dispatch(unasked(getCoinById({ coinId })));
  }, [dispatch, coinId, isMissing]);
  return coin;
}
