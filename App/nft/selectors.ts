import { createSelector } from 'reselect';
import type { RootState } from '../core/store/rootReducer.ts';
import type { NftRecord } from './types.ts';

// The gates of the regions ask here: this file imports no other of its room.

export const selectNFTMap = (state: RootState) => state.nft.nftMap;
export const selectOwnedNFTList = (state: RootState) => state.nft.ownedNFTList;
export const selectNFTBidsList = (state: RootState) => state.nft.nftBidsList;
export const selectFilteredNFTsList = (state: RootState) => state.nft.filteredNfts;
export const selectNFTsByCollection = (state: RootState) => state.nft.nftsByCollection;
export const selectCollections = (state: RootState) => state.nft.collections;
export const selectNFTCollectionNames = (state: RootState) => state.nft.collectionNames;
export const selectNFTCollectionNamesByIssuer = (state: RootState) => state.nft.collectionNamesByIssuer;
export const selectNFTCollectionMap = (state: RootState) => state.nft.collectionMap;
export const selectExampleNFTMap = (state: RootState) => state.nft.exampleNFTMap;
export const selectNFTPackById = (state: RootState) => state.nft.nftPackById;
export const selectNFTTradesMap = (state: RootState) => state.nft.nftTradesMap;
export const selectNFTTraits = (state: RootState) => state.nft.nftTraits;
export const selectFills = (state: RootState) => state.nft.fills;

/** In the order of the ids. One that stands there twice is drawn once. */
export const pickNfts = (ids: string[], nfts: Record<string, NftRecord>): NftRecord[] =>
  [...new Set(ids)].flatMap((id) => nfts[id] ?? []);

export const selectOwnedNFTs = createSelector(selectOwnedNFTList, selectNFTMap, pickNfts);
/** What the user has bid on. */
export const selectNFTBids = createSelector(selectNFTBidsList, selectNFTMap, pickNfts);
export const selectFilteredNFTs = createSelector(selectFilteredNFTsList, selectNFTMap, pickNfts);
