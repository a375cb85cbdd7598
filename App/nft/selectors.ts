import { createSelector } from 'reselect';
import type { RootState } from '../core/store/rootReducer.ts';
import type { NftRecord } from './types.ts';

export const selectOwnedNFTs = createSelector(
  (state: RootState) => state.nft.ownedNFTList,
  (state: RootState) => state.nft.nftMap,
  (ids, nfts): NftRecord[] => ids.flatMap((id) => nfts[id] ?? []),
);

export const selectNFTMap = (state: RootState) => state.nft.nftMap;
