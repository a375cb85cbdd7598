import { quietly } from '../core/requests/exchange.ts';
import type { Watch } from '../core/requests/outcome.ts';
import type { Thunk } from '../core/requests/types.ts';
import { loadNft, selectStanding } from '../nft/loadNft.ts';
import type { OutcomeSubject } from '../shell/open/outcomeUnknown.ts';
import { watchBalances } from '../wallet/wallets/watchBalances.ts';

/** An amount of a coin, or an NFT. */
export interface Leaving {
  coin: string;
  size?: number;
  nftId?: string | number;
}

export const getSubject = ({ coin, nftId }: Leaving): OutcomeSubject =>
  nftId ? { kind: 'nftWithdrawal' } : { kind: 'withdrawal', coin };

/**
 * When a connection breaks, phones and browsers send a request again by themselves. The exchange has paid then, and says of
 * the second one that its code is wrong: who types another code pays twice. So a refusal counts only as long as what was to
 * leave is still there. That it has gone does not prove that this payment took it.
 */
export const watchLeaving =
  ({ coin, size, nftId }: Leaving): Thunk<ReturnType<Watch>> =>
  async (dispatch, getState) => {
    if (nftId) {
      const id = String(nftId);
      const isOwner = () => selectStanding(getState(), id)?.isOwner;
      if (isOwner() === undefined) await dispatch(quietly(loadNft(id)));
      const wasOwner = isOwner();
      return async () => {
        const failure = await dispatch(quietly(loadNft(id)));
        if (failure) return failure;
        return wasOwner === undefined || (wasOwner && !isOwner()) ? 'unknown' : false;
      };
    }
    return dispatch(watchBalances(coin, size));
  };
