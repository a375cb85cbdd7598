import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import type { LocaleState } from '../../ui/locale/context.ts';
import { type AuctionPrices, getDecimals, roundDown } from '../rules/amounts.ts';
import type { NftRecord } from '../types.ts';
import type { Duration } from './durations.ts';

export interface FixedPricePages {
  NFTSellFixedPriceAmount: undefined;
  NFTSellFixedPriceReview: undefined;
  NFTSellFixedPriceConfirmation: undefined;
}
export const useFixedPriceNavigation = useFormStackNavigation<FixedPricePages>;

export type FixedPriceForm = {
  id: string;
  edit: boolean;
  /** As typed. */
  size: string;
  /** What that says, read once: the phone's region may change before it is sent. */
  amount?: number;
};

export interface AuctionPages {
  NFTSellAuctionAmount: undefined;
  NFTSellAuctionReview: undefined;
  NFTSellAuctionConfirmation: undefined;
}
export const useAuctionNavigation = useFormStackNavigation<AuctionPages>;

/** Prices are texts, as typed. */
export type AuctionForm = {
  id: string;
  edit: boolean;
  /** At which it can be bought at once. */
  price: string;
  duration: Duration;
  initialPrice: string;
  reservationPrice: string;
  /** What they say, read once. */
  prices?: AuctionPrices;
  /** What an edit may take away. */
  had: { reservationPrice: boolean; price: boolean };
};

interface Start {
  nft: NftRecord | undefined;
  isFiat: boolean | undefined;
  localizeNumber: LocaleState['localizeNumber'];
}

/** What a price field starts with: the text that the region would type for the price. */
const write = (price: number | null | undefined, { isFiat, localizeNumber }: Start) =>
  price ? localizeNumber(roundDown(price, getDecimals(isFiat))) : '';

export const startFixedPrice = (
  { id, edit = false }: { id: string; edit?: boolean },
  start: Start,
): FixedPriceForm => ({
  id,
  edit,
  size: write(start.nft?.offerPrice, start),
});

export const startAuction = ({ id, edit = false }: { id: string; edit?: boolean }, start: Start): AuctionForm => ({
  id,
  edit,
  price: write(start.nft?.offerPrice, start),
  duration: '3d',
  initialPrice: '0',
  reservationPrice: write(start.nft?.auctionReservationPrice, start),
  had: { reservationPrice: edit && !!start.nft?.auctionReservationPrice, price: edit && !!start.nft?.offerPrice },
});
