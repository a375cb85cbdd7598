import { requestTypes } from '../core/requests/types.ts';

export const STATE_KEY = 'nft';

export const types = requestTypes(
  STATE_KEY,
  'ACCEPT_BID',
  'BUY_NFT',
  'BUY_NFT_PACK',
  'CANCEL_AUCTION',
  'CANCEL_BID',
  'CREATE_AUCTION',
  'EDIT_AUCTION',
  'EDIT_OFFER',
  'GET_EXAMPLE_NFT',
  'GET_FILTERED_NFTS',
  'GET_NFT',
  'GET_NFT_ACCOUNT_INFO',
  'GET_NFT_BALANCES',
  'GET_NFT_COLLECTION',
  'GET_NFT_COLLECTION_NAMES',
  'GET_NFT_COLLECTIONS',
  'GET_NFT_COLLECTIONS_AND_STATS',
  'GET_NFT_PACK',
  'GET_NFT_TRADES',
  'GET_NFT_TRAITS',
  'GET_NFTS',
  'GET_USER_BIDS',
  'GET_USER_FILLS',
  'GO_LIVE',
  'PLACE_BID',
  'REDEEM_NFT',
  'SET_MIN_BID_NOTIFICATION',
);

/** Parts of the price. The buyer pays it as it is, the seller gets what is left of it. */
export const NFTTradeFees = { BUYER_FEE: 0, SELLER_FEE: 0.02 } as const;

export interface NftAuction {
  /** Absent or 0 without bids. */
  bestBid?: number | null;
  minNextBid?: number | null;
  /** Absent when there is no auction, but only a bid. */
  endTime?: string | null;
  /** When the best bid was placed. */
  bidTime?: string | null;
}

export interface NftAttribute {
  trait_type: string;
  value: string | number;
}

/** As the exchange sends it. What only the signed-in user may know arrives later than the rest, and by itself. */
export interface NftRecord {
  id: string;
  name?: string;
  description?: string | null;
  issuer?: string;
  collection?: string;
  /** What it is priced in: US dollars unless told. */
  quoteCurrency?: string | null;
  /** Absent or 0: not for sale at a fixed price. */
  offerPrice?: number | null;
  auction?: NftAuction | null;
  minNextBid?: number | null;
  /** False once it has left the exchange. */
  hasOwner?: boolean;
  redeemable?: boolean;
  redeemed?: boolean;
  hidden?: boolean;
  withdrawalMethods?: string[] | null;
  ethContractAddress?: string | null;
  ethTokenId?: string | number | null;
  solMintAddress?: string | null;
  attributesList?: NftAttribute[] | null;
  imageUrl?: string;
  thumbnailUrl?: string;
  videoUrl?: string;
  animationUrl?: string;
  /** Its picture is to be had in any size. */
  useCloudflare?: boolean;

  owned?: boolean;
  isBestBid?: boolean;
  /** Of the user's own auction. */
  auctionReservationPrice?: number | null;
  minBidNotification?: number | null;
}

export interface NftCollectionSummary {
  collection?: string | null;
  issuer?: string | null;
  imageUrl?: string;
}

/** Its pieces are minted one by one, each at the same price. */
export interface NftPackRecord {
  id: string;
  name?: string;
  description?: string | null;
  price?: number;
  quoteCurrency?: string | null;
  initialSize?: number;
  collection?: { name?: string } | null;
}

export interface NftCollectionRecord {
  collection: string;
  total?: number | null;
  isVerified?: boolean;
  /** In US dollars. */
  volume?: number | null;
  floor_price?: number | null;
  floor_price_currency?: string | null;
  open_auctions?: number | null;
  nftPack?: NftPackRecord | null;
  nftPackRemaining?: number | null;
  collectionDict?: {
    cardImageUrl?: string | null;
    bannerImageUrl?: string | null;
    avatarImageUrl?: string | null;
    description?: string | null;
    discordUrl?: string | null;
    homepageUrl?: string | null;
    twitterUrl?: string | null;
  } | null;
}

/** Somebody's trade of one NFT. */
export interface NftTrade {
  id: string | number;
  time: string;
  price?: number;
  quoteCurrency?: string | null;
}

/** A trade of the user's own. */
export interface NftFill {
  id: string | number;
  nft: NftRecord;
  price?: number;
  time: string;
}

export interface NftTrait {
  trait_type: string;
  value: string | number;
}
