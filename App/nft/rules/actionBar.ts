import type { NftRecord } from '../types.ts';
import { isAuctionRunning } from './time.ts';

export type NftAction = 'placeBid' | 'raiseBid' | 'cancelBid' | 'buy' | 'list' | 'updateListing' | 'acceptBid';

export interface Viewer {
  isOwner: boolean;
  /** Has bid on it, and may have been outbid. */
  isBidder: boolean;
}

/** Text keys, and what can be done, in the order in which it is shown. */
export interface ActionBar {
  /** About the NFT. */
  note?: string;
  /** About the viewer. */
  text?: string;
  actions: NftAction[];
}

/** When the exchange has not said, its list of what the user owns tells. */
export const isOwnedBy = (nft: NftRecord, ownedIds: string[]) => nft.owned ?? ownedIds.includes(nft.id);

export const isListed = (nft: NftRecord, now?: number) => !!nft.offerPrice || isAuctionRunning(nft, now);

const getOwnersBar = (nft: NftRecord, now?: number): ActionBar => {
  const listing = isListed(nft, now) ? 'updateListing' : 'list';
  if (nft.auction?.bestBid) return { actions: [listing, 'acceptBid'] };
  return nft.redeemed ? { text: 'nft.hasBeenRedeemed', actions: [] } : { actions: [listing] };
};

const getBiddersBar = (nft: NftRecord): ActionBar | undefined => {
  const isOutbid = nft.isBestBid === false;
  const text = isOutbid ? undefined : 'nft.youCurrentlyHaveTheHighestBid';
  if (!nft.auction?.endTime) return { text, actions: ['cancelBid', 'raiseBid'] };
  // While an auction runs a bid stands. Who was outbid bids again, like anybody else.
  return isOutbid ? undefined : { text, actions: [] };
};

/** Nothing where there is nothing to do or to say. */
export function getActionBar(nft: NftRecord, { isOwner, isBidder }: Viewer, now?: number): ActionBar | undefined {
  if (!isOwner && !nft.auction && !nft.offerPrice && !nft.minNextBid) return undefined;
  if (!nft.hasOwner) return { note: 'nft.thisNftIsNoLongerOnTovra', actions: [] };
  if (isOwner) return getOwnersBar(nft, now);
  const own = isBidder ? getBiddersBar(nft) : undefined;
  if (own) return own;
  return {
    note: isBidder || nft.auction?.endTime ? undefined : 'nft.thisNftHasNoAuction',
    actions: [nft.isBestBid ? 'cancelBid' : 'placeBid', ...(nft.offerPrice ? (['buy'] as const) : [])],
  };
}
