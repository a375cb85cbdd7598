import { lookUp } from '../core/data.ts';
import type { FailureAction, RequestAction, ResultAction, Thunk } from '../core/requests/types.ts';
import { useAppSelector } from '../core/store/hooks.ts';
import type { RootState } from '../core/store/rootReducer.ts';
import { selectIsUserTovraAuthenticated } from '../core/tovraUser/selectors.ts';
import { getBalances } from '../wallet/wallets/actions.ts';
import { getNFT, getNFTAccountInfo, getNFTBalances, getNFTTrades, getUserBids } from './actions.ts';
import { isOwnedBy } from './rules/actionBar.ts';
import { selectNFTBidsList, selectNFTMap, selectOwnedNFTList } from './selectors.ts';
import type { NftRecord } from './types.ts';

/**
 * Everything that a decision about an NFT depends on, read anew: itself, its trades, what the user owns, has bid on and
 * can pay with. Gives back the failure when the standing did not come.
 */
export const loadNft =
  (id: string): Thunk<Promise<FailureAction | undefined>> =>
  async (dispatch, getState) => {
    if (!id) return undefined;
    const read = (request: RequestAction): Promise<ResultAction> => dispatch(request);
    const isSignedIn = selectIsUserTovraAuthenticated(getState());
    const standing: RequestAction[] = [getNFT(id)];
    const others: RequestAction[] = [getNFTTrades(id)];
    if (isSignedIn) {
      standing.push(getNFTBalances());
      others.push(getBalances());
      // Who has not bid on it knows that without the list.
      (selectNFTBidsList(getState()).includes(id) ? standing : others).push(getUserBids());
    }
    const [answers] = await Promise.all([Promise.all(standing.map(read)), Promise.all(others.map(read))]);
    // Comes last: each of the others takes the place of the whole record.
    if (isSignedIn) answers.push(await read(getNFTAccountInfo(id)));
    return answers.find((answer): answer is FailureAction => answer.error === true);
  };

/** How things stand with an NFT. */
export interface Standing {
  nft: NftRecord;
  isOwner: boolean;
  /** Has bid on it, and may have been outbid. */
  isBidder: boolean;
}

export function selectStanding(state: RootState, id: string): Standing | undefined {
  const nft = lookUp(selectNFTMap(state), id);
  if (!nft) return undefined;
  return {
    nft,
    isOwner: isOwnedBy(nft, selectOwnedNFTList(state)),
    isBidder: selectNFTBidsList(state).includes(id),
  };
}

const isSame = (one: Standing | undefined, other: Standing | undefined) =>
  one?.nft === other?.nft && one?.isOwner === other?.isOwner && one?.isBidder === other?.isBidder;

export const useStanding = (id: string) => useAppSelector((state) => selectStanding(state, id), isSame);
