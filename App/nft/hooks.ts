import { useMemo } from 'react';
import { useAppSelector } from '../core/store/hooks.ts';
import { useMappedSelector } from '../core/useMappedSelector.ts';
import {
  pickNfts,
  selectExampleNFTMap,
  selectNFTCollectionMap,
  selectNFTCollectionNamesByIssuer,
  selectNFTMap,
  selectNFTPackById,
  selectNFTsByCollection,
  selectNFTTradesMap,
} from './selectors.ts';

type Key = string | null | undefined;

const none: never[] = [];

export const useSelectNftById = (id: Key) => useMappedSelector(selectNFTMap, id);
export const useSelectCollectionByName = (name: Key) => useMappedSelector(selectNFTCollectionMap, name);
export const useSelectNFTPackById = (id: Key) => useMappedSelector(selectNFTPackById, id);
export const useSelectExampleNFT = (name: Key) => useMappedSelector(selectExampleNFTMap, name);
export const useSelectNftTradesById = (id: Key) => useMappedSelector(selectNFTTradesMap, id);

/** By the key that `getCollectionKey` gives. */
export function useSelectNFTsByCollection(key: string) {
  const ids = useMappedSelector(selectNFTsByCollection, key) ?? none;
  const nfts = useAppSelector(selectNFTMap);
  return useMemo(() => pickNfts(ids, nfts), [ids, nfts]);
}

export const useSelectCollectionNamesByIssuer = (issuer: Key): string[] =>
  useMappedSelector(selectNFTCollectionNamesByIssuer, issuer) ?? none;
