import type { Thunk } from '../../core/requests/types.ts';
import { subscribeToCoinPairs, unsubscribeFromCoinPairs } from '../feed/actions.ts';

/** By pair: how many charts want its trades. One may open while another is still closing. */
const followers = new Map<string, number>();

/** Asks for a pair's trades. Gives back what ends it; calling that twice does no harm. */
export const followPair =
  (pairId: string): Thunk<() => void> =>
  (dispatch) => {
    let isWanted = true;
    followers.set(pairId, (followers.get(pairId) ?? 0) + 1);
    dispatch(subscribeToCoinPairs([pairId], () => isWanted)).catch(() => {
      // The device could not be registered: the prices stay as they were loaded.
    });
    return () => {
      if (!isWanted) return;
      isWanted = false;
      const left = (followers.get(pairId) ?? 1) - 1;
      followers.set(pairId, left);
      if (!left) dispatch(unsubscribeFromCoinPairs([pairId]));
    };
  };
