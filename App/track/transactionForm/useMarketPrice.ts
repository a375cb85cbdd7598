import { useEffect, useState } from 'react';
import { useAppStore } from '../../core/store/hooks.ts';
import { getCoinPriceMatrix } from '../../markets/coins/actions.ts';
import { type CoinPair, getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { selectPriceThunk } from '../../markets/prices/selectors.ts';

/** The price of a pair, asked for once whenever the pair changes while it is wanted. It does not tick. */
export function useMarketPrice({ coinId, baseCoinId, exchangeId }: Partial<CoinPair>, isWanted: boolean) {
  const { dispatch, getState } = useAppStore();
  const [known, setKnown] = useState<{ pairId: string; price?: number }>();
  const pairId = coinId && baseCoinId ? getCoinPairId({ coinId, baseCoinId, exchangeId }) : '';

  useEffect(() => {
    if (!isWanted || !pairId) return;
    let isCurrent = true;
    const read = () => {
      if (isCurrent) setKnown({ pairId, price: selectPriceThunk(getState())({ coinId, baseCoinId, exchangeId }) });
    };
    read();
    dispatch(getCoinPriceMatrix({ pairIds: [pairId] })).then(read);
    return () => {
      isCurrent = false;
    };
  }, [dispatch, getState, isWanted, pairId, coinId, baseCoinId, exchangeId]);

  return known?.pairId === pairId ? known.price : undefined;
}
