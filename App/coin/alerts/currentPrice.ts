import type { Thunk } from '../../core/requests/types.ts';
import { getCoinPriceMatrix } from '../../markets/coins/actions.ts';
import { type CoinPair, getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { selectPriceThunk } from '../../markets/prices/selectors.ts';

/** Decides whether an alert waits for a rise or for a fall: one that is not known yet is asked for first. */
export const getCurrentPrice =
  (pair: CoinPair): Thunk<Promise<number | undefined>> =>
  async (dispatch, getState) => {
    const read = () => selectPriceThunk(getState())(pair);
    if (!read()) await dispatch(getCoinPriceMatrix({ pairIds: [getCoinPairId(pair)] }));
    return read();
  };
