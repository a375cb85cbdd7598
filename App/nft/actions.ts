/*
 * Builds the requests about NFTs: plain reads, a few settings, and the orders to trade, auction or
 * redeem. A function here only describes its request through `createTovraRSAA`; the caller
 * dispatches the result, or hands it to `useNftOrder` if it is an order. The type argument states
 * the shape of the answer for the compiler and checks nothing at run time. Values given to
 * `requestOf` under `success` belong to the successful outcome, and those under `failure` to a
 * failed one.
 */
import { createTovraRSAA, requestOf, type TovraAnswer, withoutBanner } from '../core/requests/exchange.ts';
import { decisive } from '../core/requests/outcome.ts';
import { pathOf } from '../core/requests/path.ts';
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

/**
 * A half-open range: the start belongs to it, the end does not. Pages therefore join without
 * overlap: 0 to 20 and then 20 to 40 are twenty places each, and place 20 comes only in the
 * second.
 */
export interface Window {
  startInclusive: number;
  endExclusive: number;
}

/**
 * The window is partial here, so names can be asked for without any range, and even without an
 * argument.
 */
interface NamesWish extends Partial<Window> {
  collectionType?: string;
  issuer?: string;
  searchTerm?: string;
}

/**
 * The keys are the names of the query parameters, since `getNftTraits` passes the object on as it
 * is. Renaming one here changes what the server is asked.
 */
interface TraitsWish {
  collection?: string;
  end_time?: number;
  include_not_for_sale?: boolean;
  issuer?: string;
  series?: string;
  start_time?: number;
}

/**
 * Spread into the query by `getNFTs`, so these keys too must keep the spelling that the server
 * reads.
 */
interface NftsWish extends TraitsWish {
  limit?: number;
  only_featured?: boolean;
  sort_collection?: string;
  sort_issuer?: string;
  sort_price?: string;
}

export interface FilteredWish extends Window {
  /** See `filters.ts`. */
  nft_filter_string: string;
  /**
   * Sent with the query but not repeated under `success`: what handles the answer there sees the
   * filter and the range, not the sorting.
   */
  sortFunc: string;
}

export const getNFTBalances = () =>
  createTovraRSAA<TovraAnswer<NftRecord[]>>({
    endpoint: '/api/nft/balances',
    types: requestOf(types, 'GET_NFT_BALANCES'),
  });

export const getNFTCollections = () =>
  createTovraRSAA<TovraAnswer<NftCollectionSummary[]>>({
    endpoint: '/api/nft/collections',
    types: requestOf(types, 'GET_NFT_COLLECTIONS'),
  });

export const getNFTCollectionsAndStats = () =>
  createTovraRSAA({
    endpoint: '/api/nft/collections_and_stats',
    types: requestOf(types, 'GET_NFT_COLLECTIONS_AND_STATS'),
  });

/**
 * The fields are picked one by one, so an extra property on the caller's object does not slip into
 * the query. `searchTerm` is sent, but is not among the values given for success.
 */
export const getNFTCollectionNames = ({
  collectionType,
  endExclusive,
  issuer,
  searchTerm,
  startInclusive,
}: NamesWish = {}) =>
  createTovraRSAA<TovraAnswer<{ collections: string[] }>>({
    endpoint: '/api/nft/collection_names',
    query: { collectionType, endExclusive, issuer, searchTerm, startInclusive },
    types: requestOf(types, 'GET_NFT_COLLECTION_NAMES', {
      success: { collectionType, endExclusive, issuer, startInclusive },
    }),
  });

/**
 * `pathOf` is used as a tag, without parentheses, so it receives the name apart from the fixed
 * text of the path. With a plain template string the two would already be joined.
 */
export const getCollection = (name: string) =>
  createTovraRSAA<TovraAnswer<NftCollectionRecord>>({
    endpoint: pathOf`/api/nft/collection/${name}`,
    types: requestOf(types, 'GET_NFT_COLLECTION'),
  });

/**
 * The answer may hold null instead of a record, so callers have to allow for there being no
 * example.
 */
export const getExampleNFT = ({ collection, issuer }: { collection?: string; issuer?: string }) =>
  createTovraRSAA<TovraAnswer<NftRecord | null>>({
    endpoint: '/api/nft/example_nft',
    query: { collection, issuer },
    types: requestOf(types, 'GET_EXAMPLE_NFT', { success: { collection, issuer } }),
  });

