import { useEffect, useState } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { useReturnToApp } from '../../device/appState.ts';
import { getCoinPriceMatrix } from '../../markets/coins/actions.ts';
import { type CoinPair, getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { selectPriceThunk } from '../../markets/prices/selectors.ts';

/**
 * The price of a pair, while it is wanted: asked for whenever the pair changes, and when the user comes back to the app.
 * In between it does not tick.
 */
export function useMarketPrice({ coinId, baseCoinId, exchangeId }: Partial<CoinPair>, isWanted: boolean) {
  const { dispatch, getState } = useAppStore();
  const [known, setKnown] = useState<{ pairId: string; price?: number }>();
  const [returns, setReturns] = useState(0);
  useReturnToApp(() => setReturns((count) => count + 1));
  const pairId = coinId && baseCoinId ? getCoinPairId({ coinId, baseCoinId, exchangeId }) : '';

  // Each return asks again.
  useEffect(() => {
    if (!isWanted || !pairId) return;
    let isCurrent = true;
    const read = () => {
      if (isCurrent) setKnown({ pairId, price: selectPriceThunk(getState())({ coinId, baseCoinId, exchangeId }) });
    };
    read();
    dispatch(unasked(getCoinPriceMatrix({ pairIds: [pairId] }))).then(read);
    return () => {
      isCurrent = false;
    };
  }, [dispatch, getState, isWanted, pairId, coinId, baseCoinId, exchangeId, returns]);

  return known?.pairId === pairId ? known.price : undefined;
}
