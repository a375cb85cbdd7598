import { createReducer } from '../core/createReducer.ts';
import { keyBy } from '../core/data.ts';
import { type NftRecord, types } from './types.ts';

export interface State {
  nftMap: Record<string, NftRecord>;
  /** Ids, in the server's order. */
  ownedNFTList: string[];
}

export const initialState: State = { nftMap: {}, ownedNFTList: [] };

export const reducer = createReducer<State>(initialState, {
  [types.GET_NFT_BALANCES_SUCCESS]: (state, { payload }) => {
    const owned: NftRecord[] = payload?.result ?? [];
    return {
      ...state,
      nftMap: { ...state.nftMap, ...keyBy(owned, 'id') },
      ownedNFTList: owned.map(({ id }) => id),
    };
  },
});