export const getNftTraits = (wish: TraitsWish) =>
  createTovraRSAA<TovraAnswer<NftTrait[]>>({
    endpoint: '/api/nft/nft_traits',
    query: wish,
    types: requestOf(types, 'GET_NFT_TRAITS'),
  });

/**
 * `only_usd` stands after the spread, so it goes out as false even if the caller's object carries
 * a value of its own. Collection and issuer are repeated under `success`, to tell which list has
 * come.
 */
export const getNFTs = (wish: NftsWish = {}) =>
  createTovraRSAA<TovraAnswer<NftRecord[]>>({
    endpoint: '/api/nft/nfts',
    query: { ...wish, only_usd: false },
    types: requestOf(types, 'GET_NFTS', { success: { collection: wish.collection, issuer: wish.issuer } }),
  });

/**
 * The filter and both ends of the range go along with the success, so that an answer can be
 * matched to the question it belongs to when several are under way.
 */
export const getFilteredNFTs = ({ startInclusive, endExclusive, nft_filter_string, sortFunc }: FilteredWish) =>
  createTovraRSAA<TovraAnswer<{ nfts: NftRecord[] }>>({
    endpoint: '/api/nft/nfts_filtered',
    query: { startInclusive, endExclusive, nft_filter_string, sortFunc },
    types: requestOf(types, 'GET_FILTERED_NFTS', { success: { nft_filter_string, startInclusive, endExclusive } }),
  });

export const getNFT = (id: string) =>
  createTovraRSAA<TovraAnswer<NftRecord>>({
    endpoint: pathOf`/api/nft/nft/${id}`,
    types: requestOf(types, 'GET_NFT'),
  });

/** What only the signed-in user may know. It is laid over a record that must have arrived. */
export const getNFTAccountInfo = (id: string) =>
  createTovraRSAA<TovraAnswer<Partial<NftRecord>>>({
    endpoint: pathOf`/api/nft/nft/${id}/account_info`,
    types: requestOf(types, 'GET_NFT_ACCOUNT_INFO', { success: { id } }),
  });

/**
 * The trades in the answer are a bare list, so the id goes along under `success` to say whose they
 * are.
 */
export const getNFTTrades = (id: string, endTime?: number) =>
  createTovraRSAA<TovraAnswer<NftTrade[]>>({
    endpoint: pathOf`/api/nft/nft/${id}/trades`,
    query: { endTime },
    types: requestOf(types, 'GET_NFT_TRADES', { success: { id } }),
  });

export const getUserBids = () =>
  createTovraRSAA<TovraAnswer<NftRecord[]>>({
    endpoint: '/api/nft/bids',
    types: requestOf(types, 'GET_USER_BIDS'),
  });

export const getUserFills = () =>
  createTovraRSAA<TovraAnswer<NftFill[]>>({
    endpoint: '/api/nft/fills',
    types: requestOf(types, 'GET_USER_FILLS'),
  });

export const getNftPack = (id: string) =>
  createTovraRSAA<TovraAnswer<NftPackRecord>>({
    endpoint: pathOf`/api/nft/packs/${id}`,
    types: requestOf(types, 'GET_NFT_PACK'),
  });

/**
 * The id is in the path and there is no body. Unlike the orders further down, it does not take the
 * `order` options.
 */
export const goLive = (id: string) =>
  createTovraRSAA<TovraAnswer<NftRecord>>({
    endpoint: pathOf`/api/nft/${id}/go_live`,
    method: 'POST',
    types: requestOf(types, 'GO_LIVE'),
  });

/**
 * With `setAll` the threshold is meant for the user's other NFTs too, yet `nftId` is sent in
 * either case. It moves nothing of value, so it is dispatched directly and not through
 * `useNftOrder`.
 */
export const setMinBidNotification = ({
  nftId,
  minBidNotification,
  setAll,
}: {
  nftId: string;
  minBidNotification: number;
  setAll: boolean;
}) =>
  createTovraRSAA({
    endpoint: '/api/nft/bid_notification',
    method: 'POST',
    body: { nftId, minBidNotification, setAll },
    types: requestOf(types, 'SET_MIN_BID_NOTIFICATION'),
  });

// Orders: they move money or an NFT. `useNftOrder` sends them, finds out how they ended, and tells of a refusal: the
// network may have sent an order twice, and then a refusal is not the whole truth.
const order = { failure: { ...decisive, ...withoutBanner } };

