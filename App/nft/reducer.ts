/*
 * Successful replies about NFTs, collections, packs, trades and fills are folded into one state
 * here. Handlers that receive NFTs first put the records into `nftMap` through `store`, then
 * update lists that hold just their ids, so a newer record shows up wherever its id is listed.
 * Lists are either replaced by a full reply or extended by a single action. State is copied, not
 * changed in place, and a handler without usable data often returns the old object.
 */
import { createReducer } from '../core/createReducer.ts';
import { concatUniq, keyBy } from '../core/data.ts';
import type { Action } from '../core/requests/types.ts';
import {
  type NftCollectionRecord,
  type NftCollectionSummary,
  type NftFill,
  type NftPackRecord,
  type NftRecord,
  type NftTrade,
  type NftTrait,
  types,
} from './types.ts';
import { getCollectionKey, mergeNames, mergeWindow } from './windows.ts';

/** All lists of ids refer to `nftMap`. */
export interface State {
  nftMap: Record<string, NftRecord>;
  ownedNFTList: string[];
  /** What the user has bid on. */
  nftBidsList: string[];
  /** What "All NFTs" shows. */
  filteredNfts: string[];
  /**
   * Keys come from `getCollectionKey`, which takes issuer and collection together.
   */
  nftsByCollection: Record<string, string[]>;
  collections: NftCollectionSummary[];
  collectionNames: string[];
  collectionNamesByIssuer: Record<string, string[]>;
  collectionMap: Record<string, NftCollectionRecord>;
  /** By collection, or by creator when none was named. */
  exampleNFTMap: Record<string, NftRecord>;
  nftPackById: Record<string, NftPackRecord>;
  /** The newest trade first. */
  nftTradesMap: Record<string, NftTrade[]>;
  /** Of the collection that was asked for last. */
  nftTraits: NftTrait[];
  /**
   * Replaced as a whole by the user's fills, and extended at the end by an accepted bid or a
   * bought pack.
   */
  fills: NftFill[];
}

export const initialState: State = {
  nftMap: {},
  ownedNFTList: [],
  nftBidsList: [],
  filteredNfts: [],
  nftsByCollection: {},
  collections: [],
  collectionNames: [],
  collectionNamesByIssuer: {},
  collectionMap: {},
  exampleNFTMap: {},
  nftPackById: {},
  nftTradesMap: {},
  nftTraits: [],
  fills: [],
};

/**
 * A reply without a result counts as an empty list, so handlers that replace a list clear it then.
 */
const listOf = <Item>(value: Item[] | null | undefined): Item[] => value ?? [];
const idsOf = (nfts: NftRecord[]) => nfts.map(({ id }) => id);

/** Each record takes the place of the old one, and what only the user may know goes with that. */
const store = (state: State, ...nfts: (NftRecord | null | undefined)[]): State => {
  // Missing records and those without an id are dropped first, as they would have no key in the
  // map.
  const news = keyBy(
    nfts.filter((nft) => nft?.id !== undefined),
    'id',
  ) as State['nftMap'];
  // With nothing to store the same object comes back, so selectors see no change: `store(state,
  // undefined)` is `state` itself.
  return Object.keys(news).length ? { ...state, nftMap: { ...state.nftMap, ...news } } : state;
};
/**
 * For replies whose result is the NFT itself. Where it is nested under `nft`, the handlers call
 * `store` directly.
 */
const storeResult = (state: State, { payload }: Action) => store(state, payload?.result);

const addFill = (state: State, fill: NftFill | undefined): State =>
  fill ? { ...state, fills: [...state.fills, fill] } : state;

const storeBid = (state: State, { payload }: Action): State => {
  const nft: NftRecord | undefined = payload?.result;
  if (!nft) return state;
  return { ...store(state, nft), nftBidsList: concatUniq(state.nftBidsList, [nft.id]) };
};

