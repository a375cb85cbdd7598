import type { Ask } from '../core/requests/outcome.ts';
import type { Thunk } from '../core/requests/types.ts';
import { loadNft, selectStanding } from '../nft/loadNft.ts';
import type { OutcomeSubject } from '../shell/open/outcomeUnknown.ts';
import { getBalances } from '../wallet/wallets/actions.ts';
import { selectBalancesByIdThunk } from '../wallet/wallets/selectors.ts';
import { usdFungible } from './enums.ts';
import { getHeldAs } from './limits/useWithdrawLimits.ts';

/** An amount of a coin, or an NFT. */
export interface Leaving {
  coin: string;
  size?: number;
  nftId?: string | number;
}

export const getSubject = ({ coin, nftId }: Leaving): OutcomeSubject =>
  nftId ? { kind: 'nftWithdrawal' } : { kind: 'withdrawal', coin };

/**
 * To be called before something is sent. When a connection breaks, phones and browsers send a request again by themselves.
 * The exchange has paid then, and says of the second one that its code is wrong: who types another code pays twice. So a
 * refusal counts only as long as what was to leave is still there.
 */
export const watchLeaving =
  ({ coin, size = 0, nftId }: Leaving): Thunk<Ask> =>
  (dispatch, getState) => {
    const id = String(nftId);
    const isOwner = () => !!selectStanding(getState(), id)?.isOwner;
    const purse = usdFungible.includes(coin) ? 'USD' : getHeldAs(coin);
    const getTotal = () => selectBalancesByIdThunk(getState())(purse)?.total ?? 0;
    const [wasOwner, before] = [isOwner(), getTotal()];

    const hasLeft = async () => {
      if (nftId) return (await dispatch(loadNft(id))) && wasOwner && !isOwner();
      const { error } = await dispatch(getBalances());
      // The fee may come on top.
      return !error && size > 0 && before - getTotal() > size * 0.99;
    };
    return async (outcome) => (outcome === 'refused' && (await hasLeft()) ? 'unknown' : undefined);
  };