/**
 * Price and currency are sent together, because a number alone would mean another sum once the
 * seller changes the currency. The updated record comes back under `nft`, not as the answer
 * itself.
 */
export const buyNFT = (nftId: string, price: number, quoteCurrency: string) =>
  createTovraRSAA<TovraAnswer<{ nft: NftRecord }>>({
    endpoint: '/api/nft/buy',
    method: 'POST',
    body: { nftId, price, quoteCurrency },
    types: requestOf(types, 'BUY_NFT', order),
  });

/**
 * Takes the same body as `buyNFT`, but the answer is the record itself. It posts to the path from
 * which `getUserBids` reads.
 */
export const placeBid = (nftId: string, price: number, quoteCurrency: string) =>
  createTovraRSAA<TovraAnswer<NftRecord>>({
    endpoint: '/api/nft/bids',
    method: 'POST',
    body: { nftId, price, quoteCurrency },
    types: requestOf(types, 'PLACE_BID', order),
  });

/**
 * The id of the NFT is all that is sent, so a caller cannot choose between several bids.
 */
export const cancelBid = (nftId: string) =>
  createTovraRSAA<TovraAnswer<NftRecord>>({
    endpoint: '/api/nft/cancel_bid',
    method: 'POST',
    body: { nftId },
    types: requestOf(types, 'CANCEL_BID', order),
  });

/**
 * Names the price and currency of the bid that is meant, not just the NFT, as the best bid may
 * change while the owner decides. The answer holds both the trade and the updated record.
 */
export const acceptBid = (nftId: string, price: number, quoteCurrency: string) =>
  createTovraRSAA<TovraAnswer<{ fill: NftFill; nft: NftRecord }>>({
    endpoint: '/api/nft/accept_bid',
    method: 'POST',
    body: { nftId, price, quoteCurrency },
    types: requestOf(types, 'ACCEPT_BID', order),
  });

/** Offers it at a fixed price; without one, the offer is withdrawn. */
export const editNFTOffer = (nftId: string, price?: number, quoteCurrency?: string) =>
  createTovraRSAA({
    endpoint: '/api/nft/offer',
    method: 'POST',
    body: { nftId, price, quoteCurrency },
    types: requestOf(types, 'EDIT_OFFER', order),
  });

/**
 * The body calls the id `nftId`, as the other orders do, though the caller passes it as `id`.
 */
export const createAuction = ({
  duration,
  id,
  initialPrice,
  reservationPrice,
}: {
  /** In seconds. */
  duration: number;
  id: string;
  initialPrice: number;
  reservationPrice: number;
}) =>
  createTovraRSAA<TovraAnswer<NftRecord>>({
    endpoint: '/api/nft/auction',
    method: 'POST',
    body: { duration, initialPrice, nftId: id, reservationPrice },
    types: requestOf(types, 'CREATE_AUCTION', order),
  });

/**
 * Only the reservation price can be changed this way; duration and initial price are fixed by
 * `createAuction`.
 */
export const editAuction = ({ id, reservationPrice }: { id: string; reservationPrice: number }) =>
  createTovraRSAA<TovraAnswer<NftRecord>>({
    endpoint: '/api/nft/edit_auction',
    method: 'POST',
    body: { nftId: id, reservationPrice },
    types: requestOf(types, 'EDIT_AUCTION', order),
  });

export const cancelAuction = (nftId: string) =>
  createTovraRSAA<TovraAnswer<NftRecord>>({
    endpoint: '/api/nft/cancel_auction',
    method: 'POST',
    body: { nftId },
    types: requestOf(types, 'CANCEL_AUCTION', order),
  });

/**
 * The address may be left out, while `notes` must be given, if only as an empty text.
 */
export const redeemNFT = ({ address, id, notes }: { address?: string; id: string; notes: string }) =>
  createTovraRSAA<TovraAnswer<{ nft: NftRecord }>>({
    endpoint: '/api/nft/redeem',
    method: 'POST',
    body: { address, nftId: id, notes },
    types: requestOf(types, 'REDEEM_NFT', order),
  });

/** Mints one piece of a pack, at its price. Of this order alone nothing tells later whether it was carried out. */
export const buyNftPack = (id: string) =>
  createTovraRSAA<TovraAnswer<NftFill>>({
    endpoint: pathOf`/api/nft/packs/${id}/buy`,
    method: 'POST',
    types: requestOf(types, 'BUY_NFT_PACK', { failure: decisive }),
  });
