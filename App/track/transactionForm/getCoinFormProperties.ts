import type { RootState } from '../../core/store/rootReducer.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { selectIsCoinWatchedByCoinIdThunk } from '../coinWatches/selectors.ts';

/** What analytics hears when the transaction form opens. */
export function getCoinFormProperties({ coinId }: { coinId: string }, state: RootState) {
  const coin = selectCoinByIdThunk(state)({ coinId });
  return {
    'Coin ID': coinId,
    'Coin Name': coin?.name || 'N/A',
    'Coin Ticker': coin?.symbol || 'N/A',
    Watched: selectIsCoinWatchedByCoinIdThunk(state)({ coinId }) ? 'Yes' : 'No',
  };
}