export const reducer = createReducer<State>(initialState, {
  [types.GET_NFT_SUCCESS]: storeResult,
  [types.GO_LIVE_SUCCESS]: storeResult,
  [types.CREATE_AUCTION_SUCCESS]: storeResult,
  [types.EDIT_AUCTION_SUCCESS]: storeResult,
  [types.CANCEL_AUCTION_SUCCESS]: storeResult,
  [types.PLACE_BID_SUCCESS]: storeBid,
  [types.CANCEL_BID_SUCCESS]: storeBid,
  [types.REDEEM_NFT_SUCCESS]: (state, { payload }) => store(state, payload?.result?.nft),

  // The id joins the owned list at once, without waiting for the next reply with balances.
  [types.BUY_NFT_SUCCESS]: (state, { payload }) => {
    const nft: NftRecord | undefined = payload?.result?.nft;
    return nft ? { ...store(state, nft), ownedNFTList: [...state.ownedNFTList, nft.id] } : state;
  },
  // `addFill` works on what `store` returns, so both changes land in one new state. Either part
  // may be absent and is then skipped.
  [types.ACCEPT_BID_SUCCESS]: (state, { payload }) =>
    addFill(store(state, payload?.result?.nft), payload?.result?.fill),
  // Here the result as a whole is the fill, and the NFT is one of its fields. A null result
  // becomes undefined, which `addFill` ignores.
  [types.BUY_NFT_PACK_SUCCESS]: (state, { payload }) =>
    addFill(store(state, payload?.result?.nft), payload?.result ?? undefined),

  // The account's fields are spread over the known record because `store` replaces records whole:
  // passing the reply alone would lose the rest. An NFT that is not in the map yet is left out.
  [types.GET_NFT_ACCOUNT_INFO_SUCCESS]: (state, { payload, meta }) => {
    const nft = state.nftMap[meta?.id];
    return nft ? store(state, { ...nft, ...payload?.result }) : state;
  },
  // The reply replaces the list. With a and b owned and a reply of b and c, the list becomes b and
  // c, while the record of a stays in `nftMap`.
  [types.GET_NFT_BALANCES_SUCCESS]: (state, { payload }) => {
    const owned = listOf<NftRecord>(payload?.result);
    return { ...store(state, ...owned), ownedNFTList: idsOf(owned) };
  },
  [types.GET_USER_BIDS_SUCCESS]: (state, { payload }) => {
    const bids = listOf<NftRecord>(payload?.result);
    return { ...store(state, ...bids), nftBidsList: idsOf(bids) };
  },
  [types.GET_USER_FILLS_SUCCESS]: (state, { payload }) => ({ ...state, fills: listOf(payload?.result) }),
  [types.GET_NFT_TRADES_SUCCESS]: (state, { payload, meta }) => ({
    ...state,
    nftTradesMap: { ...state.nftTradesMap, [meta?.id]: listOf(payload?.result) },
  }),

  [types.GET_NFTS_SUCCESS]: (state, { payload, meta }) => {
    const nfts = listOf<NftRecord>(payload?.result);
    const next = store(state, ...nfts);
    // Without both names there is no key to file the ids under, so just the records are kept.
    if (!meta?.issuer || !meta.collection) return next;
    // The old map is not spread in: asking for collection B after A leaves B as the sole entry.
    return { ...next, nftsByCollection: { [getCollectionKey(meta.issuer, meta.collection)]: idsOf(nfts) } };
  },
  [types.GET_FILTERED_NFTS_SUCCESS]: (state, { payload, meta }) => {
    const nfts = listOf<NftRecord>(payload?.result?.nfts);
    // The records are stored first, so the ids that `mergeWindow` receives already have their
    // entries in `nftMap`.
    return mergeWindow(store(state, ...nfts), idsOf(nfts), meta ?? {});
  },

  [types.GET_NFT_COLLECTIONS_SUCCESS]: (state, { payload }) => ({ ...state, collections: listOf(payload?.result) }),
  [types.GET_NFT_COLLECTION_NAMES_SUCCESS]: (state, { payload, meta }) =>
    mergeNames(state, listOf(payload?.result?.collections), meta ?? {}),
  [types.GET_NFT_COLLECTION_SUCCESS]: (state, { payload }) => {
    const record: NftCollectionRecord | undefined = payload?.result;
    if (!record?.collection) return state;
    const { nftPack } = record;
    // A pack that comes with its collection is also filed under its own id, as if it had been
    // asked for separately.
    return {
      ...state,
      collectionMap: { ...state.collectionMap, [record.collection]: record },
      nftPackById: nftPack ? { ...state.nftPackById, [nftPack.id]: nftPack } : state.nftPackById,
    };
  },
  [types.GET_NFT_PACK_SUCCESS]: (state, { payload }) => {
    const pack: NftPackRecord | undefined = payload?.result;
    return pack ? { ...state, nftPackById: { ...state.nftPackById, [pack.id]: pack } } : state;
  },
  [types.GET_NFT_TRAITS_SUCCESS]: (state, { payload }) => ({ ...state, nftTraits: listOf(payload?.result) }),
  [types.GET_EXAMPLE_NFT_SUCCESS]: (state, { payload, meta }) => {
    const nft: NftRecord | undefined = payload?.result;
    // `||` lets an empty collection name fall back to the issuer, too.
    const name = meta?.collection || meta?.issuer;
    if (!nft?.id || !name) return state;
    // This map holds the record itself, not its id, so a later `store` of the same NFT does not
    // change the example.
    return { ...store(state, nft), exampleNFTMap: { ...state.exampleNFTMap, [name]: nft } };
  },
});
